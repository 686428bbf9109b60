namespace Bench;

/// <summary>How much of a benchmark runs: all of it, or just enough to see that it still works.</summary>
internal static class Extent
{
    public static bool IsGlance { get; set; }

    public static int Of(int all, int glance = 1) => IsGlance ? glance : all;
}
