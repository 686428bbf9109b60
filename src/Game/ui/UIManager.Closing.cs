using System.Numerics;
using Engine;

namespace Game;

public sealed partial class UIManager
{
    /// <summary>Out of sight, where windows stay that are open and make way.</summary>
    private const float FarAway = 100000;

    private const float FadeTime = 0.12f;

    /// <summary>When a window opened last. Until the next frame, presses don't meet it yet.</summary>
    private double lastOpening = -1;

    /// <summary>
    /// False where nothing is left to close or about to come, and nobody fights or is on the way. Buttons that close something or give a
    /// question its harmless answer have <c>keys=Escape</c>, most of them by their style; the uppermost takes the key.
    /// </summary>
    public bool HasWayBack => SceneManager.Instance.IsAway || CanvasRoot.Current.AwaitsPage
        || Windows.Find(Uppermost?.Name ?? "")?.Marks.HasFlag(WindowMarks.Outermost) == false;

    /// <summary>The window that a press in the middle of the screen meets.</summary>
    private SceneObject? Uppermost
    {
        get
        {
            var window = CanvasRoot.Current.HitAt(Vector2.Zero);
            while (window?.Parent is { } above && above != uiRoot)
                window = above;
            return window;
        }
    }

    /// <summary>Nothing lies above that open window, and nothing is about to. Between its panels, the background may be seen.</summary>
    public bool IsInFront(UIBase window) =>
        window.Object.IsActive && mUILoading.Count == 0 && runtime.Clock.RealTime > lastOpening
        && (Uppermost is not { } uppermost || uppermost == window.Object || uppermost == mUIBackGround);

    /// <summary>Closes a window; one that was asked for and isn't open yet won't open.</summary>
    public void CloseUI(string szName)
    {
        var name = szName == "DailyTaskUI" ? "DailyAchieveUI" : szName;
        mUILoading.RemoveAll(r => (Windows.Find(r.mUIName)?.Name ?? r.mUIName) == name);
        if (mLoadedUI.GetValueOrDefault(name) is { IsDestroyed: false } window)
            Close(name, window);
        HideBackgroundAfter(name);
    }

    /// <summary>
    /// Closes all windows but those of what goes on, such as the tutorial's, and forgets those that were still to open. What the closing brings
    /// about, such as rewards to be told, opens with the next window, unless the player signs out.
    /// </summary>
    public void CloseAllUI()
    {
        mUILoading.RemoveAll(static request => Windows.Find(request.mUIName)?.Marks.HasFlag(WindowMarks.Lasting) != true);
        HideBackground();
        var wasOpening = isOpening;
        isOpening = true;
        try
        {
            foreach (var (name, window) in mLoadedUI.ToArray())
            {
                if (!window.Exists() || IsMarked(window, WindowMarks.Lasting) || !(window.Object.IsActive || window == mFightUI))
                    continue;
                UGUI_GetRewardPromptBoxUI.bForceClose |= name == "GetRewardPromptBoxUI";
                CloseUI(name);
            }
        }
        finally
        {
            isOpening = wasOpening;
        }

        mCurrentUILayers.RemoveAll(static w => !IsMarked(w, WindowMarks.Lasting));
    }

    /// <summary>Removes a closed window with its template.</summary>
    public void ReleaseUI(string szName)
    {
        if (mLoadedUI.Remove(szName, out var window))
        {
            mCurrentUILayers.Remove(window);
            window.Object.Destroy();
        }

        mLoadedUIRes.Remove(szName);
    }

    /// <summary>Closes what windows are made of, so that newer copies are found from now on.</summary>
    internal void ReleaseTemplates()
    {
        mLoadedUIRes.Clear();
        var packages = runtime.Single<Packages>();
        packages.Release(mUIBundleName);
        packages.ReleaseResources();
    }

    /// <summary>Of the hero and equipment windows only one is open: closes the others.</summary>
    public void checkUIOpened(string szName)
    {
        foreach (var window in Windows.With(WindowMarks.ClosedByHeroes))
        {
            if (window.Name != szName && getUI(window.Name) is not null)
                CloseUI(window.Name);
        }
    }

    /// <summary>Closes what was opened from the main screen, but for one window.</summary>
    public void CloseCityWindows(string? exceptUIName = null)
    {
        foreach (var window in Windows.With(WindowMarks.OfCity))
        {
            if (window.Name != exceptUIName)
                CloseUI(window.Name);
        }
    }

    /// <summary>Puts all windows back to the middle of the screen.</summary>
    public void MoveAllLoadedUIBack()
    {
        foreach (var window in mLoadedUI.Values)
            window.Object.LocalPosition = window.Object.LocalPosition with { X = 0, Y = 0 };
    }

    private void Close(string name, UIBase window)
    {
        CanvasRoot.Current.LetFade(window.Object, FadeTime);
        var isHidden = window == mFightUI;
        if (isHidden)
            mFightUI = null;
        if (IsMarked(window, WindowMarks.Kept))
        {
            mCurrentUILayers.Remove(window);
            if (window.Object.IsActive || isHidden)
                window.CloseWindow();
            ShowUpperResourceBar();
            return;
        }

        if (!window.Object.IsActive)
            return;

        // Whatever the closing sets off may open the same window anew.
        mCurrentUILayers.Remove(window);
        mLoadedUI.Remove(name);
        window.CloseWindow();
        window.Object.Destroy();
        ShowUpperResourceBar();
    }

    /// <summary>Takes something out of sight, without closing it, until the window that needs its place has closed in whatever way.</summary>
    private static void MoveAway(SceneObject other, UIBase window)
    {
        window.WhileOpen.Add(() => Place(FarAway), () => Place(0));

        void Place(float at) => other.OrNone()?.LocalPosition = other.LocalPosition with { X = at, Y = at };
    }

    /// <summary>Moves all others away but the questions.</summary>
    private void MoveOthersAway(UIBase window)
    {
        foreach (var other in mLoadedUI.Values.Where(other => other != window && other is not UGUI_MessageBoxUI && other.Object.IsActive))
            MoveAway(other.Object, window);
    }
}
