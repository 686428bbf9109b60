using Engine;

namespace Game;

/// <summary>Covers the screen while a request is under way.</summary>
public sealed class UGUI_WaitingUI : UGUI_UIBase
{
    /// <summary>What the player waits for.</summary>
    public Label label = null!;
}
