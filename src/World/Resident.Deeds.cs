namespace World;

public partial class Resident
{
    /// <summary>Counts what the player has done.</summary>
    public void Count(Deed deed, int times = 1)
    {
        if (times < 1)
            return;
        if (!State.Deeds.TryGetValue(deed, out var tally))
            State.Deeds[deed] = tally = new Tally();
        tally.Add(World.Clock.Today, times);
    }

    /// <summary>How often the player has ever done something.</summary>
    public int Done(Deed deed) => Seen.Deeds.GetValueOrDefault(deed)?.Sum ?? 0;

    /// <summary>The same since the beginning of a day.</summary>
    public int Done(Deed deed, DateTime since) => Seen.Deeds.GetValueOrDefault(deed)?.Since(DateOnly.FromDateTime(since)) ?? 0;

    /// <summary>Notes that the player is here now.</summary>
    /// <param name="wasAway">Whether the player has just come, and wasn't here since the last time.</param>
    internal void Visit(bool wasAway = false)
    {
        var now = World.Clock.Now;
        DateTimeOffset midnight = new(now.Date, now.Offset);
        var since = wasAway ? now : State.LastHere > midnight ? State.LastHere : midnight;
        var seconds = (int)(now - since).TotalSeconds;
        Count(Deed.SecondsHere, seconds);

        // What is left of a second counts the next time.
        State.LastHere = since.AddSeconds(seconds);
        if (Done(Deed.Days, World.Clock.Now.Date) == 0)
            Count(Deed.Days);
    }
}
