/*
 * Drives the festival window against a running world. The constructor brings the world to the
 * Festival Games; each test then changes the player or the clock through Ask, opens the window and
 * waits for its texts before it goes on. What a claim or a purchase did is read from the player's
 * state in the world, not from the screen.
 */
using ClientCore;
using World;

namespace Game.Tests;

/// <summary>The festival, against the world.</summary>
public sealed class FestivalWindowTests : WindowTests
{
    public FestivalWindowTests()
        : base("DungeonSceneUI") => game.Order("until Festival Games");

    [Fact]
    public void GoalsAreClaimedInTheirGroupsAndCountForTheCrown()
    {
        Ask(static me =>
        {
            me.Count(World.Deed.Stages, 5);
            return true;
        });
        UIManager.Instance.OpenUIAsync("FestivalUI");
        game.UntilText("Clear Stage");
        game.Click("1061");
        game.UntilText("Claim");
        var before = Ask(static me => me.State.Player.Gold);
        // A double click must pay once: the gold has to rise by exactly 16000.
        game.DoubleClick("get");
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Click("OK-Button");
        game.Until(() => Window.mCurrentGoalText.Text == "1");
        Assert.Equal(before + 16000, Ask(static me => me.State.Player.Gold));

        // The next one is still ahead, and leads to its place.
        game.UntilText("GO");
        game.Runtime.Advance(0.5);
        game.Click("get");
        game.UntilOpen("DungeonSceneUI");
        Assert.Null(UIManager.Instance.getUI("FestivalUI"));
    }

    [Fact]
    public void ABargainAsksBeforeItTakesDiamonds()
    {
        game.Order("until Festival Bargains");
        UIManager.Instance.Open(new UGUI_FestivalUI.Arguments { expectSelectActivityID = EventID.FestivalBargains });
        game.UntilText("Can purchase");
        var gems = Ask(static me => me.State.Player.Gems = 500);
        // The gems were written straight into the world's state, so the client's player is given
        // the same 500 before the click.
        Global.player!.Gems = gems;
        game.Click("get");
        game.UntilText("Diamonds to buy?");
        // The question alone costs nothing; the gems may fall after okBtn.
        Assert.Equal(gems, Ask(static me => me.State.Player.Gems));
        game.Click("okBtn");
        game.UntilOpen("GetRewardPromptBoxUI");
        Assert.True(Ask(static me => me.State.Player.Gems) < gems);
    }

    [Fact]
    public void TheRulesStayOpenUntilTheLastMidnight()
    {
        UIManager.Instance.OpenUIAsync("FestivalUI");
        game.Until(static () => Window.currentActivityDesc.Text.Length > 0);
        Window.ClickOpenRulePage();
        // Asks for the activities again while the rules are open, which must not close them.
        GameUpdate.Instance.Client!.getActivityList();
        game.Runtime.Advance(0.5);
        Assert.True(Window.rulePage.IsActive);

        Ask(static me =>
        {
            // Goes ahead day by day until no festival action runs, so the test needn't know how
            // long the festival lasts.
            while (me.Feature<WorldEvents>().Running.Any(static activity => UGUI_FestivalUI.IsFestivalAction(activity.ID)))
                me.World.Clock.Ahead += TimeSpan.FromDays(1);
            return true;
        });
        UIManager.Instance.OnNewDay();
        game.UntilText("The festival has ended.");
        Assert.Null(UIManager.Instance.getUI("FestivalUI"));
    }

    private static UGUI_FestivalUI Window => UIManager.Instance.getUI<UGUI_FestivalUI>("FestivalUI")!;
}
