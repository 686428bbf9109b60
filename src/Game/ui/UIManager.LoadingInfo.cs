namespace Game;

public sealed partial class UIManager
{
    /// <summary>A window that was asked for and isn't open yet.</summary>
    public sealed record LoadingInfo(string mUIName, PUILoaded? mCallback, WindowArguments? Arguments = null);
}
