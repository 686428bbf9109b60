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
        mPreviewCurrentLevel.Text = $"Level:{level}";
        mPreviewElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mPreviewGrid);
        foreach (var bonus in bonuses)
            UIManager.Instance.AddChildElementByTemplete(mPreviewElement, $"{bonus.Level}").Get<UGUI_PreviewElement>()!.setElement(bonus, level >= bonus.Level);
        UIManager.Instance.ReCalculateGridRect(mPreviewGrid);
    }

    public void onClickClosePreview() => this.SetActive(false);
}
