namespace Game;

/// <summary>A monster as heavy as slow: everyone who still stands around it when it stamps is thrown back and stunned.</summary>
public sealed class Brute : ThreatKit
{
    public Brute() => Skills = [new(2, onSkill2) { Warning = () => Warn(2 * One.Range) }];

    public void onSkill2() => Strike(One, 360, push: One.EffectNumber, shake: Heavy, then: [ShowHit, Stun]);
}
