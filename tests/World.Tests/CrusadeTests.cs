/*
 * Plays the crusade through the client's calls and compares the answers with me.State, which the
 * base class supplies. Start begins a battle with the first six cards and insists on SR_Ok; Tell
 * reports what life is left, and Win does that before it finishes the dungeon as won. Info sends a
 * new request at each use, so an assertion that reads it several times sees the state after the
 * last step.
 */
using ClientCore;
using static ClientCore.Dungeon.StartResult;

namespace World.Tests;

/// <summary>The crusade as a client climbs it: wounds stay, what was won well is swept, and a reset begins anew.</summary>
public sealed class CrusadeTests : PlayerTests
{
    private const int FirstLevel = 301001;
    private const uint AllStars = 0b111;

    public CrusadeTests()
    {
        // The crusade refuses level 17, as WhatCannotBeginSaysWhy shows.
        me.State.Player.Level = 18;
    }

    private Dungeon.OstrevandCrusadeInfo Info => Ask<S2C_GetOstrevandCrusadeInfo>(client.getOstrevandCrusadeInfo).Info;

    private List<int> Team => [.. me.State.Cards.Take(6).Select(static card => card.Index)];

    [Fact]
    public void WoundsStayFromLevelToLevelUntilAReset()
    {
        var battle = Start();
        Assert.Equal((FirstLevel, 20), (battle.DungeonID, battle.MapID));
        Win(battle, AllStars, 100, 40, 0);
        Assert.Equal((1, false, FirstLevel + 1), (Info.CurLevel, Info.Failed, Info.CurDungeonID));

        battle = Start();
        Assert.Equal([100, 40, 0], battle.Team.Take(3).Select(Percent));
        // Lives are told but no victory follows, so the crusade counts as failed although the
        // second hero still has 10 percent.
        Tell(battle, 0, 10, 0);
        Assert.True(Info.Failed);
        Assert.Equal([0, 10, 0], Ask<S2C_GetEndlessTowerCards>(client.getEndlessTowerCards).Cards.Take(3).Select(Percent));

        // The others fight at their best elsewhere.
        Assert.All(me.State.Cards, static card => Assert.Equal(card.Life, card.CurLife));

        Assert.Equal(SysError.E_Ok, Reset());
        Assert.Equal((0, false, FirstLevel, 0), (Info.CurLevel, Info.Failed, Info.CurDungeonID, Info.FreeRefreshNum));
        Assert.All(Start().Team, static card => Assert.Equal(card.Life, card.CurLife));
    }

    [Fact]
    public void AVictoryPaysOnceAndAsLongAsTheDayAllows()
    {
        var (gold, coins) = (me.State.Player.Gold, me.State.Player.EndlessTowerPoint);
        // Read before the victory, because afterwards Info speaks of the next level.
        var promised = Info.Rewards;
        var battle = Start();
        // The same battle is finished twice, and only the first time pays and leads on.
        for (var i = 0; i < 2; i++)
            Win(battle);
        Assert.Equal((1, Amount(promised, AttributeType.AT_ChallengeCoin)), (Info.CurLevel, me.State.Player.EndlessTowerPoint - coins));
        Assert.Equal(gold + Amount(promised, AttributeType.AT_Gold), me.State.Player.Gold);

        // One coin is left for today.
        me.CountToday("crusade AT_ChallengeCoin", Info.ChallengeCoinMaxPerDay - Info.ChallengeCoinPerDay - 1);
        // The counter now stands one below the day's maximum: with a maximum of 100 and 10
        // received, 89 were added. The baseline is read anew because the first victory has raised
        // it.
        coins = me.State.Player.EndlessTowerPoint;
        Assert.Equal(1, Amount(Info.Rewards, AttributeType.AT_ChallengeCoin));
        Win(Start());
        Assert.Equal((2, coins + 1), (Info.CurLevel, me.State.Player.EndlessTowerPoint));
        Assert.DoesNotContain(Info.Rewards, static reward => reward.Type == AttributeType.AT_ChallengeCoin);
    }

    [Fact]
    public void ALevelThatWasBegunTwiceLeadsOnOnce()
    {
        BattleData[] battles = [Start(), Start()];
        Win(battles[0]);
        var (gold, experience) = (me.State.Player.Gold, me.State.Player.Experience);
        // Win wants Ok for this one too, but the level is already passed, so it brings neither
        // gold nor experience.
        Win(battles[1]);
        Assert.Equal((1, gold, experience), (Info.CurLevel, me.State.Player.Gold, me.State.Player.Experience));
    }

    [Fact]
    public void LevelsWithAllStarsAreSweptAfterAReset()
    {
        Win(Start());
        Win(Start());
        // Two of three stars, so this level cannot be swept and MaxRaidsLevel stays at 2.
        Win(Start(), 0b011);
        Reset();
        Assert.Equal((0, 2), (Info.CurLevel, Info.MaxRaidsLevel));
        // ToArray sends the three requests once. The lazy query would sweep again with each of the
        // assertions below.
        var results = Enumerable.Range(0, 3).Select(_ => Ask<S2C_RaidsOstrevandCrusade>(() => client.raidsOstrevandCrusade(0)).Info).ToArray();
        Assert.Equal(
            [DungeonRaids.Result.R_Ok, DungeonRaids.Result.R_Ok, DungeonRaids.Result.R_MaxOstrevandCrusadeRaidsLevel], results.Select(static info => info.Result));
        Assert.All(results.Take(2), static info => Assert.True(info.Settlement is { ChallengeCoin: > 0, Gold: > 0 }));
        Assert.Equal(8, Ask<S2C_GetDisposableCommodities>(() => client.getDisposableCommodities((int)DisposableShop.Type.T_OstrevandCrusade)).CurPoint);
    }

    [Fact]
    public void ResetsAreFreeOnceAndLimited()
    {
        // The first reset is free and the second takes the 50 diamonds; the third fails for the
        // limit, not for money.
        me.State.Player.Gems = 50;
        Assert.Equal([SysError.E_Ok, SysError.E_Ok, SysError.E_MaxNum], Enumerable.Range(0, 3).Select(_ => Reset()));
        Assert.Equal(0, me.State.Player.Gems);
        run.World.Commands.Run("next-day");
        Assert.Equal(1, Info.FreeRefreshNum);
    }

    [Fact]
    public void WhatCannotBeginSaysWhy()
    {
        Assert.Equal(SR_MemberError, Ask([]).Result);
        Assert.Equal(SR_MemberError, Ask([99]).Result);
        var battle = Start();
        // These cards carry only an ID and no life, so the crusade is failed.
        client.sendEndlessTowerHeroLife(battle.UUID, [.. battle.Team.Select(static card => new Card { ID = card.ID })]);
        Assert.Equal(SR_OstrevandCrusadeFailed, Ask(Team).Result);
        // Nothing set earlier is undone, so the answers also show which reason comes first: the
        // level, then the last stage passed, then the failure.
        me.State.Crusade.Passed = Info.MaxLevel;
        Assert.Equal((SR_MaxOstrevandCrusadeLevel, -1), (Ask(Team).Result, Info.CurDungeonID));
        me.State.Player.Level = 17;
        Assert.Equal(SR_LevelLimitation, Ask(Team).Result);
        Assert.Equal(SR_NotOpen, Ask<S2C_StartDungeon>(() => client.startDungeon(FirstLevel, Team, "")).Result);
    }

    private static int Amount(List<Reward> rewards, AttributeType kind) => rewards.OfType<NReward>().First(reward => reward.Type == kind).Value;

    private static int Percent(Card card) => (int)Math.Round(100.0 * card.CurLife / card.Life);

    private SysError Reset() => Ask<S2C_ResetOstrevandCrusade>(client.resetOstrevandCrusade).Result;

    private S2C_StartOstrevandCrusadeBattle Ask(List<int> team) =>
        Ask<S2C_StartOstrevandCrusadeBattle>(() => client.startOstrevandCrusadeBattle(team, ""));

    private BattleData Start()
    {
        var reply = Ask(Team);
        Assert.Equal(SR_Ok, reply.Result);
        return reply.BattleData!;
    }

    /// <summary>Tells what the first three have left, in percent.</summary>
    private void Tell(BattleData battle, params int[] lives)
    {
        // The product is a long because a life above 21,474,836 times 100 would overflow an int.
        // Cards beyond the given lives keep what they came with; 40 percent of 999 is cut to 399,
        // which Percent rounds back to 40.
        foreach (var (i, percent) in lives.Index())
            battle.Team[i].CurLife = (int)((long)battle.Team[i].Life * percent / 100);
        client.sendEndlessTowerHeroLife(battle.UUID, battle.Team);
    }

    /// <param name="lives">What the first three have left, in percent.</param>
    private void Win(BattleData battle, uint stars = AllStars, params int[] lives)
    {
        Tell(battle, lives);
        Assert.True(Ask<S2C_FinishDungeon>(() => client.finishDungeon(true, stars, [], battle.UUID, null)).Ok);
    }
}
