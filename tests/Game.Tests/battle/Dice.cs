namespace Game.Tests;

/// <summary>Rolls what a test says.</summary>
public sealed class Dice : Random
{
    public int Roll { get; set; }

    /// <summary>Where between 0 and 1 fractions fall. In the middle damage is what the formulas say.</summary>
    public float Fraction { get; set; } = 0.5f;

    public override int Next(int maxValue) => Next(0, maxValue);

    public override int Next(int minValue, int maxValue) => Math.Clamp(Roll, minValue, maxValue - 1);

    public override float NextSingle() => Fraction;

    public override double NextDouble() => Fraction;
}
