/*
 * Fills the fame page in one of two states: setPage compares the current level with the next, and
 * setMax shows only the level reached. The caller picks the state and passes the level data, while
 * the hero's head comes from the card chosen in UGUI_HeroUIBase. Both methods switch the visible
 * pages through ShowPage before they fill the labels, and both do nothing while no card is chosen.
 */
using ClientCore;
using Engine;
using static ClientCore.MagicAttribute;

namespace Game;

/// <summary>The page of a hero's fame: the next level, and what it takes.</summary>
public sealed class UGUI_HeroFame : Component
{
    private const string Rise = "#FFF46F";

    public SceneObject mHeroPage = null!;
    public SceneObject mUpgradePage = null!;
    public SceneObject mHeroMaxPage = null!;
    public UGUI_BaseHeroTipsGrid mHeroBefore = null!;
    public UGUI_BaseHeroTipsGrid mHeroAfter = null!;
    public Label mFameLevelBefore = null!;
    public Label mFameLevelAfter = null!;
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
    public Label mUnlockSkill = null!;
    public GridLayout mMaterialGrid = null!;

    /// <summary>Copied for every material.</summary>
    public SceneObject mMaterialElement = null!;
    public Label mCostLabel = null!;
    public UGUI_BaseHeroTipsGrid mHeroMax = null!;
    public Label mFameLevelMax = null!;
    public Label mLifeMaxText = null!;
    public Label mAttackMaxText = null!;
    public Label mPhyDefMaxText = null!;
    public Label mMagDefMaxText = null!;
    public Label mCurSkill = null!;

    /// <summary>Shows a hero who can still rise.</summary>
    public void setPage(HallOfFame.CardLevelInfo info)
    {
        // Leaves before ShowPage, so without a hero the page keeps whatever it showed last.
        if (UGUI_HeroUIBase.currentCard is not { } card)
            return;
        ShowPage(isMax: false);
        mHeroBefore.AttachHead(card);
        mHeroAfter.AttachHead(card);
        mFameLevelBefore.Text = $"x{info.CurLevel}";
        mFameLevelAfter.Text = $"x{info.NextLevel}";
        ShowValue("HP: ", MA_Life, mLifeText, mLifeAfterText, mLifeAfterArrow);
        ShowValue("Attack: ", MA_Attack, mAttackText, mAttackAfterText, mAttackAfterArrow);
        ShowValue("PDEF: ", MA_PhysicsDefense, mPhyDefText, mPhyDefAfterText, mPhyAfterArrow);
        ShowValue("MDEF: ", MA_MagicDefense, mMagDefText, mMagDefAfterText, mMagAfterArrow);
        // Names only the first coming skill, and clears the label if there is none. At level 3, a
        // skill due at 4 reads "Next level unlocks", and one due at 6 reads "Level 6 unlocks".
        mUnlockSkill.Text = info.NextSkills is not [var skill, ..] ? ""
            : info.NextLevelToActiveSkill == info.CurLevel + 1 ? $"Next level unlocks ability: {NameOf(skill)}"
            : $"Level {info.NextLevelToActiveSkill} unlocks ability: {NameOf(skill)}";
        // OfType drops entries that aren't rewards, so each cell gets something it can attach.
        UIManager.Instance.Fill(mMaterialGrid, mMaterialElement, "material", info.Materials.OfType<IReward>(), static (UGUI_HeroMaterialGridInfo cell, IReward item) => cell.Attach(item));
        mCostLabel.Text = $"x{info.Gold:N0}";

        void ShowValue(string name, MagicAttribute kind, Label now, Label next, Image arrow)
        {
            // An attribute missing from the current level counts as 0.
            var before = info.CurMagicAttributes.GetValueOrDefault(kind);
            // One missing from the next level falls back to the current value, so 120 stays 120
            // and doesn't seem to drop to 0.
            ValueRise.Show(name, Rise, before, info.NextMagicAttributes.GetValueOrDefault(kind, before), now, next, arrow);
        }
    }

    /// <summary>Shows a hero who has reached the highest fame.</summary>
    public void setMax(HallOfFame.CardLevelInfo info)
    {
        if (UGUI_HeroUIBase.currentCard is not { } card)
            return;
        ShowPage(isMax: true);
        mHeroMax.AttachHead(card);
        mFameLevelMax.Text = $"x{info.CurLevel}";
        // The values come from the level data, not from the card, and an attribute missing there
        // reads 0.
        mLifeMaxText.Text = $"HP: {info.CurMagicAttributes.GetValueOrDefault(MA_Life)}";
        mAttackMaxText.Text = $"Attack: {info.CurMagicAttributes.GetValueOrDefault(MA_Attack)}";
        mPhyDefMaxText.Text = $"PDEF: {info.CurMagicAttributes.GetValueOrDefault(MA_PhysicsDefense)}";
        mMagDefMaxText.Text = $"MDEF: {info.CurMagicAttributes.GetValueOrDefault(MA_MagicDefense)}";
        // Writes an empty text when there is no skill, or the name from an earlier hero would
        // stay.
        mCurSkill.Text = info.CurSkills is [var skill, ..] ? NameOf(skill) : "";
    }

    private static string NameOf(int skill) => SkillTemplateSet.Instance.getSkillTemplate(skill).Name;

    /// <summary>
    /// Sets all three objects on every call, so the order of calls doesn't matter: the hero and
    /// upgrade pages go together, and the max page is there only when they aren't.
    /// </summary>
    private void ShowPage(bool isMax)
    {
        mHeroPage.SetActive(!isMax);
        mUpgradePage.SetActive(!isMax);
        mHeroMaxPage.SetActive(isMax);
    }
}
