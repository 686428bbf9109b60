/*
 * Compares a hero's present quality with the next one and shows the materials, gold and level that
 * the step takes. Draw reads the current card from UGUI_HeroUIBase and the upgrade information
 * from UGUI_HeroMaterialUI, and leaves the page as it is until both are there. ShowValue fills one
 * row of before and after for each attribute, while ShowHead draws a head with the name label of a
 * given quality.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The page of a hero's evolution: what it changes, and what it takes.</summary>
public sealed class UGUI_HeroMaterails : Component
{
    private const string Rise = "#f5dd57";

    public Label mLifeText = null!;
    public Label mAttackText = null!;
    public Label mPhyDefText = null!;
    public Label mMagDefText = null!;
    public Label mLifeAfterText = null!;
    public Label mAttackAfterText = null!;
    public Label mPhyDefAfterText = null!;
    public Label mMagDefAfterText = null!;
    public Image mLifeAfterArrow = null!;
    public Image mAttackAfterArrow = null!;
    public Image mPhyAfterArrow = null!;
    public Image mMagAfterArrow = null!;
    public UGUI_BaseHeroTipsGrid mHeroBefore = null!;
    public UGUI_BaseHeroTipsGrid mHeroAfter = null!;
    public GridLayout mMaterialGrid = null!;

    /// <summary>Copied for every material.</summary>
    public SceneObject mMaterialElement = null!;
    public SceneObject mButton = null!;
    public Label mCostText = null!;

    /// <summary>The level that is missing, or that nothing comes any more.</summary>
    public Label mLimitText = null!;
    public Label mSkillText = null!;

    /// <summary>Shows what the next quality takes, once that is known.</summary>
    public void Draw()
    {
        if (UGUI_HeroUIBase.currentCard is not { } card || UGUI_HeroMaterialUI.cardUpgradeInfo is not { } info)
            return;
        var change = info.ChangeInfo;
        // The highest quality is recognised by having no target values: all four must be zero or
        // less. A single positive one still counts as a further quality.
        var isLast = change is { DstLife: <= 0, DstAttack: <= 0, DstPhysicsDefense: <= 0, DstMagicDefense: <= 0 };
        ShowValue("HP", change.SrcLife, change.DstLife, mLifeText, mLifeAfterText, mLifeAfterArrow);
        ShowValue("Attack", change.SrcAttack, change.DstAttack, mAttackText, mAttackAfterText, mAttackAfterArrow);
        ShowValue("PDEF", change.SrcPhysicsDefense, change.DstPhysicsDefense, mPhyDefText, mPhyDefAfterText, mPhyAfterArrow);
        ShowValue("MDEF", change.SrcMagicDefense, change.DstMagicDefense, mMagDefText, mMagDefAfterText, mMagAfterArrow);
        ShowHead(mHeroBefore, card, card.Quality);
        mHeroAfter.SetActive(!isLast);
        ShowHead(mHeroAfter, card, card.Quality + 1);
        // Names just the first skill of the list; a missing or empty list clears the text.
        mSkillText.Text = info.Skills is [var skill, ..] ? $"Next stage unlocks ability: {SkillTemplateSet.Instance.getSkillTemplate(skill).Name}" : "";
        UIManager.Instance.ShowMaterials(mMaterialGrid, mMaterialElement, info.Materials);
        // With a required level of 40, a hero of level 39 sees no button but the text about the
        // level; at 40 the button appears, grey as long as CanUpgrade is false, for instance.
        mButton.SetActive(!isLast && card.Level >= info.LevelLimitation);
        mButton.Get<Image>()?.Look = info.CanUpgrade ? null : Looks.Grey;
        mCostText.Text = $"{info.Gold:N0}";
        // The highest quality is checked first, so its text wins over a level that is missing.
        mLimitText.Text = isLast ? "Already the highest quality" : card.Level < info.LevelLimitation ? $"Required Level: {info.LevelLimitation}" : "";
    }

    internal static void ShowHead(UGUI_BaseHeroTipsGrid cell, Card card, int quality)
    {
        cell.AttachHead(card, quality);
        cell.name.Show(Card.GetQualityNameLabel(card.Name, quality));
    }

    private static void ShowValue(string name, int before, int after, Label now, Label next, Image arrow)
    {
        ValueRise.Show($"{name}: ", Rise, before, after, now, next, arrow);
        // Comes after ValueRise.Show so that it decides last: a target of zero or less means there
        // is no next value, and its label is hidden.
        next.SetActive(after > 0);
    }
}
