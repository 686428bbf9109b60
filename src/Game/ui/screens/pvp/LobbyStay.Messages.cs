/*
 * Turns the lobby server's answers and notices into changes of Where and Team, and raises Changed
 * for the pages. Coming into a team runs in steps: ComeIn asks for the current team,
 * onFGGetCurTeam passes it to Show, Show sends heroes if the player has none there, and
 * onFGSetCard then starts the search or asks for the team again. Refusals.Lobby.Tell yields true
 * for a result that stops the step. Handlers rely on Where being turned before a request is sent,
 * so that a late answer finds the right state.
 */
using ClientCore;
using Engine;
using static ClientCore.SysError;
using static Game.LobbyStay.Place;

namespace Game;

// What the lobby says. Much of it crosses what the player does meanwhile, so each message first looks where he stands.
public sealed partial class LobbyStay
{
    /// <summary>
    /// In a room, led is set only after GatherAgain: GoIn clears it, and GatherAgain puts it back
    /// once Open has returned.
    /// </summary>
    [Hears]
    private void onFGCreateTeam(SysError result, int teamIndex)
    {
        // A team that the player hasn't asked for isn't refused to him: he may have no attempts left.
        if (Where == InRoom && led is not null && result != E_Ok)
            GoOut();
        else
            ComeIn(result);
    }

    [Hears]
    private void onFGJoinTeam(SysError result, int teamIndex)
    {
        ComeIn(result);
        // ComeIn may just have sent the player out on a refusal, so the place is looked at again.
        if (Where == InRoom)
            GameUpdate.LeadToLobby();
    }

    /// <summary>Tells the team, and whether its battle runs already.</summary>
    [Hears]
    private void onFGGetCurTeam(FightGame.TeamInfo? team)
    {
        if (Where == Found)
            return;
        // A host name means that the battle runs. Only a player who stands outside is asked;
        // anyone in a room, searching or leaving enters at once.
        if (team is { Hostname.Length: > 0 })
        {
            if (Where == Outside)
                OfferReturn(team);
            else
                Enter(team, team.GameIndex, team.Hostname, team.Hostport, isNew: true);
        }
        else if (Where != Leaving)
        {
            // No team counts as a loss only if one was known. Just after Open or Join, Team is
            // still null and the player stays where he is.
            if (team is not null)
                Show(team);
            else if (Team is not null)
                BeSentAway();
        }
        else
        {
            // The server still keeps the team, so it is told to drop it. The player goes out
            // without waiting; the answer then finds him outside and is ignored.
            if (team is not null)
                Client?.fgLeaveTeam();
            BeSentAway();
        }
    }

    /// <summary>
    /// SetCardInfo sends one request per hero, and only the answer for lastPlace leads on. With two
    /// heroes, success at place 0 does nothing and success at place 1 continues; a refusal at
    /// either may end the stay.
    /// </summary>
    [Hears]
    private void onFGSetCard(SysError result)
    {
        if (Where is not (InRoom or Searching))
            return;
        if (Refusals.Lobby.Tell(result))
        {
            // The leader has begun the search meanwhile: whoever stands there already goes along.
            if (result is not (E_AlreadyInQueue or E_AlreadyJoinedGame))
                Leave();
        }
        else if (Client?.Question is C2S_FG_SetCard { SlotIndex: var place } && place == lastPlace)
        {
            if (IsForSearch)
                Client.fgStartQueuing();
            else
                Client.fgGetCurTeam();
        }
    }

    [Hears]
    private void onFGStartQueuing(SysError result)
    {
        if (Where != InRoom)
            return;
        if (!Refusals.Lobby.Tell(result))
            Turn(Searching);
        else if (IsForSearch)
            Leave();
    }

    [Hears]
    private void onFGNotifyQueuing(FightGame.QueuingStatus status)
    {
        // This brings along members who didn't start the search themselves. For the one who did,
        // whichever message comes first turns the place, and the other finds him no longer in the
        // room.
        if (status == FightGame.QueuingStatus.QS_Start && Where == InRoom)
        {
            Turn(Searching);
        }
        else if (status == FightGame.QueuingStatus.QS_Failed && Where == Searching)
        {
            Message.Instance.sendNotice("Match failed.");
            EndSearch();
        }
    }

    /// <summary>Only the leader ends the search of all; others leave it, and the team.</summary>
    [Hears]
    private void onFGStopQueuing(SysError result)
    {
        if (Where != Searching)
            return;
        if (result == E_NotMaster)
        {
            Leave();
            return;
        }

        Refusals.Lobby.Tell(result);
        EndSearch();
    }

    /// <summary>Whoever was about to leave goes along: it would be a defeat.</summary>
    [Hears]
    private void onFGNotifyQueuingFinished(bool ok, int gameIndex, string hostname, int hostport)
    {
        if (ok)
            Enter(Team, gameIndex, hostname, hostport, isNew: Team is not null);
    }

    [Hears]
    private void onFGNotifyGameFinished(FightGame.GameResult result)
    {
        if (Where == Found)
        {
            // Must be read before GoOut, which clears the Team that all these properties depend
            // on. GatherAgain uses it later.
            led = IsLeader && !IsForSearch ? (Team!.GameID, HasCalled) : null;
            GoOut();
        }
        else if (result.CurSeasonPointChange < 0)
            Message.Instance.sendNotice($"You have left the battle, and lost {-result.CurSeasonPointChange} season points.");
    }

    [Hears]
    private void onFGLeaveTeam(SysError result)
    {
        // Where the player is in a room, it is another one.
        if (Where is not (Leaving or Found))
            return;
        // A refusal matters only while leaving, and puts the player back into the room; once a
        // battle is found, it is passed over.
        if (result == E_Ok)
        {
            GoOut();
        }
        else if (Where == Leaving)
        {
            Refusals.Lobby.Tell(result);
            Turn(InRoom);
        }
    }

    [Hears]
    private void onFGKickTeamMember(SysError result)
    {
        if (!Refusals.Lobby.Tell(result))
            Message.Instance.sendNotice("Kicked out");
    }

    [Hears]
    private void onFGNotifyJoinTeam(FightGame.FighterInfo info) => Change(team => team.addFighter(info));

    [Hears]
    private void onFGNotifyLeaveTeam(string uuid)
    {
        if (!IsMe(uuid))
            Change(team => team.removeFighter(uuid));
        else if (Where is InRoom or Searching)
            BeSentAway();
    }

    /// <summary>
    /// A new leader also makes HasCalled false, because the call is remembered together with its
    /// leader.
    /// </summary>
    [Hears]
    private void onFGNotifyTeamMasterChanged(string uuid) => Change(team => team.MasterUUID = uuid);

    [Hears]
    private void onFGNotifyCardChanged(string uuid, int slotIndex, FightGame.CardInfo card) => Change(team =>
    {
        if (team.FightersByUUID.GetValueOrDefault(uuid) is not { } fighter)
            return;
        while (fighter.Cards.Count <= slotIndex)
            fighter.Cards.Add(new FightGame.CardInfo());
        // Only the difference is added, so the old card must still be in its slot: a total of 9000
        // with a card going from 4500 to 4800 becomes 9300.
        fighter.BattlePoint += card.BattlePoint - fighter.Cards[slotIndex].BattlePoint;
        fighter.Cards[slotIndex] = card;
    });

    /// <summary>A friend may call the player into his team, or say that he doesn't come into the player's.</summary>
    [Hears]
    private void onChat(
        int playerIndex, int level, int vipLevel, int headIconID, int battlePoint, int type, int channel, string uuid, string name,
        string guildName, string message)
    {
        if (((ChatTypes.Channel)channel, (ChatTypes.PrivateType)type) != (ChatTypes.Channel.C_Private, ChatTypes.PrivateType.PT_OtherToSelf))
            return;
        if (message == Refusal && IsCalling)
        {
            called.IsDeclined = true;
            Message.Instance.sendNotice($"{Label.Plain(name)} can't join your team now.");
            Changed?.Invoke();
            return;
        }

        GameUpdate.Instance.UnPackageWorkChannelNormalMsg(Label.Plain(name), playerIndex, message, out var words, out var found);
        if (found is not ChatTypes.WorldTypeNormalMsgPvPInvitation team)
            return;
        // The name is kept as it came, because a refusal is addressed with it. If the player can't
        // be asked now, the call stays until OfferTeam runs again.
        invitation = new Call(name, words, team);
        OfferTeam();
    }

    /// <summary>Tells whether the team of the friend who has called still waits.</summary>
    [Hears]
    private void onFGGetTeam(FightGame.TeamInfo? team)
    {
        // The answer must belong to the latest call: if another friend has called since, the index
        // differs and the answer is dropped.
        if (invitation is not { } call || Client?.Question is not C2S_FG_GetTeam { TeamIndex: var asked } || asked != call.Team.PvPBattleTeamIndex
            || !Global.isInCityMap || Where != Outside)
            return;
        invitation = null;
        if (team is { Hostname.Length: 0 })
            Offer(call);
    }

    /// <summary>The connection is back. Whoever was cut off leaves his team, unless its battle was found meanwhile.</summary>
    [Hears]
    private void OnLogin(LoginResult result, bool created, int curLevel, int fullPatchLevel)
    {
        if (result != LoginResult.LR_Ok || Where is Outside or Found)
            return;
        // Turned first, so that the answer takes the leaving branch of onFGGetCurTeam: a running
        // battle is entered, any other team is left.
        Turn(Leaving);
        Client?.fgGetCurTeam();
    }

    private void ComeIn(SysError result)
    {
        if (Where != InRoom)
            return;
        if (Refusals.Lobby.Tell(result))
            GoOut();
        else
            Client?.fgGetCurTeam();
    }

    private void Show(FightGame.TeamInfo team)
    {
        Team = team;
        // Set without Turn, since Changed follows below or, where heroes must be sent first, after
        // their answers.
        if (Where == Outside)
            Where = InRoom;
        // Needs the new Team, which both IsLeader and the call read. Clearing led afterwards keeps
        // the next Show from calling again.
        if (led is { HasCalled: true } && IsLeader)
            CallFriends();
        led = null;
        if (team.Fighters.Find(static fighter => IsMe(fighter.UUID)) is { Cards.Count: 0 })
            SetCardInfo();
        else
            Changed?.Invoke();
    }

    private void Change(Action<FightGame.TeamInfo> change)
    {
        if (Where is not (InRoom or Searching) || Team is not { } team)
            return;
        change(team);
        Changed?.Invoke();
    }

    private void BeSentAway()
    {
        // The words are chosen before GoOut: without a Team the kind is PvPBGT_None, which has no
        // rooms, and IsForSearch would be true for everybody.
        Message.Instance.sendNotice(IsForSearch ? "Match failed." : "You have left the team.");
        GoOut();
    }
}
