/*
 * Follows a draw of heroes from the city through its show and back, with the world deciding what
 * is drawn. Commands to the world fix the hero or grant tickets beforehand, and must come before
 * the draw is pressed. The shows take time and ask for clicks, so the tests poll the texts on
 * screen and click on when told to.
 */
using ClientCore;

namespace Game.Tests;

/// <summary>New heroes, from the city and back, against the world.</summary>
public sealed class DrawRoadTests : IDisposable
{
    private readonly CityStage city = new();

    private HeadlessGame Game => city.Game;

    public void Dispose() => city.Dispose();

    [Fact]
    public void AFreeDrawBringsAHeroOutOfTheGate()
    {
        city.Game.Tell("set draw 100065");
        Open();
        Game.Click("OnceSeniorButton");
        Game.UntilText("Skip");
        Assert.True(Global.mDrawEffects[3].IsActive);
        Game.UntilText(CardTemplateSet.Instance.getCardTemplate(100065).Name);
        Assert.DoesNotContain("Skip", Game.Texts);
        Game.Until(static () => Global.mMainCityDrawScene!.Get<HeroGate>()!.mPlace.Children.Any());
        Game.Until(static () => Global.mMainCityDrawScene!.Get<carddrawSound>()!.mCardDrops[3].PlayCount == 1);
        // The draw was free, so the diamonds are still 500.
        Assert.Equal(500, Global.player!.Gems);

        Game.Click("anywhere");
        Game.UntilText("You drew");
        Game.Until(() => Game.Texts.Contains("150"));
        Game.Click("closeBtn");
        Game.UntilText("free in 23:");
        // The cards are asked for anew, and the drawn hero must be among them: he has to be owned,
        // not merely shown.
        ClientData.CardsData.getCards(false);
        Game.Until(static () => ClientData.CardsData.GetCardByID(100065) is not null);
        Game.Click("Back-Button");
        Game.UntilOpen("MainUI");
        // The scene is switched off on the way back but kept, so it is still there for this check.
        Assert.False(Global.mMainCityDrawScene!.IsActive);
    }

    [Fact]
    public void TenAtOnceShowEachHeroAndThenAllOfThem()
    {
        // The grant covers the ten tickets that the question below asks for.
        city.Game.Tell("grant 15,10");
        // The same hero comes every time, so repetitions turn into shards.
        city.Game.Tell("set draw 100024");
        Open();
        Game.Click("TenthSeniorButton");
        Game.UntilText("use 10 ticket");
        Game.Click("okBtn");
        Game.UntilText("Skip");
        Game.Click("skip");
        Game.UntilText("Obtained 20 Shards");
        // After the skip some heroes may still wait for a press. Clicking only while the prompt is
        // shown works for any number of them.
        Game.Until(() =>
        {
            if (Game.Texts.Contains("Press to go on"))
                Game.Click("anywhere");
            return Game.Texts.Contains("10 more");
        });
        Game.Runtime.Advance(1);
        var show = UIManager.Instance.getUI<UGUI_CardDrawResultUI>("CardDrawResultUI")!;
        Assert.All(show.mTenthElements, static cell => Assert.True(cell.Object.IsActive));
    }

    [Fact]
    public void TheStarOfTheWeekFallsForFreeOnceADay()
    {
        Game.Click("limitDraw");
        Game.UntilText("Free");
        Game.Click("once");
        Game.UntilText("Skip");
        Assert.True(Global.mLimitDrawObject!.IsActive);
        Game.Click("skip");
        Game.Until(() =>
        {
            if (Game.Texts.Contains("Press to go on"))
                Game.Click("anywhere");
            return Game.Texts.Contains("Again");
        });
        Game.Click("back");
        Game.UntilText("Points: 10");
        // The free draw is used up for the day, and the window must know it on return.
        Assert.DoesNotContain("Free", Game.Texts);
        Game.Click("Back-Button");
        Game.UntilOpen("MainUI");
        Assert.False(Global.mLimitDrawScene!.IsActive);
    }

    [Fact]
    public void WhoIsShortOfDiamondsIsAskedToBuySomeAndCanGoOn()
    {
        Open();
        Game.Click("TenthSeniorButton");
        // 1,350 diamonds are more than the player has, so the OK leads to an offer and not to a
        // draw.
        Game.UntilText("use 1,350 Diamonds");
        Game.Click("okBtn");
        Game.UntilText("You don't have enough Diamonds");
        // The button must be released after the failed attempt, or no further draw could be
        // started from this window.
        Assert.True(UIManager.Instance.getUI<UGUI_CardDrawUI>("CardDrawUI")!.mButtons[0].IsInteractable);
        Assert.Null(UIManager.Instance.getUI("CardDrawResultUI"));
    }

    private void Open()
    {
        Game.Click("cardDrawBtn");
        Game.UntilText("sure to bring a Hero");
    }
}
