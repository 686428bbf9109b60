/*
 * Shows the server's time on the clock and in its tip. onServerTime puts the numbers into Global,
 * and both texts are built from there, so OpenWindow can call setTime again without a new message.
 * Nothing here ticks: a text changes only when its method runs.
 */
using Engine;

namespace Game;

// The time on the server.
public partial class UGUI_MainUI
{
    /// <summary>Hidden until the server has told its time.</summary>
    public SceneObject mClock = null!;

    public Label mClockText = null!;
    public SceneObject mClockTipsObject = null!;
    public Label mClockTipsText = null!;

    [Hears]
    public void onServerTime(int year, int month, int day, int hour, int minute, int second, int dst)
    {
        // Has to come before setTime, which takes no arguments and reads Global.
        Global.SetServerTime(year, month, day, hour, minute, second, dst);
        setTime();
    }

    public void setTime()
    {
        mClock.SetActive(true);
        mClockText.Text = $"{Global.serverTimeHour:00}:{Global.serverTimeMinute:00} {Global.serverTimeSuffix}";
    }

    public void showClockInfo()
    {
        mClockTipsObject.SetActive(true);
        mClockTipsText.Text = $"{Global.serverTimeMonth:00}/{Global.serverTimeDay:00}/{Global.serverTimeYear:00} " +
            $"{Global.serverTimeHour:00}:{Global.serverTimeMinute:00} {Global.serverTimeSuffix}{Global.ServerZone}";
    }

    public void hideClockInfo() => mClockTipsObject.SetActive(false);
}
