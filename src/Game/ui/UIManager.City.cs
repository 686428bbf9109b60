using Engine;

namespace Game;

public sealed partial class UIManager
{
    private const int CityMap = 1;
    private const int HiddenLayer = 14;

    private int mOldCullingMask;
    private UIBase? mFightUI;

    /// <summary>The frame in which the ground was last switched off.</summary>
    private long groundLeft = -1;

    /// <summary>The ground behind the windows that hide the city.</summary>
    public SceneObject? mUIBackGround { get; set; }

    private static bool IsCityMain => Global.MainUILoadUIType == LoadUIType.LT_3D;

    /// <summary>A window other than the main screen, which itself shows the city, hides it.</summary>
    private bool IsCityHidden => mLoadedUI.Values.Any(w => w.Object.IsActive && IsMarked(w, WindowMarks.HidesCity) && !(IsCityMain && w.Object.Name == "MainUI"));

    /// <summary>Draws nothing of the scene until <see cref="RevertMainScene"/>.</summary>
    public void HideMainScene()
    {
        if (Camera.Main is not { } camera)
            return;
        if (camera.LayerMask != 0)
            mOldCullingMask = camera.LayerMask;
        camera.LayerMask = 0;
    }

    public void RevertMainScene()
    {
        if (mOldCullingMask != 0 && Camera.Main is { } camera)
            camera.LayerMask = mOldCullingMask;
    }

    /// <summary>Shows the scene, which the ground and other windows hide, while a window is open.</summary>
    internal void ShowSceneBehind(UIBase window)
    {
        // Whoever closes all windows shows the scene for good.
        window.WhileOpen.Add(RevertMainScene, () =>
        {
            if (mUIBackGround is { IsSwitchedOn: true })
                HideMainScene();
        });
        if (mUIBackGround is { } ground)
            MoveAway(ground, window);
        foreach (var other in mLoadedUI.Values.Where(static w => w.Object.IsActive && IsMarked(w, WindowMarks.HidesCity)))
            MoveAway(other.Object, window);
    }

    /// <summary>Takes the battle screen out of sight during scripted scenes, without closing it.</summary>
    public void HideFightUIInfo()
    {
        if (mFightUI is not null || getUI("FightUI") is not { } window)
            return;
        mFightUI = window;
        window.Object.SetActive(false);
    }

    public void RecoverFightUIInfo()
    {
        mFightUI?.Object.SetActive(true);
        mFightUI = null;
    }

    private void ShowBackgroundFor(string name)
    {
        if (mUIBackGround is null)
            return;
        if (Windows.Find(name)?.Marks.HasFlag(WindowMarks.HidesCity) == true && !mUIBackGround.IsSwitchedOn &&
            SceneManager.Instance.CurMapID == CityMap)
        {
            mUIBackGround.SetActive(true);
            HideMainScene();
        }

        // The way out of a shop leads to the main screen, also when it was opened from another window that is still there.
        if (IsCityMain && name == "MainUI" && !IsCityHidden)
            ShowCity();
    }

    private void HideBackgroundAfter(string name)
    {
        if (mUIBackGround is not { IsSwitchedOn: true } || IsCityHidden)
            return;
        HideBackground();
        if (IsCityMain && name == "VIPUI" && getUI("MainUI") is not null)
            ShowCity();
    }

    private void HideBackground()
    {
        if (mUIBackGround is not { IsSwitchedOn: true })
            return;
        groundLeft = runtime.Clock.FrameCount;
        mUIBackGround.SetActive(false);
        RevertMainScene();
        mOldCullingMask = 0;
    }

    private void ShowCity()
    {
        mUIBackGround?.SetActive(false);
        if (Camera.Main is { } camera)
            camera.LayerMask = ~(1 << HiddenLayer);
    }
}
