namespace Game;

/// <summary>A shield that explodes however it ends, unless somebody takes it away.</summary>
public sealed class DamageNegativeEndOrBreakExplode : DamageNegativeBase
{
    protected override bool Explodes(bool timeEnd, bool isBreak) => timeEnd || isBreak;
}
