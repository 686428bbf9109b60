/*
 * Checks the bar of resources at the top of a window: what it shows as the player's amounts
 * change, and what its add buttons ask of the shop. The constructor signs in, sets a player with
 * known amounts and finds the bar of an open window through On. Change plays the server's notice
 * of a new amount, and Offers counts the requests for a shop offer.
 */
using ClientCore;
using Engine;
using static ClientCore.ModifiedAttributeType;

namespace Game.Tests;

public sealed class ResourceBarTests : IDisposable
{
    private readonly SessionStage game = new();
    private readonly UGUI_UpPartResource bar;

    public ResourceBarTests()
    {
        game.SignIn();
        Global.player = new Player { Gold = 1234567, Gems = 20, Vitality = 35, MaxVitality = 120, JewelFragment = 7, VIPCardDrawTicket = 8 };
        bar = On(game.Open<TestWindow>("FriendUI"));
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void ItsThirdPlaceChangesWithTheWindow()
    {
        Assert.Equal(["35/120", "1,234,567", "20"], game.Texts);
        bar.showFrag();
        Assert.Equal(["7", "1,234,567", "20"], game.Texts);
        bar.showVipTicket();
        // The third place shows tickets now, so the new number of fragments must not appear in it.
        Change(MAT_JewelFragment, 70);
        Change(MAT_VIPCardDrawTicket, 1000);
        Change(MAT_Gold, 5);
        Assert.Equal(["1,000", "5", "20"], game.Texts);
        On(game.Open<TestWindow>("GuildUI"));
        // A newly opened window begins with vitality again, which may stand above its maximum.
        Change(MAT_Vitality, 121);
        Assert.Equal("121/120", game.Texts[0]);
    }

    [Fact]
    public void QuickPressesAskOnce()
    {
        game.Click("goldAddBtn");
        // This second press comes before the first is answered. Only one request for gold may be
        // in the list at the end.
        bar.OnClickAddResource(new SceneObject("goldAddBtn"));
        game.Until(() => Offers == 1);
        game.Click("goldVitalityBtn");
        game.Until(() => Offers == 2);
        Assert.Equal([ResShop.Type.T_Gold, ResShop.Type.T_Vitality], game.Requests.OfType<C2S_GetResShopInfo>().Select(static r => r.Type));
    }

    [Fact]
    public void AnOfferGivesWayToAnotherButNotToItself()
    {
        BuyResourcesMessage.Instance.CanBuy(new ResShop.Info { Type = ResShop.Type.T_Gold, Num = 1 });
        Message.Instance.Ask("Leave?", static () => { });
        On(UIManager.Instance.getUI("MessageBoxUI")!);
        game.Runtime.Advance(0.4);
        // An offer of gold is already there beneath the question, so this press sends nothing. The
        // press for vitality does, which makes the count 1.
        bar.OnClickAddResource(new SceneObject("goldAddBtn"));
        game.Runtime.Advance(0.4);
        bar.OnClickAddResource(new SceneObject("goldVitalityBtn"));
        game.Until(() => Offers == 1);
        game.Receive(new S2C_GetResShopInfo { Info = { Type = ResShop.Type.T_Vitality, Num = 1 } });

        // What others ask stays.
        Assert.Equal("Leave?", Message.Instance.Shown!.Box.szContent);
        Message.Instance.Shown.Dispose();
        // With the question gone the next box is the new offer, so it has taken the place of the
        // one for gold.
        Assert.Contains("Stamina", Message.Instance.Shown!.Box.szContent);
    }

    private int Offers => game.Requests.OfType<C2S_GetResShopInfo>().Count();

    private static UGUI_UpPartResource On(UIBase window) => UIManager.Instance.GetUpPartResaurcePanel(window.Object)!.Get<UGUI_UpPartResource>()!;

    private void Change(ModifiedAttributeType kind, int value) => game.Receive(new S2C_NotifyModified { AttrType = kind, AbsValue = value });
}
