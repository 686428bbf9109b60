/*
 * Covers two holders of rewards: the page that lists what is in a star box, and the bar whose
 * chests open as it fills. The page is tested inside the real map window, with boxes made by Box.
 * The bar gets a small window of its own, written out in Bar with three copies of Chest, and Looks
 * reads which state each chest shows.
 */
using ClientCore;
using static ClientCore.GuildSystem.GuildRewardStatus;

namespace Game.Tests;

public sealed class RewardBoxTests : IDisposable
{
    /// <summary>
    /// The indentation makes each chest a child of the bar, and the blank line at the end gives
    /// every copy its line break, so that three can follow each other in Bar.
    /// </summary>
    private const string Chest = """
            box chest bind=mTreasureChestScripts
              UGUI_DungeonScene_TreasureChest
              box locked bind=mTreasureChestLockStateObj
              box open bind=mTreasureChestUnLockStateObj
              box empty bind=mTreasureChestEmptyStateObj

        """;

    private const string Bar = $"""
        window ChestsUI
          TestWindow
          box bar
            UGUI_DungeonScene_MainPageTreasureChestManager mDungeonSceneStarProgressBarXAxisMaxValue=600
            image fill picture=kit/fill-gold fill=right bind=mDungeonSceneStarProgressBarImage
        {Chest}{Chest}{Chest}
        """;

    private readonly GameStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AListOfRewardsBelongsToOneHolderAtATime()
    {
        var page = stage.Open<UGUI_DungeonSceneUI>("DungeonSceneUI").mRewardPage;
        Assert.True(page.ShowPage(Box(4)));
        // Another box is refused while the page is held, and also right after ExitPage, until the
        // page has had time to close.
        Assert.False(page.ShowPage(Box(1)));
        page.ExitPage();
        Assert.False(page.ShowPage(Box(1)));
        stage.Runtime.Advance(0.3);
        Assert.True(page.ShowPage(Box(1)));
        // The four entries of the earlier box are used again: one for the single reward, and the
        // other three must be switched off.
        Assert.Equal([true, false, false, false], page.mContentManagerGroup.Object.Children.Skip(1).Select(static c => c.IsSwitchedOn));
        // The window is closed while a box still holds the page; opened again, the page must be
        // free.
        UIManager.Instance.CloseUI("DungeonSceneUI");
        Assert.True(stage.Open<UGUI_DungeonSceneUI>("DungeonSceneUI").mRewardPage.ShowPage(Box(1)));
    }

    [Fact]
    public void ChestsOpenWhereTheBarPassesThem()
    {
        stage.Add("ChestsUI", Bar);
        var bar = stage.Open<TestWindow>("ChestsUI").Object.GetInChildren<UGUI_DungeonScene_MainPageTreasureChestManager>().Single();
        // The bar grows from 100 to 250 of 300. The chest at 100 is open from the start, the one
        // at 200 opens on the way, and the one at 300 stays locked.
        bar.AttachByDonated(
            100, 250, 300, [GAS_INVALID, GAS_INVALID, GAS_INVALID],
            [.. new[] { 100, 200, 300 }.Select(static (need, i) => new GuildSystem.GuildDonationdRewardDetail { Index = i, NeedContribution = need })], null, null);
        Assert.Equal("open locked locked", Looks(bar));
        // A chest stands at its share of the highest need, times the 600 of the axis: 100 / 300 *
        // 600 = 200.
        Assert.Equal([200, 400, 600], bar.mTreasureChestScripts.Select(static c => (int)c!.Object.LocalPosition.X));
        stage.Runtime.Advance(4);
        Assert.Equal("open open locked", Looks(bar));
        Assert.Equal(250 / 300f, bar.mDungeonSceneStarProgressBarImage.FillAmount, 3);
    }

    private static Dungeon.StarReward Box(int rewards) => new()
    {
        Star = 5,
        Rewards = [.. Enumerable.Range(1, rewards).Select(static i => new NReward { Type = AttributeType.AT_Gold, Value = i })],
    };

    /// <summary>
    /// Single throws unless exactly one state of a chest is switched on, so two states shown at
    /// once fail here, too.
    /// </summary>
    private static string Looks(UGUI_DungeonScene_MainPageTreasureChestManager bar) =>
        string.Join(' ', bar.mTreasureChestScripts.Select(static c => c!.Object.Children.Single(static look => look.IsSwitchedOn).Name));
}
