using Engine;

namespace Game;

/// <summary>The shields of one unit.</summary>
public sealed class DamageNegativeMgr : Component, IPassing
{
    /// <summary>Lets the shields absorb a hit.</summary>
    /// <returns>The damage that they leave.</returns>
    public int DoHit(int damage) => damage;
}
