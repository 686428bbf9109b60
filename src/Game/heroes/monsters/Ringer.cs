using System.Numerics;
using Engine;

namespace Game;

/// <summary>His bell strikes everybody who hears it. Right below it, it is quiet.</summary>
public sealed class Ringer : ConjurerKit
{
    /// <summary>Lies within the warning, where nobody is hit.</summary>
    public SceneObject mQuiet = null!;

    public Ringer() => Skills =
    [
        new(2, Toll)
        {
            Warning = () =>
            {
                mQuiet.LocalScale = new Vector3(One.EffectRange / One.Range);
                return Warn(2 * One.Range);
            },
        },
    ];

    public void Toll() => Strike(
        One, [.. Enemies(One.Range).Except(Enemies(One.EffectRange))], push: One.EffectNumber, shake: Heavy, then: [ShowHit, Stun]);
}
