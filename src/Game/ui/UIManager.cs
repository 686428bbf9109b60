using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Opens, layers and closes all windows by name. Windows open in the order in which they were asked for: one that is
/// asked for while another opens or still loads follows it.
/// </summary>
public sealed partial class UIManager
{
    public const string mUIBundleName = "ui";

    /// <summary>The colours of qualities were made for lighter grounds than the dark blue of the panels.</summary>
    private const float ReadableOnPanels = 0.55f;

    private readonly Runtime runtime = Runtime.Current;
    private readonly Dictionary<string, SceneObject> mLoadedUIRes = [];
    private readonly Dictionary<string, UIBase> mLoadedUI = [];
    private readonly List<UIBase> mCurrentUILayers = [];
    private readonly List<LoadingInfo> mUILoading = [];

    public UIManager()
    {
        runtime.FrameBegan += update;
        CanvasRoot.Current.LeastBrightness = ReadableOnPanels;
    }

    public static UIManager Instance => Runtime.Current.Single<UIManager>();

    /// <summary>All windows that exist, open or closed.</summary>
    public IReadOnlyDictionary<string, UIBase> MLoadedUI => mLoadedUI;

    /// <summary>The object that all windows lie under.</summary>
    public SceneObject uiRoot { get; set; } = CanvasRoot.Current.Object;

    /// <summary>True while a request to equip or unequip something waits for its reply.</summary>
    public bool NeedServerNoticeCardAttributesChanged { get; set; }

    /// <summary>Something is under way for the player, or some window is just showing it.</summary>
    public bool IsAnyBusy => waiting.Keys.Any(static question => question is not Inquiry) || mLoadedUI.Values.Any(static window => window is { IsDestroyed: false, IsBusy: true, Object.IsActive: true });

    /// <summary>The window of that name when it is open.</summary>
    public UIBase? getUI(string szName) =>
        mLoadedUI.GetValueOrDefault(szName) is { IsDestroyed: false, Object.IsActive: true } window ? window : null;

    /// <inheritdoc cref="getUI(string)"/>
    public T? getUI<T>(string szName) where T : UIBase => getUI(szName) as T;

    /// <summary>Hides an open window without closing it.</summary>
    public void hideUI(string szName) => SetLayer(szName, 0);

    public void showUI(string szName) => SetLayer(szName, Canvas.InterfaceLayer);

    /// <summary>After a lost connection is there again.</summary>
    public void onReconnected()
    {
        ClientData.AskAnew();
        foreach (var name in mLoadedUI.Keys.ToArray())
            getUI(name)?.OnReconnected();
        AskAnew();
        NeedServerNoticeCardAttributesChanged = false;
    }

    public void OnNewDay()
    {
        ClientData.AskAnew();
        foreach (var name in mLoadedUI.Keys.ToArray())
            getUI(name)?.OnNewDay();
        AskAnew();
    }

    public void onLogout()
    {
        mUILoading.Clear();
        foreach (var window in mLoadedUI.Values)
            window.OnLogout();
    }

    /// <summary>Runs by itself in every frame, also while the game stands still.</summary>
    public void update()
    {
        if (waits.Count > 0)
            ShowWaits();
        KeepSomethingOpen();
    }

    private void SetLayer(string name, int layer)
    {
        if (getUI(name) is { } window)
            window.Object.Layer = layer;
    }
}
