/*
 * Shows the draw windows in the gallery with canned offers, loot and results instead of a
 * server's. Most entries go through Exhibit and the routine Open, which loads the city, sets a
 * player, opens the window and then runs the entry's own action on it. That action calls the
 * handlers that answers would reach, in the order the window needs: first offers or the event,
 * then a result or a press. ContinuePage alone is opened directly, without city or player.
 */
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

    /// <summary>
    /// Order matters: the conversions given with this list point at index 4, the 20 shards of Doom.
    /// The show therefore lets a hero step forward at indexes 2, 4 and 9, and at 4 it tells of 20
    /// shards. Moving an entry means changing Index in the exhibits too.
    /// </summary>
    private static readonly List<Reward> ten =
    [
        Shards(Axe, 8), Goods(Item.Type.T_Experience, 1001003, 2), Hero(Chunli), Goods(Item.Type.T_Material, 30004, 2), Shards(Doom, 20),
        Goods(Item.Type.T_Material, 30005, 2), Shards(Chunli, 8), Goods(Item.Type.T_Experience, 1001003, 2), Goods(Item.Type.T_Material, 30006, 1), Hero(Axe),
    ];

    /// <summary>
    /// Serves both as the extra loot of the VIP window and as the extra rewards of its draw.
    /// </summary>
    private static readonly List<Reward> besides = [new NReward(AttributeType.AT_JewelFragment, 20), Goods(Item.Type.T_Material, 30010, 3), Goods(Item.Type.T_Experience, 1001004, 1)];

    /// <summary>
    /// Ten draws cost nine times a single one: 45000 against 5000, 1350 against 150, 2700 against
    /// 300. The same list feeds the card window and the VIP window.
    /// </summary>
    private static readonly List<CardDraw.Info> offers =
    [
        new() { Option = CardDraw.Option.O_Gold, FreeNum = 4, Colddown = 543, Price = 5000 },
        new() { Option = CardDraw.Option.O_TenGold, Price = 45000 },
        new() { Option = CardDraw.Option.O_Gems, FreeNum = 1, Price = 150, DrawNum = 13 },
        new() { Option = CardDraw.Option.O_TenGems, Price = 1350, DrawNum = 13 },
        new() { Option = CardDraw.Option.O_HighVIPGems, Price = 300 },
        new() { Option = CardDraw.Option.O_HighVIPTenGems, Price = 2700 },
    ];

    private static readonly List<CardDraw.Info> gearOffers =
    [
        new() { Option = CardDraw.Option.O_EquipGold, FreeNum = 3, Colddown = 120, Price = 8000 },
        new() { Option = CardDraw.Option.O_EquipTenGold, Price = 72000 },
        new() { Option = CardDraw.Option.O_EquipGems, Price = 120 },
        new() { Option = CardDraw.Option.O_EquipTenGems, Price = 1080, DrawNum = 23 },
    ];

    /// <summary>
    /// Six things; the exhibit of ten adds the first four again to fill ten cells, so at least four
    /// must stay here.
    /// </summary>
    private static readonly List<Reward> gear =
    [
        Goods(Item.Type.T_MainWeapon, 1001003, 1), Goods(Item.Type.T_SubWeapon, 2001004, 1), Goods(Item.Type.T_Shoe, 4001005, 1),
        Goods(Item.Type.T_Material, 10010040, 3), new NReward(AttributeType.AT_SpecialEquipment, 800_000 + Chunli), Goods(Item.Type.T_Material, 30015, 3),
    ];

    /// <summary>
    /// The first word of a name picks the window to open, and words after a space only tell
    /// exhibits apart. The type argument must fit that window.
    /// </summary>
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Exhibit<UGUI_CardDrawUI>("CardDrawUI", static _ => { }),
        Exhibit<UGUI_CardDrawUI>("CardDrawUI pool", static window => window.showLootItems([Hero(Axe), Hero(Doom), Hero(Chunli), Hero(100058), Hero(100061)])),
        Exhibit<UGUI_CardDrawUI>("CardDrawUI star", static window => window.ongetsystemloot(GameSystemType.GST_CardDrawVip, rare)),
        Exhibit<UGUI_CardDrawUI>("CardDrawUI vip", static window => window.showViplootItems(rare)),
        Exhibit<UGUI_CardDrawUI>("CardDrawResultUI", static window => Draw(window, CardDraw.Option.O_Gems, [Hero(Chunli)])),
        Exhibit<UGUI_CardDrawUI>("CardDrawResultUI known", static window => Draw(window, CardDraw.Option.O_Gold, [Shards(Doom, 20)], new Reward.ConvertedInfo { CardID = Doom })),
        Exhibit<UGUI_CardDrawUI>("CardDrawResultUI ten", static window => Draw(window, CardDraw.Option.O_TenGems, ten, new Reward.ConvertedInfo { Index = 4, CardID = Doom })),
        Exhibit<UGUI_CardDrawVIPUI>("CardDrawVIPUI", ShowVipDraws),
        Exhibit<UGUI_CardDrawVIPUI>("CardDrawVIPUI ten", static window =>
        {
            // The window gets its offers and loot first, as it would before a player could draw.
            ShowVipDraws(window);
            window.onCardDraw(SysError.E_Ok, ten, [new Reward.ConvertedInfo { Index = 4, CardID = Doom }], besides);
        }),
        Exhibit<UGUI_CardDrawLimitUI>("CardDrawLimitUI", ShowEvent),
        Exhibit<UGUI_CardDrawLimitUI>("CardDrawLimitUI hero", static window =>
        {
            ShowEvent(window);
            // Both the activity's ID and the hero repeat those in ShowEvent: 301 is the event
            // shown, and 100069 its TargetCard.
            window.onDoActivityAction(301, """{"Error":0,"type":1,"Rewards":[[9,100069]],"CardChanged":[]}""");
        }),
        Exhibit<UGUI_CardDrawLimitUI>("CardDrawLimitUI points", static window => { ShowEvent(window); window.onClickPointReward(); }),
        Exhibit<UGUI_CardDrawLimitUI>("CardDrawLimitUI pool", static window => { ShowEvent(window); window.onClickPreview(); }),
        Exhibit<UGUI_ItemDrawUI>("ItemDrawUI", static window => window.onGetCardDrawInfo(gearOffers, 0, [])),
        Exhibit<UGUI_ItemDrawUI>("ItemDrawUI pool", static window => window.ongetsystemloot(GameSystemType.GST_EquipDrawGems, gear)),
        Exhibit<UGUI_ItemDrawUI>("ItemDrawUI ten", static window => window.Show(CardDraw.Option.O_EquipTenGems, [.. gear, .. gear[..4]], [])),
        LiveWindow.Exhibit("ContinuePage", static () => LiveWindow.WithTables(static () => Present(Chunli))),
    ];

    /// <summary>
    /// The result window has no entry of its own to open; it comes out of the card window. So
    /// "CardDrawResultUI ten" is cut to "CardDrawResultUI", then to "CardDrawUI", and the draw in
    /// the action brings up the result.
    /// </summary>
    private static Exhibit Exhibit<T>(string name, Action<T> show) where T : UGUI_UIBase =>
        LiveWindow.Exhibit(name, () => GameUpdate.Instance.Run(Open(name.Split(' ')[0].Replace("Result", ""), show)));

    private static IEnumerator<Wait?> Open<T>(string name, Action<T> show) where T : UGUI_UIBase
    {
        CanvasRoot.Current.Object.Child("ground")?.Destroy();
        // Steps the loading by hand and passes on its waits, so the player is set and the window
        // opened only after the city has finished loading.
        for (var city = MapExhibits.Load(SceneManager.City); city.MoveNext();)
            yield return city.Current;
        Global.player = new Player { Name = "Anna", Gold = 20000, Gems = 500, GemsCardDrawTicket = 3, VIPCardDrawTicket = 3, Vitality = 60, MaxVitality = 65 };
        UIManager.Instance.OpenUIAsync(name, (_, window) =>
        {
            // Card windows get their offers here, before the action runs, so their exhibits
            // needn't repeat it. The other windows are given theirs by their own actions.
            if (window is UGUI_CardDrawUI draws)
                draws.onGetCardDrawInfo(offers, 0, []);
            show((T)window);
        });
    }

    private static void ShowVipDraws(UGUI_CardDrawVIPUI window)
    {
        window.onGetCardDrawInfo(offers, 0, []);
        window.ongetsystemloot(GameSystemType.GST_CardDrawVip, rare);
        window.ongetsystemloot(GameSystemType.GST_CardDrawVipExtra, besides);
        window.onGetActivityInfo(63, """{"Open":true,"LeftTime":"200000"}""");
    }

    /// <summary>
    /// Fills in an event that is under way. Places count from 0, so Rank 1 is the second row, with
    /// 170 points like the score. DrawEvent reads the end of each band: for place 1 the first band
    /// ending at 1 or later is [1,2], which brings 20 shards and 300 more. 17 of 50 draws make a
    /// Progress of 0.34. DrawEvent.Parse throws when a key it reads is missing, so keep them all.
    /// </summary>
    private static void ShowEvent(UGUI_CardDrawLimitUI window)
    {
        window.onGetActivityList([new Activity { ID = 301, Name = "Star of the week" }, new Activity { ID = 302, Name = "Weekend star" }]);
        window.onGetActivityInfo(301, """
            {"CloseLeftTime":200000,"LeftTime":0,"TimeStr":"14 to 20 March","TargetCard":100069,"MinRollCount":50,"CurMinRollCount":17,"score":170,"Rank":1,
            "RankInfo":[[210,"Sela","","",100065],[170,"Anna","","",100024],[90,"Osric of the Long Lamps","","",100021]],
            "RankRewards":[[[0,0],[[8,7,1001069,40],[1,500]]],[[1,2],[[8,7,1001069,20],[1,300]]],[[3,9],[[1,150]]]],
            "ScoreRewards":[[100,true,[[1,50]]],[300,false,[[8,7,1001069,10],[1,100]]],[600,false,[[8,7,1001069,20]]]],
            "Once":200,"Ten":1800,"FreeNum":0,"Rewards":[[9,100069],[9,100070],[9,100093],[9,100065],[9,100059]]}
            """);
    }

    /// <summary>
    /// Without conversions the list is empty, and each reward is shown as just what it is.
    /// </summary>
    private static void Draw(UGUI_CardDrawUI window, CardDraw.Option option, List<Reward> rewards, params List<Reward.ConvertedInfo> converted) =>
        window.Show(option, rewards, converted);

    private static void Present(int hero)
    {
        UIManager.Instance.Open(new UGUI_ContinuePage.Arguments { mCard = CardTemplateSet.Instance.getCardTemplate(hero) });
    }

    private static NReward Hero(int id) => new(AttributeType.AT_Card, id);

    /// <summary>
    /// Shards must be an IReward: for a converted hero the show reads their number from ItemNum.
    /// </summary>
    private static IReward Shards(int hero, int count) => Goods(Item.Type.T_Fragment, CardTemplate.ShardOf(hero), count);

    private static IReward Goods(Item.Type type, int id, int count) => new(AttributeType.AT_Item, type, id, count);
}
