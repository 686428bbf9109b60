namespace Desktop.Tests;

/// <summary>A test that opens the real window on a virtual screen; skipped where there is none.</summary>
public sealed class WindowFactAttribute : FactAttribute
{
    public WindowFactAttribute()
    {
        if (!VirtualScreen.Exists)
            Skip = "needs Xvfb";
    }
}
