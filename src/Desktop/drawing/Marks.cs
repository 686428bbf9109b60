using static Desktop.OpenGL;

namespace Desktop;

/// <summary>Marks pixels of the window by what was drawn there last, for what is to be seen on marked ones only. It needs a processor that draws.</summary>
internal static class Marks
{
    /// <summary>From now on, whatever is drawn marks its pixels or takes their marks away.</summary>
    public static void Begin()
    {
        glEnable(GL_STENCIL_TEST);
        glStencilOp(GL_KEEP, GL_KEEP, GL_REPLACE);
    }

    public static void Draw(bool isMarked) => glStencilFunc(GL_ALWAYS, isMarked ? 1 : 0, 1);

    /// <summary>From now on, only marked pixels are drawn.</summary>
    public static void Heed() => glStencilFunc(GL_EQUAL, 1, 1);

    public static void End() => glDisable(GL_STENCIL_TEST);
}
