using Engine;

namespace Game;

/// <summary>Brings the content up to date. All of it lies on the machine already.</summary>
public sealed class UGUI_UpdateUI : UGUI_UIBase
{
    public delegate void PUpdated();

    /// <summary>Raised once when the content is up to date.</summary>
    public static event PUpdated? OnUpdated
    {
        add => Now.Updated += value;
        remove => Now.Updated -= value;
    }

    public enum Mode
    {
        Update = 0,
        Patch1 = 1,
        Patch2 = 2,
        PatchFull = 3,
    }

    /// <summary>What the next opening brings up to date.</summary>
    public static Mode downloadMode { get => Now.Mode; set => Now.Mode = value; }

    private static Shared Now => Runtime.Current.Single<Shared>();

    public override void OpenedWindow()
    {
        CloseSelf();
        Now.Updated?.Invoke();
    }

    private sealed class Shared
    {
        public PUpdated? Updated;
        public Mode Mode;
    }
}
