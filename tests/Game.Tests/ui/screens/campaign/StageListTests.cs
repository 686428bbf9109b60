/*
 * Walks through the plain list of stages with the test as the server: the chapters arrive, one is
 * clicked, its stages arrive, and a click on a stage opens its window. Answers name their chapter
 * by a negative Selector, by which the list can tell whether they concern the chosen one.
 */
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class StageListTests : IDisposable
{
    private readonly SessionStage game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void AStageIsReachedThroughItsChapter()
    {
        game.SignIn();
        game.Open<UGUI_DungeonUI>("DungeonUI");
        game.Receive(new S2C_GetDungeonGroups { DungeonGroups = [new() { ID = 1, Name = "First" }, new() { ID = 2, Name = "Second" }] });
        game.Click("2");
        Receive(2, new() { ID = 1002001, CanChallenge = true }, new() { ID = 1002002 });
        // The second chapter is chosen, so this answer for the first must leave the list as it is.
        Receive(1, new Dungeon.MetaData { ID = 1001001 });
        Assert.Equal(["First", "Second", "The Green Road", "Hollow Oak (Locked)"], game.Texts.TakeLast(4));
        Receive(2, new() { ID = 1002001, CanChallenge = true, IsPassed = true, Star = 2 }, new() { ID = 1002002, IsPassed = true, Star = 3 }, new() { ID = 1002003 });
        var stars = UIManager.Instance.getUI("DungeonUI")!.Object.GetInChildren<StageListRow>().Select(static row => row.mStars).OfType<Image>().Where(static strip => strip.Object.IsActive).ToArray();
        Assert.Equal(2, stars.Length);
        // The strip is as wide as its stars: three against two make 1.5. The third stage isn't
        // passed and shows no strip.
        Assert.Equal(1.5f, stars[1].Rect.Width / stars[0].Rect.Width);
        game.Click("1002001");
        Assert.Equal((1002001, "DungeonInfoUI"), (UGUI_DungeonInfoUI.mDungeonID, game.OpenWindow));
    }

    private void Receive(int chapter, params List<Dungeon.MetaData> stages) =>
        game.Receive(new S2C_GetDungeons { Selector = -chapter, Dungeons = stages });
}
