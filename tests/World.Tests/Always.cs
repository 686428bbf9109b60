namespace World.Tests;

/// <summary>Luck that rolls the same number each time, or the highest that there is.</summary>
internal sealed class Always(int roll) : Random(1)
{
    public override int Next(int maxValue) => Math.Min(roll, maxValue - 1);
}
