namespace Game;

/// <summary>Carries powder and a light. When he puts a keg down, everyone around flies, and his friends too.</summary>
public sealed class Porter : ThreatKit
{
    public Porter() => Skills = [new(2, Blast) { Warning = () => Warn(2 * One.Range) }];

    public void Blast() => Strike(
        One, [.. Enemies(One.Range), .. Friends(One.Range, withSelf: false)], push: One.EffectNumber, shake: Heavy, then: [ShowHit, Stun]);
}
