/*
 * Fills one cell with the changes a training outcome brings and marks whether it is to be kept.
 * UGUI_TrainingUI calls Show and then Choose for a new cell, and Choose again when the player
 * toggles it. The choice itself lives in that window's selectIndex; the cell holds only the marks.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>One outcome of a training: what rises and what falls.</summary>
public sealed class UGUI_TrainingAttriElement : Component
{
    private const int Gap = 14;

    /// <summary>All seen while the outcome is to be kept.</summary>
    public SceneObject[] mSelect = null!;
    public SceneObject mRecommond = null!;
    public Label[] mAttriName = null!;
    public Image[] mAttriArrow = null!;
    public Label[] mAttriNum = null!;

    /// <summary>Shows as many changes as there are lines.</summary>
    public void Show(TrainingSystem.TrainingResult result, Picture rise, Picture fall)
    {
        mRecommond.SetActive(result.Recommend);
        // Changes beyond the number of name labels are dropped. The arrow and number arrays must
        // be at least as long as the changes shown.
        foreach (var (i, (kind, change)) in result.Attributes.Take(mAttriName.Length).Index())
        {
            var (name, arrow, number) = (mAttriName[i], mAttriArrow[i], mAttriNum[i]);
            name.Text = MagicAttributeConverter.convertString(kind);
            arrow.SetActive(change != 0);
            arrow.ShowPicture(change > 0 ? rise : fall);
            var size = UGUI_HeroEquipUI.GetEquipValueByAttr(kind, Math.Abs(change));
            number.Text = change switch
            {
                > 0 => $"<color=#22DD48>{size}</color>",
                < 0 => $"<color=#F21E1B>-{size}</color>",
                _ => "<color=#96FFF8>--</color>",
            };
            // Needs the name's text to be set already, as its width counts: a name at 10 that is
            // 60 wide puts the arrow at 84 and the number at 98.
            arrow.Rect.Position = arrow.Rect.Position with { X = name.Rect.Position.X + name.PreferredWidth + Gap };
            number.Rect.Position = number.Rect.Position with { X = arrow.Rect.Position.X + Gap };
        }
    }

    public void Choose(bool isKept)
    {
        foreach (var mark in mSelect)
            mark.SetActive(isKept);
    }
}
