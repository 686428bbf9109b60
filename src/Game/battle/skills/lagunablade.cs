using Engine;

namespace Game;

/// <summary>Knows where a ray ends.</summary>
public sealed class lagunablade : Component
{
    public SceneObject? mEndPos;
}
