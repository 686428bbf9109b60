namespace ClientCore;

/// <summary>A date and time by the server's clock.</summary>
public sealed class TimeInfo : IRecord
{
    public int Year;
    public int Month;
    public int Day;
    public int Hour;
    public int Minute;
    public int Second;

    /// <summary>Anything but 0 during daylight saving time.</summary>
    public int DST;

    public static TimeInfo Of(DateTime time, bool isSummer = false) =>
        new() { Year = time.Year, Month = time.Month, Day = time.Day, Hour = time.Hour, Minute = time.Minute, DST = isSummer ? 1 : 0 };

    /// <summary>A time of the day as players read it.</summary>
    /// <param name="hour">From 0 to 23.</param>
    public static string OnClock(int hour, int minute) => $"{(hour + 11) % 12 + 1:00}:{minute:00} {(hour < 12 ? "AM" : "PM")}";

    public void Sync(Wire w)
    {
        w.Int16(ref Year);
        w.Byte(ref Month);
        w.Byte(ref Day);
        w.Byte(ref Hour);
        w.Byte(ref Minute);
        w.Byte(ref Second);
        w.Byte(ref DST);
    }

    public string getFormatedTimeString(bool showPST)
    {
        var zone = !showPST ? "" : DST != 0 ? ", PDT" : ", PST";
        return $"{Month:00}/{Day:00}/{Year:00} {OnClock(Hour, Minute)}{zone}";
    }
}
