namespace Game.Tests;

/// <summary>Teams on the way to a battle, against the world.</summary>
public sealed class TeamRoadTests : IDisposable
{
    private readonly CityStage city = new("FightFontUI", "BossWarningUI");

    private HeadlessGame Game => city.Game;

    public void Dispose() => city.Dispose();

    [Fact]
    public void TheChangedTeamFights()
    {
        Game.Click("StoryBtn");
        Game.UntilText("The Broken Gate");
        Game.Click("1001001");
        Game.UntilText("See who came through.");
        Game.Click("formationBtn");
        Game.UntilOpen("FormationFightUI");
        var window = UIManager.Instance.getUI<UGUI_FormationFightUI>("FormationFightUI")!;
        Game.Until(() => window.mheros[1].MyCard is not null);
        var second = window.mheros[1].MyCard!;
        Game.Look();
        Game.Press(-314, 40);
        Game.Move(-400, 40);
        Game.Move(-518, 40);
        Game.Release(-518, 40);
        Game.Until(() => window.mheros[0].MyCard?.Index == second.Index);
        Game.Click("fightBtn");
        Game.Until(static () => DungeonManager.Instance.dungeonState == DungeonState.DS_Start);
        Assert.Equal(second.ID, DungeonManager.Instance.mTeamRoles.Values.First().mCardID);
    }
}
