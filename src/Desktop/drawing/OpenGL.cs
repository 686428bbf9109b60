/*
 * Binds a handful of OpenGL functions straight to the system library, next to the constants they
 * take. IsThere tells whether that library can be loaded and knows fences, so ask it before
 * calling anything else here. The calls work on the OpenGL context current on the calling thread,
 * and errors wait in glGetError instead of being thrown.
 */
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>What the drawing library doesn't offer of OpenGL, as it is called there. Only where <see cref="Fence.IsNeeded"/>: elsewhere, the file has other names.</summary>
internal static partial class OpenGL
{
    /// <summary>
    /// These bits combine for glClear and glBlitFramebuffer: colour with depth is 0x4000 | 0x100 =
    /// 0x4100.
    /// </summary>
    public const uint GL_DEPTH_BUFFER_BIT = 0x100;
    public const uint GL_STENCIL_BUFFER_BIT = 0x400;
    public const uint GL_COLOR_BUFFER_BIT = 0x4000;

    public const uint GL_SYNC_FLUSH_COMMANDS_BIT = 1;
    public const uint GL_SYNC_GPU_COMMANDS_COMPLETE = 0x9117;
    public const uint GL_TIMEOUT_EXPIRED = 0x911b;

    public const uint GL_STENCIL_TEST = 0xb90;
    public const uint GL_EQUAL = 0x202;
    public const uint GL_ALWAYS = 0x207;
    public const uint GL_KEEP = 0x1e00;
    public const uint GL_REPLACE = 0x1e01;

    public const uint GL_TEXTURE_2D = 0xde1;
    public const uint GL_RGBA = 0x1908;
    public const uint GL_BGRA = 0x80e1;
    /// <summary>
    /// With GL_BGRA, blue lies in the lowest byte of each pixel and opacity in the highest.
    /// </summary>
    public const uint GL_UNSIGNED_INT_8_8_8_8_REV = 0x8367;
    public const uint GL_NEAREST = 0x2600;
    public const uint GL_DEPTH24_STENCIL8 = 0x88f0;
    public const uint GL_READ_FRAMEBUFFER = 0x8ca8;
    public const uint GL_DRAW_FRAMEBUFFER = 0x8ca9;
    public const uint GL_RENDERBUFFER = 0x8d41;

    private const string Library = "libGL.so.1";

    /// <summary>
    /// Reckoned once. A missing library gives false rather than an exception.
    /// </summary>
    public static bool IsThere { get; } = NativeLibrary.TryLoad(Library, out var library) && NativeLibrary.TryGetExport(library, nameof(glFenceSync), out _);

    [LibraryImport(Library)]
    public static partial uint glGetError();

    [LibraryImport(Library)]
    public static partial void glEnable(uint cap);

    [LibraryImport(Library)]
    public static partial void glDisable(uint cap);

    [LibraryImport(Library)]
    public static partial void glClear(uint mask);

    [LibraryImport(Library)]
    public static partial void glFlush();

    /// <summary>
    /// The condition must be GL_SYNC_GPU_COMMANDS_COMPLETE and the flags 0. The result is 0 on
    /// failure, else it lives until glDeleteSync.
    /// </summary>
    [LibraryImport(Library)]
    public static partial nint glFenceSync(uint condition, uint flags);

    /// <summary>
    /// The timeout is in nanoseconds, so 1,000,000 is a millisecond. Without
    /// GL_SYNC_FLUSH_COMMANDS_BIT, an unflushed fence may never be reached.
    /// </summary>
    [LibraryImport(Library)]
    public static partial uint glClientWaitSync(nint sync, uint flags, ulong timeout);

    [LibraryImport(Library)]
    public static partial void glDeleteSync(nint sync);

    [LibraryImport(Library)]
    public static partial void glStencilFunc(uint func, int @ref, uint mask);

    [LibraryImport(Library)]
    public static partial void glStencilOp(uint sfail, uint dpfail, uint dppass);

    [LibraryImport(Library)]
    public static partial void glTexImage2D(
        uint target, int level, uint internalformat, int width, int height, int border, uint format, uint type, nint pixels);

    [LibraryImport(Library)]
    public static partial void glBindRenderbuffer(uint target, uint renderbuffer);

    [LibraryImport(Library)]
    public static partial void glRenderbufferStorage(uint target, uint internalformat, int width, int height);

    /// <summary>
    /// Depth and stencil can only be copied with GL_NEAREST.
    /// </summary>
    [LibraryImport(Library)]
    public static partial void glBlitFramebuffer(
        int srcX0, int srcY0, int srcX1, int srcY1, int dstX0, int dstY0, int dstX1, int dstY1, uint mask, uint filter);
}
