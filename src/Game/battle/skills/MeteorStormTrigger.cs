using Engine;

namespace Game;

/// <summary>Marks where a meteor may strike.</summary>
public sealed class MeteorStormTrigger : Component
{
    public int mDamage = 1;
}
