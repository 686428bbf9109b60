using ClientCore;

namespace World;

/// <summary>A round of an event as one player lives it, at some time of it.</summary>
public sealed class EventRound(Resident player, EventScript script, EventKind kind, DateTime now)
{
    public Resident Player => player;

    public EventScript Script => script;

    /// <summary>Without those for which the player is not far enough: they come with his level.</summary>
    public IEnumerable<EventScript.Row> Rows => script.Rows.Where(row => row.Counts is not { } deed || Progress.IsPossible(player, deed));

    public bool IsOpen => script.IsForGood || script.IsOpenAt(now);

    /// <summary>The number of the day, from 1; 0 before the first.</summary>
    public int Day => IsOpen ? (now.Date - Begin).Days + 1 : 0;

    /// <summary>What the player has paid for since the round began, or today where only that counts.</summary>
    public IEnumerable<TopUp> TopUps => player.Seen.TopUps.Where(order => order.Time.DateTime >= Since && order.Time.DateTime < Tomorrow);

    /// <summary>The diamonds among it, without what came on top.</summary>
    public int DiamondsBought => TopUps.Sum(static order => order.Gems);

    private DateTime Begin => script.IsForGood ? default : script.BeginAt(now);

    private DateTime Since => kind.IsDaily ? now.Date : Begin;

    private DateTime Tomorrow => now.Date.AddDays(1);

    /// <summary>A round is known by its first day, since several events may take turns under one number.</summary>
    private int Period => kind.IsDaily ? DateOnly.FromDateTime(now).DayNumber : script.IsForGood ? 0 : script.BeginOf(script.RoundAt(now));

    /// <summary>How often the player has done something since the round began, or today where only that counts.</summary>
    public int Done(Deed deed) => player.Done(deed, Since) - player.Done(deed, Tomorrow);

    /// <summary>The same on one day of the round.</summary>
    public int Done(Deed deed, int day) => player.Done(deed, DateOf(day)) - player.Done(deed, DateOf(day + 1));

    public IEnumerable<TopUp> TopUpsOn(int day) => TopUps.Where(order => order.Time.Date == DateOf(day));

    /// <summary>How often the player has had what a row gives.</summary>
    public int Taken(int key) => player.Seen.Events.GetValueOrDefault(script.ID) is { } life && life.Period == Period ? life.Taken.GetValueOrDefault(key) : 0;

    public void Take(int key, int times = 1)
    {
        if (player.State.Events.GetValueOrDefault(script.ID) is not { } life || life.Period != Period)
            player.State.Events[script.ID] = life = new EventLife { Period = Period };
        life.Taken[key] = life.Taken.GetValueOrDefault(key) + times;
        if (script.ID is >= EventID.FestivalStalls and <= EventID.FestivalGoals)
            player.Count(Deed.FestivalGifts, times);
    }

    private DateTime DateOf(int day) => Begin.AddDays(day - 1);
}
