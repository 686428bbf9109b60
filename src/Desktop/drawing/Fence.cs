using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Waits for the picture that was ordered. Where the processor draws, that is most of the time of a picture, and
/// showing it would wait all the same, but with closed eyes: short presses of the player would be lost.
/// </summary>
internal static partial class Fence
{
    private const uint AllCommands = 0x9117;
    private const uint IsLate = 0x911b;
    private const uint Flush = 1;
    private const ulong Glance = 3_000_000;

    private static readonly bool isNeeded = !GameWindow.HasGraphicsCard &&
        NativeLibrary.TryLoad("libGL.so.1", out var library) && NativeLibrary.TryGetExport(library, "glFenceSync", out _);

    /// <summary>Has drawn what was ordered so far while more is ordered. By itself a processor begins when all is.</summary>
    public static void Begin()
    {
        if (isNeeded)
            Start();
    }

    /// <param name="meanwhile">Is called every few milliseconds.</param>
    public static void Await(Action meanwhile)
    {
        if (!isNeeded)
            return;
        var fence = Set(AllCommands, 0);
        while (Await(fence, Flush, Glance) == IsLate)
            meanwhile();
        Remove(fence);
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glFlush")]
    private static partial void Start();

    [LibraryImport("libGL.so.1", EntryPoint = "glFenceSync")]
    private static partial nint Set(uint condition, uint flags);

    [LibraryImport("libGL.so.1", EntryPoint = "glClientWaitSync")]
    private static partial uint Await(nint fence, uint flags, ulong nanoseconds);

    [LibraryImport("libGL.so.1", EntryPoint = "glDeleteSync")]
    private static partial void Remove(nint fence);
}
