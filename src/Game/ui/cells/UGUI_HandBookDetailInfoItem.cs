using ClientCore;
using Engine;

namespace Game;

/// <summary>A skill of a hero; what it does is told while the cell is held.</summary>
public sealed class UGUI_HandBookDetailInfoItem : UGUI_BaseTipsGrid, IPress
{
    public Label? mTextSkillName;
    public Label? mTextSkillType;

    /// <summary>The box that tells more.</summary>
    public UGUI_SkillTipsGrid? skillTips;

    private SkillTemplate? mSkill;

    /// <param name="index">The skill's place among the hero's.</param>
    /// <param name="changeColor">Shows the skill grey: the hero isn't the player's.</param>
    public void Attach(SkillTemplate skillInfo, int index, bool changeColor)
    {
        mSkill = skillInfo;
        mTextSkillName.Show(skillInfo.Name);
        mTextSkillType.Show(UGUI_SkillTipsGrid.KindOf(index));
        SetIcon("SkillIcon", skillInfo.IconUrl);
        if (changeColor)
            UIManager.Instance.FadeImageColor(mIcon);
    }

    public void OnPointerDown(Pointer pointer)
    {
        if (mSkill is { } skill)
            skillTips?.ShowAt(skill.ID, Object);
    }

    public void OnPointerUp(Pointer pointer) => skillTips.SetActive(false);

    public void OnPointerCancel(Pointer pointer) => OnPointerUp(pointer);
}
