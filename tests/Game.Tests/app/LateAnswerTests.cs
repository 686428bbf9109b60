/*
 * Brings answers about draws, chests and purchases to a game whose window for them is closed, and
 * looks for the notice shown in its place. One test makes a real draw in the world of a CityStage
 * and leaves before the delayed answer. Two others raise answers straight on the client there, and
 * the last plays the server itself in a SessionStage. IsCovered tells whether the general reward
 * box is up.
 */
using ClientCore;
using static ClientCore.SysError;

namespace Game.Tests;

/// <summary>What was paid for is told once, also to somebody who has left the window before the answer came.</summary>
public sealed class LateAnswerTests
{
    private const int Chunli = 100065;

    /// <summary>
    /// Has to stand above answers: static fields are set in the order of the text, and answers
    /// reads gold[0] while it is made.
    /// </summary>
    private static readonly List<Reward> gold = [new NReward(AttributeType.AT_Gold, 1234)];

    /// <summary>
    /// The keys only name the answer in the message of a failed check.
    /// </summary>
    private static readonly Dictionary<string, Reply> answers = new()
    {
        ["a draw"] = new S2C_CardDraw { Result = E_Ok, ExtraRewards = gold },
        ["a chest"] = new S2C_NotifyLotteryRewards { RealRewards = gold },
        ["an event"] = new S2C_DoActivityAction { ActID = 7, JsonString = """{"Error":0,"Rewards":[[0,1234]]}""" },
        ["a pack"] = new S2C_GetVipReward { Rewards = gold },
        ["goods"] = new S2C_BuyVipCommodity { Result = E_Ok, Reward = gold[0] },
        ["shards"] = new S2C_ItemExchange { Result = E_Ok, Rewards = gold },
        ["an old piece"] = new S2C_EquipReset { Result = E_Ok, Rewards = gold },
    };

    private static bool IsCovered => UIManager.Instance.getUI("GetRewardPromptBoxUI") is not null;

    [Fact]
    public void WhoeverIsBackInTheCityIsToldWhoCame()
    {
        using CityStage city = new();
        var game = city.Game;
        game.Tell($"set draw {Chunli}");
        game.Click("cardDrawBtn");
        game.UntilText("sure to bring a Hero");
        // Order returns once the world has taken the command, where Tell would wait for the game
        // to hear of something.
        game.Order("delay 2");
        // With prompt answers the next frame would wait for the delayed one, and the player could
        // not leave before it came.
        game.HasPromptAnswers = false;
        game.Click("OnceSeniorButton");
        game.Runtime.Advance(1.1);
        game.Click("Back-Button");
        game.UntilOpen("MainUI");
        game.UntilText(CardTemplateSet.Instance.getCardTemplate(Chunli).Name);
        Assert.Null(UIManager.Instance.getUI("CardDrawUI"));
    }

    /// <param name="window">What lies there in place of the window that the player has left.</param>
    [Theory]
    [InlineData(null)]
    [InlineData("WheelOfFortuneUI")]
    [InlineData("ActivityUI")]
    public void WhatWasPaidForIsToldWithoutItsWindow(string? window)
    {
        using CityStage city = new();
        if (window is not null)
            UIManager.Instance.OpenUIAsync(window);
        foreach (var (what, answer) in answers)
        {
            // Handed to the client without a request. All answers share one city, so what one
            // leaves behind would disturb the next.
            GameUpdate.Instance.Client!.Raise(answer);
            city.Game.Runtime.Advance(0.5);
            Assert.True(IsCovered, what);
            city.Game.Click("OK-Button");
            city.Game.Runtime.Advance(0.5);
            // One press must be enough: a box that is still there would mean that something was
            // told twice.
            Assert.False(IsCovered, what);
        }
    }

    /// <summary>These ask anew after a purchase, and leave it to the shop to tell of it, which has lain over them.</summary>
    [Theory]
    [InlineData("DungeonInfoUI")]
    [InlineData("OstrevandCrusadeUI")]
    public void WhoeverLeavesAShopIsToldOnThePageBelow(string page)
    {
        using CityStage city = new();
        UIManager.Instance.OpenUIAsync(page);
        city.Game.UntilOpen(page);
        foreach (var bought in new Reply[] { new S2C_BuyCommodity { Result = E_Ok }, new S2C_BuyDisposableCommodity { ShopType = DisposableShop.Type.T_OstrevandCrusade, Result = E_Ok } })
        {
            GameUpdate.Instance.Client!.Raise(bought);
            city.Game.UntilText("Purchased!");
            // Four seconds let the notice go. Otherwise the second purchase could pass on the
            // words of the first.
            city.Game.Runtime.Advance(4);
            Assert.DoesNotContain("Purchased!", city.Game.Texts);
        }
    }

    /// <param name="comesBack">The draws are open again when the answer comes.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverLeavesADrawSeesWhoCame(bool comesBack)
    {
        using SessionStage game = new();
        game.SignIn();
        Global.player = new Player { Gems = 1000 };
        var window = game.Open<UGUI_CardDrawUI>("CardDrawUI");
        game.Receive(new S2C_GetCardDrawInfo { Infos = [new CardDraw.Info { Option = CardDraw.Option.O_Gems, FreeNum = 1, Price = 150 }] });
        game.Click("OnceSeniorButton");
        // The window may close only when the request is out, or there would be no answer to come
        // late.
        game.UntilAsked<C2S_CardDraw>();
        window.CloseSelf();
        if (comesBack)
            game.Open<UGUI_CardDrawUI>("CardDrawUI");
        game.Receive(new S2C_CardDraw { Result = E_Ok, Rewards = [new NReward(AttributeType.AT_Card, Chunli)] });
        game.Runtime.Advance(1);
        // Back at the draws the result has a window of its own, elsewhere the reward box tells it:
        // one of the two, not both.
        Assert.Equal((!comesBack, comesBack), (IsCovered, UIManager.Instance.getUI("CardDrawResultUI") is not null));
    }
}
