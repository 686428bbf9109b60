using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>A skill with what it does. As a box of tips it is as high as its text and stands beside what it tells of.</summary>
public class UGUI_SkillTipsGrid : UGUI_BaseTipsGrid
{
    private const int ActiveSkills = 3;
    private const float TextMargin = 76;
    private const float Gap = 12;

    public Label? mName;
    public Label? mDesc;
    public Label? mIncompleteDesc;
    public Label? risesAstralCompareName;

    /// <summary>The first skills of a hero are cast, the others work by themselves.</summary>
    public static string KindOf(int index) => index < ActiveSkills ? "Active Skill" : "Passive Skill";

    /// <summary>Shows a skill; nothing for an unknown one.</summary>
    public void Attach(int skillid)
    {
        var skill = SkillTemplateSet.Instance.getSkillTemplate(skillid);
        if (skill.ID == -1)
            return;
        SetSkillName(skill.Name);
        SetIcon("SkillIcon", skill.IconUrl);
        SetDesc(skill, "");
    }

    /// <summary>Shows what a skill became; nothing when one of the two is unknown.</summary>
    public void Attach(int srcSkillID, int dstSkillID)
    {
        var (before, after) = (SkillTemplateSet.Instance.getSkillTemplate(srcSkillID), SkillTemplateSet.Instance.getSkillTemplate(dstSkillID));
        if (before.ID == -1 || after.ID == -1)
            return;
        risesAstralCompareName.Show(before.Name == after.Name ? $"{after.Name} grows" : $"Evolve {before.Name} to {after.Name}");
        SetIcon("SkillIcon", after.IconUrl);
        SetDesc(after, after.AwakenGrow);
    }

    public void SetSkillName(string strName) => mName.Show(strName);

    public virtual void Clear()
    {
        ClearBase();
        foreach (var label in new[] { mName, mDesc, mIncompleteDesc, risesAstralCompareName })
            label.Show("");
    }

    /// <summary>Tells of a skill beside a cell, above it where there is no room below.</summary>
    /// <param name="isComplete">There is no next level to tell of.</param>
    internal void ShowAt(int skill, SceneObject cell, bool isComplete = false)
    {
        Attach(skill);
        if (isComplete)
            mDesc.Show(SkillTemplateSet.Instance.getSkillTemplate(skill).Text);
        Object.SetActive(true);
        var rect = Get<Rect>()!;
        if (mDesc is not null)
            rect.Height = mDesc.PreferredHeight + TextMargin;
        var place = cell.Get<Rect>()!;
        var half = place.Height / 2 + Gap + rect.Height / 2;
        var middle = place.PointToCanvas(place.Area.Center);
        var isRoomBelow = middle.Y - half - rect.Height / 2 > -Screen.CanvasHeight / 2;
        var parent = Object.Parent!.Get<Rect>()!;
        var most = (Screen.CanvasWidth - rect.Width) / 2 - Gap;
        var point = parent.PointFromCanvas(new Vector2(Math.Clamp(middle.X, -most, most), middle.Y + (isRoomBelow ? -half : half)));
        Object.LocalPosition = new Vector3(point, 0);
    }

    private void SetDesc(SkillTemplate skill, string awake)
    {
        mDesc.Show(skill.TextWithNext);
        var first = skill.Text.Split('\n')[0];
        mIncompleteDesc.Show(awake.Length > 0 ? $"{first} New Effect: {awake}" : skill.IconUrl.StartsWith("1061", StringComparison.Ordinal) ? skill.Description : first);
    }
}
