/*
 * Shows four masters as tabs, two for equipment and two for artifacts, with the bonus now, the
 * next one and each piece's progress. Opening sends two requests; each answer goes through Learn,
 * which fills its pair of tabs in known, greys the locked ones and calls Show if the open tab is
 * in that pair. Turn switches tabs only when the answer is there and the master is unlocked. The
 * tab index ties masters, known, mBtns and mSelectImg together, so their order has to agree.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>What a hero gains once all that he wears has reached a level, and how far each piece is from the next one.</summary>
public sealed partial class UGUI_MasterUI : UGUI_UIBase
{
    /// <summary>
    /// Tells equipment slots from artifact slots; it has to agree with the ranges in the table
    /// below.
    /// </summary>
    private const int FirstArtifact = 4;

    /// <summary>One a tab.</summary>
    private static readonly Master[] masters =
    [
        new("Enhance Master", "Press equipment to go to Enhance.", 0..4, Page: 0, null),
        new("Refine Master", "Press equipment to go to Refine.", 0..4, Page: 1, "Refine Master is locked. Refine a completed equipment set to Lv.{0} to unlock."),
        new("Vemt Cell Enhance Master", "Press Vemt cells to go to Enhance.", 4..6, Page: 1, "Vemt Cell Enhance Master is locked. Enhance all Vemt cells to Lv.{0} to unlock."),
        new("Vemt Cell Refine Master", "Press Vemt cells to go to Refine.", 4..6, Page: 2, "Vemt Cell Refine Master is locked. Refine all Vemt cells to Lv.{0} to unlock."),
    ];

    /// <summary>
    /// One a tab, in the order of masters; Learn indexes it with each of them.
    /// </summary>
    public SceneObject[] mBtns = null!;
    public Image[] mSelectImg = null!;
    public SceneObject mEquipPage = null!;
    public Label mMasterLevel = null!;
    public Label mClickText = null!;
    public Label mBeforeLevel = null!;
    public Label mAfterLevel = null!;
    public Layout mBeforeGrid = null!;
    public SceneObject mBeforeElement = null!;
    public Layout mAfterGrid = null!;
    public SceneObject mAfterElement = null!;
    public Label mAfterCondition = null!;
    public SceneObject mReachMaxLevel = null!;
    public Layout mItemGrid = null!;
    public SceneObject mItemElement = null!;

    /// <summary>As far as the server has told, one a tab.</summary>
    private readonly Mastery?[] known = new Mastery?[masters.Length];

    /// <summary>
    /// The card in the current data goes first, as it may be newer than the one the window was
    /// opened with.
    /// </summary>
    private static Card? Hero => ClientData.CardsData.GetCardByIndex(UGUI_FormationMainUI.mCurrentCardIndex) ?? card;

    public override void OpenWindow()
    {
        base.OpenWindow();
        mEquipPage.SetActive(false);
        // Forgets what was known of the hero looked at before; until the answers come, Turn
        // refuses the tabs and the page stays hidden.
        Array.Clear(known);
        Client?.getEquipMasterInfo(UGUI_FormationMainUI.mCurrentCardIndex);
        Client?.getHalidomMasterInfo(UGUI_FormationMainUI.mCurrentCardIndex);
    }

    public void clickEnchant() => Turn(0);

    public void clickRefining() => Turn(1);

    public void clickHalidomStrength() => Turn(2);

    public void clickHalidomRefining() => Turn(3);

    /// <summary>Leads to where the piece grows.</summary>
    public void clickEquip(UGUI_ItemGridInfo cell)
    {
        if (Hero is not { } hero || cell.mItem is not { } piece)
            return;
        var slot = hero.Equipments.Values.First(e => e.item?.Index == piece.Index).SlotIndex;
        // The details window reads its slot from this field, so it has to be set before leading
        // there.
        UGUI_FormationMainUI.mCurrnetEquipSlotIndex = slot;
        LeadTo(new UGUI_ItemDetailUI.Arguments { curSelItemIndex = slot, mCurrentEquipInfo = piece, mItemOwner = hero.Name, defaultSubIndex = masters[Index].Page });
    }

    public void clickClose() => LeadBack();

    /// <summary>
    /// Equipment fills the tabs from 0 on: type 0 goes to Enhance, type 1 to Refine.
    /// </summary>
    [Hears]
    public void onGetEquipMasterInfo(int cardIndex, List<EquipSystem.MasterInfo> infos) =>
        Learn(cardIndex, 0, infos.Select(static i => ((int)i.Type, Mastery.Of(i))));

    /// <summary>
    /// Artifacts fill the tabs from 2 on, so type 1 ends up in tab 3.
    /// </summary>
    [Hears]
    public void onGetHalidomMasterInfo(int cardIndex, List<HalidomSystem.MasterInfo> infos) =>
        Learn(cardIndex, 2, infos.Select(static i => ((int)i.Type, Mastery.Of(i))));

    private void Learn(int cardIndex, int first, IEnumerable<(int Type, Mastery Master)> infos)
    {
        // An answer about another hero would mix his levels into this page.
        if (cardIndex != UGUI_FormationMainUI.mCurrentCardIndex)
            return;
        // Other types are left out, since first + type would run into the other pair or past the
        // end of known.
        foreach (var (type, master) in infos.Where(static i => i.Type is 0 or 1))
            known[first + type] = master;
        for (var i = 0; i < masters.Length; i++)
        {
            // A tab without an answer doesn't count as locked and stays in its normal look; null
            // also takes off a grey set earlier.
            var look = IsLocked(i) ? Looks.Grey : null;
            foreach (var part in mBtns[i].GetInChildren<Graphic>())
                part.Look = look;
        }

        // Integer division rounds down to the start of the pair: 3 / 2 * 2 is 2, and 1 / 2 * 2 is
        // 0. An answer for the pair that isn't open leaves the page alone.
        if (Index / 2 * 2 == first)
            Show();
    }

    /// <summary>Only the first master is shown before he has a level.</summary>
    private bool IsLocked(int index) => masters[index].Locked is not null && known[index] is { Old.Count: 0 };

    private void Turn(int index)
    {
        // Without an answer there is nothing to show and no level to name in the notice, so the
        // press is dropped.
        if (index == Index || known[index] is not { } master)
            return;
        if (IsLocked(index))
        {
            // Locked can't be null here, because IsLocked is false for a master without that text.
            Message.Instance.sendNotice(string.Format(masters[index].Locked!, master.Value));
            return;
        }

        Index = index;
        Show();
    }

    [Hears(nameof(ClientData.OnChanged))]
    private void Show()
    {
        // The window may open on a locked tab, or the new data may lock it. The first tab has no
        // Locked text, so it can always take over.
        if (IsLocked(Index))
            Index = 0;
        for (var i = 0; i < mSelectImg.Length; i++)
            mSelectImg[i].SetActive(i == Index);
        // The tab is marked already; the page itself waits for the answer, which calls Show again
        // through Learn.
        if (known[Index] is not { } master)
            return;
        var (title, hint, slots, _, _) = masters[Index];
        mEquipPage.SetActive(true);
        (mMasterLevel.Text, mClickText.Text) = (title, hint);
        mBeforeLevel.Text = LevelText(master.OldName);
        mAfterLevel.Text = master.IsMost ? "" : LevelText(master.NewName);
        mReachMaxLevel.SetActive(master.IsMost);
        // The wording follows from where the slots start: 0 is below FirstArtifact and means
        // equipment, 4 means artifacts.
        mAfterCondition.Text = master.IsMost ? "" : string.Format(
            slots.Start.Value < FirstArtifact ? "(All equipment: {0} Lv.{1})" : "(All Vemt cells: {0} Lv.{1})", master.IsRefining ? "Refine" : "Enhancement", master.Value);
        ShowBonus(mBeforeGrid, mBeforeElement, master.Old, "#FDFEDA");
        // At the highest level there is no next bonus, and an empty list clears what was shown for
        // another tab.
        ShowBonus(mAfterGrid, mAfterElement, master.IsMost ? [] : master.New, "#7FFD4D");
        ShowPieces(slots, master);

        // Takes the part after the first bar: a name such as "x|12" gives 12, one without a bar
        // gives 0.
        string LevelText(string name) => $"{(master.IsRefining ? "Refine" : "Enhance")} Master Lv.{name.Split('|').ElementAtOrDefault(1) ?? "0"}";
    }

    private static void ShowBonus(Layout grid, SceneObject element, OrderedDictionary<MagicAttribute, int> bonus, string color) =>
        UIManager.Instance.Fill(grid, element, "attri", bonus, (Rect line, KeyValuePair<MagicAttribute, int> entry) =>
            line.Object.GetInChildren<Label>().First().Text = $"{MagicAttributeConverter.convertString(entry.Key)} <color={color}>+{entry.Value}</color>");

    private void ShowPieces(Range slots, Mastery master)
    {
        mItemElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mItemGrid);
        for (var slot = slots.Start.Value; slot < slots.End.Value; slot++)
        {
            // Added before the slot is looked at, so an empty slot still gets a cell, left without
            // an item.
            var cell = UIManager.Instance.AddChildElementByTemplete(mItemElement, $"{slot}").Get<UGUI_ItemGridInfo>()!;
            // An item with index -1 is treated like an empty slot.
            if (Hero?.Equipments.GetValueOrDefault(slot)?.item is not { Index: not -1 } piece)
                continue;
            cell.setItem(piece);
            var level = master.IsRefining ? piece.RefiningLevel : piece.EnchantLevel;
            // The share of the level needed, such as 30 of 40 giving 0.75. With a needed level of
            // 0 the bar is full, which also avoids dividing by zero.
            cell.mLifeSlider?.FillAmount = master.Value > 0 ? (float)level / master.Value : 1;
            cell.mLifeText.Show($"{level}/{master.Value}");
        }
    }

    /// <param name="Page">Where the pieces grow, among the pages of <see cref="UGUI_ItemDetailUI"/>.</param>
    /// <param name="Locked">What a player is told who has no level yet; none where the page is open from the start.</param>
    private sealed record Master(string Title, string Hint, Range Slots, int Page, string? Locked);

    /// <summary>A master, whether of equipment or of artifacts.</summary>
    private sealed record Mastery(
        bool IsRefining, int Value, bool IsMost, string OldName, string NewName, OrderedDictionary<MagicAttribute, int> Old, OrderedDictionary<MagicAttribute, int> New)
    {
        /// <summary>
        /// Equipment and artifacts have enums of their own for the type; both are turned into a
        /// number, where 1 is refining, matching the second tab of each pair.
        /// </summary>
        public static Mastery Of<T>(MasterInfo<T> info) where T : struct, Enum =>
            new(Convert.ToInt32(info.Type) == 1, info.Value, info.Max, info.OldName, info.NewName, info.OldAttributes, info.NewAttributes);
    }
}
