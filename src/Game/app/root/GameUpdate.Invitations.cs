/*
 * Handles invitations to a team and to a guild. A guild invitation is shown at once when the
 * player is in the city and no other is on the screen; otherwise it waits in
 * Global.mFriendNameAndGuildName, one for each friend. The answer to the box either asks the
 * server to join, whose reply comes to OnJoinGuildFromInvitation, or brings up the next one
 * waiting. The flag mCurShowFriendInvitationJionToGuild keeps it to one box at a time, so it must
 * be cleared before the next can be offered.
 */
using ClientCore;
using Engine;
using static ClientCore.ChatTypes;
using static ClientCore.SystemOnOffManager;

namespace Game;

public sealed partial class GameUpdate
{
    /// <summary>What a mode of the lobby needs besides the lobby itself, and how a player without it is told.</summary>
    private static readonly Dictionary<PvPBattleGameType, FeatureGate> lobbyGates = new()
    {
        [PvPBattleGameType.PvPBGT_TeamVsTeam] = new(ESystemOnOffType.SOFT_PVP_Nomal, "Team Battle unlocks at Lv.{0}."),
        [PvPBattleGameType.PvPBGT_TeamAttackBoss] = FeatureGate.GroupFight,
        [PvPBattleGameType.PvPBGT_PlayerVsElectronSiege] = FeatureGate.Machines with { Refusal = "Battle Points Mode unlocks at Lv.{0}." },
    };

    private static readonly FeatureGate lobby = FeatureGate.Battles with { Refusal = "Unlocks at Lv.{0}." };
    private static readonly FeatureGate guilds = FeatureGate.Guild with { Refusal = "Organizations unlock at Lv.{0}." };

    /// <summary>
    /// Friend and guild of the invitation on the screen; both are empty when there is none.
    /// </summary>
    private string mCurFriendInvitationFriendName = "";
    private string mCurFriendInvitationGuildUUID = "";
    /// <summary>
    /// Kept so that JoinGuild can take the box away when the player gets into a guild by another
    /// way.
    /// </summary>
    private Question? guildInvitation;

    /// <summary>Asks to join the team that somebody invited to, unless the player cannot join one now.</summary>
    public void HandleAcceptInvitationToPvPBattle(WorldTypeNormalMsgPvPInvitation? theInvitation)
    {
        if (theInvitation is null || !lobby.LetPass())
            return;
        // A mode without an entry in lobbyGates needs no more than the lobby itself, which was
        // checked above.
        if (lobbyGates.TryGetValue(new LobbyGame(theInvitation.PvPBattleGameID).Kind, out var gate) && !gate.LetPass())
            return;
        var windows = UIManager.Instance;
        // The first reason that holds is the one told; null means that nothing stands in the way.
        var refusal = Global.isPvPBattle ? "Already in battle."
            : windows.getUI("FightUI") is not null ? "You cannot join a team during a battle."
            : !Global.isInCityMap ? "You cannot join a team from here."
            : LobbyStay.Instance.Where != LobbyStay.Place.Outside ? "Already on the team."
            : null;
        if (refusal is not null)
        {
            Message.Instance.sendNotice(refusal);
            return;
        }

        LobbyStay.Instance.Join(theInvitation.PvPBattleTeamIndex);
    }

    /// <summary>
    /// A player counts as a member of a guild when the GuildUUID isn't empty, and is then told so
    /// instead of asking the server.
    /// </summary>
    public void HandleAcceptInvitationToJoinGuild(WorldTypeNormalMsgJoinGuildInvitation? theInvitation)
    {
        if (theInvitation is null || !guilds.LetPass())
            return;
        if (Global.player is { GuildUUID.Length: > 0 })
            Message.Instance.sendNotice("You have an organization!");
        else
            Client?.joinGuildFromInvitation(theInvitation.GuildUUID);
    }

    /// <summary>Shows the player the team that he has come into from elsewhere.</summary>
    internal static void LeadToLobby()
    {
        // Does nothing when the window is open already.
        if (UIManager.Instance.getUI("PvPBattleUI") is null)
            UIManager.Instance.LeadOn("PvPBattleUI", new UGUI_PvPBattleUI.Arguments { mEnterType = UGUI_PvPBattleUI.TypeEnter.PvEEnter });
    }

    /// <summary>Offers the next invitation of a friend to their guild, unless one is on the screen.</summary>
    public void DetectionHasGuildInvitation()
    {
        if (Global.mCurShowFriendInvitationJionToGuild || Global.mFriendNameAndGuildName.Count == 0)
            return;
        // New invitations are added at the end, so index 0 is the one that has waited longest. It
        // is taken out before it is shown, and comes back only if the box goes unanswered.
        var (friend, invitation) = Global.mFriendNameAndGuildName.GetAt(0);
        Global.mFriendNameAndGuildName.RemoveAt(0);
        HintFriendInvitationToJoinGuildInfo(friend, invitation.GuildName, invitation.GuildUUID);
    }

    public void HintFriendInvitationToJoinGuildInfo(string friendName, string guildName, string guildUUID)
    {
        (mCurFriendInvitationFriendName, mCurFriendInvitationGuildUUID) = (friendName, guildUUID);
        // From here on, further invitations wait in the list instead of opening a second box.
        Global.mCurShowFriendInvitationJionToGuild = true;
        guildInvitation = Message.Instance.sendMessageBox(new sMessageBoxInfo
        {
            szContent = $"Your friend {Label.Plain(friendName)} invites you to join the organization {Label.Plain(guildName)}. Do you want to accept?",
            IsUnexpected = true,
            callback = onClickFriendInvitationToJoinGuild,
            Unanswered = () =>
            {
                // An unanswered box frees the screen and puts its invitation back at the end of
                // the list. If the same friend has a newer one waiting, TryAdd leaves that in
                // place.
                ForgetInvitation();
                Global.mFriendNameAndGuildName.TryAdd(friendName, new WorldTypeNormalMsgJoinGuildInvitation(guildUUID, guildName));
            },
        });

        // Elsewhere it doesn't disturb; the player finds it when he is back.
        SceneManager.Instance.OnMap.Add(guildInvitation);
    }

    [Hears]
    private void OnAddFriendByUUID(Friend.Result result)
    {
        if (result == Friend.Result.R_Ok)
            Message.Instance.sendNotice("Applied");
        else
            Refusals.Friends.Tell(result);
    }

    [Hears]
    private void OnJoinGuildFromInvitation(GuildSystem.Result result, int timediff, string guildUUID, string guildName)
    {
        switch (result)
        {
            case GuildSystem.Result.R_JoinTimeLimit:
                Message.Instance.sendNotice(
                    $"Cannot join another organization within {Global.LimitJoinGuildTime} hours after quitting the previous one. Countdown: {UIManager.Instance.ShowTimeBySecond(timediff)}");
                // The time limit applies to joining any guild, so the invitations still waiting
                // are dropped as well.
                if (Global.isInCityMap)
                    Global.mFriendNameAndGuildName.Clear();
                break;
            case GuildSystem.Result.R_Ok:
                // Membership is recorded first, so that the guild window, refreshed or opened
                // below, already finds it. JoinGuild also closes an open invitation and empties
                // the list.
                JoinGuild(guildName, guildUUID);
                Message.Instance.sendNotice($"Joined {Label.Plain(guildName)} successfully.");
                // Outside the city the notice is all; no window is touched there.
                if (!Global.isInCityMap)
                    break;
                if (UIManager.Instance.getUI("GuildUI") is { } window)
                    window.Object.Send("RefreshGuildInfoState");
                else
                    UIManager.Instance.LeadOn("GuildUI");
                break;
            default:
                if (result == GuildSystem.Result.R_NoPrivilege)
                    Message.Instance.sendNotice("This invitation doesn't hold any more. You can still apply.");
                else
                    Refusals.Guild.Tell(result);
                // This invitation failed for reasons of its own, so the next one waiting gets its
                // turn.
                if (Global.isInCityMap)
                    DetectionHasGuildInvitation();
                break;
        }
    }

    [Hears(nameof(Client.OnNotifyhasGuildInvitation))]
    private void OnNotifyHasGuildInvitation(string friendName, string guildName, string guildUUID)
    {
        if (Global.player is { GuildUUID.Length: > 0 })
            return;
        // While the box of one friend is open, an invitation from another waits, but a repeated
        // one from the same friend is dropped. TryAdd keeps the first one waiting for each friend.
        if (Global.isInCityMap && !Global.mCurShowFriendInvitationJionToGuild)
            HintFriendInvitationToJoinGuildInfo(friendName, guildName, guildUUID);
        else if (friendName != mCurFriendInvitationFriendName)
            Global.mFriendNameAndGuildName.TryAdd(friendName, new WorldTypeNormalMsgJoinGuildInvitation(guildUUID, guildName));
    }

    private void onClickFriendInvitationToJoinGuild(bool IsClickOk, bool isSelect)
    {
        // The UUID is copied because ForgetInvitation empties the field. Forgetting has to come
        // first: with the flag still set, DetectionHasGuildInvitation would return at once, and
        // done later it would wipe the details of the next invitation.
        var guildUUID = mCurFriendInvitationGuildUUID;
        ForgetInvitation();
        if (!IsClickOk)
            DetectionHasGuildInvitation();
        else if (guildUUID.Length > 0)
            Client?.joinGuildFromInvitation(guildUUID);
    }

    private void ForgetInvitation()
    {
        // The flag and both fields change together, so that no name stays behind to make
        // OnNotifyHasGuildInvitation drop a later invitation from that friend.
        Global.mCurShowFriendInvitationJionToGuild = false;
        (mCurFriendInvitationFriendName, mCurFriendInvitationGuildUUID) = ("", "");
    }
}
