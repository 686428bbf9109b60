namespace Game;

public sealed partial class UIManager
{
    /// <summary>Called once a window is open.</summary>
    public delegate void PUILoaded(string uiName, UIBase uiBase);
}
