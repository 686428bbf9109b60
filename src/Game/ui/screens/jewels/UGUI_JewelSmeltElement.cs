using Engine;

namespace Game;

/// <summary>A jewel that may be smelted.</summary>
public sealed class UGUI_JewelSmeltElement : JewelCell
{
    public Label mName = null!;

    /// <summary>Two lines.</summary>
    public Label[] mAttris = null!;

    /// <summary>The mark of what will be smelted.</summary>
    public SceneObject mSelect = null!;
}
