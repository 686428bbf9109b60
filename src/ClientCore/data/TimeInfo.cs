namespace ClientCore;

/// <summary>A date and time by the clock of the server.</summary>
public sealed class TimeInfo : IRecord
{
    public int Year;
    public int Month;
    public int Day;
    public int Hour;
    public int Minute;
    public int Second;

    /// <summary>Anything but 0 during summer time.</summary>
    public int DST;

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
}
