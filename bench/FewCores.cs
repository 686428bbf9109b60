using System.Diagnostics;
using System.Numerics;

namespace Bench;

/// <summary>Lets benchmarks feel like on a smaller machine.</summary>
internal static class FewCores
{
    /// <summary>Runs this program anew: a renderer counts the cores only once, and what was started keeps to those of whoever started it.</summary>
    /// <returns>What it ended with.</returns>
    public static int Run(int count, IEnumerable<string> arguments)
    {
        using var self = Process.GetCurrentProcess();
        if (OperatingSystem.IsLinux() || OperatingSystem.IsWindows())
        {
            var cores = (ulong)self.ProcessorAffinity;
            while (BitOperations.PopCount(cores) > count)
                cores &= cores - 1;
            self.ProcessorAffinity = (nint)cores;
        }
        else
            throw new PlatformNotSupportedException("Nobody can choose the cores here.");

        using var again = Process.Start("dotnet", [typeof(FewCores).Assembly.Location, .. arguments]);
        again.WaitForExit();
        return again.ExitCode;
    }
}
