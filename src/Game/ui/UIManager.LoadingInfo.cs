namespace Game;

public sealed partial class UIManager
{
    /// <summary>A window that was asked for and isn't open yet.</summary>
    /// <param name="IsAnew">Nothing is left of what the window was opened with last.</param>
    public sealed record LoadingInfo(string mUIName, PUILoaded? mCallback, WindowArguments? Arguments = null, bool IsAnew = false);
}
