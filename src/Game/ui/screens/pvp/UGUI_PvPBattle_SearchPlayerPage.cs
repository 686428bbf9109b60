/*
 * Follows the place that the lobby hands to Show: searching opens the page and starts its clock,
 * Found keeps it without the leave button, and other places close it. OnFrame shows the time
 * waited and gives up at a limit drawn for this search.
 */
using Engine;

namespace Game;

/// <summary>Shown while opponents are looked for. Who isn't found in time won't be found.</summary>
public sealed class UGUI_PvPBattle_SearchPlayerPage : UGUI_OpenAndCloseAnimationWindow
{
    private const int MINPredictConsumeTimeSecond = 81;
    private const int MAXPredictConsumeTimeSecond = 95;
    private const int PREDICTCHANGERANGE = 20;

    /// <summary>Seconds in which somebody is usually found.</summary>
    private const int UsualTime = 10;

    public Label mSearchStateTextLabel = null!;
    public Label mPredictConsumeTimeLabel = null!;
    public Label mCurrentConsumeTimeLabel = null!;

    public SceneObject mLeave = null!;

    private double begin;
    private int limit;

    internal void Show(LobbyStay.Place where)
    {
        mSearchStateTextLabel.Text = where == LobbyStay.Place.Found ? "The battle begins…" : "Matching…";
        mLeave.SetActive(where == LobbyStay.Place.Searching);
        if (where == LobbyStay.Place.Searching)
            CheckShowSearchPage();
        else if (where != LobbyStay.Place.Found)
            CloseSearching();
    }

    public void CheckShowSearchPage()
    {
        // Show comes again with changes of the stay, and without this the clock would start over.
        if (Object.IsSwitchedOn)
            return;
        Object.SiblingIndex = int.MaxValue;
        Appear();
        begin = Clock.RealTime;
        // Next leaves out its upper bound, so this is 81 to 94 plus 0 to 19, which makes 81 to 113
        // seconds.
        limit = Runtime.Random.Next(MINPredictConsumeTimeSecond, MAXPredictConsumeTimeSecond) + Runtime.Random.Next(PREDICTCHANGERANGE);
        mPredictConsumeTimeLabel.Text = ConvertIntoMinuteAndSecond(UsualTime);
    }

    public void CloseSearching() => Object.SetActive(false);

    public void OnExitSearchPalyerPageButtonClick() => LobbyStay.Instance.StopSearching();

    /// <summary>
    /// 75 becomes 01:15, and a negative time becomes empty.
    /// </summary>
    public string ConvertIntoMinuteAndSecond(int theSecond) => theSecond < 0 ? "" : $"{theSecond / 60:D2}:{theSecond % 60:D2}";

    protected override void OnFrame()
    {
        var waited = (int)(Clock.RealTime - begin);
        mCurrentConsumeTimeLabel.Text = ConvertIntoMinuteAndSecond(waited);
        // Once opponents are found, the limit no longer counts.
        if (waited >= limit && LobbyStay.Instance.Where == LobbyStay.Place.Searching)
            HandleSearchPalyerTimeOut();
    }

    private void HandleSearchPalyerTimeOut()
    {
        Message.Instance.sendNotice("You are too strong to find a suitable opponent! Please try again later.");
        // Only the leader stops the search itself; for others just the page closes.
        if (LobbyStay.Instance.IsLeader)
            OnExitSearchPalyerPageButtonClick();
        CloseSearching();
    }
}
