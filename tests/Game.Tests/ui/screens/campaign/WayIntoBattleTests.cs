/*
 * Walks from the city over the map to a stage, and from there into battle or back again. The world
 * answers in its own time, so each click is followed by a wait for a text, window or state that
 * proves the step has arrived.
 */
namespace Game.Tests;

/// <summary>From the city through the map and the stage into the battle, against the world.</summary>
public sealed class WayIntoBattleTests : IDisposable
{
    private readonly CityStage city = new("FightFontUI", "BossWarningUI");

    private HeadlessGame Game => city.Game;

    public void Dispose() => city.Dispose();

    [Fact]
    public void ThreeClicksLeadFromTheCityIntoABattle()
    {
        Game.Click("StoryBtn");
        Game.UntilText("The Broken Gate");
        Game.Click("1001001");
        Game.UntilText("See who came through.");
        Game.Until(() => Game.Texts.Contains("6"));
        Game.Click("challengeBtn");
        Game.Until(static () => DungeonManager.Instance.dungeonState == DungeonState.DS_Start);
        Assert.Equal((3, 1001001), (DungeonManager.Instance.mTeamRoles.Count, UGUI_DungeonInfoUI.mDungeonID));
    }

    [Fact]
    public void TheWayBackLeadsOverTheMapToTheCity()
    {
        Game.Click("StoryBtn");
        Game.UntilText("The Broken Gate");
        // The second stage is refused while the first is not cleared, and the map stays usable for
        // the next click.
        Game.Click("1001002");
        Game.UntilText("Please clear the previous stage first.");
        Game.Click("1001001");
        Game.UntilText("See who came through.");
        // The map is closed while the stage is shown, so closing the stage has to open it anew.
        Assert.Null(UIManager.Instance.getUI("DungeonSceneUI"));
        Game.Click("closeBtn");
        Game.UntilOpen("DungeonSceneUI");
        Game.Click("Back-Button");
        Game.UntilOpen("MainUI");
        Assert.Null(UIManager.Instance.getUI("DungeonSceneUI"));
    }
}
