/*
 * Follows mines from the start of digging to the loot, and how they are opened and improved. The
 * constructor prepares a player with at least seven different heroes, and the helpers at the end
 * send one request each and return the part the tests compare. Time passes only when a test
 * advances it, so a mine is finished exactly when the test says so.
 */
using ClientCore;
using static ClientCore.MineSystem;
using static ClientCore.SysError;

namespace World.Tests;

/// <summary>Heroes who dig in the player's own mines.</summary>
public sealed class MineTests : PlayerTests
{
    /// <summary>
    /// Seven heroes are enough for two teams of three and one left over. At level 18 only mine 0 is
    /// open.
    /// </summary>
    public MineTests()
    {
        me.State.Player.Level = 18;
        while (me.State.Cards.Count < 7)
            me.AddCard(HeroBook.Heroes.First(hero => !me.State.Cards.Exists(card => card.ID == hero.ID)).ID);
    }

    /// <summary>
    /// Heroes are named to the server by their Index, not by the ID of the kind of hero.
    /// </summary>
    private List<int> Team => [.. me.State.Cards.Take(3).Select(static hero => hero.Index)];

    [Fact]
    public void AMineBringsWhatItWasSaidToHoldOnce()
    {
        me.State.Cards.ForEach(static hero => hero.BattlePoint = 50_000);
        Assert.Equal(E_Ok, Start(0, Team));
        // This answer is kept as the promise that the loot is measured against later.
        var mine = See(0)!;
        Assert.True(mine.ExtraCapacity > 0);
        // EndTime is the number of seconds left, not a moment. The capacity follows from the
        // quality: a mine of quality 4 holds 2 * 3 = 6.
        Assert.Equal((MineStatus.MS_Mining, 2 * 3600, 2 * (mine.Quality - 1)), (mine.Status, mine.EndTime, mine.Capacity));
        Assert.Equal(E_Mining, Finish().Result);

        run.Time.Advance(2 * 3600);
        Assert.Equal((MineStatus.MS_Finished, 0), (See(0)!.Status, See(0)!.EndTime));
        var bag = me.State.Items.Sum(static item => item.Num);
        var rewards = Finish();
        Assert.Equal(E_Ok, rewards.Result);
        Assert.Equal(mine.Capacity + mine.ExtraCapacity, rewards.Rewards.OfType<IReward>().Sum(static find => find.ItemNum));
        Assert.All(rewards.Rewards.OfType<IReward>(), find => Assert.Contains(mine.Fragments, item => item.ID == find.ItemID));
        // The bag grows by exactly the promised number, so nothing else is handed out as an item.
        Assert.Equal((bag + mine.Capacity + mine.ExtraCapacity, 10, 1), (me.State.Items.Sum(static item => item.Num), me.State.Player.TrainingPoint, me.Done(Deed.MinesEmptied)));
        // The left side of the pair runs first: the second Finish is refused, and only then is the
        // mine looked at.
        Assert.Equal((E_NotMining, MineStatus.MS_Idle), (Finish().Result, See(0)!.Status));
    }

    [Fact]
    public void InWetGroundHeroesFindHalfAsMuchAgain()
    {
        GoTo("Good Hunting");
        Assert.Equal(E_Ok, Start(0, Team));
        var mine = See(0)!;
        run.Time.Advance(2 * 3600);
        // The mine's own figures leave the bonus out. It comes on top at the end and is rounded
        // down: 7 becomes 21 / 2 = 10.
        Assert.Equal((mine.Capacity + mine.ExtraCapacity) * 3 / 2, Finish().Rewards.OfType<IReward>().Sum(static find => find.ItemNum));
    }

    [Fact]
    public void NobodyDigsInTwoMinesAndATeamIsThree()
    {
        me.State.Player.Level = 20;
        Assert.Equal(E_InvalidCardNum, Start(0, Team[..2]));
        Assert.Equal(E_Ok, Start(0, Team));
        // Mine 0 is busy, which is reported before the team is looked at. Mine 1 is free at level
        // 20, so there the heroes are the reason.
        Assert.Equal([E_Mining, E_InvalidCard], [Start(0, Team), Start(1, Team)]);
        Assert.Equal(me.State.Cards.Skip(3).Select(static hero => hero.Index), Ask<S2C_GetMineCards>(client.getMineCards).Cards.Select(static hero => hero.Index));
        Assert.Equal(E_Ok, Start(1, [.. me.State.Cards.Skip(3).Take(3).Select(static hero => hero.Index)]));
    }

    [Fact]
    public void MinesOpenWithALevelOrForWhatTheySay()
    {
        var all = Ask<S2C_GetMines>(client.getMines);
        Assert.Equal([0], all.Mines.Select(static mine => mine.ID));
        Assert.Equal([1, 2, 3, 4], all.MineSlots.Keys);
        me.State.Player.Gems = 250;
        // Mine 1 waits for a level, mine 3 takes 200 of the 250 diamonds, a second purchase of it
        // costs nothing, and mine 4 asks for a VIP level.
        Assert.Equal([E_NoEnoughLevel, E_Ok, E_Already, E_NoEnoughVipLevel], new[] { 1, 3, 3, 4 }.Select(Buy));
        Assert.Equal((50, true), (me.State.Player.Gems, See(3) is not null));
        me.State.Player.Level = 28;
        Assert.Equal([0, 1, 2, 3], Ask<S2C_GetMines>(client.getMines).Mines.Select(static mine => mine.ID));

        SysError Buy(int id) => Ask<S2C_BuyMineSlot>(() => client.buyMineSlot(id)).Result;
    }

    [Fact]
    public void DiamondsMakeAMineBetterUntilItIsTheBest()
    {
        var price = Ask<S2C_GetRefreshMinePrice>(client.getRefreshMinePrice).Price;
        me.State.Player.Gems = 10 * price;
        // Each refresh raises the quality by one. From quality 3 it takes 2 steps, which leaves 8
        // of the 10 prices.
        var steps = 5 - See(0)!.Quality;
        for (var step = 0; step < steps; step++)
            Assert.Equal(E_Ok, Refresh());
        // The refused refresh runs before the diamonds are read, so this also proves that it is
        // free.
        Assert.Equal((5, E_MaxLevel, (10 - steps) * price), (See(0)!.Quality, Refresh(), me.State.Player.Gems));

        SysError Refresh() => Ask<S2C_RefreshMine>(() => client.refreshMine(0)).Result;
    }

    private MineInfo? See(int id) => Ask<S2C_GetMine>(() => client.getMine(id)).Mine;

    private SysError Start(int id, List<int> heroes) => Ask<S2C_StartMining>(() => client.startMining(id, 0, heroes)).Result;

    private S2C_FinishMining Finish() => Ask<S2C_FinishMining>(() => client.finishMining(0));
}
