using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Marks pixels of the window by what was drawn there last, for what is to be seen on marked ones only. It needs a processor that draws.</summary>
internal static partial class Marks
{
    private const uint Stencils = 0xb90;
    private const uint Always = 0x207;
    private const uint WhereEqual = 0x202;
    private const uint Keep = 0x1e00;
    private const uint Replace = 0x1e01;

    /// <summary>From now on, whatever is drawn marks its pixels or takes their marks away.</summary>
    public static void Begin()
    {
        Enable(Stencils);
        Change(Keep, Keep, Replace);
    }

    public static void Draw(bool isMarked) => Test(Always, isMarked ? 1 : 0, 1);

    /// <summary>From now on, only marked pixels are drawn.</summary>
    public static void Heed() => Test(WhereEqual, 1, 1);

    public static void End() => Disable(Stencils);

    [LibraryImport(Fence.Library, EntryPoint = "glEnable")]
    private static partial void Enable(uint ability);

    [LibraryImport(Fence.Library, EntryPoint = "glDisable")]
    private static partial void Disable(uint ability);

    [LibraryImport(Fence.Library, EntryPoint = "glStencilFunc")]
    private static partial void Test(uint test, int value, uint bits);

    [LibraryImport(Fence.Library, EntryPoint = "glStencilOp")]
    private static partial void Change(uint whereRefused, uint whereHidden, uint whereDrawn);
}
