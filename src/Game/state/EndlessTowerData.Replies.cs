/*
 * Turns the server's answers about a tower run into state, windows and events. A start answer
 * creates the floor and loads its map. A booked victory marks the floor as passed and asks for the
 * run's info, and that answer opens the chest or the win window. After a defeat, replacement
 * heroes put the same floor back into the fight. Questions the run depends on go through WaitFor,
 * one at a time, and the reconnect answer decides how a silent one continues.
 */
using System.Globalization;
using ClientCore;
using Engine;
using static ClientCore.SysError;
using static ClientCore.SystemOnOffManager;

namespace Game;

// What the server makes of the run.
public sealed partial class EndlessTowerData
{
    private const int NoRun = -1;
    private const int FloorIsLost = 2;

    private static readonly Refusals<SysError> refusals = new("Endless Tower unknown error")
    {
        [E_NotOpen] = "Level limitation.",
        [E_AllCleared] = "Clear all stages.",
        [E_Cannot] = "Not enough challenge attempts.",
        [E_MemberDead] = "Your heroes are all dead.",
        [E_MemberAllDead] = "Your heroes are all dead.",
        [E_TeamEmpty] = "Team is empty",
        [E_InvalidCard] = "Invalid Card.",
        [E_NoFloorBoxAward] = "No Reward.",
        [E_BattleUUIDError] = "Battle UUID does not match.",
    };

    public delegate void PGetEndlessTowerInfo(EndlessTower.Info info);
    public delegate void PGetEndlessTowerCards(List<Card> cards);
    public delegate void PFinishEndlessTowerDungeon(bool win, int awardGold, bool canAwardBox);
    public delegate void PEndlessTowerChangeMember(List<Card> cards, OrderedDictionary<int, Skill> Skills);
    public delegate void PBuyEndlessTowerChallengeNum(int price, int num, int maxnum);

    public event PGetEndlessTowerInfo? OnGetEndlessTowerInfo;
    public event PGetEndlessTowerCards? OnGetEndlessTowerCards;
    public event PFinishEndlessTowerDungeon? OnFinishEndlessTowerDungeon;
    public event PEndlessTowerChangeMember? OnEndlessTowerChangeMember;
    public event PBuyEndlessTowerChallengeNum? OnBuyEndlessTowerChallengeNum;

    /// <summary>
    /// True means that the caller must stop. This also informs the player, so handlers that test
    /// for stale answers first keep those silent. E_MaxNum is handled here because its reply
    /// depends on whether attempts can still be bought: with lastnum at 1 one is offered, at 0 only
    /// a notice appears.
    /// </summary>
    private bool IsRefused(SysError result)
    {
        if (result != E_MaxNum)
            return refusals.Tell(result);
        if (BuyChanllengeNumInfo.lastnum > 0)
            OfferAttempt();
        else
            Message.Instance.sendNotice("Cannot continue the Endless Tower challenge today.");
        return true;
    }

    /// <summary>Asks what the run can't go on without. A silent server is asked where the run stands.</summary>
    private void WaitFor(string subject, Action<Client> question)
    {
        // Closes the previous question before it is replaced, so only the newest one is pending.
        waiting?.TakeAnswer();
        waiting = new LastingQuestion(subject);
        _ = GameUpdate.Instance.Run(waiting.Ask(question, DungeonManager.Instance.onLeaveDungeon, static client =>
        {
            Message.Instance.sendNotice("Reconnecting automatically…");
            client.EndlessTowerReconnect();
        }));
    }

    [Hears(nameof(ClientCore.Client.OnGetEndlessTowerInfo))]
    private void onGetEndlessTowerInfo(EndlessTower.Info info)
    {
        // Must run before the stored info is overwritten, as it needs the old stage: going from 12
        // to 15 gives 3. The first info has nothing to compare with and leaves the value alone.
        JumpFloor = EndlessTowerInfo is { } before ? info.CurrentStage - before.CurrentStage : JumpFloor;
        EndlessTowerInfo = info;
        OnGetEndlessTowerInfo?.Invoke(info);
        // Only the first info after a booked victory gets past this. IsShown then keeps later
        // ones, such as a refresh, from opening the window again.
        if (floor is not { IsPassed: true, IsShown: false })
            return;
        floor.IsShown = true;
        if (HasChest)
            DungeonManager.PrepareChest(DungeonManager.Instance.AddEndlessChest);
        else
            UIManager.Instance.OpenUIAsync("EndlessTowerFightWinUI");
    }

    [Hears(nameof(ClientCore.Client.OnGetEndlessTowerCards))]
    public void onGetEndlessTowerCards(List<Card> cards)
    {
        // What the client knows of wounds is newer until the next floor begins.
        if (floor?.IsWon is not null)
            return;
        mAllCards.Clear();
        foreach (var card in cards)
            mAllCards[card.ID] = card;
        for (var i = 0; i < mTeam.Count; i++)
        {
            if (GetCardInfo(mTeam[i].ID) is not { } hero)
                continue;
            // The fresh card replaces the team's, but its life comes from the running fight: a
            // hero at 300 stays at 300 even if the answer says 1000.
            hero.CurLife = mTeam[i].CurLife;
            mTeam[i] = hero;
        }

        OnGetEndlessTowerCards?.Invoke(cards);
    }

    [Hears(nameof(ClientCore.Client.OnStartEndlessTowerDungeon))]
    private void onStartEndlessTowerDungeon(
        SysError result, int dungeonID, int timeLimitation, int CanJumpFloor, int JumpCostGem, BattleData? battleData)
    {
        // True while the player is in a dungeon that isn't part of the tower; a late answer must
        // not pull them out of it.
        var isElsewhere = DungeonManager.Instance is { CurDungeon: not null, Errand: not EndlessTowerErrand };
        if (!isFloorAwaited || IsRefused(result) || battleData is null || isElsewhere)
            return;
        // Cleared once an answer is usable, so a duplicate doesn't start the floor a second time.
        isFloorAwaited = false;
        var dungeon = DungeonSet.Instance.getDungeon(dungeonID);
        // The scene's name has to be a plain number, because it is passed on as the map to load.
        if (dungeon.ID < 0 || !int.TryParse(dungeon.SceneUrl, CultureInfo.InvariantCulture, out var map))
        {
            Message.Instance.sendNotice("The dungeon does not exist.");
            return;
        }

        waiting?.TakeAnswer();
        // A new floor starts with IsWon unset, which lets onGetEndlessTowerCards accept the
        // server's cards again.
        floor = new Floor(battleData, dungeon, timeLimitation, CanJumpFloor, JumpCostGem);
        DungeonManager.Begin(dungeon, new EndlessTowerErrand(this), timeLimitation);
        Global.battleData = battleData;
        Global.beginBattleRecord();
        Global.conditions = [];
        CloseAllUI();
        SceneManager.Instance.StartLoadMapInEndlessTower(map, MapType.MT_Dungeon, true);
    }

    [Hears(nameof(ClientCore.Client.OnFinishEndlessTowerDungeon))]
    private void onFinishEndlessTowerDungeon(
        SysError result, bool win, int awardGold, bool canAwardBox, int boxGold, int boxCoin, List<Reward> rewards)
    {
        // A result that was told twice is answered twice.
        if (floor is not { IsWon: true, IsPassed: false } || IsRefused(result))
            return;
        waiting?.TakeAnswer();
        Global.OpenAI = Global.AutoCommonAttack = false;
        // Set before the info is requested below, since the handler of that answer reads it to
        // choose between chest and win window.
        HasChest = canAwardBox;
        ListFloor(awardGold, boxGold, boxCoin, rewards);
        if (win)
        {
            floor.IsPassed = true;
            LookForNightmares();
        }
        else
        {
            // Reached when the client counted a victory, as the check at the top demands, but the
            // server did not.
            DungeonManager.Instance.onLeaveDungeon();
        }

        Client?.getEndlessTowerInfo();
        OnFinishEndlessTowerDungeon?.Invoke(win, awardGold, canAwardBox);
    }

    /// <summary>The tower opens the hardest stages of the campaign.</summary>
    private void LookForNightmares()
    {
        var campaign = ClientData.DungeonData;
        // Nothing to do if such a dungeon is open already or the stage is too low: with an opening
        // level of 30, stage 29 returns and stage 30 goes on.
        if (campaign.hasAttackDungeons(Dungeon.Type.T_Purgatory) || CurrentStage < SystemsOnOff.Instance.GetSystemOpenLevel(ESystemOnOffType.SOFT_PurgatoryDungeon))
            return;
        // Has to be set before the chapters arrive: OnGetDungeonGroups reads it, reloads chapter 1
        // and clears it.
        campaign.isneedupadatePurgatory = true;
        campaign.UpdateAllInfo();
    }

    [Hears(nameof(ClientCore.Client.OnLeaveEndlessTower))]
    private void onLeaveEndlessTower(SysError result, int allgold, int allcoin, List<Reward> Rewards)
    {
        if (IsRefused(result))
            return;
        ListRun(allgold, allcoin, Rewards);
        isTotalToShow = true;
        ShowTotal();
    }

    [Hears(nameof(ClientCore.Client.OnEndlessTowerChangeMember))]
    private void onEndlessTowerChangeMember(SysError result, List<Card> cards, OrderedDictionary<int, Skill> Skills)
    {
        if (IsRefused(result) || floor is not { IsWon: false })
            return;
        // Back to undecided, so the floor counts as being fought again and can get a new result.
        // Only a lost floor gets here.
        floor.IsWon = null;
        foreach (var card in cards)
            mAllCards[card.ID] = card;
        SetTeam(cards);
        if (Global.battleData is { } battle)
        {
            // Follows SetTeam so that the battle gets the new team. Skills are merged by id, so
            // those already in the battle stay unless the answer names them.
            battle.Team = mTeam;
            foreach (var (id, skill) in Skills)
                battle.Skills[id] = skill;
        }

        isDeadMemberOnAnyFloor = true;
        CloseAllUI();
        Battle.Current?.Run(GoOnWith(cards));
        Client?.getEndlessTowerInfo();
        OnEndlessTowerChangeMember?.Invoke(cards, Skills);
    }

    /// <summary>
    /// Runs as a routine of the battle, because the replacements may enter only when their models
    /// are loaded.
    /// </summary>
    private static IEnumerator<Wait?> GoOnWith(List<Card> heroes)
    {
        var load = new MapLoad();
        heroes.ForEach(hero => load.Prepare(hero.ID));
        yield return Wait.Until(() => load.HasModels);
        DungeonManager.Instance.onChangeEndlessMember();
    }

    [Hears(nameof(ClientCore.Client.OnBuyEndlessTowerChallengeNum))]
    private void onBuyEndlessTowerChallengeNum(SysError result, int price, int num, int maxnum)
    {
        // E_EndlessTowerMsg only brings the current price and counts. It therefore skips the
        // refusal check, the notice and the extra attempt, but still updates the numbers and
        // raises the event.
        var isBought = result != E_EndlessTowerMsg;
        if (isBought && IsRefused(result))
            return;
        (BuyChanllengeNumInfo.price, BuyChanllengeNumInfo.lastnum, BuyChanllengeNumInfo.maxnum) = (price, num, maxnum);
        if (isBought)
        {
            Message.Instance.sendNotice("Purchased!");
            // Counted locally, from 0 to 1 for example, so the attempt shows before the next info
            // replaces the object. Without an info nothing happens.
            EndlessTowerInfo?.DayLastChallengeNum += 1;
        }

        OnBuyEndlessTowerChallengeNum?.Invoke(price, num, maxnum);
    }

    [Hears(nameof(ClientCore.Client.OnEndlessTowerReconnect))]
    private void onEndlessTowerReconnect(int flag)
    {
        // What comes late must not lead anybody into a battle.
        if (waiting is not { IsAnswered: false })
            return;
        // Flag −1 ends the run and 2 fetches the current floor again; any other value means that
        // the pending question is simply put once more.
        switch (flag)
        {
            case NoRun:
                GiveUp();
                break;
            case FloorIsLost:
                ReGetCurrentDungeon();
                break;
            default:
                waiting.Repeat();
                break;
        }
    }
}
