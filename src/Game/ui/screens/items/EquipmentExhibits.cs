/*
 * Builds exhibits that open the equipment windows on made-up data and, where a window needs an
 * answer, pass one to its own handler once it is loaded. Each goes through Begin, which has
 * Prepare set up the player, the background, the bag and the heroes while the tables are at hand,
 * and only then opens the window. This state lives in the static Global and ClientData, so
 * callbacks read the heroes from there by their place in Cards. ArtifactExhibits builds on Begin
 * and Piece too.
 */
using ClientCore;
using Engine;
using static ClientCore.Item.Type;
using static ClientCore.MagicAttribute;

namespace Game;

/// <summary>The windows of equipment, with heroes who wear some of it.</summary>
public sealed class EquipmentExhibits : IExhibits
{
    /// <summary>
    /// Used as a template id and as the index of a worn piece, since GiveEquipment gives worn
    /// pieces their id as index. Ten times the number, 10010030, is the id of the material that the
    /// source and combining exhibits ask for.
    /// </summary>
    private const int Sword = 1001003;

    /// <summary>
    /// The place in this array decides the rest: it becomes the index of the card and lowers its
    /// level and the quality of what it wears.
    /// </summary>
    private static readonly int[] heroes = [100021, 100024, 100025];

    /// <summary>
    /// The page numbers given to Forge have to fit the page that the callback fills: 0 enhances, 1
    /// refines, 2 adds stars and 3 shows sources.
    /// </summary>
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Forge("", 0, static w => w.Page<UGUI_NormalStrength>().onGetEquipEnchantInfo(Enhancing())),
        Forge(" refine", 1, static w => Refine(w)),
        Forge(" bonuses", 1, static w =>
        {
            // The answer comes first, so that the preview is opened on a page that already has its
            // bonuses.
            Refine(w);
            w.Page<UGUI_NormalRefine>().onClickPreview();
        }),
        Forge(" stars", 2, static w => w.Page<UGUI_NormalUpstar>().onGetEquipUpgradeStarInfo(new()
        {
            ItemIndex = Sword, SelfCost = 1, Materials = [new() { ItemType = T_Material, ItemID = 30015, ItemNum = 8, ItemNumOwned = 3 }],
            OldAttributes = new() { [MA_Attack] = 2000, [MA_Critical] = 2000 }, NewAttributes = new() { [MA_Attack] = 4000, [MA_Critical] = 4000 },
        })),
        Forge(" sources", 3, static w => w.Page<UGUI_NormalSource>().onAtlasLoot(Loot(T_Material, 10 * Sword))),
        LiveWindow.Exhibit("HeroEquipBagUI empty", static () => Begin(0, static () => UIManager.Instance.OpenUIAsync(
            "HeroEquipBagUI", static (_, window) => window.Get<GrowthPages>()!.Page<UGUI_NormalSource>().onAtlasLoot(Loot(T_MainWeapon, 1001001))))),
        LiveWindow.Exhibit("ItemBagUI", static () => Begin(20, static () =>
        {
            // The slot is static state that has to be set before the window opens.
            UGUI_FormationMainUI.mCurrnetEquipSlotIndex = 0;
            UIManager.Instance.OpenUIAsync("ItemBagUI");
        })),
        LiveWindow.Exhibit("ItemDetailUI", static () => Begin(20, static () =>
        {
            (UGUI_FormationMainUI.mCurrnetEquipSlotIndex, UGUI_FormationMainUI.mCurrentCardIndex) = (0, 0);
            // The same hero and slot as the two indexes above, so that the window and the static
            // state speak of one piece.
            var hero = ClientData.CardsData.Cards[0];
            UIManager.Instance.Open(
                new UGUI_ItemDetailUI.Arguments { mCurrentEquipInfo = hero.Equipments[0].item, mItemOwner = hero.Name },
                static (_, window) => window.Get<GrowthPages>()!.Page<UGUI_NormalStrength>().onGetEquipEnchantInfo(Enhancing()));
        })),
        Gear("HeroEquipsUI", 0, static (_, window) => window.Get<GrowthPages>()!.Page<UGUI_NormalStrength>().onGetEquipEnchantInfo(Enhancing())),
        Gear("HeroEquipsUI empty", 2),
        Gear("HeroEquipsUI skill", 0, static (_, window) => ((UGUI_HeroEquipUI)window).SetEquipSkillInfo(new() { Skills = [10010201] })),
        Gear("HeroEquipMaterialsUI", 0, static (_, _) => UIManager.Instance.Open(
            new UGUI_HeroEquipMaterialsUI.Arguments { currentSelectMaterialID = Sword }, static (_, window) => ((UGUI_HeroEquipMaterialsUI)window).onGetItemCombineInfoByDstItem(new()
            {
                DstItemType = T_MainWeapon, DstItemID = Sword, Gold = 5000, Level = 15,
                Materials = [new() { ItemType = T_Material, ItemID = 10 * Sword, ItemNum = 10, ItemNumOwned = 7 }],
            }))),
        Sources("", Loot(T_Material, 10 * Sword)),
        Sources(" one", new() { ItemType = T_Material, ItemID = 10 * Sword, LootMine = true, LootShop = Shop.Type.T_Unknown }),
        LiveWindow.Exhibit("MasterUI", static () => Begin(60, static () =>
        {
            // Points at the first hero, who exists because the level given to Begin is above 0.
            UGUI_FormationMainUI.mCurrentCardIndex = 0;
            UIManager.Instance.OpenUIAsync("MasterUI", static (_, window) => ((UGUI_MasterUI)window).onGetEquipMasterInfo(0,
            [
                new()
                {
                    Value = 20, OldName = "Enhance Master|1", NewName = "Enhance Master|2",
                    OldAttributes = new() { [MA_Life] = 60, [MA_Attack] = 4 }, NewAttributes = new() { [MA_Life] = 120, [MA_Attack] = 8 }
                },
                new() { Type = EquipSystem.MasterType.MT_Refining, Value = 3, OldName = "Refine Master|0" },
            ]));
        })),
        LiveWindow.Exhibit("SpecialBagUI", static () => Begin(60, static () =>
            UIManager.Instance.OpenUIAsync("SpecialBagUI", static (_, window) => ((UGUI_SpecialBagUI)window).onGetSpecialEquipmentHandbook(Special())))),
        Special("", 0, static (window, next) => window.onGetSpecialEquipmentUpgradeQualityInfo(next)),
        Special(" stars", 1, static (window, next) => window.onGetSpecialEquipmentUpgradeStarInfo(next)),
    ];

    /// <summary>
    /// Covers the different states in one list. The first three are owned, with stars 3, 2, 1 and
    /// qualities 7, 4, 1; the others have 0 of both, and number 20 alone is not valid. Item and
    /// card ids run in step, so 900021 belongs to hero 100021.
    /// </summary>
    private static List<Card.SpecialEquipment> Special() =>
    [
        .. Enumerable.Range(0, 24).Select(static i => new Card.SpecialEquipment
        {
            Valid = i != 20, Obtained = i < 3, Equiped = i < 3, ItemID = 900_021 + i, CardID = 100_021 + i, Star = i < 3 ? 3 - i : 0, Quality = i < 3 ? 7 - 3 * i : 0, MaxStar = 5,
            Name = $"Pride of {CardTemplateSet.Instance.getCardTemplate(100_021 + i).Name}",
        }),
    ];

    private static Exhibit Special(string name, int page, Action<UGUI_SpecialItemUI, SpecialEquipmentSystem.UpgradeInfo> show) => LiveWindow.Exhibit($"SpecialItemUI{name}", () => Begin(60, () =>
    {
        // Filled before the window opens. The item ids differ, which ToDictionary needs, as it
        // throws on a duplicate key.
        Global.specialEquipmentHandBooks = Special().ToDictionary(static e => e.ItemID);
        UIManager.Instance.Open(new UGUI_SpecialItemUI.Arguments { curSelectItemID = 900_021 }, (_, window) =>
        {
            ((UGUI_SpecialItemUI)window).onClickTip(page);
            // Repeats the star, quality and ids of the first entry of Special, which is the item
            // selected above. Of the material 4 are owned and 10 needed.
            show((UGUI_SpecialItemUI)window, new()
            {
                Valid = true, Obtained = true, ItemID = 900_021, CardID = 100_021, Star = 3, Quality = 7,
                OldAttributes = new() { [MA_Life] = 700, [MA_Attack] = 48, [MA_PhysicsDefense] = 24, [MA_MagicDefense] = 24 },
                NewAttributes = new() { [MA_Life] = 1050, [MA_Attack] = 72, [MA_PhysicsDefense] = 36, [MA_MagicDefense] = 36 },
                Materials = [new NReward(AttributeType.AT_Gold, 20000), new IReward(AttributeType.AT_Item, T_Material, 1001012, 10) { ItemNumOwned = 4 }],
            });
        });
    }));

    /// <summary>
    /// The three tiers share the id 1 and differ only in the attribute that gets the 400.
    /// </summary>
    private static EquipSystem.EnchantInfo Enhancing() => new()
    {
        ItemIndex = Sword, Price = 2400, OneClickPrice = 13200,
        OldAttributes = new() { [MA_Attack] = 40, [MA_Critical] = 173 }, NewAttributes = new() { [MA_Attack] = 43, [MA_Critical] = 186 },
        Tiers = [.. new[] { MA_Life, MA_PhysicsDefense, MA_Attack }.Select(static a => new Card.EquipTierInfo { TierID = 1, Attributes = new() { [a] = 400 } })],
    };

    /// <summary>
    /// Hands the page over in the window's arguments, and gives the callback the GrowthPages of the
    /// loaded window.
    /// </summary>
    private static Exhibit Forge(string name, int page, Action<GrowthPages> show) => LiveWindow.Exhibit($"HeroEquipBagUI{name}", () => Begin(20, () =>
        UIManager.Instance.Open(new UGUI_HeroEquipBagUI.Arguments { defaultSubIndex = page }, (_, window) => show(window.Get<GrowthPages>()!))));

    /// <summary>
    /// The number is a place in Cards, not the id of a hero. Without a callback the window stays as
    /// it opens.
    /// </summary>
    private static Exhibit Gear(string name, int hero, UIManager.PUILoaded? then = null) => LiveWindow.Exhibit(name, () => Begin(20, () =>
    {
        var card = ClientData.CardsData.Cards[hero];
        // Empties the first slot of a later hero, so the window opens on a slot that can be
        // filled. The first hero keeps the weapon slot as GiveEquipment left it.
        if (hero > 0)
            card.Equipments[0] = new() { CanEquip = true };
        UIManager.Instance.OpenAnew("HeroEquipsUI", then, new ShownHero(card));
    }));

    /// <summary>
    /// Shared by the exhibits for refining and for its bonuses. The last digit of an id sets the
    /// experience of an option: 30011 gives 1 * 20 = 20, and 30014 gives 80.
    /// </summary>
    private static void Refine(GrowthPages pages) => pages.Page<UGUI_NormalRefine>().onGetEquipRefiningInfo(new()
    {
        ItemIndex = Sword, CurExperience = 130, MaxExperience = 240,
        OldAttributes = new() { [MA_Attack] = 12, [MA_Critical] = 51 }, NewAttributes = new() { [MA_Attack] = 16, [MA_Critical] = 68 },
        Options = [.. Enumerable.Range(30011, 4).Select(static id => new EquipSystem.RefiningOption { ItemType = T_Material, ItemID = id, Experience = id % 10 * 20 })],
        ExtraInfo = [new() { Level = 3, Attributes = new() { [MA_Life] = 120 } }, new() { Level = 6, Attributes = new() { [MA_Attack] = 20 } }],
    });

    private static Exhibit Sources(string name, Item.AtlasLoot loot) =>
        LiveWindow.Exhibit($"ItemMaterialUI{name}", () => Begin(20, () => UIManager.Instance.OpenUIAsync("ItemMaterialUI", (_, window) =>
        {
            // Works on the window's own list of sources, which is switched on before it gets its
            // loot.
            var sources = ((UGUI_ItemMaterialUI)window).mSources;
            sources.SetActive(true);
            sources.Show(loot);
        })));

    /// <summary>
    /// Shows a dungeon in each of three states: opened with three stars, opened without stars, and
    /// still closed, as Opened is false unless set.
    /// </summary>
    private static Item.AtlasLoot Loot(Item.Type type, int id) => new()
    {
        ItemType = type, ItemID = id, LootCardDraw = true, LootMine = true, LootShop = Shop.Type.T_Guild,
        LootDungeons = [new() { DungeonID = 1001003, Opened = true, Star = 3 }, new() { DungeonID = 1001008, Opened = true }, new() { DungeonID = 1002006 }],
    };

    /// <summary>Opens a window for a player of a level; a player of level 0 has no equipment.</summary>
    internal static void Begin(int level, Action open) => LiveWindow.WithTables(() => Prepare(level, open));

    /// <summary>
    /// Has to run while the tables are loaded, because GiveEquipment reads the item templates.
    /// </summary>
    private static void Prepare(int level, Action open)
    {
        Global.player = new Player { Level = level, MaxLevel = 100, Gold = 123456, Gems = 2345 };
        UIManager.Instance.MakeStanding("UIBackGround");
        // At level 0 no heroes are added either, so a caller that reads Cards[0] needs a higher
        // level.
        if (level > 0)
            GiveEquipment();
        // Comes last, so that the window finds the player, the bag and the heroes in place.
        open();
    }

    private static void GiveEquipment()
    {
        var pieces = new[] { T_MainWeapon, T_SubWeapon, T_Armor, T_Shoe }.SelectMany(static t => ItemTemplateSet.Instance.Items[t].Values).ToList();
        // The bag gets one piece of each row under its negative id. Worn pieces use the positive
        // id, so both can exist side by side with different indexes.
        ClientData.BagData.equipList.AddRange(pieces.Select(static row => Piece(row, -row.ID)));
        foreach (var (id, i) in heroes.Select(static (id, i) => (id, i)))
        {
            // Gives indexes 0, 1, 2 and levels 19, 18, 17, so the heroes already stand in falling
            // order of level.
            var hero = new Card(new Card.MetaData { Index = i, ID = id, Level = 19 - i });
            for (var slot = 0; slot < 6; slot++)
            {
                // Looks for quality 3 for the first hero, 2 for the second and 1 for the third.
                // There are six slots but only four types of pieces, so at least two slots find no
                // row and stay empty.
                var row = pieces.Find(p => (int)p.ItemType == slot && p.Quality == 3 - i);
                // An empty slot is marked as one that can be filled, a full one as worn; the two
                // flags are opposites here.
                hero.Equipments[slot] = new() { SlotIndex = slot, Equiped = row is not null, CanEquip = row is null, item = row is null ? null : Piece(row, row.ID) };
            }

            ClientData.CardsData.Cards.Add(hero);
        }
    }

    /// <summary>
    /// The sign of the index decides how far the piece is developed. A row of quality 3 gets 2, 12
    /// and 3 after a positive index, but 0, 1 and 0 after a negative one or zero.
    /// </summary>
    internal static Item Piece(ItemTemplate row, int index) =>
        new(row.ItemType, row.ID, 1, index, index > 0 ? row.Quality - 1 : 0, index > 0 ? 4 * row.Quality : 1, index > 0 ? row.Quality : 0, 0, -1, false);
}
