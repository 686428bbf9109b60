using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

/// <summary>An event of the day: when it is open, and what is left of it today.</summary>
public sealed class UGUI_CavernTypeElement : Component
{
    private static readonly string[] days = ["Mon", "Tue", "Wed", "Thu", "Fri", "Sat", "Sun"];

    public Image mIcon = null!;
    public Label mName = null!;
    public Label mDesc = null!;
    public Button cavernButton = null!;
    public Label mLimitLabel = null!;
    public Image mLimitBg = null!;

    /// <summary>A reward for a first victory waits behind it.</summary>
    public Image mChestDot = null!;

    /// <summary>By the number of the event, from 1 on.</summary>
    public Picture[] mTypeBgGroup = [];

    public ActivityDungeon.Info CavernInfo { get; private set; } = new();

    /// <summary>The seconds until the next attempt.</summary>
    public int AfterTheFailureColeDownTimeSecond { get; private set; }

    public bool IsLocked => Global.player?.Level < CavernInfo.LevelLimitation;

    /// <summary>Closed events come last, and so do those in which nothing is left to do.</summary>
    public bool IsLast => IsLocked || CavernInfo.Open is not (E_Ok or E_Cooldown);

    private bool IsCooling => !IsLocked && CavernInfo is { Open: E_Cooldown, ChallengeNum: > 0 };

    public static string CoolingDown(int seconds) => $"Cooling down… {UIManager.Instance.ShowTimeBySecond(seconds)}";

    public void Attach(ActivityDungeon.Info info)
    {
        CavernInfo = info;
        mName.Text = info.Name;
        if (info.ID > 0 && info.ID <= mTypeBgGroup.Length)
            mIcon.Picture = mTypeBgGroup[info.ID - 1];
        cavernButton.IsEnabled = !IsLocked && info.Open is E_Ok or E_NoEnoughChallengeNum or E_Cooldown;
        mIcon.Look = cavernButton.IsEnabled ? null : Looks.Grey;
        mLimitBg.SetActive(!IsLast);
        mLimitLabel.Text = IsLast ? "" : $"Remaining: {info.ChallengeNum}";

        // Less than a second would ask the server without a pause.
        AfterTheFailureColeDownTimeSecond = IsCooling ? Math.Max(1, info.Colddown) : 0;
        mDesc.Text = IsCooling ? CoolingDown(AfterTheFailureColeDownTimeSecond) : Describe();
    }

    /// <summary>A second has passed; true when it was the last one.</summary>
    public bool CountDown()
    {
        if (AfterTheFailureColeDownTimeSecond < 1)
            return false;
        AfterTheFailureColeDownTimeSecond--;
        if (AfterTheFailureColeDownTimeSecond > 0)
            mDesc.Text = CoolingDown(AfterTheFailureColeDownTimeSecond);
        return AfterTheFailureColeDownTimeSecond == 0;
    }

    private string Describe()
    {
        if (IsLocked)
            return $"Unlock at Lv.{CavernInfo.LevelLimitation}";
        var text = CavernInfo.OpenDays.Count == days.Length ? "Every day" : string.Join(", ", CavernInfo.OpenDays.Where(static day => day < days.Length).Select(static day => days[day]));
        if (CavernInfo.OpenHour >= 0)
            text += $"<color=orange>{CavernInfo.OpenHour}:{CavernInfo.OpenMinute:00}~{CavernInfo.EndHour}:{CavernInfo.EndMinute:00}</color>";
        return IsLast ? text : $"{text}\nAttempts: {CavernInfo.ChallengeNum}";
    }
}
