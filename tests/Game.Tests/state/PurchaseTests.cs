/*
 * Checks the dialogue for buying resources with diamonds. BuyResRequest states what the player
 * wants, an offer from the server then brings up the prompt, a button click answers it, and a
 * result message from the server ends the purchase. Tests play the server through game.Receive and
 * read the prompts on screen. The shop and message objects are shared instances, so each test sets
 * up its own session and disposes it.
 */
using ClientCore;
using static ClientCore.ResShop.Type;

namespace Game.Tests;

public sealed class PurchaseTests : IDisposable
{
    private readonly SessionStage game = new();

    public PurchaseTests()
    {
        game.SignIn();
        Global.player = new Player { VipLevel = 14 };
    }

    private static BuyResourcesMessage Shop => BuyResourcesMessage.Instance;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The text depends on the resource, on whether the player took the initiative and on the
    /// attempts left. With none left no exchange is offered: the gold row suggests a top-up, and
    /// the skill point row only reports the shortage.
    /// </summary>
    [Theory]
    [InlineData(T_Gold, true, 1, "Exchange Diamonds for Gold? (1 exchange remaining today)")]
    [InlineData(T_Vitality, false, 3, "Not enough stamina. Exchange Diamonds for Stamina? (3 exchanges remaining today)")]
    [InlineData(T_SkillPoint, false, 2, "Not enough Skill Points. Do you want to spend 20 Diamonds to buy 60 Skill Points? (Attempts: 2)")]
    [InlineData(T_ArenaPoint, true, 2, "Do you want to spend 20 Diamonds to reset challenge attempts? (Attempts: 2)")]
    [InlineData(T_Gold, true, 0, "Do you want to top up now?")]
    [InlineData(T_SkillPoint, false, 0, "Not enough skill points.")]
    public void AnOfferIsShownAsItIs(ResShop.Type type, bool initiative, int left, string text)
    {
        Shop.BuyResRequest(type, initiative, null);
        Offer(type, left);
        game.UntilText(text);
    }

    [Fact]
    public void OnlyTheOfferThatWasAskedForIsShown()
    {
        Shop.BuyResRequest(T_Vitality, true, null);
        // Offers for other resources arrive first and must show nothing, since the pending request
        // is for vitality.
        Offer(T_PVPNormal, 3);
        Offer(T_Gold, 3);
        Assert.Empty(game.Texts);
        Offer(T_Vitality, 3);
        Assert.NotEmpty(game.Texts);
    }

    [Fact]
    public void APurchaseEndsWithItsResult()
    {
        var bought = 0;
        Shop.CallbackFunction += () => bought++;
        Shop.BuyResRequest(T_SkillPoint, true, null);
        Offer(T_SkillPoint, 3);
        game.Click("okBtn");
        game.UntilAsked<C2S_BuyRes>(static r => r is { Type: T_SkillPoint, Count: 1 });

        // A refusal must not run the callback, and neither must the later success for a different
        // resource. Only the success for skill points raises the count to 1.
        game.Receive(new S2C_BuyRes { Type = T_SkillPoint, Result = SysError.E_NoEnoughGems });
        game.UntilText("You don't have enough Diamonds");
        game.Click("cancelBtn");
        game.Receive(new S2C_BuyRes { Type = T_ArenaPoint, Result = SysError.E_Ok });
        Assert.Equal(0, bought);
        game.Receive(new S2C_BuyRes { Type = T_SkillPoint, Result = SysError.E_Ok });
        game.UntilText("Purchased!");
        Assert.Equal(1, bought);
    }

    [Theory]
    [InlineData("okBtn")]
    [InlineData("cancelBtn")]
    public void WhatCannotBePaidIsNotOfferedAgain(string answer)
    {
        Shop.BuyResRequest(T_Gold, true, null);
        Offer(T_Gold, 3);
        game.Click("okBtn");
        game.Receive(new S2C_BuyRes { Type = T_Gold, Result = SysError.E_NoEnoughGems });
        game.UntilText("You don't have enough Diamonds");
        // A fresh offer arrives while the shortage prompt is open. Whichever button closes that
        // prompt, the exchange must not come back.
        Offer(T_Gold, 3);
        game.Click(answer);
        Assert.DoesNotContain(game.Texts, static t => t.Contains("Exchange Diamonds", StringComparison.Ordinal));
    }

    [Fact]
    public void AfterTheLastExchangeNothingIsOfferedForNothing()
    {
        Shop.BuyResRequest(T_Gold, true, null);
        Offer(T_Gold, 1);
        game.Click("okBtn");
        // The offer with none left arrives before any purchase result, so the player must be told
        // that the exchanges are used up instead of seeing another prompt.
        Offer(T_Gold, 0);
        game.UntilText("No more exchanges remaining today.");
        Assert.DoesNotContain(game.Texts, static t => t.Contains("Exchange Diamonds", StringComparison.Ordinal));
    }

    [Fact]
    public void WhoDoesNotTopUpStillHearsOfEverythingElse()
    {
        Shop.NoEnoughNumWhenInitiativeBuy(T_Gold);
        Shop.CanBuy(new ResShop.Info { Type = T_SkillPoint });
        Message.Instance.SendMessageBoxNotice("You have a guest.");
        // One cancel must be enough to reach the guest notice, so the two shop calls before it may
        // not leave another box waiting in front.
        game.Click("cancelBtn");
        Assert.Equal("You have a guest.", Message.Instance.Shown!.Box.szContent);
    }

    /// <summary>
    /// Price and ResNum supply the 20 diamonds and 60 points in the expected texts, and left
    /// supplies the remaining attempts.
    /// </summary>
    private void Offer(ResShop.Type type, int left) =>
        game.Receive(new S2C_GetResShopInfo { Info = { Type = type, Num = left, Price = 20, ResNum = 60 } });
}
