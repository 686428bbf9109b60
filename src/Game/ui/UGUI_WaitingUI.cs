using Engine;

namespace Game;

/// <summary>Covers the screen while a request is under way.</summary>
public sealed class UGUI_WaitingUI : UGUI_UIBase
{
    /// <summary>What the player waits for.</summary>
    public Label label = null!;

    // Presses are held back at once, but a short wait needs no box.
    protected override void OnEnable() => TweenAlpha.Begin(Object, 0.25f, 1).from = 0;
}
