using System.Numerics;

namespace Game;

/// <summary>Keeps a life bar over its unit.</summary>
public sealed class ActorLifeBar() : UnitFollower(0)
{
    protected override Vector2 Spread => new(0.2f);
}
