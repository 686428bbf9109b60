/*
 * Opens the rankings and the formation window behind a row, and compares them with what the world
 * itself calculates. The tests look at the way between the windows: which tab is chosen after
 * going back, which hero is shown first, and which answers are to be ignored. Both windows are
 * looked up on each use and must be open by then.
 */
using ClientCore;
using World;

namespace Game.Tests;

/// <summary>The rankings and the teams behind their rows, against the world.</summary>
public sealed class RankingWindowTests : WindowTests
{
    public RankingWindowTests() => game.Until(static () => HeadlessGame.HasAllData);

    private static UGUI_rankingUI Rankings => UIManager.Instance.getUI<UGUI_rankingUI>("rankingUI")!;

    private static UGUI_ViewFormationMainUI Team => UIManager.Instance.getUI<UGUI_ViewFormationMainUI>("viewFormationMainUI")!;

    /// <summary>
    /// All tabs that are on, not just the first, so a comparison with a single name also fails when
    /// two are on or none is.
    /// </summary>
    private static string[] Chosen => [.. Rankings.mTipsToggle.Where(static tab => tab.IsOn).Select(static tab => tab.Object.Name)];

    [Fact]
    public void ARowOfTheArenaLeadsToItsTeamAndBackToTheArena()
    {
        Tell("level 60");
        UIManager.Instance.OpenUIAsync("ArenaUI");
        game.Click("ranking");
        game.UntilText("My ranking:");
        Assert.Equal(["ArenaRank"], Chosen);
        game.Click("battlePoint");
        game.UntilText("My ranking:");
        // The expected first row is worked out from the world with the same kind of ranking, so
        // the test does not depend on who happens to lead it.
        var best = Ask(static me => new Ladder(me.World, RankSystem.RankType.RT_BattlePoint).Rows[0].Who);
        game.UntilText(best.Name);
        game.Click("more");
        game.UntilText("Ranking: 1");
        game.Click("close");
        game.Until(static () => !Rankings.mTipsDetailPage.Object.IsActive);

        game.Click("look");
        game.UntilText(best.Team[0].Name);
        Assert.Contains(best.Name, game.Texts);
        Assert.Equal(best.Team.Count, Team.mHeros.Count(static place => place.mIconImage!.OverridePicture is not null));
        game.Click("1");
        game.UntilText(best.Team[1].Name);
        // An answer about another player arrives while this team is open. It must not replace the
        // hero being shown.
        game.Hear("""S2C_ViewPlayer {"UUID":"somebody-else"}""");
        Assert.Contains(best.Team[1].Name, string.Join(' ', game.Texts));

        game.Click("closeButton");
        game.UntilText("My ranking:");
        // The window was first opened on the arena's tab. Coming back must lead to the tab from
        // which the team was opened.
        Assert.Equal(["battlePoint"], Chosen);

        // The next look at a team begins with its first hero again.
        game.Click("look");
        game.UntilText(best.Team[0].Name);
        game.Click("closeButton");
        game.UntilText("My ranking:");
        game.Click("closeButton");
        game.UntilOpen("ArenaUI");
        Assert.Null(UIManager.Instance.getUI("rankingUI"));
    }

    [Fact]
    public void ATabThatIsNotOpenYetLeavesTheListAsItIs()
    {
        Tell("level 8");
        UIManager.Instance.OpenUIAsync("rankingUI");
        game.UntilText("My ranking:");
        // Level 8 is below all three limits, 9, 23 and 25. Each refusal must give its own reason
        // and leave "Level" as the tab that is on.
        foreach (var (tab, reason) in new[] { ("ArenaRank", "Arena unlocks at Lv.9."), ("Guild", "Organization unlocks at Lv.23."), ("look", "Ranking unlocks at Lv.25.") })
        {
            game.Click(tab);
            game.UntilText(reason);
            Assert.Equal(["Level"], Chosen);
        }

        // Who rises by a command is told so, and that page would take the click.
        Global.player!.Level = 23;
        game.Click("Guild");
        game.UntilText("Leader:");
        Assert.DoesNotContain("Team", game.Texts);
    }

    [Fact]
    public void SomebodyWhoStandsAmongTheSupportersIsShown()
    {
        var uuid = Ask(static me =>
        {
            var ben = Settle(me.World);
            // Only the fifth place holds a card, the others are -1. A window that looked for its
            // first hero in the front places alone would show nobody.
            ben.State.Formations[0] = [-1, -1, -1, -1, 1, -1];
            return ben.State.Player.UUID;
        });
        UIManager.Instance.Open(new UGUI_ViewFormationMainUI.Arguments { uuid = uuid });
        game.UntilText("Brannock Ember");

        // He may have what Ann's own level doesn't open yet.
        Assert.DoesNotContain(Team.mEquips, static cell => cell.equipedLock?.IsActive == true);
        game.Click("closeButton");
        game.Until(static () => UIManager.Instance.getUI("viewFormationMainUI") is null);
    }
}
