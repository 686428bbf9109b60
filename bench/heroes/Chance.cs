/*
 * Passes each overridden draw on to an inner generator, which Begin replaces, so that whoever
 * holds this one object gets the same sequence again for the same seed.
 */
namespace Bench;

/// <summary>A source of chance that begins anew with each fight.</summary>
internal sealed class Chance : Random
{
    private Random source = new(0);

    public void Begin(int seed) => source = new Random(seed);

    public override int Next() => source.Next();

    public override int Next(int maxValue) => source.Next(maxValue);

    public override int Next(int minValue, int maxValue) => source.Next(minValue, maxValue);

    public override float NextSingle() => source.NextSingle();

    public override double NextDouble() => source.NextDouble();
}
