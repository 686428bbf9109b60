/*
 * Draws one milestone of the strip from the values given to setAchieve, which sets each changing
 * part in both directions, so a reused copy keeps nothing of its former state.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>A milestone of fame on the strip; by turns they stand high and low.</summary>
public sealed class UGUI_FameAchieveElement : Component
{
    private const float ActiveLine = 14;
    private const float InactiveLine = 5;

    public Image mIcon = null!;
    public Image mLine = null!;
    public Label mText = null!;
    public Picture mActiveLine = null!;
    public Picture mUnActiveLine = null!;
    public SceneObject mEffect = null!;

    public void setAchieve(bool isActive, bool hasLine, int nNum)
    {
        mText.Text = $"{nNum:N0}";
        mEffect.SetActive(isActive);
        mIcon.Look = isActive ? null : Looks.Grey;
        mLine.SetActive(hasLine);
        mLine.OverridePicture = isActive ? mActiveLine : mUnActiveLine;
        // Only the height follows the state; the width stays as laid out.
        mLine.Rect.Size = new Vector2(mLine.Rect.Width, isActive ? ActiveLine : InactiveLine);
    }
}
