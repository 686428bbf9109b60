using ClientCore;
using Engine;

namespace Game;

// Where a window leads to, and how the player comes back from there.
public sealed partial class UIManager
{
    /// <summary>Without any of the others, nothing is left to go on with.</summary>
    private static readonly string[] bystanders = ["GuideUI", "HorseUI", "NoticeUI", "HighNoticeUI", "TipsBoxUI"];

    private double emptySince = double.PositiveInfinity;

    /// <summary>The window in front to which the player can be led back.</summary>
    private UIBase? Front => mCurrentUILayers.Where(static w => w.Exists() && w.Object.IsActive && IsStop(Windows.Find(w.Object.Name))).MaxBy(static w => w.Depth);

    /// <summary>Goes back from a window to where the player came from, and closes what else belongs to it.</summary>
    public void ClickExcitOneUI(string UIname)
    {
        // What lies over a battle has no way but back to it.
        if (Battle.Current is not null)
        {
            CloseUI(UIname);
            return;
        }

        var way = WayBack.Current;
        var stop = way.Leave(UIname);
        foreach (var window in Windows.With(WindowMarks.ClosedOnWayBack))
        {
            if (window.Name != stop.Window && !way.LeadsOver(window.Name))
                CloseUI(window.Name);
        }

        Return(stop);
    }

    /// <summary>Leads to the stage where something is to be had.</summary>
    public void JumpToDungeonByID(int dungeonID)
    {
        var dungeon = DungeonSet.Instance.getDungeon(dungeonID);
        if (dungeon.ID < 0)
        {
            Message.Instance.sendNotice("The dungeon does not exist.");
        }
        else if (dungeon.DungeonType == Dungeon.Type.T_Activity)
        {
            OpenUIAsync("ActiveDungeonUI");
        }
        else
        {
            // The list of places lies over the window that the player comes back to.
            CloseUI("ItemMaterialUI");
            LeadOn("DungeonInfoUI", new UGUI_DungeonInfoUI.Arguments { Errand = new StageErrand { Stage = dungeonID } });
        }
    }

    /// <summary>Opens a window in the place of the one in front, to which its way out leads back.</summary>
    internal void LeadOn(string window, WindowArguments? arguments = null)
    {
        var front = Front;
        Ask(new LoadingInfo(window, Leave, arguments));

        void Leave(string name, UIBase opened)
        {
            if (opened != front)
                front?.CloseSelf();
        }
    }

    /// <summary>Leads home from a battle.</summary>
    /// <param name="window">Where such battles are prepared.</param>
    internal void LeadHome(string window) => Return(WayBack.Current.ReturnTo(window));

    /// <summary>Opens a window in the place of another one. Where that one only lies over a page, such as the city's, the page makes way, too.</summary>
    internal void Lead(UIBase from, string window, WindowArguments? arguments = null)
    {
        var page = IsMarked(from, WindowMarks.Passing) ? Front : null;
        Ask(new LoadingInfo(window, Leave, arguments, From: from.Object.Name));

        void Leave(string name, UIBase opened)
        {
            from.CloseSelf();
            if (opened != page)
                page?.CloseSelf();
        }
    }

    private static bool IsStop(WindowInfo? window) =>
        window is { Name: WayBack.City }
        || (window is { Depth: null } && (window.Marks & (WindowMarks.Unsorted | WindowMarks.Outermost | WindowMarks.Passing)) == 0);

    private void Return(WayBack.Stop stop) =>
        Ask(new LoadingInfo(stop.Window, stop.Window == "CardDrawUI" ? (name, _) => CloseCityWindows(name) : null, stop.Arguments, IsBack: true));

    private void NoteWay(LoadingInfo request, WindowInfo? window)
    {
        if (request.IsBack || Battle.Current is not null || window is null || !(IsStop(window) || window.Marks.HasFlag(WindowMarks.NextToCity)))
            return;
        var from = getUI(request.From ?? "");
        WayBack.Current.GoOn(from is not null && IsStop(Windows.Find(from.Object.Name)) ? from : Front, window);
    }

    /// <summary>Whatever was closed last, and however: nobody is left in an empty city. That it came so far is a fault all the same.</summary>
    private void KeepSomethingOpen()
    {
        var isEmpty = SceneManager.Instance.mMapType == MapType.MT_City && Global.isInCityMap && mUILoading.Count == 0
            && !mLoadedUI.Values.Any(static w => w.Exists() && w.Object.IsActive && !bystanders.Contains(w.Object.Name));
        emptySince = isEmpty ? Math.Min(emptySince, runtime.Clock.RealTime) : double.PositiveInfinity;
        if (runtime.Clock.RealTime - emptySince <= 1)
            return;
        emptySince = double.PositiveInfinity;
        runtime.Fail(new InvalidOperationException("The city was left without a window."));
        ClickExcitOneUI("");
    }
}
