namespace World;

/// <summary>How often something was done, by days, as far back as anybody asks.</summary>
public sealed class Tally
{
    private const int Remembered = 60;

    public int Earlier;
    public Dictionary<DateOnly, int> Days = [];

    /// <summary>The first day, unless that is too long ago for anybody to ask.</summary>
    public DateOnly? First => Earlier > 0 || Days.Count == 0 ? null : Days.Keys.Min();

    public int Sum => Earlier + Days.Values.Sum();

    public int Since(DateOnly day) => Days.Where(done => done.Key >= day).Sum(static done => done.Value);

    public void Add(DateOnly day, int times)
    {
        Days[day] = Days.GetValueOrDefault(day) + times;
        foreach (var old in Days.Keys.Where(known => known < day.AddDays(-Remembered)).ToList())
        {
            Earlier += Days[old];
            Days.Remove(old);
        }
    }
}
