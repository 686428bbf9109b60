using Engine;

namespace Game;

/// <summary>Remembers whom an object is meant for.</summary>
public sealed class bulletObject : Component
{
    private SceneObject? mTarget;

    public SceneObject? Target { get => mTarget.OrNone(); set => mTarget = value; }
}
