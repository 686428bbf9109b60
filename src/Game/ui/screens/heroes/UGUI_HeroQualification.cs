/*
 * Shows what refining does to a hero's aptitude: the heads before and after, the growth rates that
 * rise, and the gold and materials it takes. setPage fills everything from one CardRefinery.Info
 * and the current card, and hides the price, the materials and the second head once the aptitude
 * is at its maximum. onClickRefinery sends the request and changes nothing on the page itself.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The page of a hero's aptitude: what refining changes, and what it takes.</summary>
public sealed class UGUI_HeroQualification : Component
{
    /// <summary>
    /// Rates are counted in hundredths of a percent: a rise of 125 is written as +1.25%.
    /// </summary>
    private const float ValueOfPercent = 100;

    public UGUI_BaseHeroTipsGrid mHeroBefore = null!;
    public UGUI_BaseHeroTipsGrid mHeroAfter = null!;
    public GridLayout mAttriGrid = null!;

    /// <summary>Copied for every value that grows faster.</summary>
    public Label mAttriElement = null!;

    /// <summary>The price and the button.</summary>
    public SceneObject mRefineryPage = null!;
    public GridLayout mMaterialGrid = null!;

    /// <summary>Copied for every material.</summary>
    public SceneObject mMaterialElement = null!;
    public Label mLimitText = null!;
    public Label mCostText = null!;

    /// <summary>
    /// Searched anew at each use; the page has to lie below a UGUI_HeroDetailInfoUI, whose aptitude
    /// pictures ShowHead needs.
    /// </summary>
    private UGUI_HeroDetailInfoUI mParentUI => Object.GetInParents<UGUI_HeroDetailInfoUI>()!;

    public void setPage(CardRefinery.Info info)
    {
        if (UGUI_HeroUIBase.currentCard is not { } card)
            return;
        ShowHead(mHeroBefore, card, card.Qualifications);
        // Takes the best aptitude that refining may bring. Adding the hero's own keeps Max from
        // failing on an empty preview: keys 3.5 and 4 with an own value of 3 give 4, no keys give
        // 3.
        ShowHead(mHeroAfter, card, info.RefiningPreviewInfo.Keys.Append(card.Qualifications).Max());
        mHeroAfter.SetActive(!info.IsMax);
        mRefineryPage.SetActive(!info.IsMax);
        mMaterialGrid.SetActive(!info.IsMax);
        mLimitText.Text = info.IsMax ? "Already the highest level." : "";
        mCostText.Text = $"{info.Gold:N0}";
        ShowGrowth(info.ChangeInfo);
        UIManager.Instance.ShowMaterials(mMaterialGrid, mMaterialElement, info.Materials);
    }

    public void onClickRefinery()
    {
        // This request names the card by ID, not by the Index used to ask for upgrade information.
        if (UGUI_HeroUIBase.currentCard is { } card)
            GameUpdate.Instance.Client?.cardRefining(card.ID);
    }

    private void ShowHead(UGUI_BaseHeroTipsGrid cell, Card card, float aptitude)
    {
        cell.AttachHead(card, aptitude: aptitude);
        cell.mQualification.ShowOneOf(mParentUI.mQualificationSprs, Card.GetCardAptitudeInt(aptitude));
    }

    private void ShowGrowth(Card.AttrChangeInfo change)
    {
        (string Name, int Rise)[] rates =
        [
            ("ATK", change.DstAttack - change.SrcAttack), ("HP", change.DstLife - change.SrcLife),
            ("PDEF", change.DstPhysicsDefense - change.SrcPhysicsDefense), ("MDEF", change.DstMagicDefense - change.SrcMagicDefense),
        ];
        // Rates that stay equal or fall get no line. The invariant format writes a decimal point
        // whatever the language of the system.
        UIManager.Instance.Fill(mAttriGrid, mAttriElement.Object, "attri", rates.Where(static r => r.Rise > 0), static (Label line, (string Name, int Rise) rate) =>
            line.Text = FormattableString.Invariant($"{rate.Name} Growth Rate +{rate.Rise / ValueOfPercent:0.00}%"));
    }
}
