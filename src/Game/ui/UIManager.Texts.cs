using System.Globalization;
using System.Text.Json;
using ClientCore;
using Engine;

namespace Game;

// How times, numbers and qualities read on every screen.
public sealed partial class UIManager
{
    private const int Minute = 60;
    private const int Hour = 60 * Minute;
    private const int Day = 24 * Hour;
    private const int Month = 30 * Day;

    /// <summary>A stretch of seconds in its largest unit, as in "3 hours".</summary>
    public string GetCountDownTime(int nTime) => nTime switch
    {
        < Minute => $"{nTime} sec",
        < Hour => $"{nTime / Minute} min",
        < Day => Texts.Count(nTime / Hour, "hour"),
        < Month => Texts.Count(nTime / Day, "day"),
        _ => Texts.Count(nTime / Month, "month"),
    };

    /// <summary>Hours, minutes and seconds, as in "25:01:01".</summary>
    public string ShowTimeBySecond(int theSecond) =>
        $"{theSecond / Hour:D2}:{theSecond % Hour / Minute:D2}:{theSecond % Minute:D2}";

    /// <summary>Large minutes and small seconds; full hours are left out.</summary>
    public string GetCountDownWithoutHour(int nTime)
    {
        var time = Math.Max(0, nTime);
        return $"<size=32>{time / Minute % 60}</size>:{time % Minute:00}";
    }

    /// <summary>The day of a Unix time, as in "2026.03.01".</summary>
    public string GetTimeUnixTimestamp(int theTime) =>
        DateTimeOffset.FromUnixTimeSeconds(theTime).ToString("yyyy.MM.dd", CultureInfo.InvariantCulture);

    /// <summary>A number with groups, as in "12,345".</summary>
    public string getNumLagerLakh(int nNum) => $"{nNum:N0}";

    /// <inheritdoc cref="getNumLagerLakh"/>
    public string getNumBigLakh(int nNum) => getNumLagerLakh(nNum);

    /// <summary>A text in the colour of an item's quality.</summary>
    public string setTextColor(int nQuality, string szText)
    {
        var color = nQuality switch
        {
            1 => "#02c530",
            2 => "#00a2ff",
            3 => "#c236e0",
            4 => "#ec6f00",
            5 => "#f00000",
            _ => "#fff6d2",
        };
        return $"<color={color}>{szText}</color>";
    }

    /// <summary>The steps of a hero's quality within its colour, as in "+2"; empty for none.</summary>
    public string GetQualityLabel(int nCardQuality)
    {
        var (color, step) = nCardQuality switch
        {
            >= 2 and <= 4 => ("#02c530", nCardQuality - 1),
            >= 6 and <= 9 => ("#99FFFF", nCardQuality - 5),
            >= 11 and <= 15 => ("#c236e0", nCardQuality - 10),
            >= 17 and <= 20 => ("#ec6f00", nCardQuality - 16),
            _ => ("", 0),
        };
        return step > 0 ? $"<color={color}>+{step}</color>" : "";
    }

    /// <summary>How long a name looks: ideographs count twice.</summary>
    public int CountStringNum(string str) => PlayerNames.LengthOf(str);

    /// <summary>Shows the explanation behind a help button.</summary>
    public void setSystemExplain(Label recieveLabel, SystemExplainType getType)
    {
        recieveLabel.HasTags = true;
        recieveLabel.Text = SystemExplainSet.Instance.getSystemExplain((int)getType).RuleContent;
    }

    /// <summary>The rewards in the reply of an activity.</summary>
    /// <exception cref="FormatException">One of them is no reward.</exception>
    public List<Reward> ParseRewards(JsonElement _rewards) =>
        [.. _rewards.Elements().Where(static r => r.At(0).Text().Length > 0).Select(Reward.build)];

    /// <inheritdoc cref="ParseRewards(JsonElement)"/>
    public List<Reward> ParseRewards(Json rewards) => rewards.IsArray ? ParseRewards(JsonForm.Parse(rewards.ToString())) : [];
}
