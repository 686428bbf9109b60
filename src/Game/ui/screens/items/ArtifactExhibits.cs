/*
 * Builds exhibits that open the artifact windows on made-up data. Begin relies on
 * EquipmentExhibits.Begin for the tables, the player and the heroes, then adds artifacts to the
 * bag and puts two on the first hero. Only then does it open the window, and once that is loaded a
 * callback hands its pages the answers from Feeding and Refining. The empty exhibit goes round
 * this Begin and uses level 0, so it has neither heroes nor artifacts.
 */
using ClientCore;
using Engine;
using static ClientCore.Item.Type;
using static ClientCore.MagicAttribute;

namespace Game;

/// <summary>The windows of artifacts, with a hero who wears two of them.</summary>
public sealed class ArtifactExhibits : IExhibits
{
    /// <summary>
    /// The artifact in slot 5 of the first hero. It is worn with its id as its index, so the
    /// answers below can name it by ItemIndex.
    /// </summary>
    private const int Dawn = 7002000;

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Cells("", 0, static pages => Feed(pages)),
        Cells(" food", 0, static pages => pages.Page<UGUI_ArtifactStrength>().clickAddHalidom(Feed(pages).mMaterials[4])),
        Cells(" refine", 1, static pages => pages.Page<UGUI_ArtifactRefine>().onGetHalidomRefiningInfo(Refining())),
        LiveWindow.Exhibit("HeroHalidomUI empty", static () => EquipmentExhibits.Begin(0, static () => UIManager.Instance.OpenUIAsync("HeroHalidomUI", static (_, window) =>
            window.Get<GrowthPages>()!.Page<UGUI_NormalSource>().onAtlasLoot(new()
            {
                ItemType = T_Halidom, ItemID = 6001000, LootMine = true, LootPillage = true, LootShop = Shop.Type.T_Unknown, LootDungeons = [new() { DungeonID = 1003001 }]
            })))),
        Worn("info", static pages =>
        {
            pages.Page<UGUI_ArtifactInfo>().onGetHalidomEnchantInfo(Feeding());
            pages.Page<UGUI_ArtifactInfo>().onGetHalidomRefiningInfo(Refining());
        }),
        Worn("effect", static pages => pages.Open(3)),
    ];

    /// <summary>
    /// The page is chosen through a static field, so it has to be set before the window opens; show
    /// runs later, when the window is loaded.
    /// </summary>
    private static Exhibit Cells(string name, int page, Action<GrowthPages> show) => LiveWindow.Exhibit($"HeroHalidomUI{name}", () => Begin(() =>
    {
        UGUI_HeroHalidomUI.defaultSubIndex = page;
        UIManager.Instance.OpenUIAsync("HeroHalidomUI", (_, window) => show(window.Get<GrowthPages>()!));
    }));

    /// <summary>
    /// Slot 5 and card 0 have to match the place where Begin puts the artifact, because the item
    /// shown is read from there.
    /// </summary>
    private static Exhibit Worn(string name, Action<GrowthPages> show) => LiveWindow.Exhibit($"ItemDetailUI {name}", () => Begin(() =>
    {
        (UGUI_FormationMainUI.mCurrnetEquipSlotIndex, UGUI_FormationMainUI.mCurrentCardIndex) = (5, 0);
        var hero = ClientData.CardsData.Cards[0];
        UIManager.Instance.Open(new UGUI_ItemDetailUI.Arguments { mCurrentEquipInfo = hero.Equipments[5].item, mItemOwner = hero.Name }, (_, window) => show(window.Get<GrowthPages>()!));
    }));

    private static void Begin(Action open) => EquipmentExhibits.Begin(60, () =>
    {
        // Added before open runs, so the feature is already there when a window opens.
        Global.features.Add(GameFeature.GF_HalidomEffect);
        var cells = ItemTemplateSet.Instance.Items[T_Halidom].Values;
        // Takes ids that end in 000 and those above 8000000: 6001000 and 8000001 pass, 6001001
        // doesn't. The index is the negative id, so a piece in the bag isn't mistaken for the worn
        // one of the same id, whose index is positive.
        foreach (var item in cells.Where(static c => c.ID % 1000 == 0 || c.ID > 8000000).Select(static c => new Item(T_Halidom, c.ID, c.MaxNum > 1 ? 40 : 1, -c.ID, 0, 1, 0, 0, -1, false)))
        {
            ClientData.BagData.GetAllItems().Add(item);
            ClientData.BagData.equipList.Add(item);
            ClientData.BagData.halidomList.Add(item);
        }

        var hero = ClientData.CardsData.Cards[0];
        // Replaces what the first hero got in slots 4 and 5. First throws if the tables lack one
        // of these ids.
        foreach (var (slot, id) in new[] { (4, 6001000), (5, Dawn) })
            hero.Equipments[slot] = new() { SlotIndex = slot, Equiped = true, item = EquipmentExhibits.Piece(cells.First(c => c.ID == id), id) };
        open();
    });

    /// <summary>
    /// Gives the page its data before the clicks that work on it, and returns the page so that the
    /// food exhibit can click the fifth cell once more.
    /// </summary>
    private static UGUI_ArtifactStrength Feed(GrowthPages pages)
    {
        var page = pages.Page<UGUI_ArtifactStrength>();
        page.onGetHalidomEnchantInfo(Feeding());
        page.clickAutoAddItem();
        page.clickAddHalidom(page.mMaterials[4]);
        return page;
    }

    private static HalidomSystem.EnchantInfo Feeding() => new()
    {
        ItemIndex = Dawn, CurExperience = 1200, MaxExperience = 4250,
        CurAttributes = new() { [MA_PhysicsDefense] = 94, [MA_MagicDefense] = 94 }, NextAttributes = new() { [MA_PhysicsDefense] = 96, [MA_MagicDefense] = 96 },
    };

    /// <summary>
    /// Owns 7 of the 12 materials needed, so the page is seen with a shortage. The extra bonuses
    /// come in steps of two levels, from 2 to 10.
    /// </summary>
    private static HalidomSystem.RefiningInfo Refining() => new()
    {
        ItemIndex = Dawn, Gold = 46000, SelfCost = 1, Materials = [new() { ItemType = T_Material, ItemID = 30040, ItemNum = 12, ItemNumOwned = 7 }],
        CurAttributes = new() { [MA_PhysicsDefense] = 34, [MA_MagicDefense] = 34 }, NextAttributes = new() { [MA_PhysicsDefense] = 44, [MA_MagicDefense] = 44 },
        ExtraInfo =
        [
            new() { Level = 2, Attributes = new() { [MA_Dodge] = 200 } }, new() { Level = 4, Attributes = new() { [MA_AntiCritical] = 400 } },
            new() { Level = 6, Attributes = new() { [MA_PhysicsDefense] = 60, [MA_MagicDefense] = 60 } }, new() { Level = 8, Attributes = new() { [MA_DamageResist] = 300 } },
            new() { Level = 10, Attributes = new() { [MA_Life] = 1200, [MA_DamageResist] = 300 } },
        ],
    };
}
