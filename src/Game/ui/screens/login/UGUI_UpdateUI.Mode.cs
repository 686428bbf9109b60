namespace Game;

public sealed partial class UGUI_UpdateUI
{
    /// <summary>What is brought up to date. The number of a patch mode is the level that it installs.</summary>
    public enum Mode
    {
        Update = 0,
        Patch1 = 1,
        Patch2 = 2,
        PatchFull = 3,
    }
}
