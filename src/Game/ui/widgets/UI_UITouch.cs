/*
 * Replays an effect where a press begins; a frame counts only if the first touch in the list has
 * just begun.
 */
using Engine;

namespace Game;

/// <summary>Shows an effect wherever the player presses.</summary>
public sealed class UI_UITouch : Component
{
    private SceneObject mEffect = null!;
    private Rect mEffectTransform = null!;

    protected override void OnFrame()
    {
        if (Runtime.Single<Input>().Touches is not [{ Phase: TouchPhase.Began } touch, ..])
            return;
        mEffect.SetActive(false);
        mEffectTransform.Position = Runtime.Single<Display>().ToCanvas(touch.Position);
        mEffect.SetActive(true);
        foreach (var tween in mEffect.GetInChildren<Tween>())
        {
            // Rewinds what the press before left finished or part-way.
            tween.ResetToBeginning();
            tween.PlayForward();
        }
    }
}
