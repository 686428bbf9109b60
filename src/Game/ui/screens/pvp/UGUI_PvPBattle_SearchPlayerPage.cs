using Engine;

namespace Game;

/// <summary>Shown while opponents are looked for. Who isn't found in time won't be found.</summary>
public sealed class UGUI_PvPBattle_SearchPlayerPage : UGUI_OpenAndCloseAnimationWindow
{
    private const int MINPredictConsumeTimeSecond = 81;
    private const int MAXPredictConsumeTimeSecond = 95;
    private const int PREDICTCHANGERANGE = 20;

    public Label mPredictConsumeTimeLabel = null!;
    public Label mCurrentConsumeTimeLabel = null!;

    private double begin;
    private int limit;

    private UGUI_PvPBattleUI Lobby => Object.GetInParents<UGUI_PvPBattleUI>()!;

    public void CheckShowSearchPage()
    {
        if (Object.IsSwitchedOn)
            return;
        Object.SiblingIndex = int.MaxValue;
        Appear();
        begin = Clock.RealTime;
        var expected = Runtime.Random.Next(MINPredictConsumeTimeSecond, MAXPredictConsumeTimeSecond);
        limit = expected + Runtime.Random.Next(PREDICTCHANGERANGE);
        mPredictConsumeTimeLabel.Text = ConvertIntoMinuteAndSecond(expected);
    }

    /// <returns>Whether it was shown.</returns>
    public bool CloseSearchPage()
    {
        var wasShown = Object.IsSwitchedOn;
        CloseSearching();
        return wasShown;
    }

    public void CloseSearching() => Object.SetActive(false);

    public void OnExitSearchPalyerPageButtonClick() => Client?.fgStopQueuing();

    public string ConvertIntoMinuteAndSecond(int theSecond) => theSecond < 0 ? "" : $"{theSecond / 60:D2}:{theSecond % 60:D2}";

    protected override void OnFrame()
    {
        var waited = (int)(Clock.RealTime - begin);
        mCurrentConsumeTimeLabel.Text = ConvertIntoMinuteAndSecond(waited);
        if (waited >= limit)
            HandleSearchPalyerTimeOut();
    }

    private void HandleSearchPalyerTimeOut()
    {
        Message.Instance.sendNotice("You are too strong to find an suitable opponent! Please try again later.");
        if (Lobby.mUGUI_PvPBattle_TeamPage.IsMaster || !Lobby.mUGUI_PvPBattle_MainPage.Kind.HasRooms)
            OnExitSearchPalyerPageButtonClick();
        CloseSearchPage();
    }
}
