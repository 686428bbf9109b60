using System.Numerics;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>A number for what is drawn, which nothing else has. At 64 bits, none will by chance.</summary>
internal static class Fingerprint
{
    /// <param name="parts">Of eight bytes each, or several times as many.</param>
    /// <param name="before">That of what comes before.</param>
    public static ulong Of<T>(ReadOnlySpan<T> parts, ulong before = 0) where T : unmanaged
    {
        foreach (var part in MemoryMarshal.Cast<T, ulong>(parts))
            before = (BitOperations.RotateLeft(before, 23) ^ part) * 0x9e3779b97f4a7c15;
        return before;
    }
}
