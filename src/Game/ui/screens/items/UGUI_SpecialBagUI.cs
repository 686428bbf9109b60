/*
 * Shows the handbook of hero-bound pieces as a recycled list with a detail panel beside it.
 * OpenWindow hides the panel and asks the client for the handbook; the answer arrives in
 * onGetSpecialEquipmentHandbook, which chooses a piece and fills the list. Select writes the panel
 * and stores the choice in curSelectID, which the list callback reads to mark the chosen cell. The
 * list therefore has to be refilled after each Select.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>All pieces that belong to one hero each, whether the player has them or not.</summary>
public sealed partial class UGUI_SpecialBagUI : UGUI_UIBase
{
    private const string Missing = "Not yet obtained";

    public RecycledList mScrollRect = null!;

    /// <summary>Seen once a piece is chosen.</summary>
    public SceneObject mDetail = null!;
    public Image mEquipQuality = null!;
    public Image mEquipIcon = null!;
    public Label mEquipName = null!;
    public Label mEquipState = null!;
    public Layout mEquipStarGrid = null!;
    public SceneObject mEquipStarElement = null!;
    public SceneObject mEquipStarHoleElement = null!;
    public Image mHeroIcon = null!;
    public Label mHeroName = null!;
    public Label mHeroState = null!;
    public SceneObject mUpgradeBtn = null!;
    public SceneObject mLootBtn = null!;

    private List<Card.SpecialEquipment> mEquipments = [];

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        mDetail.SetActive(false);
        // Rows of an earlier answer stay in place until the new one comes; the list is emptied
        // only when there are none.
        if (mEquipments.Count == 0)
            mScrollRect.Clear();
        Client?.getSpecialEquipmentHandbook();
    }

    [Hears]
    public void onGetSpecialEquipmentHandbook(List<Card.SpecialEquipment> equipments)
    {
        mEquipments = equipments;
        // The remembered piece is chosen again if it is still listed and valid, otherwise the
        // first valid one. With no valid piece the detail panel stays as it was. This runs before
        // the refill, so the mark is drawn on the right cell.
        if ((equipments.Find(static e => e.Valid && e.ItemID == curSelectID) ?? equipments.Find(static e => e.Valid)) is { } first)
            Select(first);
        mScrollRect.Count = equipments.Count;
        mScrollRect.Fill = onBagScrollCallback;
        mScrollRect.Refill();
    }

    public void onClickEquip(UGUI_ItemTipsGrid cell)
    {
        // mIndex was set when the cell was last filled, so it points into the current mEquipments.
        var piece = mEquipments[cell.mIndex];
        if (!piece.Valid)
        {
            Message.Instance.sendNotice("Coming soon...");
            return;
        }

        Select(piece);
        // Moves the mark from the old cell to the new one.
        mScrollRect.Refill();
    }

    public void onClickUpgrade() => LeadTo(new UGUI_SpecialItemUI.Arguments { curSelectItemID = curSelectID });

    /// <summary>Tells where the piece is to be had.</summary>
    public void onClickLoot() => UIManager.Instance.Open(new UGUI_ItemMaterialUI.Arguments { mCurrentSpecialEquipID = curSelectID });

    public void onClickExit() => LeadBack();

    /// <summary>
    /// Cells are reused while scrolling, so each part is set for both cases. A piece that is not
    /// valid loses frame, icon and mark but keeps its name; one that is valid but not obtained
    /// keeps its icon in grey.
    /// </summary>
    private void onBagScrollCallback(SceneObject obj, int index)
    {
        var cell = obj.Get<UGUI_ItemTipsGrid>()!;
        var piece = mEquipments[index];
        cell.mIndex = index;
        cell.QualityImage.Show(piece.Valid ? SpecialLook.FrameOf(piece.Quality) : null);
        cell.mIcon.Show(piece.Valid ? SpecialLook.IconOf(piece.ItemID) : null);
        cell.mIcon?.Look = piece is { Valid: true, Obtained: true } ? null : Looks.Grey;
        cell.mPointImage.SetActive(piece.Valid && piece.ItemID == curSelectID);
        cell.mName.Show(SpecialEquipmentSystem.GetQualityNameLabel(piece.Name, piece.Quality));
    }

    /// <summary>
    /// Expects a valid piece, which both callers check. Exactly one of the two buttons is seen:
    /// upgrade for an obtained piece, loot for one still missing.
    /// </summary>
    private void Select(Card.SpecialEquipment piece)
    {
        curSelectID = piece.ItemID;
        mDetail.SetActive(true);
        mEquipQuality.Show(SpecialLook.FrameOf(piece.Quality));
        mEquipIcon.Show(SpecialLook.IconOf(piece.ItemID));
        mEquipName.Text = SpecialEquipmentSystem.GetQualityNameLabel(piece.Name, piece.Quality);
        mEquipState.Text = piece.Obtained ? "" : Missing;
        mUpgradeBtn.SetActive(piece.Obtained);
        mLootBtn.SetActive(!piece.Obtained);
        SpecialLook.ShowStars(mEquipStarGrid, mEquipStarElement, mEquipStarHoleElement, piece.Star, piece.MaxStar);
        SpecialLook.ShowHero(piece.CardID, mHeroIcon, mHeroName, mHeroState, Missing);
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The piece that was looked at last, or -1.</summary>
        public int curSelectID = -1;
    }
}
