/*
 * Plays the daily events through the client: Start begins a dungeon, Finish ends it as won or
 * lost, and Event reads what the list says about one of them. The constructor gives the player
 * level and vitality and moves the clock to a Saturday, when both events used here are open; tests
 * about closed days go on to Monday from there. Victories, not beginnings, use up attempts, and a
 * defeat only starts a wait. Some tests write stars or counters straight into the player's state
 * in place of battles.
 */
using ClientCore;
using static ClientCore.ActivityDungeonExtraRewards;
using static ClientCore.Dungeon.StartResult;

namespace World.Tests;

/// <summary>The events of the day as a client plays them: who may enter, what a victory and a defeat cost, and what is there once.</summary>
public sealed class DailyEventTests : PlayerTests
{
    private const int Gold = 1;
    private const int Shields = 4;
    private const int Vault = 5001001;
    private const int Gate = 5004001;

    public DailyEventTests()
    {
        (me.State.Player.Level, me.State.Player.Vitality) = (18, 100);
        while (run.World.Clock.Now.DayOfWeek != DayOfWeek.Saturday)
            run.World.Commands.Run("next-day");
    }

    [Fact]
    public void AVictoryTakesAnAttemptAndPaysWhatWasBroken()
    {
        var (gold, vitality) = (me.State.Player.Gold, me.State.Player.Vitality);
        var battle = Start(Vault).BattleData!;
        var reply = Finish(battle, isWon: true, broken: [1, 2, 2, 99]);
        Assert.Equal((2400, 1800), (reply.Settlement!.Gold, reply.Settlement.GoldBySceneObj));
        // This is the same battle again, so it brings nothing although it names one thing more.
        // The 4200 below are the first settlement's 2400 and 1800, and the 6 vitality and the one
        // attempt of two were taken once.
        Finish(battle, isWon: true, broken: [1, 2, 3]);
        Assert.Equal((gold + 4200, vitality - 6, 1), (me.State.Player.Gold, me.State.Player.Vitality, Event(Gold).ChallengeNum));

        // Whoever has begun more battles than there are attempts is paid for these alone.
        me.State.Player.Level = 60;
        // One attempt is left, yet both can begin; the second victory finds none and gets 0.
        BattleData[] begun = [Start(Vault).BattleData!, Start(Vault + 1).BattleData!];
        Assert.Equal([2400, 0], begun.Select(one => Finish(one, isWon: true).Settlement!.Gold));
        Assert.Equal((SysError.E_NoEnoughChallengeNum, SR_NoEnoughChallgenNum), (Event(Gold).Open, Start(Vault).Result));
        run.World.Commands.Run("next-day");
        Assert.Equal(2, Event(Gold).ChallengeNum);
    }

    [Fact]
    public void ADefeatTakesSomeTimeOnly()
    {
        // Both attempts stay, but the event is shut for 120 seconds and opens once they have
        // passed.
        Finish(Start(Vault).BattleData!, isWon: false);
        var info = Event(Gold);
        Assert.Equal((SysError.E_Cooldown, 2, 120, SR_Colddown), (info.Open, info.ChallengeNum, info.Colddown, Start(Vault).Result));
        run.World.Commands.Run("later 120");
        Assert.Equal((SysError.E_Ok, 0, SR_Ok), (Event(Gold).Open, Event(Gold).Colddown, Start(Vault).Result));
    }

    [Fact]
    public void EachEventHasItsDaysItsLevelAndItsHeroes()
    {
        List<int> shields = [.. me.State.Cards.Where(static card => card.CardSubType == Card.SubType.ST_Defense).Select(static card => card.Index)];
        // Gate accepts this team of defence cards and refuses the usual one in the next line.
        Assert.Equal(SR_Ok, Start(Gate, shields).Result);
        Assert.Equal(SR_CardTypeError, Start(Gate).Result);
        Assert.Equal(SR_LevelLimitation, Start(Vault + 2).Result);
        // One less than the 6 that a battle at Vault takes.
        me.State.Player.Vitality = 5;
        Assert.Equal(SR_NoEnoughVitality, Start(Vault).Result);
        while (run.World.Clock.Now.DayOfWeek != DayOfWeek.Monday)
            run.World.Commands.Run("next-day");
        Assert.Equal((SysError.E_NotOpen, SR_NotOpen), (Event(Shields).Open, Start(Gate, shields).Result));
    }

    [Fact]
    public void TheFirstVictoryIsRewardedOnce()
    {
        Assert.Equal(ActivityDungeonFristRewardStatus.ADFRS_CanNotGet, First().Status);
        // Fetching before a victory is refused and changes nothing: the status goes from CanNotGet
        // to CanGet by winning, and to Got by taking.
        Assert.Equal(Result.R_Failed, Take().Result);
        Finish(Start(Vault).BattleData!, isWon: true);
        Assert.Equal(ActivityDungeonFristRewardStatus.ADFRS_CanGet, First().Status);
        var gems = me.State.Player.Gems;
        Assert.Equal([Result.R_Ok, Result.R_Already], Enumerable.Range(0, 2).Select(_ => Take().Result));
        Assert.Equal((gems + 20, ActivityDungeonFristRewardStatus.ADFRS_Got), (me.State.Player.Gems, First().Status));

        // The next battle brings what lies in the barrels, and none of that.
        var extra = Ask<S2C_GetDungeonInfo>(() => client.getDungeonInfo(Vault + 1)).Detail.ExtraReward;
        Assert.Equal(AttributeType.AT_Gold, Assert.Single(extra).Type);

        ActivityDungeonFirstReward First() =>
            Ask<S2C_GetActivityDungeonFirstRewardInfo>(() => client.getActivityDungeonFirstRewardInfo(Gold)).Rewards[0];
        S2C_GetActivityDungeonFirstReward Take() =>
            Ask<S2C_GetActivityDungeonFirstReward>(() => client.getActivityDungeonFirstReward(Gold, Vault));
    }

    /// <summary>Whoever has no attempt left still has something to fetch, unless its event is closed today.</summary>
    [Fact]
    public void ARewardThatWaitsIsMarkedUntilItIsTaken()
    {
        Assert.Equal(WhatCanDoType.WCDT_Unknown, MarkWithoutAttempts());
        // One star stands for a victory at Gate, so a first reward waits there without a battle.
        // It is hidden on Monday and back on Saturday, until it is taken.
        me.State.Stars[Gate] = 1;
        Assert.Equal(WhatCanDoType.WCDT_ActivityDungeon, MarkWithoutAttempts());
        while (run.World.Clock.Now.DayOfWeek != DayOfWeek.Monday)
            run.World.Commands.Run("next-day");
        Assert.Equal(WhatCanDoType.WCDT_Unknown, MarkWithoutAttempts());
        while (run.World.Clock.Now.DayOfWeek != DayOfWeek.Saturday)
            run.World.Commands.Run("next-day");
        Ask<S2C_GetActivityDungeonFirstReward>(() => client.getActivityDungeonFirstReward(Shields, Gate));
        Assert.Equal(WhatCanDoType.WCDT_Unknown, MarkWithoutAttempts());

        WhatCanDoType MarkWithoutAttempts()
        {
            // Fills the day's count of victories for each event up to its attempts, so that a free
            // attempt cannot set the mark. It must run again after next-day, which begins a new
            // count; on the same day a second call adds nothing.
            foreach (var one in run.World.Content.Get<List<DailyEvent>>("daily-events"))
            {
                while (me.Today($"event {one.ID} won") < one.Attempts)
                    me.CountToday($"event {one.ID} won");
            }

            return me.Feature<DailyEvents>().CanDo;
        }
    }

    [Fact]
    public void TheFirstVictoryBringsTwiceAsMuchWhileAllDoes()
    {
        GoTo("Double Glory");
        me.State.Stars[Vault] = 1;
        var gems = me.State.Player.Gems;
        Assert.Equal(Result.R_Ok, Ask<S2C_GetActivityDungeonFirstReward>(() => client.getActivityDungeonFirstReward(Gold, Vault)).Result);
        // Twice the 20 diamonds that TheFirstVictoryIsRewardedOnce gets.
        Assert.Equal(gems + 40, me.State.Player.Gems);
    }

    [Fact]
    public void MoreAttemptsAreForDiamondsAndVipPlayers()
    {
        me.State.Player.Gems = 149;
        Assert.Equal(SysError.E_NoEnoughVipLevel, Buy(ResShop.Type.T_ActivityDungeon_1));
        me.State.Player.VipLevel = 4;
        Assert.Equal(SysError.E_Unknown, Buy(ResShop.Type.T_ActivityDungeon_2));
        // The first costs 50 and leaves 99; the price has risen by then, so 99 are too few for the
        // second.
        Assert.Equal([SysError.E_Ok, SysError.E_NoEnoughGems], Enumerable.Range(0, 2).Select(_ => Buy(ResShop.Type.T_ActivityDungeon_1)));
        Assert.Equal((99, 3), (me.State.Player.Gems, Event(Gold).ChallengeNum));

        // What is sold here is no money.
        Assert.NotEqual(SysError.E_Ok, Ask<S2C_BuyRes>(() => client.buyRes((int)ResShop.Type.T_ActivityDungeon_1, 1)).Result);
        Assert.Equal(99, me.State.Player.Gems);

        SysError Buy(ResShop.Type type) => Ask<S2C_BuyActivityDungeonRes>(() => client.buyActivityDungeonRes(type, Gold)).Result;
    }

    private ActivityDungeon.Info Event(int id) =>
        Ask<S2C_GetActivityDungeonTypeInfo>(client.getActivityDungeonTypeInfo).Infos.Find(info => info.ID == id)!;

    /// <summary>
    /// Without a team of its own, a call takes the player's present team by the cards' Index, not
    /// by their ID.
    /// </summary>
    private S2C_StartDungeon Start(int dungeon, List<int>? team = null) =>
        Ask<S2C_StartDungeon>(() => client.startDungeon(dungeon, team ?? [.. me.State.Team.Select(static card => card.Index)], ""));

    /// <summary>
    /// Sends one star whether won or lost, and nothing broken unless the caller names it.
    /// </summary>
    private S2C_FinishDungeon Finish(BattleData battle, bool isWon, List<int>? broken = null) =>
        Ask<S2C_FinishDungeon>(() => client.finishDungeon(isWon, 1, broken ?? [], battle.UUID, null));
}
