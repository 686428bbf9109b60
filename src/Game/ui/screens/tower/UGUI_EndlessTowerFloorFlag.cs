using Engine;

namespace Game;

/// <summary>The head of somebody on the highest floor that they have reached.</summary>
public sealed class UGUI_EndlessTowerFloorFlag : UGUI_EndlessTowerFriendShowElement
{
    /// <summary>Shown on the player's own.</summary>
    public SceneObject mFontImage = null!;

    public int Floor { get; set; }
}
