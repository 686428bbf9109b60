using ClientCore;
using Engine;

namespace Game;

/// <summary>The gate of new heroes, and who comes through it.</summary>
public sealed class DrawExhibits : IExhibits
{
    private const int Doom = 100021;
    private const int Axe = 100024;
    private const int Chunli = 100065;

    private static readonly List<Reward> rare = [Hero(100059), Hero(100070), Hero(100093), Hero(100069), Hero(Chunli)];

    private static readonly List<Reward> ten =
    [
        Shards(Axe, 8), Goods(Item.Type.T_Experience, 1001003, 2), Hero(Chunli), Goods(Item.Type.T_Material, 30004, 2), Shards(Doom, 20),
        Goods(Item.Type.T_Material, 30005, 2), Shards(Chunli, 8), Goods(Item.Type.T_Experience, 1001003, 2), Goods(Item.Type.T_Material, 30006, 1), Hero(Axe),
    ];

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Exhibit("CardDrawUI", static _ => { }),
        Exhibit("CardDrawUI pool", static window => window.showLootItems([Hero(Axe), Hero(Doom), Hero(Chunli), Hero(100058), Hero(100061)])),
        Exhibit("CardDrawUI star", static window => window.ongetsystemloot(GameSystemType.GST_CardDrawVip, rare)),
        Exhibit("CardDrawUI vip", static window => window.showViplootItems(rare)),
        Exhibit("CardDrawResultUI", static window => Draw(window, CardDraw.Option.O_Gems, [Hero(Chunli)])),
        Exhibit("CardDrawResultUI known", static window => Draw(window, CardDraw.Option.O_Gold, [Shards(Doom, 20)], new Reward.ConvertedInfo { CardID = Doom })),
        Exhibit("CardDrawResultUI ten", static window => Draw(window, CardDraw.Option.O_TenGems, ten, new Reward.ConvertedInfo { Index = 4, CardID = Doom })),
        LiveWindow.Exhibit("ContinuePage", static () => GameUpdate.Instance.Run(Present(Chunli))),
    ];

    private static Exhibit Exhibit(string name, Action<UGUI_CardDrawUI> show) =>
        LiveWindow.Exhibit(name, () => GameUpdate.Instance.Run(Open(show)));

    private static IEnumerator<Wait?> Open(Action<UGUI_CardDrawUI> show)
    {
        CanvasRoot.Current.Object.Child("ground")?.Destroy();
        for (var city = MapExhibits.Load(SceneManager.City); city.MoveNext();)
            yield return city.Current;
        Global.player = new Player { Gold = 20000, Gems = 500, GemsCardDrawTicket = 3, Vitality = 60, MaxVitality = 65 };
        UIManager.Instance.OpenUIAsync("CardDrawUI", (_, window) =>
        {
            var draws = (UGUI_CardDrawUI)window;
            draws.onGetCardDrawInfo(
            [
                new CardDraw.Info { Option = CardDraw.Option.O_Gold, FreeNum = 4, Colddown = 543, Price = 5000 },
                new CardDraw.Info { Option = CardDraw.Option.O_TenGold, Price = 45000 },
                new CardDraw.Info { Option = CardDraw.Option.O_Gems, FreeNum = 1, Price = 150, DrawNum = 13 },
                new CardDraw.Info { Option = CardDraw.Option.O_TenGems, Price = 1350, DrawNum = 13 },
            ], 0, []);
            show(draws);
        });
    }

    private static void Draw(UGUI_CardDrawUI window, CardDraw.Option option, List<Reward> rewards, params List<Reward.ConvertedInfo> converted) =>
        window.Show(option, rewards, converted);

    private static IEnumerator<Wait?> Present(int hero)
    {
        for (var steps = LiveWindow.LoadTables(); steps.MoveNext();)
            yield return steps.Current;
        UIManager.Instance.Open(new UGUI_ContinuePage.Arguments { mCard = CardTemplateSet.Instance.getCardTemplate(hero) });
    }

    private static NReward Hero(int id) => new(AttributeType.AT_Card, id);

    private static IReward Shards(int hero, int count) => Goods(Item.Type.T_Fragment, hero + 901_000, count);

    private static IReward Goods(Item.Type type, int id, int count) => new(AttributeType.AT_Item, type, id, count);
}
