namespace Game;

/// <summary>A shield that explodes when it runs out.</summary>
public sealed class DamageNegativeEndTimeExplode : DamageNegativeBase
{
    protected override bool Explodes(bool timeEnd, bool isBreak) => timeEnd && !isBreak;
}
