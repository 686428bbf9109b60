/*
 * Sends heroes into mines and follows the state words of all mines through the window. The
 * constructor prepares the world and the client alike and then opens the window. From there on the
 * tests click, move time forward and compare the window with what Ask reads from the world.
 */
namespace Game.Tests;

/// <summary>Heroes go into a mine and bring home what they find, against the world.</summary>
public sealed class MineWindowTests : WindowTests
{
    public MineWindowTests()
    {
        game.Change("Ann", static state => (state.Player.Level, state.Player.Gems, state.Mines[0]) = (20, 400, new World.MineLife()));
        (Global.player!.Level, Global.player.Gems) = (20, 400);
        UIManager.Instance.OpenUIAsync("MineMainUI");
        game.UntilOpen("MineMainUI");
    }

    private static UGUI_MineMainUI Window => UIManager.Instance.getUI<UGUI_MineMainUI>("MineMainUI")!;

    /// <summary>
    /// One word for each mine in order, so a single comparison also shows that the other mines did
    /// not change.
    /// </summary>
    private static string States => string.Join(' ', Window.mElements.Select(static mine => mine.mStateName.Text));

    [Fact]
    public void ATeamDigsAndBringsHomeWhatItFinds()
    {
        game.Until(static () => States == "Enter Enter Locked Locked Locked");
        game.Click("info0");
        game.UntilOpen("DungeonArrayUI");
        foreach (var hero in (ReadOnlySpan<string>)["waitHero0", "waitHero1", "waitHero2"])
            game.Click(hero);
        game.Click("fightTextBtn");
        game.UntilText("Vemt of these heroes: ");
        game.UntilText("2 finds");
        // Refreshing adds two finds and "more" takes them to ten. The gems go from 400 to 370 by
        // the end.
        game.Click("refresh");
        game.UntilText("4 finds");
        game.Click("more");
        game.UntilText("10 finds");
        game.Click("huntBtn");
        game.Until(static () => States == "Hunting Enter Locked Locked Locked");
        // The chosen team must be emptied after the start, or it would still be there for the next
        // mine.
        Assert.Empty(UGUI_MineMainUI.curSelectCards);
        game.Click("info0");
        game.UntilText("Please wait patiently");

        // Takes the world past the end of the hunt, so the same button now claims instead of
        // asking for patience.
        Tell("later 21600");
        game.Click("info0");
        game.UntilText("Claimed");
        game.Click("OK-Button");
        game.Until(static () => States == "Enter Enter Locked Locked Locked");
        Assert.Equal((30, 370), Ask(static me => (me.State.Player.TrainingPoint, me.State.Player.Gems)));
    }

    [Fact]
    public void AMineIsSeenToBeFinished()
    {
        // The hunt is written straight into the world with 30 seconds to go, so the client has to
        // fetch the mines to learn of it.
        Ask(static me => me.State.Mines[0] = new World.MineLife { Team = [me.State.Cards[0].Index], Finds = 2, End = me.World.Clock.Now.AddSeconds(30) });
        GameUpdate.Instance.Client!.getMines();
        game.Until(static () => States == "Hunting Enter Locked Locked Locked");
        // No new request is made here: the window has to notice the end by its own time.
        game.Runtime.Advance(30);
        game.Until(static () => States == "Completed Enter Locked Locked Locked");
        Assert.Equal("2", Window.mElements[0].mRewardText.Text);
    }

    [Fact]
    public void AClosedMineIsBoughtOrSaysWhatOpensIt()
    {
        game.UntilText("Open at Lv.28");
        game.UntilText("Open at VIP 4");
        game.UntilText("Need 200 diamonds to open");
        game.Click("info3");
        game.UntilText("use 200 diamonds to open the area?");
        game.Click("okBtn");
        // Only the mine at index 3 opens, and its price of 200 leaves half of the 400 gems.
        game.Until(static () => States == "Enter Enter Locked Enter Locked");
        Assert.Equal(200, Ask(static me => me.State.Player.Gems));
    }
}
