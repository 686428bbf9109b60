/*
 * Drives the hunting window of a client against a world that keeps the player's state: pieces are
 * counted, hunted, swept for and combined, and protection and attempts are bought. The constructor
 * gives Ann a known level, gold and stars; Open then grants items and goes to the window. Change
 * and Tell act on the world, so most checks wait with Until or UntilText for the client to catch
 * up. The shared properties read the open window afresh at each use.
 */
using ClientCore;

namespace Game.Tests;

/// <summary>How a player comes by an artifact, against the world.</summary>
public sealed class HuntingWindowTests : WindowTests
{
    public HuntingWindowTests() : base("FormationFightUI", "DungeonArrayUI")
    {
        game.Change("Ann", static state =>
        {
            state.Items.Clear();
            state.Player.Level = 24;
            state.Player.Gold = 50000;
            state.Stars[1002001] = 1;
        });
        // Change writes to the world's state; the client's own player is set here as well, so that
        // both sides agree on level 24.
        Global.player!.Level = 24;
    }

    private static UGUI_HuntingUI Window => UIManager.Instance.getUI<UGUI_HuntingUI>("HuntingUI")!;

    /// <summary>
    /// Joins the visible cells as name:number, with "!" added where the cell's mSpr is shown. One
    /// Red, two Heavy and no Bright Splinter read "Red Splinter:1 Heavy Splinter:2 Bright
    /// Splinter:0!".
    /// </summary>
    private static string Recipe => string.Join(' ', Window.mThreeItems.Where(static cell => cell.Object.IsActive)
        .Select(static cell => $"{cell.mHalidomName!.Text}:{cell.mNumber!.Text}{(cell.mSpr!.Object.IsActive ? "!" : "")}"));

    /// <summary>
    /// Gives null as long as the product's cell or its number isn't there, so a condition in Until
    /// goes on waiting instead of throwing.
    /// </summary>
    private static string? CountOf(string product) => Window.mVemtGrid.Object.Child(product)?.Get<UGUI_ItemTipsGrid>()?.mNumber?.Text;

    [Fact]
    public void AMissingPieceIsHuntedUntilTheArtifactIsWhole()
    {
        // The last number of an entry is the count: one of 6001001 and two of 6001002, which the
        // recipe below shows as 1 and 2 beside a third piece at 0.
        Open("8,4,6001001,1;8,4,6001002,2");
        game.Until(static () => CountOf("6004000") == "2/2");
        game.Click("6001000");
        game.Until(static () => Recipe == "Red Splinter:1 Heavy Splinter:2 Bright Splinter:0!");
        game.Click("piece2");
        game.UntilText("Plunder Points: 10/10");
        Assert.Equal(5, Window.mTargetGrid.Object.GetInChildren<UGUI_ArenaElement>().Count());
        game.UntilText("Sweep x5");
        game.Click("attack");
        game.UntilOpen("FormationFightUI");
        Assert.Equal((false, DungeonArrayType.DAT_MineRobFight), (UGUI_HuntingUI.mPillageInfo!.Targets[UGUI_HuntingUI.targetIndex].IsRobot, UGUI_DungeonArrayUI.dungeonArrayType));
        UIManager.Instance.CloseUI("FormationFightUI");

        Tell("grant 8,4,6001003,1");
        game.Click("back");
        game.Until(static () => Recipe.EndsWith("Bright Splinter:1"));
        // The prepared failure answers the first combine with the level message. The second
        // combine goes through, and 6004000 falls from 2/2 to 1/2.
        Tell($"fail C2S_ItemCombine {(int)SysError.E_NoEnoughLevel}");
        game.Click("combine");
        game.UntilText("Player level is too low.");
        game.Runtime.Advance(0.5);
        game.Click("combine");

        // Nothing goes on shining behind whoever looks at another artifact meanwhile.
        game.Click("6002000");
        game.UntilText("Cell of Wrath");
        game.Click("OK-Button");
        // Looked at only after the other artifact is shown and the prompt is closed, because the
        // effect was started for the pieces of the first one.
        Assert.DoesNotContain(Window.mThreeItems, static piece => piece.mStartHoleTemplete!.IsSwitchedOn);
        game.Until(static () => CountOf("6004000") == "1/2");
        game.Click("6001000");
        game.Until(static () => Window.mVemtLevel.Text == "1");
        // The level shown rises by the number granted: 1 and two more make 3.
        Tell("grant 8,4,6001000,2");
        game.Until(static () => Window.mVemtLevel.Text == "3");
    }

    [Fact]
    public void WhatASweepHasBroughtIsStillToBeReadWhenItsListHasGone()
    {
        Open("8,4,6001001,1");
        game.Until(static () => CountOf("6001000") == "1/3");
        game.Click("6001000");
        game.Click("piece1");
        game.UntilText("Sweep x5");
        // Read before the sweep, because the reward is checked as the difference: the gold
        // afterwards less this must stand somewhere on the screen.
        var gold = Ask(static me => me.State.Player.Gold);
        Window.onClickSweep(Window.mTargetGrid.Object.GetInChildren<UGUI_ArenaElement>().Last());
        game.UntilOpen("DungeonRaidsResultUI");
        // The result list has to close without a click. Five more seconds then pass to show that
        // the reward prompt doesn't go with it.
        game.Until(static () => UIManager.Instance.getUI("DungeonRaidsResultUI") is null);
        game.Runtime.Advance(5);
        Assert.NotNull(UIManager.Instance.getUI("GetRewardPromptBoxUI"));
        Assert.Contains($"{Ask(static me => me.State.Player.Gold) - gold}", game.Texts);
    }

    [Theory]
    [InlineData("HuntingUI")]
    [InlineData("ArenaUI")]
    public void WhoeverChangesTheTeamSeesWhoDefendsNow(string window)
    {
        // The hunting window shows defenders only after an artifact and a piece have been picked;
        // the arena needs no such steps.
        if (window == "HuntingUI")
        {
            Open("8,4,6001001,1");
            game.Until(static () => CountOf("6001000") == "1/3");
            game.Click("6001000");
            game.Click("piece1");
        }

        UIManager.Instance.OpenUIAsync(window);
        game.Until(() => Defenders() == 3);
        GameUpdate.Instance.Client!.setMainTeam(-1, 2);
        // Asks for the team again after the change; the window must follow the answer from three
        // defenders to two without being reopened.
        GameUpdate.Instance.Client.getMainTeam();
        game.Until(() => Defenders() == 2);

        // For "HuntingUI" the lookup as an arena window has to give null, so that ?? falls back to
        // the hunting window's own cards. Cells that are switched off aren't counted.
        int Defenders() => (UIManager.Instance.getUI<UGUI_ArenaUI>(window)?.mUGUI_Arena_MainPage.mDefensiveTeamInfos ?? Window.mDefenceCards).Count(static cell => cell.Object.IsActive);
    }

    [Fact]
    public void NobodyElseIsAttackedWhenTheRivalsAreOthersBehindTheTeam()
    {
        Open("8,4,6001001,1");
        game.Click("6001000");
        game.Click("piece1");
        game.Click("attack");
        game.UntilOpen("FormationFightUI");
        // Empties the owners in the world while the team window is open, then tells the hunting
        // window of a reconnection. The errand started afterwards must end in the message.
        game.Change("Ann", static state => state.Pillage.Owners.Clear());
        Window.OnReconnected();
        game.Runtime.Advance(0.5);
        new PillageErrand().Start(GameUpdate.Instance.Client!, [ClientData.CardsData.Cards[0].Index]);
        game.UntilText("The rivals have changed.");
    }

    [Fact]
    public void AGuardIsHiredAndAnotherAttemptBought()
    {
        // The 100 gems cover both purchases, 20 for the attempt and 40 for the protection. The end
        // time is too far off to be reached during the test, and a year below the maximum leaves
        // room to add to it without an overflow.
        game.Change("Ann", static state =>
            (state.Player.VipLevel, state.Player.Gems, state.Counts["has AT_PillagePoint"], state.EndTimes["pillage attempt"]) = (3, 100, 0, DateTimeOffset.MaxValue.AddYears(-1)));
        Global.player!.VipLevel = 3;
        Open("8,4,6001001,1");
        game.Until(static () => CountOf("6001000") == "1/3");
        game.Click("6001000");
        game.Click("piece1");
        game.UntilText("Plunder Points: 0/10");
        game.Click("attack");
        game.UntilText("spend 20 Diamonds to buy points");
        game.Click("okBtn");
        game.UntilText("Plunder Points: 1/10");
        game.Click("protect");
        game.UntilText("spend 40 Diamonds to obtain protection for 8 hours");
        game.Click("okBtn");
        // Eight hours have just begun to run down, so the seconds are left open.
        game.UntilText("07:59:");
        game.Click("log");
        game.UntilText("Nobody has taken anything from you yet.");
    }

    /// <summary>
    /// Grants the things first, so that the world already has them when the window opens. Entries
    /// are separated by semicolons.
    /// </summary>
    private void Open(string things)
    {
        Tell($"grant {things}");
        UGUI_Utility.GotoDungeonByName("MineUIEx", BulidNameType.none, true);
        game.UntilOpen("HuntingUI");
    }
}
