using Raylib_cs;
using static Desktop.OpenGL;

namespace Desktop;

/// <summary>
/// A copy of the window's drawing area with its depths and stencils, for later pictures to begin with. Only for where the processor
/// draws: it copies fast what lies in memory alike, and is spared all triangles that are in the copy.
/// </summary>
internal sealed unsafe class StillPicture : IDisposable
{
    private const uint Everything = GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT;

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
        _ = glGetError();

        // The rows of a window and of a texture lie in opposite orders: turned upside down, they are copied as they are.
        Rlgl.BindFramebuffer(GL_DRAW_FRAMEBUFFER, frame);
        glBlitFramebuffer(area.X, area.Y, area.X + area.Width, area.Y + area.Height, 0, area.Height, area.Width, 0, Everything, GL_NEAREST);
        Rlgl.DisableFramebuffer();
        return glGetError() == 0;
    }

    /// <summary>Puts it back to where it was taken.</summary>
    public void Show()
    {
        Rlgl.BindFramebuffer(GL_READ_FRAMEBUFFER, frame);
        glBlitFramebuffer(0, area.Height, area.Width, 0, area.X, area.Y, area.X + area.Width, area.Y + area.Height, Everything, GL_NEAREST);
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
        glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, width, height, 0, GL_BGRA, GL_UNSIGNED_INT_8_8_8_8_REV, 0);
        Rlgl.DisableTexture();
        var depth = Rlgl.LoadTextureDepth(width, height, useRenderBuffer: true);
        glBindRenderbuffer(GL_RENDERBUFFER, depth);
        glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH24_STENCIL8, width, height);
        frame = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(frame, texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(frame, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        Rlgl.FramebufferAttach(frame, depth, FramebufferAttachType.Stencil, FramebufferAttachTextureType.Renderbuffer, 0);
    }
}
