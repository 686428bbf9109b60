/*
 * Times loops over the twin methods of PlainSums and PatchableSums and prints the nanoseconds a
 * call and the difference. Run makes these comparisons before it creates a runtime and a Lua
 * environment, in which it times a method that a script has replaced. Each figure is a time from
 * Stopwatches.Fastest, divided by the calls of one loop.
 */
using Engine;
using Game;

namespace Bench;

/// <summary>What an empty patch slot costs a method, beside the same method without one; and what a patch costs.</summary>
public static class PatchCosts
{
    private static readonly int Calls = Extent.Of(100_000_000);
    private static readonly int Patched = Extent.Of(200_000);
    private const int Runs = 10;

    public static void Run()
    {
        PlainSums plain = new();
        PatchableSums patchable = new();
        Compare("short, built into its caller", () => Shorts(plain), () => Shorts(patchable));
        Compare("really called", () => Called(plain), () => Called(patchable));

        using Runtime runtime = new();
        using LuaEnv lua = new();
        lua.Run("""Patch.replace(UIManager, "GetCountDownTime", function(self, time) return "soon" end)""", "bench");
        var patched = Stopwatches.Fastest(Runs, static () =>
        {
            for (var i = 0; i < Patched; i++)
                UIManager.Instance.GetCountDownTime(i);
        });
        Console.WriteLine($"  {"patched, with a text as result",-30} {patched.TotalNanoseconds / Patched,5:N0} ns a call");
    }

    private static void Compare(string name, Action plain, Action patchable)
    {
        // With 100,000,000 calls, a loop of 50 ms comes to 0.5 ns a call, the loop's own work
        // included.
        var without = Stopwatches.Fastest(Runs, plain).TotalNanoseconds / Calls;
        var with = Stopwatches.Fastest(Runs, patchable).TotalNanoseconds / Calls;
        Console.WriteLine($"  {name,-30} {without,5:N2} ns a call, with a slot {with,5:N2} ns, {with - without:N2} ns more");
    }

    private static void Shorts(PlainSums sums)
    {
        // Each result feeds the next call and KeepAlive uses the last, so that the loop can't be
        // dropped as dead code. Steps of 3 reach 300,000,000 after 100,000,000 calls, which an int
        // holds.
        var sum = 0;
        for (var i = 0; i < Calls; i++)
            sum = sums.Short(sum);
        GC.KeepAlive(sum);
    }

    private static void Shorts(PatchableSums sums)
    {
        var sum = 0;
        for (var i = 0; i < Calls; i++)
            sum = sums.Short(sum);
        GC.KeepAlive(sum);
    }

    private static void Called(PlainSums sums)
    {
        var sum = 0;
        for (var i = 0; i < Calls; i++)
            sum = sums.Called(sum);
        GC.KeepAlive(sum);
    }

    private static void Called(PatchableSums sums)
    {
        var sum = 0;
        for (var i = 0; i < Calls; i++)
            sum = sums.Called(sum);
        GC.KeepAlive(sum);
    }
}
