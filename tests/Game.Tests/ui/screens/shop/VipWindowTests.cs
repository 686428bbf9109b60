/*
 * Checks the VIP window against answers that the tests make up themselves. The constructor signs
 * in and fills the static player, features and level table; Open then shows the window and lets a
 * moment pass before it is read. From there a test presses something, waits with UntilAsked for
 * the request, and plays the server's part with Receive. Prices, levels and rewards in the
 * expected texts follow from the table in Levels and from the player set up in the constructor.
 */
using ClientCore;
using static ClientCore.IAPProduct.Type;

namespace Game.Tests;

/// <summary>Diamonds for play money, VIP levels and their gift packs, where the test is the game server.</summary>
public sealed class VipWindowTests : IDisposable
{
    private readonly SessionStage game = new();

    public VipWindowTests()
    {
        game.SignIn();
        // These values are static and outlive a test, so they are set anew before each one. VIP 3
        // with 2,480 purchased diamonds is the starting point for the numbers expected below.
        Global.player = new Player { Name = "Anna", VipLevel = 3, GemsPurchased = 2480, Gems = 500 };
        Global.features = [GameFeature.GF_VipUI];
        UGUI_VIPUI.vipInfos = Levels;
        UGUI_VIPUI.isTheLatestVipRewardsData = true;
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Experience is what has to be purchased to leave a level: 1,000 for level 0, 3,000 for level
    /// 2, 16,000 for level 15, the last. Packs 1 and 2 are claimed already, and pack 3 costs 30.
    /// </summary>
    private static List<VipInfo> Levels =>
    [
        .. Enumerable.Range(0, 16).Select(static level => new VipInfo
        {
            CurVipLevel = level, NextVipLevel = level + 1, Experience = 1000 * (level + 1), Got = level is 1 or 2, Price = 10 * level,
            Description = "One\nTwo", Rewards = [new NReward(AttributeType.AT_Gold, 5)],
        }),
    ];

    /// <summary>
    /// The goal follows from the purchased diamonds, not from VipLevel, which stays 3 here: 2,480
    /// lies below 3,000, so 520 are missing to VIP 3. Exactly 3,000 counts as reached and moves the
    /// goal to 4,000. Past the last level both labels are empty, and the single space comes from
    /// joining them.
    /// </summary>
    [Theory]
    [InlineData(0, "0/1,000", "Top up 1,000 more diamonds to become  VIP 1")]
    [InlineData(2480, "2,480/3,000", "Top up 520 more diamonds to become  VIP 3")]
    [InlineData(3000, "3,000/4,000", "Top up 1,000 more diamonds to become  VIP 4")]
    [InlineData(15999, "15,999/16,000", "Top up 1 more diamonds to become  VIP 16")]
    [InlineData(16000, "16,000/<color=#af0c00>Max</color>", " ")]
    public void TheWayToTheNextLevelIsTold(int bought, string points, string next)
    {
        Global.player!.GemsPurchased = bought;
        var window = Open();
        Assert.Equal((points, next), (window.experiencePoints.Text, $"{window.nextLevel.Text} {window.nextLevelValue.Text}"));
    }

    [Fact]
    public void EachLevelTellsWhatItAllowsAndWhoMayBuyItsPack()
    {
        // VIP 5 is above the player's level, so its pack has no button. The goal of 5,000 is the
        // Experience of level 4, the step that leads to VIP 5.
        var window = Open(new UGUI_VIPUI.Arguments { currentLevelIndex = 5 });
        Assert.Equal(
            ("Privilege", "VIP 5 Privilege", "2,480/5,000", false),
            (window.mTitleText.Text, window.currentPageLevel.Text, window.experiencePoints.Text, window.privilegeGameobjects.rewardButton.IsActive));
        Assert.True(window.rewardHint.Object.IsActive);
        // For a level the player already has, the goal is not that of the chosen page but the next
        // one from VIP 3 on: 4,000, the Experience of level 3.
        window.onSelectVipLevel(window.mPrivilegeBtnGrid.Object.Child("2")!);
        Assert.Equal(("Claimed", "2,480/4,000"), (window.privilegeGameobjects.rewardButtonText.Text, window.experiencePoints.Text));
        window.onSelectVipLevel(window.mPrivilegeBtnGrid.Object.Child("3")!);
        game.Click("buy");
        game.UntilText("Do you want to spend 30 Diamonds to buy?");
        game.Click("okBtn");
        game.UntilAsked<C2S_GetVipReward>(static request => request.VipLevel == 3);

        // The refusal comes first and the success after it, to show that a failed attempt leaves
        // the window able to take a later answer.
        game.Receive(new S2C_GetVipReward { VipLevel = 3, Result = VipInfo.Result.VRR_NoEnoughGems });
        game.UntilText("You don't have enough Diamonds");
        game.Receive(new S2C_GetVipReward { VipLevel = 3, Result = VipInfo.Result.VRR_Ok, Rewards = [new NReward(AttributeType.AT_Gold, 5)] });
        // With pack 3 claimed, nothing up to the player's level is left to fetch, so the hint here
        // and the static notice for the main window both have to go out.
        Assert.Equal(("Claimed", false, false), (window.privilegeGameobjects.rewardButtonText.Text, window.rewardHint.Object.IsActive, UGUI_MainUI.showVipRewardNotice));
        game.UntilOpen("GetRewardPromptBoxUI");
    }

    [Fact]
    public void AHeroInAPackDoesNotDisturbADrawThatIsStillShown()
    {
        var draws = game.Open<UGUI_CardDrawUI>("CardDrawUI");
        // The draw's result has to be open before the pack arrives. The hero in the pack then goes
        // straight to the reward box, as the result window is still taken by the draw.
        draws.Show(CardDraw.Option.O_Gems, [new NReward(AttributeType.AT_Card, 100060)], []);
        game.UntilOpen("CardDrawResultUI");
        Open();
        game.Receive(new S2C_GetVipReward { VipLevel = 3, Result = VipInfo.Result.VRR_Ok, Rewards = [new NReward(AttributeType.AT_Card, 100060)] });
        game.UntilOpen("GetRewardPromptBoxUI");
        UIManager.Instance.CloseUI("GetRewardPromptBoxUI");
        UIManager.Instance.CloseUI("VIPUI");
        UIManager.Instance.getUI<UGUI_CardDrawResultUI>("CardDrawResultUI")!.onClickClose();
        game.Runtime.Advance(1);
        // Closing the draw's result has to release the draw buttons; they would stay locked if the
        // pack had taken over what happens at its end.
        Assert.All(draws.mButtons, static button => Assert.True(button.IsInteractable));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AHeroInAPackComesThroughTheGate(bool isHurried)
    {
        var window = Open();
        game.Receive(new S2C_GetVipReward { VipLevel = 3, Result = VipInfo.Result.VRR_Ok, Rewards = [new NReward(AttributeType.AT_Card, 100060), new NReward(AttributeType.AT_Gold, 5)] });
        game.UntilOpen("CardDrawResultUI");
        // The window is moved aside while the hero is shown, and has to be back at 0 once the
        // reward box opens.
        Assert.NotEqual(0, window.Object.LocalPosition.X);
        game.Click("skip");
        var show = UIManager.Instance.getUI<UGUI_CardDrawResultUI>("CardDrawResultUI")!;
        game.Until(() => show.mContinuePage.IsActive);
        show.onClickContinuePage();
        // Both ways out have to end in the reward box: letting the show run on after the continue
        // page, or closing it by hand as soon as the button appears.
        if (isHurried)
        {
            game.Until(() => show.mCloseBtn.IsActive);
            game.Click("closeBtn");
        }

        game.UntilOpen("GetRewardPromptBoxUI");
        Assert.Equal(0, window.Object.LocalPosition.X);
    }

    [Fact]
    public void WhoeverReachesALevelIsToldAndOthersHearOfTheDiamonds()
    {
        var heard = 0;
        UGUI_VIPUI.RechargeGems += () => heard++;
        var window = Open();
        // Closing without having bought anything must not raise RechargeGems.
        window.CloseSelf();
        Assert.Equal(0, heard);

        window = Open();
        game.Receive(new S2C_NotifyModified { AttrType = ModifiedAttributeType.MAT_GemsPurchased, AbsValue = 4000 });
        // The level is told again with the value the player already has, 3, so there is nothing to
        // celebrate. The following 4 is a real rise and opens the panel.
        game.Receive(new S2C_NotifyModified { AttrType = ModifiedAttributeType.MAT_VipLevel, AbsValue = 3 });
        Assert.False(window.upgradePanel.IsActive);
        game.Receive(new S2C_NotifyModified { AttrType = ModifiedAttributeType.MAT_VipLevel, AbsValue = 4 });
        Assert.Equal((true, "4", "VIP 4", "4,000/5,000"), (window.upgradePanel.IsActive, window.upgradeNumText.Text, window.currentLevel.Text, window.experiencePoints.Text));
        window.CloseSelf();
        // By the time the window is closed the listener has been called once, in spite of several
        // changes, and the static level index is back at -1, so the next opening does not start at
        // an old page.
        Assert.Equal((1, -1), (heard, UGUI_VIPUI.currentLevelIndex));
    }

    [Fact]
    public void TheStoreShowsDiamondsAndBloodStonesAndWhatComesOnTop()
    {
        // Prices are in cents: 499 is shown as $4.99 and 1234 as $12.34. The month card is in the
        // list to show that it gets no cell here.
        List<IAPProduct> products =
        [
            new() { ProductID = "a", Gems = 300, Price = 499, FirstPay = true }, new() { ProductID = "card", ProductType = MonthCard, Gems = 300 }, new() { ProductID = "b", Gems = 60, Price = 1234 },
            .. Enumerable.Range(0, 5).Select(static i => new IAPProduct { ProductID = $"{i}", Gems = 1 }),
            new() { ProductID = "blood", Price = 99, ExtraRewards = [new IReward(AttributeType.AT_Item, Item.Type.T_Material, Global.bloodStoneID, 12)] },
        ];
        game.Root.onIAPGetAllProducts(products);
        // A cell needs a product known from both sides. The server does not know "unknown", the
        // store leaves out "4", and the card is not shown, so a, b, 0 to 3 and blood remain: seven
        // cells, with blood at index 6.
        game.Root.NtModule!._OnGetProductInfo("""{"Products":[{"ProductID":"unknown"},{"ProductID":"a"},{"ProductID":"card"},{"ProductID":"b"},{"ProductID":"0"},{"ProductID":"1"},{"ProductID":"2"},{"ProductID":"3"},{"ProductID":"blood"}]}""");
        var window = Open();
        Assert.Equal(["300 Diamonds $4.99 buy True", "60 Diamonds $12.34 buy False", "1 Diamond $0.00 buy False"],
            window.vipProducts.Take(3).Select(static cell => $"{cell.gemNum.Text} {cell.moneyNum!.Text} {cell.mFirstInit!.IsSwitchedOn}"));
        Assert.Equal((7, "12 Blood Stones"), (window.vipProducts.Count(static cell => cell.Object.IsSwitchedOn), window.vipProducts[6].gemNum.Text));
        Assert.All(window.mBloodTipsObjects, static sign => Assert.False(sign.IsSwitchedOn));

        // Product b gets the sign, and its label takes 15 from the second reward, not a number
        // from the first. Product 0 has Status 0 and gets none; neither does a, which has Status 1
        // but still carries FirstPay.
        window.onGetActivityInfo(47, """{"Rewards":[{"ProductID":"a","Status":"1","Rewards":[[1,20]]},{"ProductID":"b","Status":"1","Rewards":[[8,5,30001,3],[1,15]]},{"ProductID":"0","Status":"0","Rewards":[[1,9]]}]}""");
        Assert.Equal([false, true, false], window.vipProducts.Take(3).Select(static cell => cell.mExtraReward!.IsSwitchedOn));
        Assert.Equal("15", window.vipProducts[1].mExtraLabel!.Text);
        window.vipProducts[1].Recharge();
        game.UntilAsked<C2S_IAPGetOrderSerial>(static request => request.ProductID == "b");
    }

    /// <summary>
    /// Opens by name or with arguments, then waits until the window exists and gives it a tenth of
    /// a second before handing it out.
    /// </summary>
    private UGUI_VIPUI Open(UGUI_VIPUI.Arguments? arguments = null)
    {
        if (arguments is null)
            UIManager.Instance.OpenUIAsync("VIPUI");
        else
            UIManager.Instance.Open(arguments);
        game.UntilOpen("VIPUI");
        game.Runtime.Advance(0.1);
        return UIManager.Instance.getUI<UGUI_VIPUI>("VIPUI")!;
    }
}
