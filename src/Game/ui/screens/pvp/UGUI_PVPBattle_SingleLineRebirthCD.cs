using Engine;

namespace Game;

/// <summary>Counts the seconds until the player's team is back.</summary>
public sealed class UGUI_PVPBattle_SingleLineRebirthCD : BattleInfoPage
{
    public Label mLabel = null!;

    /// <summary>Fills as the time passes.</summary>
    public Image mProcessPre = null!;
    public string mShowContent = "Hero is being revived. CD: {0}.";

    private double mStartTime;
    private double mEndTime;

    public void ShowCDPage(float fTime)
    {
        Appear();
        (mStartTime, mEndTime) = (Clock.Time, Clock.Time + fTime);
    }

    /// <param name="isGameFinish">The window goes on with the result.</param>
    public void CloseCDPage(bool isGameFinish)
    {
        Object.SetActive(false);
        if (!isGameFinish)
            Window.CloseSelf();
    }

    protected override void OnFrame()
    {
        if (Clock.Time >= mEndTime)
        {
            CloseCDPage(false);
            return;
        }

        mProcessPre.FillAmount = (float)((Clock.Time - mStartTime) / (mEndTime - mStartTime));
        mLabel.Text = string.Format(mShowContent, Math.Round(mEndTime - Clock.Time));
    }
}
