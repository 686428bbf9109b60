/*
 * Lists gallery exhibits of the jewel window, each in a different state. Open first fills the
 * shared Global and ClientData with a made-up player, heroes and a bag of jewels, then opens the
 * window and hands it slot groups as if the client had answered. Only after that does the
 * exhibit's own action run, so it can count on a window that is already filled. Grow and
 * ShowSkills prepare the states that need more data, again by supplying the answers directly.
 */
using ClientCore;
using Engine;
using static ClientCore.Item.Type;
using static ClientCore.JewelSystem;
using static ClientCore.JewelSystem.SlotType;
using static ClientCore.MagicAttribute;

namespace Game;

/// <summary>The window of jewels, with heroes who wear some.</summary>
public sealed class JewelExhibits : IExhibits
{
    /// <summary>
    /// Base of the skill numbers made here. JewelSkills reads the thousands as the family and the
    /// hundreds as the tier, so Wrath + 200 = 911300 is family 911, tier 3.
    /// </summary>
    private const int Wrath = 911100;

    private static readonly int[] heroes = [100021, 100024, 100025];

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Exhibit("", static _ => { }),
        Exhibit(" bag", static window => window.openGemBagPage()),
        Exhibit(" enhance", static window => Grow(window, (jewel, next) =>
            window.onGetJewelEnchantInfo(new() { ItemIndex = jewel.Index, Price = 48, OldAttributes = jewel.Attributes, NewAttributes = next }))),
        Exhibit(" star", static window => Grow(window, (jewel, next) =>
            window.onGetJewelUpgradeStarInfo(new() { ItemIndex = jewel.Index, Price = 24000, OldAttributes = jewel.Attributes, NewAttributes = next }))),
        Exhibit(" new star", static window => Grow(window, (jewel, next) => window.mUpgradePage.showPage(jewel, 1, jewel.Attributes, next))),
        Exhibit(" skills", static window => ShowSkills(window.onClickOpenGemSkillPage)),
        Exhibit(" all skills", static window => ShowSkills(window.onClickOpenGemSkillPreview)),
        Exhibit(" smelting", static window => window.onClickOpenSmeltPage()),
        Exhibit(" qualities", static window =>
        {
            // The three steps build on each other: the page, then its quick selection, then a
            // choice in it.
            window.onClickOpenSmeltPage();
            window.onOpenSmeltQuickSelection();
            window.onClickSmeltSelectionQuality(2);
        }),
        Exhibit(" rules", static window => window.onClickRule()),
    ];

    private static Exhibit Exhibit(string name, Action<UGUI_JewelUI> show) => LiveWindow.Exhibit($"JewelUI{name}", () => LiveWindow.WithTables(() => Open(show)));

    private static void Open(Action<UGUI_JewelUI> show)
    {
        Global.player = new Player { Level = 60, MaxLevel = 100, Gold = 123456, Gems = 2345, JewelFragment = 1234 };
        UIManager.Instance.MakeStanding("UIBackGround");
        // Gives the heroes levels 60, 46 and 32, in the order of their numbers.
        ClientData.CardsData.Cards.AddRange(heroes.Select(static (id, i) => new Card(new Card.MetaData { Index = i, ID = id, Level = 60 - 14 * i })));
        var rows = ItemTemplateSet.Instance.Items[T_Jewel].Values.Concat(ItemTemplateSet.Instance.Items[T_JewelSpecial].Values);
        // Select passes the position of each row as the index, so the bag's jewels are numbered on
        // from 0.
        ClientData.BagData.jewelsList.AddRange(rows.Select(Jewel));
        UIManager.Instance.OpenUIAsync("JewelUI", (_, opened) =>
        {
            var window = (UGUI_JewelUI)opened;
            window.onGetCardJewelSlotInfo(heroes[0], Groups());
            show(window);
        });
    }

    /// <summary>
    /// One group with all slots filled, one with a single jewel and one empty. A SkillID of -1
    /// stands for a group that makes no skill. The first hero's level of 60 reaches every limit
    /// here, so the empty slots are seen open.
    /// </summary>
    private static List<SlotGroup> Groups() =>
    [
        new() { Type = ST_Basic, SkillID = Wrath + 200, CardLevelLimitations = [20, 28, 35], Jewels = [Slot(0, 14), Slot(1, 13), Slot(2, 44)], Attributes = new() { [MA_Attack] = 47, [MA_Critical] = 64 } },
        new() { Type = ST_Medium, SkillID = -1, CardLevelLimitations = [38, 41, 44, 47], Jewels = [Slot(0, 33), Slot(1), Slot(2), Slot(3)], Attributes = new() { [MA_Life] = 115 } },
        new() { Type = ST_Advanced, SkillID = -1, CardLevelLimitations = [50, 53, 56, 58, 60], Jewels = [.. Enumerable.Range(0, 5).Select(static i => Slot(i))] },
    ];

    /// <summary>
    /// A jewel of 0 leaves the slot empty. The 1000 keeps worn jewels apart from the low indexes of
    /// the bag: jewel 14 is made with index 1014.
    /// </summary>
    private static Card.EquipInfo Slot(int index, int jewel = 0) =>
        new() { SlotIndex = index, Equiped = jewel > 0, item = jewel > 0 ? Jewel(ItemTemplateSet.Instance.getItemTemplate(T_Jewel, jewel), 1000 + jewel) : null };

    private static Item Jewel(ItemTemplate row, int index) => new(row.ItemType, row.ID, 1, index + 1, 0, 1 + index % 4, row.RefiningLevel, 0, -1, false);

    /// <summary>
    /// Chooses the first jewel shown, then passes it on with its raised attributes. It needs at
    /// least one cell that holds a jewel, which Open provides by filling the bag.
    /// </summary>
    private static void Grow(UGUI_JewelUI window, Action<Item, OrderedDictionary<MagicAttribute, int>> show)
    {
        var cell = window.mMainGemElement.Parent!.GetInChildren<UGUI_JewelGemElement>().First();
        window.onClickMainGem(cell);
        // Multiplies before dividing, as 6 / 5 alone would be 1 in whole numbers. 47 becomes 56,
        // while values from 1 to 4 stay the same.
        show(cell.Jewel!, new(cell.Jewel!.Attributes.Select(static a => KeyValuePair.Create(a.Key, a.Value * 6 / 5))));
    }

    /// <summary>
    /// The skills must be in the dictionary before the page opens. Qualities 1 to 6 become tiers 1
    /// to 6 of one family per skill: skill 2 at quality 3 is 911100 + 2000 + 200 = 913300. Skill 0
    /// at quality 3 is 911300, the very skill that the basic group carries.
    /// </summary>
    private static void ShowSkills(Action open)
    {
        Global.mCardGemSkillDict[heroes[0]] =
        [
            new SkillGroup
            {
                slotType = ST_Basic,
                Skills = [.. new[] { new[] { 1, 1, 4, 4, 6 }, [3, 3, 5], [5, 5, 3], [2, 2, 3], [4, 1, 2] }.Select(static (jewels, i) => new SkillInfo
                {
                    ID = i,
                    Jewels = [.. jewels],
                    Skills = new(Enumerable.Range(1, 6).Select(quality => KeyValuePair.Create(quality, Wrath + 1000 * i + 100 * (quality - 1)))),
                })],
            },
        ];
        open();
    }
}
