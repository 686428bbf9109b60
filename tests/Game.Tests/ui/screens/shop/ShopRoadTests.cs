/*
 * Walks through shops as a player does, with clicks on one side and the world's answers on the
 * other. One test goes from the city through the hub into the shop and all the way back; the other
 * hangs a single shop page into a window made of text and buys there. Both grant the currency
 * first and then follow the purse on screen to see that the purchase was paid.
 */
namespace Game.Tests;

/// <summary>From the city to the shop and back, against the world.</summary>
public sealed class ShopRoadTests : IDisposable
{
    private readonly CityStage city = new("TeamUpgradeUI");

    private HeadlessGame Game => city.Game;

    public void Dispose() => city.Dispose();

    [Fact]
    public void GoodsAreBoughtAndChangedOnTheWayThroughTheHub()
    {
        city.Game.Tell("grant 0,50000;1,1000;5,5000");
        city.Game.Tell("level 20");
        // The world has the new level at once, the client only when told, so the way to the hub
        // waits for it.
        Game.Until(static () => Global.player?.Level == 20);
        city.Main.onClickActionUI();
        Game.UntilOpen("ActionSelectUI");
        Game.Click("shopBtn");
        Game.UntilOpen("ShopUI");
        Game.Until(() => Game.Texts.Contains("Refresh"));

        Game.Click("honour_2");
        Game.Click("14");
        Game.Click("OK");
        Game.UntilText("Purchased!");
        // 5,000 were granted, so 4,600 shows that the article's price of 400 has been taken.
        Game.Until(() => Game.Texts.Contains("4,600"));
        Assert.Equal(3, ClientData.BagData.GetMaterialNumInBag(ClientCore.Item.Type.T_Material, 30005));

        Game.Click("goods_1");
        Game.Click("refresh");
        Game.Click("okBtn");
        Game.UntilText("Refreshed!");
        Game.Click("closeButton");
        Game.UntilOpen("ActionSelectUI");
        Game.Click("closeButton");
        Game.UntilOpen("MainUI");
    }

    [Theory]
    [InlineData("T_Arena", 10, "Refresh")]
    [InlineData("T_SeasonPoint", 5, "Items reset at")]
    [InlineData("T_VesmarSearch", 29, "0:00 tomorrow")]
    [InlineData("T_SummitArena", 33, "Refresh")]
    public void AnyShopHangsInAnyWindow(string shop, int currency, string text)
    {
        city.Game.Tell($"grant {currency},2000");
        // Replaces the shop's window by a bare one with the wanted type of shop, which shows that
        // the page needs nothing else from its usual surroundings.
        Game.Add("ShopUI", $"""
            window ShopUI
              UGUI_ShopUI
              use ui/shop/goods goods bind=mShop
                UGUI_Arena_ExchangeShopPage mShopType={shop}
                button leave size=50,50 left=0 top=0 on=onClickExit
              use ui/bag/treasures treasures active=no bind=mAutoSell
            """);
        UIManager.Instance.OpenUIAsync("ShopUI");
        Game.UntilText("2,000");
        Game.UntilText(text);
        Game.Click("0");
        // This shop's question has a different button for the purchase.
        Game.Click(shop == "T_SeasonPoint" ? "buy" : "OK");
        Game.UntilText("Purchased!");
        Game.Until(() => !Game.Texts.Contains("2,000"));
        Game.Click("leave");
        // Leaving must take the page's texts off the screen too.
        Assert.DoesNotContain(text, string.Join(' ', Game.Texts));
    }
}
