namespace Game;

/// <summary>A shield that explodes when it breaks.</summary>
public sealed class DamageNegativeBreakExplode : DamageNegativeBase
{
    protected override bool Explodes(bool timeEnd, bool isBreak) => isBreak && !timeEnd;
}
