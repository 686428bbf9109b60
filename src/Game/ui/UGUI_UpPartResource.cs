using Engine;

namespace Game;

/// <summary>The bar along the top of many windows with what the player has to spend.</summary>
public sealed partial class UGUI_UpPartResource : Component
{
    public SceneObject mTopResurcePart = null!;

    /// <summary>The window that the bar is on.</summary>
    public string mParentUIName = "";
}
