namespace Game;

/// <summary>Woken too early: falls back to sleep, on his face and on everyone before him. Behind him, nobody is hurt.</summary>
public sealed class Bear : ThreatKit
{
    public Bear() => Skills = [new(2, Fall) { Warning = () => Warn(2 * One.Range), Aims = () => Face(), Reads = "param effectTime" }];

    public void Fall() => Strike(One, 180, push: 2, shake: Heavy, then: [ShowHit, Stun]);
}
