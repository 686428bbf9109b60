/*
 * Loneliest picks the target while aiming, and PutOut looks again when the blow falls, sparing a
 * target who has found company since.
 */
using System.Numerics;

namespace Game;

/// <summary>Puts out whoever burns alone. Two who stand together light each other again.</summary>
public sealed class Snuffer : ConjurerKit
{
    public Snuffer() => Skills = [new(2, PutOut) { Warning = () => Warn(2 * One.EffectRange), Aims = () => Choose(Loneliest()) }];

    public void PutOut()
    {
        if (Chosen is { } light && EnemiesAround(light.Object, One.EffectRange, withCenter: false).Count == 0)
            Strike(One, [light], shake: Heavy, then: [ShowHit, Blind]);
    }

    private ActorBase? Loneliest()
    {
        var lights = Enemies(One.Range, withInvisible: false);
        // Compares the distance to the nearest fellow: enemies at 0, 2 and 9 have 2, 2 and 7, so
        // the third is chosen. One alone counts as infinitely far.
        return lights.MaxBy(light => lights.Min(other => other == light ? float.PositiveInfinity : Vector3.Distance(light.Object.Position, other.Object.Position)));
    }
}
