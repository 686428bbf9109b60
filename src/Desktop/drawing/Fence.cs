using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>
/// Helps a processor that draws, and waits for the picture that was ordered. There, that is most of the time of a picture, and
/// showing it would wait all the same, but with closed eyes: short presses of the player would be lost.
/// </summary>
internal static partial class Fence
{
    /// <summary>So many are worth a start of their own.</summary>
    public const int TrianglesPerPart = 20000;

    /// <summary>What calls weigh beside their triangles: a software renderer notes all its settings anew for each.</summary>
    public const int WeightOfCall = 30;

    /// <summary>What the drawing library itself doesn't offer is called there.</summary>
    public const string Library = "libGL.so.1";

    /// <summary>All that a picture in the window has.</summary>
    public const uint ColorsDepthsAndStencils = 0x4500;

    private const uint AllCommands = 0x9117;
    private const uint IsLate = 0x911b;
    private const uint Flush = 1;
    private const ulong Glance = 3_000_000;
    private const ulong LongWait = 1_000_000_000;

    private static int ordered;
    private static nint lastPart;

    /// <summary>True where the processor draws.</summary>
    public static bool IsNeeded { get; } = !GameWindow.HasGraphicsCard &&
        NativeLibrary.TryLoad(Library, out var library) && NativeLibrary.TryGetExport(library, "glFenceSync", out _);

    /// <summary>
    /// Is told of each call that draws, and has them drawn part by part while more are ordered: by itself a processor begins
    /// when all is there. It keeps what each part took until it needs the room for another one, so only one may be waiting.
    /// </summary>
    public static void Note(int triangles)
    {
        if (!IsNeeded || (ordered += triangles + WeightOfCall) < TrianglesPerPart)
            return;
        if (lastPart != 0)
            _ = Await(lastPart, 0, LongWait);
        ForgetParts();
        lastPart = Set(AllCommands, 0);
        Start();
    }

    /// <summary>
    /// Clears the window. Its depths share their places with stencils that nobody uses: a software renderer that is to
    /// clear the depths only takes care of the stencils, pixel by pixel.
    /// </summary>
    public static void ClearWindow()
    {
        if (IsNeeded)
            Clear(ColorsDepthsAndStencils);
        else
            Rlgl.ClearScreenBuffers();
    }

    /// <param name="meanwhile">Is called every few milliseconds.</param>
    public static void Await(Action meanwhile)
    {
        if (!IsNeeded)
            return;
        var fence = Set(AllCommands, 0);
        while (Await(fence, Flush, Glance) == IsLate)
            meanwhile();
        Remove(fence);
        ForgetParts();
    }

    private static void ForgetParts()
    {
        ordered = 0;
        if (lastPart != 0)
            Remove(lastPart);
        lastPart = 0;
    }

    [LibraryImport(Library, EntryPoint = "glClear")]
    private static partial void Clear(uint buffers);

    [LibraryImport(Library, EntryPoint = "glFlush")]
    private static partial void Start();

    [LibraryImport(Library, EntryPoint = "glFenceSync")]
    private static partial nint Set(uint condition, uint flags);

    [LibraryImport(Library, EntryPoint = "glClientWaitSync")]
    private static partial uint Await(nint fence, uint flags, ulong nanoseconds);

    [LibraryImport(Library, EntryPoint = "glDeleteSync")]
    private static partial void Remove(nint fence);
}
