/*
 * Lists level bonuses in a panel from what Show is handed, and hides it again on a click.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>What the levels of refining bring for good.</summary>
public sealed class BonusList : Component
{
    public Label mPreviewCurrentLevel = null!;

    /// <summary>Copied for every bonus.</summary>
    public SceneObject mPreviewElement = null!;
    public GridLayout mPreviewGrid = null!;

    public void Show(IEnumerable<LevelBonus> bonuses, int level)
    {
        this.SetActive(true);
        mPreviewCurrentLevel.Text = $"Level: {level}";
        // A bonus counts as reached from its own level on: at level 5, those for 3 and 5 do.
        UIManager.Instance.Fill(mPreviewGrid, mPreviewElement, "bonus", bonuses, (UGUI_PreviewElement row, LevelBonus bonus) => row.setElement(bonus, level >= bonus.Level));
    }

    public void onClickClosePreview() => this.SetActive(false);
}
