/*
 * Plays challenge dungeons through client requests against a running world and compares the
 * replies with the player's state. Win builds on Start: it opens a battle and reports it won under
 * the UUID that came back. Groups sends a new request at each read, so a test that needs the state
 * from before a step keeps it in a local. Weeks pass by running next-day seven times.
 */
using ClientCore;
using static ClientCore.Dungeon.StartResult;

namespace World.Tests;

/// <summary>Challenge dungeons as a client plays them: they open one after the other, some for a week in turn, and pay once a week.</summary>
public sealed class ChallengeDungeonTests : PlayerTests
{
    private const int Wood = 601;
    private const int Sow = 6001001;

    /// <summary>
    /// Runs before each test, as xUnit makes a new instance for each, and writes level and vitality
    /// straight into the state.
    /// </summary>
    public ChallengeDungeonTests()
    {
        (me.State.Player.Level, me.State.Player.Vitality) = (40, 500);
    }

    private List<ChallengeDungeon.Group> Groups => Ask<S2C_GetChallengeDungeons>(client.getChallengeDungeons).Groups;

    [Fact]
    public void GroupsTakeTurnsByTheWeek()
    {
        Assert.Equal((true, true), (Groups[0].AlwaysOpen, Groups[0].Opened));
        for (var week = 0; week < 3; week++)
        {
            // Single throws on none or several, so this also checks that exactly one rotating
            // group is open and exactly one group is closed.
            var (open, closed) = (Groups.Single(static group => group is { AlwaysOpen: false, Opened: true }), Groups.Single(static group => !group.Opened));
            Assert.Equal((1, 0), (open.Flag, closed.Flag));
            Assert.Equal((SR_Ok, SR_NotOpen), (Start(open.Dungeons[0].ID).Result, Start(closed.Dungeons[0].ID).Result));
            for (var day = 0; day < 7; day++)
                run.World.Commands.Run("next-day");
            // Refilled so that the starts of the next round don't depend on what the last ones
            // left.
            me.State.Player.Vitality = 500;
            Assert.Equal(closed.GroupID, Groups.Single(static group => group is { AlwaysOpen: false, Opened: true }).GroupID);
            // The left side was fetched a week earlier, while the group was closed; its time text
            // must read the same now that it is open.
            Assert.Equal(closed.getFormatedTimeString(false), Groups.Single(group => group.GroupID == closed.GroupID).getFormatedTimeString(false));
        }
    }

    [Fact]
    public void WhoeverTheyOpenToMayPlayOne()
    {
        // Lowers the level from 40 to the very level that unlocks the dungeons, so the limit
        // itself must be enough.
        me.State.Player.Level = run.World.Content.Get<Unlocks>("unlocks").Levels[SystemOnOffManager.ESystemOnOffType.SOFT_ChallengeDungeonOpenLevel];
        Assert.Equal(SR_Ok, Start(Sow).Result);
    }

    [Fact]
    public void AVictoryOpensTheNextOneAndPaysOnceAWeek()
    {
        Assert.Equal([true, false, false], Groups[0].Dungeons.Select(static dungeon => dungeon.CanChallenge));
        Assert.Equal((SR_NotOpen, SysError.E_DungeonNotPassed), (Start(Sow + 1).Result, Claim()));
        Win(Sow);
        Assert.Equal((true, false), (Pass().CanClaim, Pass().Claimed));
        var gems = me.State.Player.Gems;
        Assert.Equal([SysError.E_Ok, SysError.E_Already], Enumerable.Range(0, 2).Select(_ => Claim()));
        Assert.Equal(gems + 60, me.State.Player.Gems);
        Assert.Equal((false, true, SR_Ok), (Pass().CanClaim, Pass().Claimed, Start(Sow + 1).Result));
        for (var day = 0; day < 7; day++)
            run.World.Commands.Run("next-day");
        // Both flags are down: last week's victory no longer counts, and last week's claim no
        // longer blocks.
        Assert.Equal((false, false), (Pass().CanClaim, Pass().Claimed));
        Win(Sow);
        Assert.True(Pass().CanClaim);

        // What is left there comes by mail in the next week, once.
        for (var day = 0; day < 8; day++)
            run.World.Commands.Run("next-day");
        run.Until(() => Letters() == 1);
        Win(Sow);
        Assert.Equal(1, Letters());

        int Letters() => me.State.Mails.Count(static mail => mail.Head == DungeonSet.Instance.getDungeon(Sow).Name && mail.Rewards.Count > 0);
        SysError Claim() => Ask<S2C_ClaimChallengeDungeonPassReward>(() => client.claimChallengeDungeonPassReward(Wood, Sow)).Result;
        ChallengeDungeon.PassReward Pass() => Ask<S2C_GetChallengeDungeonGroup>(() => client.getChallengeDungeonGroup(Wood)).Group!.PassRewards[Sow];
    }

    [Fact]
    public void BonusHeroesBringMore()
    {
        // Percent counts in ten-thousandths: a sum of 2500 turns 8000 gold into 8000 + 2000 =
        // 10000.
        var bonus = Groups[0].BonusCards.Where(card => me.State.Team.Exists(hero => hero.ID == card.CardID)).Sum(static card => card.Percent);
        Assert.True(bonus > 0);
        Assert.Equal(8000 + 8000 * bonus / 10_000, Win(Sow).Gold);
    }

    [Fact]
    public void NobodyIsPaidForFloorsOfTheTowerHere()
    {
        // Opened on the world's side, without a start request, so that a won floor can be reported
        // through the dungeon's finish call.
        var floor = me.Feature<Battles>().Open("floor", 302001);
        var before = me.State.Player.Gold;
        Ask<S2C_FinishDungeon>(() => client.finishDungeon(true, 1, [], floor.UUID, null));
        Assert.Equal((before, SR_NotOpen), (me.State.Player.Gold, Start(302001).Result));
    }

    private S2C_StartDungeon Start(int dungeon) =>
        Ask<S2C_StartDungeon>(() => client.startDungeon(dungeon, [.. me.State.Team.Select(static card => card.Index)], ""));

    private Dungeon.Settlement Win(int dungeon)
    {
        var battle = Start(dungeon).BattleData!;
        return Ask<S2C_FinishDungeon>(() => client.finishDungeon(true, 1, [], battle.UUID, null)).Settlement!;
    }
}
