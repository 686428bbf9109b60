/*
 * Takes the aptitude page through a paid awakening, a trip to a stage and back, and a hero at the
 * highest level. The constructor gives Ann the hero Mine and 5,000 gold in the world before the
 * window opens. The tests then compare what the page says with the world's state, and feed in one
 * answer by hand to see that it is left out.
 */
using ClientCore;
using World;

namespace Game.Tests;

/// <summary>Heroes whose aptitude grows, against the world.</summary>
public sealed class AwakeningWindowTests : WindowTests
{
    private const int Mine = 100012;

    public AwakeningWindowTests()
    {
        Ask(static me => me.AddCard(Mine));
        game.Change("Ann", static state => state.Player.Gold = 5000);
    }

    [Fact]
    public void AnAptitudeGrowsOnceForWhatThePageSays()
    {
        UIManager.Instance.OpenUIAsync("AwakeningUI");
        game.UntilText("+1%");
        game.Runtime.Advance(0.5);
        game.Click("awaken");
        game.UntilText("Not enough materials");
        // Brings the one material that was missing, so the same button that has just refused can
        // now succeed.
        Assert.Equal("ok", Ask(static me => me.World.Commands.Run("grant 8,5,103064,1")));
        game.Runtime.Advance(0.5);
        game.DoubleClick("awaken");
        game.UntilText("Higher aptitude");
        game.UntilText("+2%");
        game.Runtime.Advance(2);
        // The 5,000 gold is spent to zero, and the level stands one above the template's own,
        // although the button was pressed twice.
        Assert.Equal((0, 1), Ask(static me => (me.State.Player.Gold, me.State.Cards.Find(card => card.ID == Mine)!.RefiningLevel - CardTemplateSet.Instance.getCardTemplate(Mine).RefiningLevel)));
        game.Click("ok");
        var window = UIManager.Instance.getUI<UGUI_AwakeningUI>("AwakeningUI")!;
        // The last cell holds a hero the player doesn't own, so there is nothing to awaken.
        window.OnClickHeroBtn(window.mHeroGrid.Object.GetInChildren<UGUI_BaseHeroTipsGrid>().Last());
        game.UntilText("Not yet obtained");
        Assert.False(window.mAwakeningBtn.IsActive);
        // This answer belongs to Mine while another hero is shown, so its 777 must not appear. The
        // closing braces stand apart because two together would end an interpolation in a $$
        // string.
        game.Hear($$"""S2C_GetCardRefiningInfo {"Info":{"Gold":777,"CardID":{{Mine}} } }""");
        Assert.DoesNotContain("777", game.Texts);
    }

    [Fact]
    public void BackFromAStageTheSameHeroIsChosenAndInSight()
    {
        UIManager.Instance.OpenAnew("AwakeningUI");
        game.UntilText("+1%");
        var last = Cells().Last();
        var hero = last.CardID;
        Window().OnClickHeroBtn(last);
        game.UntilText("Not yet obtained");
        UIManager.Instance.JumpToDungeonByID(1001001);
        game.UntilOpen("DungeonInfoUI");
        game.Click("closeBtn");
        game.UntilOpen("AwakeningUI");
        Assert.Equal($"{hero}", Window().mSelectObject.Parent!.Name);
        game.Click($"{hero}");

        game.Click("closeButton");
        UIManager.Instance.OpenAnew("AwakeningUI");
        // The choice survives a trip to a stage but not a closing by the player: opened anew, the
        // page starts with Mine again.
        Assert.Equal($"{Mine}", Window().mSelectObject.Parent!.Name);

        static UGUI_AwakeningUI Window() => UIManager.Instance.getUI<UGUI_AwakeningUI>("AwakeningUI")!;
        static IEnumerable<UGUI_BaseHeroTipsGrid> Cells() => Window().mHeroGrid.Object.GetInChildren<UGUI_BaseHeroTipsGrid>();
    }

    [Fact]
    public void AtTheHighestAptitudeThePageSaysWhatItBrings()
    {
        var levels = Ask(static me => me.World.Content.Get<GrowthTable>("growth").Refinements.Count);
        // Adding as many levels as the table has refinements puts the hero at its end.
        game.Change("Ann", state => state.Cards.Find(static card => card.ID == Mine)!.RefiningLevel += levels);
        UIManager.Instance.OpenUIAsync("AwakeningUI");
        game.UntilText("Already the highest level");
        // The four gains show the full sum of the levels, and no row may promise a next step of
        // nothing.
        Assert.Equal(4, game.Texts.Count(text => text == $"+{levels}%"));
        Assert.DoesNotContain("+0%", game.Texts);
    }
}
