using Engine;

namespace Game;

/// <summary>A tab beside the servers.</summary>
public sealed class UGUI_LoginElement : Component
{
    public Label mName = null!;

    /// <summary>Shown while the tab is the chosen one.</summary>
    public Image mSelect = null!;

    /// <summary>The group that it opens; −1 for the recommended servers.</summary>
    public int mID = -1;
}
