using ClientCore;
using Engine;

namespace Game;

/// <summary>A skill of jewels, and the jewels that it takes.</summary>
public sealed class UGUI_JewelSkillElement : Component
{
    public Label mSkillName = null!;
    public Label mDesc = null!;

    /// <summary>Tells from which level on the hero can have it.</summary>
    public Label mLimitText = null!;

    /// <summary>The mark of a skill that the hero has.</summary>
    public SceneObject mInlayObject = null!;
    public Button mBtn = null!;

    /// <summary>Copied for every jewel.</summary>
    public SceneObject mGemElement = null!;

    public JewelSystem.SlotType slotType { get; set; }

    public int mID { get; set; }

    /// <param name="id">The skill.</param>
    /// <param name="kinds">The kinds of its jewels.</param>
    /// <param name="jewels">A jewel for each kind; none where the player has none.</param>
    public void Show(int id, IEnumerable<int> kinds, IReadOnlyList<Item?> jewels)
    {
        var skill = SkillTemplateSet.Instance.getSkillTemplate(id);
        (mSkillName.Text, mDesc.Text) = (skill.Name, skill.Description);
        mGemElement.SetActive(false);
        foreach (var (i, kind) in kinds.Index())
        {
            var cell = UIManager.Instance.AddChildElementByTemplete(mGemElement, $"{kind}").Get<UGUI_JewelGemElement>()!;
            if (jewels.ElementAtOrDefault(i) is { } jewel)
                cell.ShowJewel(jewel);
            else
                ShowKind(cell, kind, isMissing: i < jewels.Count);
        }
    }

    private static void ShowKind(UGUI_JewelGemElement cell, int kind, bool isMissing)
    {
        cell.mIcon.Show($"Icon/Jewel_{kind}");
        cell.mIcon?.Look = isMissing ? Looks.Grey : null;
        cell.mLevel.Show("");
        cell.mAttriText.Show("");
    }
}
