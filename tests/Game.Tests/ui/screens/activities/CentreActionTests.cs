/*
 * Presses the buttons of rows in the activity centre while a test world runs the events and
 * answers. Begin brings Ann to level 18 and the world to a day of the named event, then opens the
 * centre at that event's number. As answers come later, the tests wait for texts and windows
 * before they go on.
 */
using ClientCore;

namespace Game.Tests;

/// <summary>What the buttons of the activity centre's rows do, with events of the world.</summary>
public sealed class CentreActionTests : WindowTests
{
    [Fact]
    public void AnExchangeAsksHowOften()
    {
        Begin("The Travelling Merchant", 28);
        Tell("grant 8,5,30001,12;8,5,30002,12");
        game.UntilText("Sun Feather x2");
        game.Click("get");
        game.UntilText("(Redeem 2 x20 at most this time.)");
        // Zero and a word get the same refusal, and 21 is just above the limit of 20. The prompt
        // stays open after each, so the next number goes into the same field.
        foreach (var (number, refusal) in new[] { ("0", "Please enter the correct amount."), ("eleven", "Please enter the correct amount."), ("21", "You have exceeded the limit. Please enter again.") })
        {
            Prompt.mExchangeNumInput.Text = number;
            game.Click("ok");
            game.UntilText(refusal);
        }

        // Blanks around the number are accepted.
        Prompt.mExchangeNumInput.Text = " 2 ";
        game.Click("ok");
        game.UntilText("Progress: 2/20");
        // Of the 12 pieces granted 2 are left, each of the two exchanges having taken 5.
        Assert.Equal(2, Ask(static me => me.Has(new IReward(AttributeType.AT_Item, Item.Type.T_Material, 30001, 1))));
    }

    [Fact]
    public void AGoalLeadsToWhereItIsReachedAndBack()
    {
        Begin("Highwaymen", 53);
        game.UntilText("Plunder 5 times (Now 0)");
        UIManager.Instance.CloseUI("TeamUpgradeUI");
        // Only the client's level is changed, so the refusal at 17 and the way on at 18 are
        // decided there.
        Global.player!.Level = 17;
        game.Click("get");
        game.UntilText("Plunder unlocks at Lv.18.");
        Global.player.Level = 18;
        game.Click("get");
        game.UntilOpen("HuntingUI");
        // The centre closes on the way to the goal and must come back by itself once HuntingUI is
        // closed.
        game.Until(static () => UIManager.Instance.getUI<UGUI_ActivityUI>("ActivityUI") is null);
        game.Click("closeBtn");
        game.UntilText("Plunder 5 times (Now 0)");

        // Whoever reads the rules of one event can go on to another.
        game.Click("rules");
        game.Until(() => Centre.rulePage.IsActive);
        Centre.activitiesListScroll.NormalizedPosition = new(0, 1);
        game.Click("3");
        game.UntilText("Player's level reaches 6");
        Assert.False(Centre.rulePage.IsActive);
    }

    [Fact]
    public void ADayAsksForTheMoneyThatCounts()
    {
        Begin("Five Good Days", 9);
        game.UntilText("Top up $5 on day 1");
    }

    /// <summary>Opens the centre on a day on which the event runs.</summary>
    private void Begin(string name, int id)
    {
        Tell("level 18", $"until {name}");
        UIManager.Instance.Open(new UGUI_ActivityUI.Arguments { expectSelectActivityID = id });
        game.UntilOpen("ActivityUI");
    }

    private static UGUI_ActivityUI Centre => UIManager.Instance.getUI<UGUI_ActivityUI>("ActivityUI")!;

    private static UGUI_ExchangeActivityPromptPage Prompt => Centre.mExchangeActivityPromptPage;
}
