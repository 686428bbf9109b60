using Raylib_cs;
using static Desktop.OpenGL;

namespace Desktop;

/// <summary>
/// Helps a processor that draws, and waits for the picture that was ordered. There, that is most of the time of a picture, and
/// showing it would wait all the same, but with closed eyes: short presses of the player would be lost.
/// </summary>
internal static class Fence
{
    /// <summary>So many are worth a start of their own.</summary>
    public const int TrianglesPerPart = 20000;

    /// <summary>What calls weigh beside their triangles: a software renderer notes all its settings anew for each.</summary>
    public const int WeightOfCall = 30;

    private const ulong Glance = 3_000_000;
    private const ulong LongWait = 1_000_000_000;

    private static int ordered;
    private static nint lastPart;

    /// <summary>True where the processor draws.</summary>
    public static bool IsNeeded { get; } = !GameWindow.HasGraphicsCard && IsThere;

    /// <summary>
    /// Is told of each call that draws, and has them drawn part by part while more are ordered: by itself a processor begins
    /// when all is there. It keeps what each part took until it needs the room for another one, so only one may be waiting.
    /// </summary>
    public static void Note(int triangles)
    {
        if (!IsNeeded || (ordered += triangles + WeightOfCall) < TrianglesPerPart)
            return;
        if (lastPart != 0)
            _ = glClientWaitSync(lastPart, 0, LongWait);
        ForgetParts();
        lastPart = glFenceSync(GL_SYNC_GPU_COMMANDS_COMPLETE, 0);
        glFlush();
    }

    /// <summary>
    /// Clears the window. Its depths share their places with stencils that nobody uses: a software renderer that is to
    /// clear the depths only takes care of the stencils, pixel by pixel.
    /// </summary>
    public static void ClearWindow()
    {
        if (IsNeeded)
            glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
        else
            Rlgl.ClearScreenBuffers();
    }

    /// <param name="meanwhile">Is called every few milliseconds.</param>
    public static void Await(Action meanwhile)
    {
        if (!IsNeeded)
            return;
        var fence = glFenceSync(GL_SYNC_GPU_COMMANDS_COMPLETE, 0);
        while (glClientWaitSync(fence, GL_SYNC_FLUSH_COMMANDS_BIT, Glance) == GL_TIMEOUT_EXPIRED)
            meanwhile();
        glDeleteSync(fence);
        ForgetParts();
    }

    private static void ForgetParts()
    {
        ordered = 0;
        if (lastPart != 0)
            glDeleteSync(lastPart);
        lastPart = 0;
    }
}
