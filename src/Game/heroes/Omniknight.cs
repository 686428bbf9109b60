namespace Game;

/// <summary>Wakes everybody up: strikes wide, stuns, and every blow that misses him calls his friends to arms.</summary>
public sealed class Omniknight : StalwartKit
{
    public Omniknight() => CommonEffectTime = 0.5f;
}
