using System.Numerics;
using Engine;

namespace Game;

/// <summary>The halo of an artifact under a hero.</summary>
public sealed class HeroHolyHalo : Component
{
    public void setSize(bool normal) => Object.LocalScale = normal ? new Vector3(0.75f, 1, 0.75f) : new Vector3(1.5f);
}
