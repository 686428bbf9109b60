using Desktop;

namespace Bench;

/// <summary>One window for all benchmarks: a virtual screen may go as soon as its last window is closed.</summary>
internal static class BenchWindow
{
    public static GameWindow Shared { get; } = new("bench", 1280, 720);
}
