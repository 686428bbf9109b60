/*
 * Drives the top-up window, the shop counter and the card window through purchases, checking what
 * the windows show against what the world has stored. The constructor first loads the product list
 * and then the store's answer for it, since the tests buy from both. The tests open a window by
 * name, wait for a text that proves its data has arrived, press buttons, and read the player's
 * state back through Ask.
 */
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>What Ann buys for play money and for what that brought, against the world.</summary>
public sealed class StoreRoadTests : WindowTests
{
    public StoreRoadTests()
    {
        // The order matters: the store's answer is built from the keys of root.Products, so it
        // would name no product if it were made before the list had arrived.
        var root = GameUpdate.Instance;
        root.Client!.iapGetAllProducts((int)PayType.PT_Internal);
        game.Until(() => root.Products.Count > 0);
        root.NtModule!._OnGetProductInfo(Json.Object(("Products", Json.Array(root.Products.Keys.Select(static id => Json.Object(("ProductID", id)))))).ToString());
    }

    private int Gems => Ask(static me => me.State.Player.Gems);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void DiamondsArePaidForOnceAlsoWhenTheWebInterfaceIsAway(bool isWebThere)
    {
        UIManager.Instance.OpenUIAsync("VIPUI");
        game.UntilText("First purchase");
        // Port 1 on the own machine stands for a web interface that does not answer; the purchase
        // has to end the same way in both cases.
        if (!isWebThere)
            Global.webApiUrl = "http://127.0.0.1:1/";
        var gems = Gems;
        var cell = UIManager.Instance.getUI<UGUI_VIPUI>("VIPUI")!.vipProducts[1];
        cell.Recharge();
        game.UntilText("No real money is asked for");
        game.Click("cancelBtn");
        cell.Recharge();
        game.UntilText("Do you want to pay $4.99 of play money?");
        // Asking is not paying: the balance may not move before okBtn is pressed.
        Assert.Equal(gems, Gems);
        game.Click("okBtn");
        game.UntilText("Topped up diamonds");
        // The two counters differ on purpose: 300 count as purchased, while the balance grows by
        // at least 600.
        Assert.Equal((300, 2), Ask(static me => (me.State.Player.GemsPurchased, me.State.Player.VipLevel)));
        Assert.True(Gems >= gems + 600);
        game.Until(() => !cell.mFirstInit!.IsSwitchedOn);
        Assert.Equal(0, Runtime.Current.Single<Preferences>().Int("OrderNum"));
    }

    [Fact]
    public void TheCounterSellsSeveralAndKeepsSomeForVipPlayers()
    {
        UIManager.Instance.OpenUIAsync("VIPShopUI");
        game.UntilText("Iron Key");
        var shop = UIManager.Instance.getUI<UGUI_VIPShopUI>("VIPShopUI")!;
        shop.onClickShowDetail(shop.mGroup.Object.Child("2")!);
        Assert.Equal(("Reach VIP 3 to buy.", false), (shop.mDetailPages.vipNotAchieveNotice.Text, shop.mDetailPages.mEnsureBuyBtn.IsSwitchedOn));
        shop.onClickShowDetail(shop.mGroup.Object.Child("0")!);
        // The maximum is 10, so one more press on add has to stay at 10/10. At 60 Diamonds apiece
        // that makes 600, more than the player owns.
        shop.mDetailPages.clickMaxNum();
        shop.mDetailPages.clickAddNum();
        Assert.Equal(("10/10", "600"), (shop.mDetailPages.mMinMaxText.Text, shop.mDetailPages.mItemPrice.Text));
        game.Click("buy");
        game.UntilText("You don't have enough Diamonds to proceed");
        game.Click("cancelBtn");
        // Eight presses bring 10 down to 2, which cost 120. The 380 left below therefore mean a
        // balance of 500 before.
        for (var i = 0; i < 8; i++)
            shop.mDetailPages.clickReduceNum();
        game.Click("buy");
        game.UntilText("Purchased!");
        Assert.Equal((380, 2), Ask(static me =>
            (me.State.Player.Gems, me.State.Items.Where(static item => item.ItemType == Item.Type.T_LotteryKey && item.ID == 2001004).Sum(static item => item.Num))));
        game.Until(() => !shop.mDetailPages.Object.IsActive);
    }

    [Fact]
    public void AtNoonTheCounterHasEverythingAgain()
    {
        // Moves the clock to 11:00 of the next day, whatever the time is now: at 15:00 it is put
        // 20 hours ahead.
        Ask(static me => me.World.Clock.Ahead += me.World.Clock.Now.Date.AddDays(1).AddHours(11) - me.World.Clock.Now.DateTime);
        game.Until(static () => Global.ServerHour == 11);
        UIManager.Instance.OpenUIAsync("VIPShopUI");
        game.UntilText("Iron Key");
        var shop = UIManager.Instance.getUI<UGUI_VIPShopUI>("VIPShopUI")!;
        shop.onClickShowDetail(shop.mGroup.Object.Child("4")!);
        shop.mDetailPages.clickMaxNum();
        game.Click("buy");
        game.Until(IsSoldOut);
        // From 11:00 this leads to 13:00, past noon but within the same day, so a change of day
        // cannot be what refills the counter.
        Ask(static me => me.World.Clock.Ahead += TimeSpan.FromHours(2));
        game.Until(() => !IsSoldOut());

        bool IsSoldOut() => shop.mGroup.Object.Child("4")!.Get<UGUI_VIPShopElement>()!.mSoldOut.IsSwitchedOn;
    }

    [Fact]
    public void ACardIsBoughtAndClaimed()
    {
        UIManager.Instance.OpenUIAsync("MonthCardUI");
        game.UntilText("Adv. Card Effective Days: 0");
        Assert.DoesNotContain("Claim", game.Texts);
        game.Click("buy");
        game.UntilText("Do you want to pay $4.99 of play money?");
        game.Click("okBtn");
        game.UntilText("Topped up diamonds");
        game.Click("OK-Button");
        game.UntilText("Card Effective Days: 30");
        // Read after the purchase has been credited, so that the 100 checked below come from the
        // claim alone. The double click must not bring them twice.
        var gems = Gems;
        game.DoubleClick("claim");
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Click("OK-Button");
        var window = UIManager.Instance.getUI<UGUI_MonthCardUI>("MonthCardUI")!;
        game.Until(() => window.mClaimed.IsActive);
        Assert.Equal((gems + 100, true), (Gems, window.mCannotBuyDesc.IsActive));
    }
}
