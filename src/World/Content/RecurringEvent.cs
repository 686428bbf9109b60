namespace World;

/// <summary>Something that runs for some days, again and again: each time is a round of it.</summary>
public abstract class RecurringEvent
{
    /// <summary>The number by which its window knows it.</summary>
    public int ID;
    public string Name = "";

    /// <summary>A new round begins every so many days.</summary>
    public int Every;

    /// <summary>On which of those days, from 0; where they are whole weeks, 0 is the first Monday and 7 the second.</summary>
    public int Begins;

    /// <summary>The days for which a round is open.</summary>
    public int Lasts;

    /// <summary>The days before it for which it is seen already.</summary>
    public int Announced;

    /// <summary>The round that is open or comes next, by the number of a day.</summary>
    public int RoundAt(int day)
    {
        var round = (day - Begins) / Every;
        return day < BeginOf(round) + Lasts ? round : round + 1;
    }

    public int RoundAt(DateTime now) => RoundAt(DateOnly.FromDateTime(now).DayNumber);

    /// <summary>The number of a round's first day.</summary>
    public int BeginOf(int round) => round * Every + Begins;

    /// <summary>When the round begins, or began, that is open or comes next.</summary>
    public DateTime BeginAt(DateTime now) => DateOnly.FromDayNumber(BeginOf(RoundAt(now))).ToDateTime(default);

    /// <summary>When it ends.</summary>
    public DateTime EndAt(DateTime now) => BeginAt(now).AddDays(Lasts);

    public bool IsOpenAt(DateTime now) => BeginAt(now) <= now;

    public bool IsSeenAt(DateTime now) => BeginAt(now).AddDays(-Announced) <= now;
}
