namespace Desktop.Tests;

/// <summary>Nobody runs the benchmarks every day, so each one runs here for an instant.</summary>
public sealed class BenchTests
{
    [WindowFact]
    public void EveryBenchmarkStillRuns()
    {
        using VirtualScreen screen = new() { Program = "Bench.dll" };
        var (code, errors) = screen.Run("--glance");
        Assert.True(code == 0, errors);
    }
}
