using Engine;

namespace Game;

// Windows that are there from the start and are not opened by name.
public sealed partial class UIManager
{
    private UGUI_HighNoticeUI? highNotices;

    /// <summary>Shows what must not be missed. It is there as soon as it is needed.</summary>
    public UGUI_HighNoticeUI? mHighNoticeUI
    {
        get
        {
            if (highNotices.OrNone() is null && (highNotices = MakeStanding<UGUI_HighNoticeUI>("HighNoticeUI")) is { } made)
                made.Object.SetActive(true);
            return highNotices;
        }
    }

    /// <summary>The banner for messages of the server.</summary>
    public HorseUI? mHorseUI { get; set; }

    /// <summary>Makes a window that stays for the whole run. It rests until somebody opens it.</summary>
    public T? MakeStanding<T>(string name) where T : UIBase
    {
        var obj = MakeStanding(name);
        if (obj?.Get<T>() is not { } window)
            return null;
        window.InitUI();
        if (Windows.Find(name)?.Depth is { } depth)
            window.Depth = depth;
        obj.SetActive(false);
        return window;
    }

    /// <summary>Makes a part of the interface that is no window, such as the ring around presses.</summary>
    public SceneObject? MakeStanding(string name)
    {
        if (runtime.Single<Packages>().Resource<SceneObject>($"{mUIBundleName}/{name}") is not { } template)
        {
            Log.Error($"The content has no {name}");
            return null;
        }

        var obj = template.Clone(uiRoot);
        obj.Name = name;
        return obj;
    }
}
