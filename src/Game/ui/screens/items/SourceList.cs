/*
 * Lists where an item can be had. `Show` draws the item's head, then builds two sequences from its
 * loot data: places such as shops and draws, from `PlacesOf`, and single stages. Both go to
 * `Fill`, a routine that adds the rows in small batches, places before stages. `filling` and
 * `shown` carry over between calls: the first lets a new `Show` stop a list still being built, the
 * second tells whether the same item is shown again.
 */
using ClientCore;
using Engine;
using static Game.UGUI_HeroFragmentSourceGridInfo;
using static Game.UGUI_HeroFragmentSourceGridInfo.OtherType;

namespace Game;

/// <summary>An item and the places where it is to be had; those that are open to the player come first.</summary>
public sealed class SourceList : Component
{
    /// <summary>
    /// Applied before the stages are ordered by `Opened`, so the order of `LootDungeons` decides
    /// which stages are listed at all.
    /// </summary>
    private const int MostStages = 40;
    private const int RowsAFrame = 4;
    private const int JewelDust = 1001007;

    /// <summary>The stages of the crusade, which count as one place.</summary>
    private static readonly Range crusade = 301001..301501;

    /// <summary>
    /// A shop type without an entry here gives no row, as `PlacesOf` looks it up with
    /// `TryGetValue`.
    /// </summary>
    private static readonly Dictionary<Shop.Type, Place> shops = new()
    {
        [Shop.Type.T_Normal] = new("Mysterious Shop", "c_smsd", OT_NormalShop),
        [Shop.Type.T_Arena] = new("Arena Shop", "c_zscs", OT_Arena),
        [Shop.Type.T_Guild] = new("Organization Shop", "c_ghfb", OT_Guild),
        [Shop.Type.T_OstrevandCrusade] = new("Ostrevand Crusade Shop", "c_wjzt", OT_OstrevandCrudateShop),
        [Shop.Type.T_SummitArena] = new("Vivovuz Iverir Aduvoz Shop", "c_smsd", OT_SummitArena),
    };

    /// <summary>
    /// A field, like `limitedDraw`, because `PlacesOf` can reach it by two separate rules.
    /// </summary>
    private static readonly Place mine = new("Feeding Ground", "c_kdsq", OT_LootMine);
    private static readonly Place limitedDraw = new("Time Limited Draw", "c_Bexil", None);

    public Image mIcon = null!;
    public Image mIconQuality = null!;

    /// <summary>The mark of what is collected to make a whole.</summary>
    public Image mFrag = null!;
    public Label mIconName = null!;
    public Label mIconOwnNum = null!;
    public GridLayout mSourceGrid = null!;

    /// <summary>Copied for every place.</summary>
    public SceneObject mSourceElement = null!;

    /// <summary>Seen for what is nowhere to be had.</summary>
    public SceneObject mNullObject = null!;

    /// <summary>
    /// Kept so that the next `Show` can stop it; otherwise rows of the former item would go on
    /// arriving in the new list.
    /// </summary>
    private Routine? filling;
    /// <summary>
    /// Null until the first `Show`, so a first list is never taken for a repeated one.
    /// </summary>
    private (Item.Type, int)? shown;

    /// <summary>What to ask for: better equipment is had by its pieces.</summary>
    public static (Item.Type Type, int ID) Wanted(ItemTemplate item) =>
        item is { ItemType: <= Item.Type.T_Shoe, Quality: >= 2 } ? (Item.Type.T_Material, item.ID * 10) : (item.ItemType, item.ID);

    /// <param name="loot">The item and its places.</param>
    /// <param name="notice">What the list says of a hero before any place.</param>
    public void Show(Item.AtlasLoot loot, SpecialType notice = SpecialType.None)
    {
        ShowItem(loot);
        filling?.Stop();
        mSourceElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mSourceGrid);
        // False sorts before true, hence the negation: open places come first. The sort is stable,
        // so within each half the order in which `PlacesOf` added them stays.
        var places = PlacesOf(loot).OrderBy(static p => !p.IsOpen).ToList();
        // Crusade stages are left out because `PlacesOf` stands one row for all of them.
        var stages = loot.LootDungeons.Where(static d => !IsOfCrusade(d)).Take(MostStages).OrderBy(static d => !d.Opened).ToList();
        var hasNotice = TextOf(notice).Length > 0;
        if (hasNotice)
            AddRow("notice").Attach(notice);
        // A notice counts as content: the empty mark is seen only when there is neither a notice
        // nor a place nor a stage.
        mNullObject.SetActive(!hasNotice && places.Count + stages.Count == 0);
        // The comparison must be made before `shown` is overwritten on the next line, or every
        // list would count as shown again.
        filling = Run(Fill(places, stages, isAgain: shown == (loot.ItemType, loot.ItemID)));
        shown = (loot.ItemType, loot.ItemID);
    }

    /// <summary>
    /// Gives the places in a fixed order, without regard to whether they are open, and may give
    /// none. Single stages aren't among them; `Show` adds those itself.
    /// </summary>
    public static IEnumerable<Place> PlacesOf(Item.AtlasLoot loot)
    {
        // Jewel dust has just one source, whatever the other loot flags say.
        if (loot is { ItemType: Item.Type.T_Material, ItemID: JewelDust })
            return [mine];
        List<Place> places = [];
        Add(loot.LootDungeons.Exists(IsOfCrusade), new("Ostrevand Crusade", "c_wjzt", OT_Endless));
        Add(loot.LootCardDraw, new("Draw card", "c_ckdr", OT_LootCardDraw));
        Add(loot is { ItemType: Item.Type.T_Halidom, LootLimitDraw: true }, limitedDraw);
        Add(loot.LootHolloksExpulsion, new("Holloks Expulsion", "c_worldBoss", OT_HolloksExpulsion));
        Add(loot.LootPillage, new("Plunder", "c_kdsq", OT_LootPillage));
        Add(loot.LootMine, mine);
        if (shops.TryGetValue(loot.LootShop, out var shop))
            places.Add(shop);
        // A last resort for fragments: reached only if no rule above found a place and there is no
        // stage either. The IDs listed here get a fixed row; for other fragments the result stays
        // empty.
        if (places.Count == 0 && loot is { ItemType: Item.Type.T_Fragment, LootDungeons.Count: 0 })
        {
            Add(loot.ItemID is 1001006 or 1001013, limitedDraw);
            Add(loot.ItemID == 1001002, new("Coming soon", "c_ckdr", None));
        }

        return places;

        void Add(bool isThere, Place place)
        {
            if (isThere)
                places.Add(place);
        }
    }

    /// <summary>
    /// The end is exclusive: 301001 and 301500 belong to the crusade, 301501 doesn't.
    /// </summary>
    private static bool IsOfCrusade(LootDungeon stage) => stage.DungeonID >= crusade.Start.Value && stage.DungeonID < crusade.End.Value;

    private void ShowItem(Item.AtlasLoot loot)
    {
        // Emptied for every item, since only the last branch below fills it again; without this
        // the shard of the former item would stay.
        Get<UGUI_FragmentGrid>()?.Clear();
        // Special equipment has its data in the handbook and not in `ItemTemplateSet`, so it must
        // be handled before the template lookup. An ID that the handbook lacks is shown with
        // quality 0 and an empty name.
        if (loot.ItemType == C2S_AtlasLoot.SpecialEquipment)
        {
            var equipment = Global.specialEquipmentHandBooks.GetValueOrDefault(loot.ItemID);
            mIcon.Show(SpecialLook.IconOf(loot.ItemID));
            // The frame is capped at quality 6, while the colour of the name takes the quality as
            // it is.
            mIconQuality.Show(ItemLook.FrameOf(Math.Min(equipment?.Quality ?? 0, 6)));
            mFrag.SetActive(false);
            mIconName.Text = UIManager.Instance.setTextColor(equipment?.Quality ?? 0, equipment?.Name ?? "");
            mIconOwnNum.Text = "";
            return;
        }

        var item = ItemTemplateSet.Instance.getItemTemplate(loot.ItemType, loot.ItemID);
        // Equipment on heroes is counted apart from the bag and added below: 3 in the bag and 2
        // worn read as 5.
        var worn = ClientData.CardsData.Cards.SelectMany(static c => c.Equipments.Values).Count(e => e.item?.ItemType == loot.ItemType && e.item.ID == loot.ItemID);
        mIcon.Show(ItemLook.IconOf(item));
        mIconQuality.Show(ItemLook.FrameOf(item.Quality));
        mFrag.SetActive(ItemLook.IsShard(item));
        mIconName.Text = UIManager.Instance.setTextColor(item.Quality, item.Name);
        mIconOwnNum.Text = $"Currently owned: {ClientData.BagData.GetStuffNumInBag(loot.ItemType, loot.ItemID) + worn}";
        if (ClientBagData.IsEquipFragment(loot.ItemType, loot.ItemID) && ClientData.BagData.GetItemInBag(loot.ItemType, loot.ItemID) is { } shard)
            Get<UGUI_FragmentGrid>()?.Attach(shard);
    }

    /// <summary>What is shown again comes all at once: a list that is short for a moment slips back to its top.</summary>
    private IEnumerator<Wait?> Fill(List<Place> places, List<LootDungeon> stages, bool isAgain)
    {
        // One index runs over both lists: with 3 places and 5 stages, rows 0 to 2 are places and
        // row 3 is `stages[0]`.
        for (var i = 0; i < places.Count + stages.Count; i++)
        {
            var row = AddRow($"{i}");
            if (i < places.Count)
                row.Attach(places[i].Name, places[i].Icon, places[i].Type);
            else
                row.Attach(stages[i - places.Count]);
            // Pauses after rows 3, 7, 11 and so on, so ten new rows come in batches of 4, 4 and 2.
            if (!isAgain && i % RowsAFrame == RowsAFrame - 1)
                yield return null;
        }
    }

    private UGUI_HeroFragmentSourceGridInfo AddRow(string name) =>
        UIManager.Instance.AddChildElementByTemplete(mSourceElement, name).Get<UGUI_HeroFragmentSourceGridInfo>()!;

    /// <summary>A place other than a stage.</summary>
    public sealed record Place(string Name, string Icon, OtherType Type)
    {
        /// <summary>
        /// Without a player the comparison with null is false, so the place counts as closed.
        /// </summary>
        public bool IsOpen => Global.player?.Level >= GetOtherTypeOpenLevel(Type);
    }
}
