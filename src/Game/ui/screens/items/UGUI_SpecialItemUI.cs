/*
 * Raises one hero-bound piece, named by curSelectItemID, in quality or in stars. onClickTip turns
 * to a page and asks the client for its numbers; the matching info handler then fills the page,
 * after PieceOf has checked that the answer belongs to the chosen piece. An upgrade button sends
 * only the request. Its result comes to ShowGrowth, which tells a refusal or the gains, plays an
 * effect and calls onClickTip again, so that the page is refilled from fresh info. The page number
 * is kept in shownPage.
 */
using ClientCore;
using Engine;
using static ClientCore.MagicAttribute;

namespace Game;

/// <summary>Where a piece that belongs to one hero grows: its quality on one page, its stars on the other.</summary>
public sealed partial class UGUI_SpecialItemUI : UGUI_UIBase
{
    private const double EffectTime = 2;

    private static readonly Refusals<SysError> refusals = new("System error")
    {
        [SysError.E_NoEnoughMaterial] = "Not enough materials.",
        [SysError.E_MaxLevel] = "This equipment has reached maximum level.",
    };

    /// <summary>The marks of the chosen page.</summary>
    public Image[] mTipSelects = null!;
    public SceneObject mUpgradePage = null!;
    public SceneObject mStarPage = null!;

    public Image mEquipIcon = null!;
    public Label mEquipName = null!;
    public Layout mEquipStarGrid = null!;
    public SceneObject mEquipStarElement = null!;
    public SceneObject mEquipStarHoleElement = null!;
    public Image mHeroIcon = null!;
    public Label mHeroName = null!;
    public Label mHeroState = null!;

    public Label mHPBefore = null!;
    public Label mHPAfter = null!;
    public Image mHPArrow = null!;
    public Label mAttackBefore = null!;
    public Label mAttackAfter = null!;
    public Image mAttackArrow = null!;
    public Label mPDFBefore = null!;
    public Label mPDFAfter = null!;
    public Image mPDFArrow = null!;
    public Label mMDFBefore = null!;
    public Label mMDFAfter = null!;
    public Image mMDFArrow = null!;

    /// <summary>What is not seen at the highest quality.</summary>
    public SceneObject[] mMaxHideList = null!;
    public Layout mUpgradeMaterialGrid = null!;
    public SceneObject mUpgradeMaterialElement = null!;
    public SceneObject mUpgradeBtn = null!;
    public SceneObject mUpgradeMax = null!;

    public StarList mStars = null!;
    public Layout mStarMaterialGrid = null!;
    public SceneObject mStarMaterialElement = null!;
    public SceneObject mStarUpgradeBtn = null!;
    public SceneObject mStarUpgradeMax = null!;

    private Routine? shining;

    /// <summary>
    /// Ties each attribute to its name, two labels and arrow, so that one loop fills the four rows.
    /// </summary>
    private (MagicAttribute Kind, string Text, Label Before, Label After, Image Arrow)[] Rows =>
    [
        (MA_Life, "HP", mHPBefore, mHPAfter, mHPArrow), (MA_Attack, "Attack", mAttackBefore, mAttackAfter, mAttackArrow),
        (MA_PhysicsDefense, "PDEF", mPDFBefore, mPDFAfter, mPDFArrow), (MA_MagicDefense, "MDEF", mMDFBefore, mMDFAfter, mMDFArrow),
    ];

    public override void OpenWindow()
    {
        base.OpenWindow();
        if (Global.mEquipScene is { } stage)
            WhileOpen.Add(() => stage.SetActive(true), () => stage.SetActive(false));
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        // Asked for ahead of the page's info, since PieceOf drops info about a piece that the
        // handbook in Global lacks.
        Client?.getSpecialEquipmentHandbook();
        onClickTip(shownPage);
    }

    /// <summary>
    /// Also serves as the refresh after an upgrade, as it asks for the info anew even if the page
    /// is already shown. Page 0 is the quality; any other number shows the stars.
    /// </summary>
    public void onClickTip(int nIdx)
    {
        shownPage = nIdx;
        for (var i = 0; i < mTipSelects.Length; i++)
            mTipSelects[i].SetActive(i == nIdx);
        mUpgradePage.SetActive(nIdx == 0);
        mStarPage.SetActive(nIdx != 0);
        if (nIdx == 0)
            Client?.getSpecialEquipmentUpgradeQualityInfo(curSelectItemID);
        else
            Client?.getSpecialEquipmentUpgradeStarInfo(curSelectItemID);
    }

    public void onClickUpgradeBtn() => Client?.specialEquipmentUpgradeQuality(curSelectItemID);

    public void onClickUpStar() => Client?.specialEquipmentUpgradeStar(curSelectItemID);

    /// <summary>Tells where a material is to be had.</summary>
    public void onClickMaterial(UGUI_BaseRewardTipsGrid cell)
    {
        // A need that is not an IReward has no item template to look up, so a click on it does
        // nothing.
        if (cell.MyReward is IReward need)
            UIManager.Instance.Open(new UGUI_ItemMaterialUI.Arguments { mCurrentItem = ItemTemplateSet.Instance.getItemTemplate(need.ItemType, need.ItemID) });
    }

    public void onClickExit() => LeadBack();

    [Hears]
    public void onGetSpecialEquipmentUpgradeQualityInfo(SpecialEquipmentSystem.UpgradeInfo info)
    {
        if (PieceOf(info) is not { } piece)
            return;
        ShowPiece(piece, info);
        foreach (var part in mMaxHideList)
            part.SetActive(!info.MaxLevel);
        mUpgradeMax.SetActive(info.MaxLevel);
        // The button needs a piece that is equipped and can still grow; at the highest quality
        // mUpgradeMax takes its place.
        mUpgradeBtn.SetActive(piece.Equiped && !info.MaxLevel);
        ShowNeeds(mUpgradeMaterialGrid, mUpgradeMaterialElement, info);
        foreach (var (kind, text, before, after, arrow) in Rows)
        {
            // An attribute missing on either side counts as 0. With 120 HP before and 150 after,
            // the row reads "HP: 120" and "HP: 150" with the arrow seen; equal values hide the
            // arrow.
            var (old, next) = (info.OldAttributes.GetValueOrDefault(kind), info.NewAttributes.GetValueOrDefault(kind));
            before.Text = $"{text}: {old}";
            after.Text = info.MaxLevel ? "" : $"{text}: <color=#FDF45F>{next}</color>";
            arrow.SetActive(old < next);
        }
    }

    [Hears]
    public void onGetSpecialEquipmentUpgradeStarInfo(SpecialEquipmentSystem.UpgradeInfo info)
    {
        if (PieceOf(info) is not { } piece)
            return;
        ShowPiece(piece, info);
        mStarUpgradeMax.SetActive(info.MaxLevel);
        mStarUpgradeBtn.SetActive(piece.Equiped && !info.MaxLevel);
        ShowNeeds(mStarMaterialGrid, mStarMaterialElement, info);
        var row = SpecialEquipStarDisplaySet.Instance.GetSpecialEquipStarDisplay(info.ItemID);
        // A star gets a pair of skills only when SkillsOf returns exactly two; with any other
        // count it gets an empty list.
        mStars.Show(row.DescByStarDict, info.Star, star => row.SkillsOf(star) is [var first, var second] ? [(first, second)] : [], isChange: false);
    }

    [Hears]
    private void onSpecialEquipmentUpgradeQuality(SpecialEquipmentSystem.UpgradeResult result) => ShowGrowth(result, 0, Global.mEquipUpgradeEffect);

    [Hears]
    private void onSpecialEquipmentUpgradeStar(SpecialEquipmentSystem.UpgradeResult result) => ShowGrowth(result, 1, Global.mEquipUpStarEffect);

    /// <summary>
    /// Returns null for info that is not valid, is about a piece not obtained, or is about another
    /// piece than the chosen one, as when an answer comes late. Both info handlers then leave the
    /// page untouched.
    /// </summary>
    private static Card.SpecialEquipment? PieceOf(SpecialEquipmentSystem.UpgradeInfo info) =>
        info is { Valid: true, Obtained: true } && info.ItemID == curSelectItemID ? Global.specialEquipmentHandBooks.GetValueOrDefault(info.ItemID) : null;

    /// <summary>
    /// Quality, stars and hero come from the fresh info; only the name and the highest star count
    /// are taken from the handbook entry.
    /// </summary>
    private void ShowPiece(Card.SpecialEquipment piece, SpecialEquipmentSystem.UpgradeInfo info)
    {
        mEquipIcon.Show(SpecialLook.IconOf(info.ItemID));
        mEquipName.Text = SpecialEquipmentSystem.GetQualityNameLabel(piece.Name, info.Quality);
        SpecialLook.ShowStars(mEquipStarGrid, mEquipStarElement, mEquipStarHoleElement, info.Star, piece.MaxStar);
        SpecialLook.ShowHero(info.CardID, mHeroIcon, mHeroName, mHeroState, "Locked");
    }

    private static void ShowNeeds(Layout grid, SceneObject element, SpecialEquipmentSystem.UpgradeInfo info) =>
        UIManager.Instance.Fill(grid, element, "material", info.Materials, static (UGUI_BaseRewardTipsGrid cell, Reward need) =>
        {
            cell.Attach(need);
            // Owning 3 of 5 gives "3/5" with the 3 in red, while 5 of 5 stays plain. Needs that
            // are not an IReward keep whatever Attach has shown.
            if (need is IReward item)
                cell.mRewardInfoCountValueLabel.Show(item.ItemNumOwned < item.ItemNum ? $"<color=#FF6A50>{item.ItemNumOwned}</color>/{item.ItemNum}" : $"{item.ItemNumOwned}/{item.ItemNum}");
        });

    private void ShowGrowth(SpecialEquipmentSystem.UpgradeResult result, int page, SceneObject? effect)
    {
        // A refused upgrade changes nothing, so only the message is shown and the page is not
        // asked for again.
        if (refusals.Tell(result.Result))
            return;
        Gains.Tell(["Success.", .. Gains.Of(result.OldAttributes, result.NewAttributes)]);
        if (effect is not null)
        {
            // The earlier timer would otherwise cut the new effect short: with a second success
            // 1.5 seconds after the first, it would go dark after half a second instead of two.
            shining?.Stop();
            effect.SetActive(true);
            shining = After(EffectTime, () => effect.SetActive(false));
        }

        // Brings up the page of the upgrade even if the player has turned to the other one
        // meanwhile.
        onClickTip(page);
    }
}
