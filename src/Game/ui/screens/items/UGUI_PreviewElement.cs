/*
 * Fills one row of a list of refine bonuses. Both public methods choose between two sources: a
 * bonus with a SkillID above 0 is described by its skill template, and one without by its
 * attributes through TextOf. Shade then greys the text of a bonus that is not open yet. setElement
 * also handles the icon, while setSimpleElement writes text only.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>What a level of refining brings; in grey until it is reached.</summary>
public sealed class UGUI_PreviewElement : Component
{
    private const float IconWidth = 47;

    public Label mLevel = null!;
    public Label mDesc = null!;
    public Image? mIcon;

    public void setElement(LevelBonus info, bool isOpen)
    {
        mLevel.Text = Shade($"Level {info.Level}:", isOpen);
        var skill = info.SkillID > 0 ? SkillTemplateSet.Instance.getSkillTemplate(info.SkillID) : null;
        // Without a skill the attributes are listed; with one, a non-empty CurrentHurtValue wins
        // over the plain "Name: Text".
        mDesc.Text = Shade(skill is null ? TextOf(info) : skill.CurrentHurtValue is { Length: > 0 } text ? text : $"{skill.Name}: {skill.Text}", isOpen);
        if (mIcon is null)
            return;
        mIcon.SetActive(skill is not null);
        mIcon.Show(skill is null ? null : $"SkillIcon/{skill.IconUrl}");
        mIcon.Look = isOpen ? null : Looks.Grey;
        // Makes room for the icon, and takes it back when a reused row has no skill.
        mDesc.Rect.Position = mDesc.Rect.Position with { X = skill is null ? 0 : IconWidth };
    }

    /// <summary>For lists of what is still to come.</summary>
    public void setSimpleElement(LevelBonus info, bool isOpen)
    {
        mLevel.Text = isOpen ? "" : Shade($"Unlocks at Refine Level: {info.Level}", isOpen);
        mDesc.Text = Shade(info.SkillID > 0 ? SkillTemplateSet.Instance.getSkillTemplate(info.SkillID).CurrentHurtValue : TextOf(info), isOpen);
    }

    private static string TextOf(LevelBonus info) =>
        string.Concat(info.Attributes.Select(static a => UGUI_HeroEquipUI.GetEquipValueStr(a.Key, a.Value) + " "));

    private static string Shade(string text, bool isOpen) => isOpen ? text : $"<color=#CDCDCD>{text}</color>";
}
