using System.Numerics;
using Engine;

namespace Game;

public sealed partial class UIManager
{
    /// <summary>After so many seconds, a page shows what it has.</summary>
    private const double LongestTurn = 0.5;

    private PackageLoad? package;
    private bool isOpening;

    /// <summary>
    /// Opens a window with what it was opened with last. That happens inside this call, unless another window is just opening
    /// or the windows still load.
    /// </summary>
    /// <param name="callback">Called after the window's <see cref="UIBase.OpenWindow"/>.</param>
    public void OpenUIAsync(string szName, PUILoaded? callback = null) => Ask(new LoadingInfo(szName, callback));

    /// <summary>Opens the window that the arguments belong to. What they don't say has its first value.</summary>
    /// <inheritdoc cref="OpenUIAsync"/>
    public void Open(WindowArguments arguments, PUILoaded? callback = null) => Ask(new LoadingInfo(arguments.Window, callback, arguments));

    /// <summary>Opens a window as if for the first time, or with the arguments.</summary>
    /// <param name="from">The window that leads there; none for the one in front.</param>
    /// <inheritdoc cref="OpenUIAsync"/>
    public void OpenAnew(string name, PUILoaded? callback = null, WindowArguments? arguments = null, string? from = null) =>
        Ask(new LoadingInfo(name, callback, arguments, IsAnew: true, from));

    public void OpenLoginUI(bool showScene, PUILoaded? callback = null)
    {
        Global.showLoginScene = showScene;
        OpenUIAsync("LoginUI", callback);
    }

    /// <summary>Whether a window of that name or alias can be opened.</summary>
    public bool Has(string name) => IsPackageThere() && FindTemplate(Windows.Find(name)?.Name ?? name) is not null;

    /// <summary>As <see cref="Has"/>, but a window that has a file isn't loaded for it.</summary>
    internal bool IsBuilt(string name) =>
        runtime.Single<Packages>().Find(mUIBundleName)?.Has(Windows.Find(name)?.Name ?? name) == true || Has(name);

    /// <summary>Tells the player when a way leads nowhere yet: ask before anything is changed for it.</summary>
    public bool LetPass(string name)
    {
        if (Has(name))
            return true;
        TellMissing(name);
        return false;
    }

    /// <summary>Makes a window ahead of time, so that it opens without a pause.</summary>
    public void PreLoadUI(string name)
    {
        if (!mLoadedUIRes.ContainsKey(name) && IsPackageThere() && FindTemplate(name) is not null)
            Make(name)?.Object.SetActive(false);
    }

    /// <summary>For a page that opens: leaves the one before in sight until it has what it mainly shows, so that nobody sees it half empty.</summary>
    internal void ShowWhen(UIBase page, Func<bool> isWhole)
    {
        if (!CanvasRoot.Current.FadesOut || runtime.Clock.RealTime > lastOpening || isWhole())
            return;
        var canvas = page.Get<Canvas>()!;
        var latest = runtime.Clock.RealTime + LongestTurn;
        canvas.IsAwaited = true;
        ShowUpperResourceBar();
        page.After(Wait.Until(() => isWhole() || runtime.Clock.RealTime >= latest), () =>
        {
            canvas.IsAwaited = false;
            if (!page.Object.IsActive)
                return;

            // What fades lies below it, but not what has opened since.
            if (!mLoadedUI.Values.Any(w => w.Object.IsActive && w.Object.SiblingIndex > page.Object.SiblingIndex))
                page.Object.SiblingIndex = int.MaxValue;
            ShowBackgroundFor(page.Object.Name);
            ShowUpperResourceBar();
        });
    }

    private static bool IsAwaited(SceneObject window) => window.Get<Canvas>() is { IsAwaited: true };

    private void Ask(LoadingInfo request)
    {
        mUILoading.Add(request);
        OpenNext();
    }

    private void OpenNext()
    {
        while (!isOpening && mUILoading.Count > 0 && IsPackageThere())
        {
            var request = mUILoading[0];
            mUILoading.RemoveAt(0);
            isOpening = true;
            try
            {
                Open(request);
            }
            catch (Exception e) when (!runtime.Options.FailFast)
            {
                Log.Error($"{request.mUIName}: {e}");
            }
            finally
            {
                isOpening = false;
            }
        }
    }

    /// <summary>Sees to it that the package with the windows is open; while it loads, all requests wait.</summary>
    private bool IsPackageThere()
    {
        var packages = runtime.Single<Packages>();
        if (packages.Find(mUIBundleName) is not null)
            return true;
        if (package is null or { IsOver: true })
        {
            package = packages.Load(mUIBundleName);
            if (!package.IsOver)
                package.Then(OpenNext);
        }

        return package.IsOver;
    }

    private void Open(LoadingInfo request)
    {
        var info = Windows.Find(request.mUIName);
        var name = info?.Name ?? request.mUIName;
        if (name == "MainUI" && SceneManager.Instance.mMapType != MapType.MT_City)
            return;
        var known = mLoadedUI.GetValueOrDefault(name);
        var wasOpen = known is { Object.IsActive: true };
        if ((known ?? Make(name)) is not { } window)
            return;
        NoteWay(request, info);
        if (!request.IsBack)
            Lesson.Enter(name);
        if (request.Arguments is { } arguments && !(request.IsBack && wasOpen))
            Visit.Put(arguments);
        else if (request.IsAnew)
            Visit.Forget(info?.ArgumentsType);
        Show(window, wasOpen, info, request.mCallback);
    }

    private void Show(UIBase window, bool wasOpen, WindowInfo? info, PUILoaded? callback)
    {
        if (wasOpen)
        {
            window.ActiveWhenOpen();
        }
        else
        {
            lastOpening = runtime.Clock.RealTime;
            window.Object.SiblingIndex = int.MaxValue;
            window._OpenWindow();
        }

        callback?.Invoke(window.Object.Name, window);

        // The window or its opener may have closed it again.
        if (!window.Object.IsActive)
            return;
        if (window.Object.Name == "VIPUI")
            MoveOthersAway(window);

        // Behind a page that isn't seen yet, the city stays in sight, unless another page has just hidden it.
        if (!IsAwaited(window.Object) || groundLeft == runtime.Clock.FrameCount)
            ShowBackgroundFor(window.Object.Name);
        AddNewWindow(window, info);
        window.OpenedWindow();
    }

    private SceneObject? FindTemplate(string name)
    {
        if (mLoadedUIRes.TryGetValue(name, out var template))
            return template;
        template = runtime.Single<Packages>().Find(mUIBundleName)?.Load<SceneObject>(name);
        if (template is not null)
            mLoadedUIRes.Add(name, template);
        return template;
    }

    /// <summary>Makes a window of its template and registers it.</summary>
    private UIBase? Make(string name)
    {
        if (FindTemplate(name) is not { } template)
        {
            TellMissing(name);
            return null;
        }

        var obj = template.Clone(uiRoot);
        obj.Name = name;
        obj.SetActive(true);
        if (obj.Get<Rect>() is { } rect && uiRoot.Get<Rect>() is { } root)
            rect.Size = root.Size;
        if (obj.Get<UIBase>() is not { } window)
        {
            Log.Error($"{name} has no window class");
            obj.Destroy();
            return null;
        }

        window.InitUI();
        mLoadedUI[name] = window;
        return window;
    }

    private static void TellMissing(string name)
    {
        Log.Error($"There is no window {name}");
        if (name != "NoticeUI")
            Message.Instance.sendNotice("Not open yet.");
    }

    /// <summary>Puts a window above all others that count, or to its own fixed depth.</summary>
    private void AddNewWindow(UIBase window, WindowInfo? info)
    {
        var depth = 100f;
        foreach (var other in mCurrentUILayers)
        {
            if (other != window && other.Object.IsActive && !IsMarked(other, WindowMarks.Unsorted) && depth <= other.Depth)
                depth = other.Depth + 100;
        }

        if (info?.Nearness is { } z)
            window.Object.LocalPosition = new Vector3(0, 0, z);
        window.Depth = info?.Depth ?? depth;
        if (!mCurrentUILayers.Contains(window))
            mCurrentUILayers.Add(window);
    }

    private static bool IsMarked(UIBase window, WindowMarks mark) => Windows.Find(window.Object.Name)?.Marks.HasFlag(mark) == true;
}
