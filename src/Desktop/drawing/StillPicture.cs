using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>
/// A copy of the window's drawing area with its depths and stencils, for later pictures to begin with. Only for where the processor
/// draws: it copies fast what lies in memory alike, and is spared all triangles that are in the copy.
/// </summary>
internal sealed unsafe partial class StillPicture : IDisposable
{
    private const uint Source = 0x8ca8;
    private const uint Target = 0x8ca9;
    private const uint FlatTexture = 0xde1;
    private const uint FourColors = 0x1908;
    private const uint BlueFirst = 0x80e1;
    private const uint OneNumber = 0x8367;
    private const uint Renderbuffer = 0x8d41;
    private const uint DepthsAndStencils = 0x88f0;
    private const uint Unchanged = 0x2600;

    private uint frame;
    private uint texture;
    private (int X, int Y, int Width, int Height) area;

    /// <summary>Copies what is in the window.</summary>
    /// <returns>False for a window whose depths can't be copied.</returns>
    public bool Take((int X, int Y, int Width, int Height) from)
    {
        if ((from.Width, from.Height) != (area.Width, area.Height))
        {
            Dispose();
            Make(from.Width, from.Height);
        }

        area = from;
        _ = FindError();

        // The rows of a window and of a texture lie in opposite orders: turned upside down, they are copied as they are.
        Rlgl.BindFramebuffer(Target, frame);
        Copy(area.X, area.Y, area.X + area.Width, area.Y + area.Height, 0, area.Height, area.Width, 0, Fence.ColorsDepthsAndStencils, Unchanged);
        Rlgl.DisableFramebuffer();
        return FindError() == 0;
    }

    /// <summary>Puts it back to where it was taken.</summary>
    public void Show()
    {
        Rlgl.BindFramebuffer(Source, frame);
        Copy(0, area.Height, area.Width, 0, area.X, area.Y, area.X + area.Width, area.Y + area.Height, Fence.ColorsDepthsAndStencils, Unchanged);
        Rlgl.DisableFramebuffer();
    }

    public void Dispose()
    {
        if (frame == 0)
            return;

        // This takes the depth buffer along.
        Rlgl.UnloadFramebuffer(frame);
        Rlgl.UnloadTexture(texture);
        frame = 0;
    }

    private void Make(int width, int height)
    {
        texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);

        // In the window, blue comes first.
        Rlgl.EnableTexture(texture);
        Reserve(FlatTexture, 0, FourColors, width, height, 0, BlueFirst, OneNumber, 0);
        Rlgl.DisableTexture();
        var depth = Rlgl.LoadTextureDepth(width, height, useRenderBuffer: true);
        Bind(Renderbuffer, depth);
        Reserve(Renderbuffer, DepthsAndStencils, width, height);
        frame = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(frame, texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(frame, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        Rlgl.FramebufferAttach(frame, depth, FramebufferAttachType.Stencil, FramebufferAttachTextureType.Renderbuffer, 0);
    }

    [LibraryImport(Fence.Library, EntryPoint = "glTexImage2D")]
    private static partial void Reserve(uint kind, int level, uint parts, int width, int height, int border, uint order, uint type, nint pixels);

    [LibraryImport(Fence.Library, EntryPoint = "glBindRenderbuffer")]
    private static partial void Bind(uint kind, uint buffer);

    [LibraryImport(Fence.Library, EntryPoint = "glRenderbufferStorage")]
    private static partial void Reserve(uint kind, uint format, int width, int height);

    [LibraryImport(Fence.Library, EntryPoint = "glBlitFramebuffer")]
    private static partial void Copy(int fromLeft, int fromLow, int fromRight, int fromHigh, int left, int low, int right, int high, uint buffers, uint filter);

    [LibraryImport(Fence.Library, EntryPoint = "glGetError")]
    private static partial uint FindError();
}
