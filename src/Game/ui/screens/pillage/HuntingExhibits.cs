/*
 * Fills the gallery with the window for hunting missing pieces, each time opened on made-up data.
 * Open prepares the player and the bag, opens the window, feeds it products and recipes and
 * selects one product; the exhibit's own step comes last. Hunt is such a step, which adds
 * protection, targets and defenders, and the target and log exhibits build on it. Recipe, Target
 * and Hero make the data for these calls.
 */
using ClientCore;
using Engine;
using static ClientCore.Item.Type;

namespace Game;

/// <summary>An artifact that lacks a piece, and those who have one.</summary>
public sealed class HuntingExhibits : IExhibits
{
    /// <summary>
    /// The bag that Open fills holds 6001001, 6001003 and 6001004, so this is the piece still
    /// lacking for 6001000.
    /// </summary>
    private const int Wanted = 6001002;

    /// <summary>
    /// Target picks from these by its index, so there must be at least as many as there are
    /// targets.
    /// </summary>
    private static readonly int[] heads = [100001, 100011, 100026, 100031, 100036];

    /// <summary>
    /// "six" and "five" are the numbers of pieces in a new recipe for the selected product, which
    /// Open has first given three.
    /// </summary>
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Show("", static _ => { }),
        Show(" six", static window => window.onGetItemCombieinfo(Recipe(6001000, 6001001, 6001002, 6001003, 6001004, 6001005, 6001006))),
        Show(" five", static window => window.onGetItemCombieinfo(Recipe(6001000, 6001001, 6001002, 6001003, 6001004, 6001005))),
        Show(" combined", static window => window.onItemCombine(SysError.E_Ok, new IReward(AttributeType.AT_Item, T_Halidom, 6001000, 1))),
        Show(" rules", static window => window.onClickRule()),
        Show(" hunt", Hunt),
        Show(" target", static window =>
        {
            // The hunt comes first, because First would throw while the grid has no targets.
            Hunt(window);
            window.onClickTargetInfo(window.mTargetGrid.Object.GetInChildren<UGUI_ArenaElement>().First());
        }),
        Show(" log", static window =>
        {
            Hunt(window);
            window.onGetPillageRecords([.. new[] { "Greta Holm", "Old Tobias" }.Select(static name => new PillageSystem.Record { Name = name, ItemType = T_Halidom, ItemID = Wanted })]);
        }),
    ];

    private static Exhibit Show(string name, Action<UGUI_HuntingUI> show) => LiveWindow.Exhibit($"HuntingUI{name}", () => LiveWindow.WithTables(() => Open(show)));

    private static void Open(Action<UGUI_HuntingUI> show)
    {
        Global.player = new Player { Name = "Ann", Level = 24, Gold = 48000, Gems = 500, Vitality = 60, MaxVitality = 65, BattlePoint = 5120, HeadIconID = 100021 };
        // The pieces are in the bag before the window opens, so that it can count them from the
        // start.
        ClientData.BagData.equipList.AddRange(new[] { 6001001, 6001003, 6001004 }.Select(static id => new Item(T_Halidom, id, 3, id, 0, 1, 0, 0, -1, false)));
        UIManager.Instance.MakeStanding("UIBackGround");
        UIManager.Instance.OpenUIAsync("HuntingUI", (_, opened) =>
        {
            var window = (UGUI_HuntingUI)opened;
            // The products come before the recipes and the selection, which refer to them by ID.
            window.onGetMineProducts([.. new[] { 6001000, 6002000, 7001000, 7002000, 6004000, 6003000 }.Select(static id => ItemTemplateSet.Instance.getItemTemplate(T_Halidom, id))]);
            foreach (var recipe in new[] { Recipe(6002000, 6001004, 6001005, 6001006, 6001007), Recipe(6004000, 6001001, 6001003), Recipe(6001000, 6001001, 6001002, 6001003) })
                window.onGetItemCombieinfo(recipe);
            // The cell is found by its name, which is the ID of the item, so 6001000 must stay
            // among the products.
            window.onClickSelectVemtItem(window.mVemtGrid.Object.Child("6001000")!.Get<UGUI_ItemTipsGrid>()!);
            show(window);
        });
    }

    /// <summary>
    /// Can run only on an opened window, since it calls the handlers for server answers directly.
    /// The targets are a mix of players and robots.
    /// </summary>
    private static void Hunt(UGUI_HuntingUI window)
    {
        window.onGetPillageProtectInfo(new() { ItemNumOwned = 2, Price = 40, Time = 28800, CurTime = 5400 });
        window.onGetPillageTargets(new()
        {
            ItemType = T_Halidom, ItemID = Wanted, CurPillagePoint = 7, MaxPillagePoint = 10, PillagePointTime = 1300,
            Targets = [Target(0, "Greta Holm", 31, false), Target(1, "Old Tobias", 25, false), Target(2, "Mirabel", 18, false), Target(3, "The Cooper", 24, true), Target(4, "Sam", 23, true)],
        });
        window.onGetPillageDefenseCards([Hero(100021, 24), Hero(100024, 23), Hero(100061, 20)]);
    }

    private static PillageSystem.Target Target(int index, string name, int level, bool isRobot) =>
        new() { Index = index, Name = name, Level = level, IsRobot = isRobot, Cards = [Hero(heads[index], level), Hero(100022, level), Hero(100025, level)] };

    /// <summary>
    /// The first number is the product and the rest are its pieces, one of each: Recipe(6004000,
    /// 6001001, 6001003) asks for two different pieces.
    /// </summary>
    private static ItemCombine.Info Recipe(int product, params int[] pieces) => new()
    {
        CombineID = 1, Gold = 10000, DstItemType = T_Halidom, DstItemID = product,
        Materials = [.. pieces.Select(static id => new MaterialInfo { ItemType = T_Halidom, ItemID = id, ItemNum = 1 })],
    };

    /// <summary>
    /// The strength grows with the level: level 24 gives 900 + 24 * 40 = 1860.
    /// </summary>
    private static Card Hero(int id, int level) => new(new Card.MetaData { ID = id, Level = level, Star = 2, Quality = 3 }) { BattlePoint = 900 + level * 40 };
}
