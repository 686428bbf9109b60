using System.Numerics;
using Raylib_cs;

namespace Desktop;

/// <summary>A texture that is drawn into, as large as the images that show it need.</summary>
/// <param name="aspect">Width by height.</param>
internal sealed unsafe class RenderTarget(float aspect) : IDisposable
{
    private const int LargestHeight = 2048;
    private const int Step = 128;

    private uint frame;
    private uint texture;
    private (int Width, int Height) room;
    private (int Width, int Height) size;
    private int wantedHeight;

    /// <summary>Nothing was drawn into it yet.</summary>
    public bool IsNew { get; private set; } = true;

    /// <summary>Finds the place of what is drawn into it in this picture.</summary>
    /// <param name="height">How many pixels an image needs. More than there are will be there with the next picture.</param>
    public AtlasSpot Show(float height)
    {
        wantedHeight = Math.Max(wantedHeight, Math.Clamp((int)MathF.Round(height), 1, LargestHeight));
        if (frame == 0)
            Fit();
        var part = new Vector2((float)size.Width / room.Width, (float)size.Height / room.Height);

        // What was drawn stands upside down in a texture.
        return new AtlasSpot(texture, new Vector2(0, part.Y), part with { Y = -part.Y });
    }

    /// <summary>Takes on the size that was asked for since the last time, if any was.</summary>
    public void Fit()
    {
        if (wantedHeight == 0)
            return;
        size = (Math.Max(1, (int)MathF.Round(wantedHeight * aspect)), wantedHeight);
        wantedHeight = 0;
        if (size.Width <= room.Width && size.Height <= room.Height)
            return;
        Dispose();
        IsNew = true;
        room = (RoundUp(size.Width), RoundUp(size.Height));
        texture = Rlgl.LoadTexture(null, room.Width, room.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        frame = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(frame, texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        var depth = Rlgl.LoadTextureDepth(room.Width, room.Height, useRenderBuffer: true);
        Rlgl.FramebufferAttach(frame, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
    }

    /// <summary>Leads all drawing into the texture, which is empty and clear then, until <see cref="End"/>.</summary>
    /// <returns>The height of the viewport in pixels.</returns>
    public int Begin()
    {
        IsNew = false;
        Rlgl.EnableFramebuffer(frame);
        Rlgl.Viewport(0, 0, size.Width, size.Height);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        return size.Height;
    }

    /// <summary>Leads drawing back to the window. Its viewport must be set anew.</summary>
    public static void End() => Rlgl.DisableFramebuffer();

    public void Dispose()
    {
        if (frame == 0)
            return;

        // This takes the depth buffer along.
        Rlgl.UnloadFramebuffer(frame);
        Rlgl.UnloadTexture(texture);
        frame = texture = 0;
    }

    private static int RoundUp(int length) => (length + Step - 1) / Step * Step;
}
