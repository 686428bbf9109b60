namespace Game;

public sealed partial class UIManager
{
    /// <summary>A window that was asked for and isn't open yet.</summary>
    /// <param name="IsAnew">Nothing is left of what the window was opened with last.</param>
    /// <param name="From">The window that leads there; none for the one in front.</param>
    /// <param name="IsBack">The player comes back to it.</param>
    public sealed record LoadingInfo(
        string mUIName, PUILoaded? mCallback, WindowArguments? Arguments = null, bool IsAnew = false, string? From = null, bool IsBack = false);
}
