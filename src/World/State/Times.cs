using System.Collections;

namespace World;

/// <summary>Moves the times in what is kept that lie in the future, when a clock was ahead and is right again.</summary>
/// <param name="wrong">What the clock said last.</param>
/// <param name="now">What it says now.</param>
internal sealed class Times(DateTimeOffset wrong, DateTimeOffset now)
{
    private readonly TimeSpan ahead = wrong - now;
    private readonly int daysAhead = (wrong.Date - now.Date).Days;
    private readonly DateOnly today = DateOnly.FromDateTime(now.Date);

    /// <summary>Looks through all that is written of it.</summary>
    public void MoveBack(object kept)
    {
        switch (kept)
        {
            case Dictionary<DateOnly, int> counts:
                foreach (var day in counts.Keys.Where(day => day > today).ToList())
                {
                    counts.Remove(day, out var count);
                    counts[day.AddDays(-daysAhead)] = counts.GetValueOrDefault(day.AddDays(-daysAhead)) + count;
                }
                break;
            case Dictionary<string, DateTimeOffset> ends:
                foreach (var (key, end) in ends.Where(end => end.Value > now).ToList())
                    ends[key] = end - ahead;
                break;
            case IDictionary map:
                MoveBack(map.Values);
                break;
            case IEnumerable list and not string:
                foreach (var entry in list)
                    MoveBack(entry);
                break;
            default:
                foreach (var part in StateForm.Short.GetTypeInfo(kept.GetType()).Properties)
                {
                    if (part is { Get: { } get, Set: { } set } && get(kept) is { } value)
                        MoveBack(value, moved => set(kept, moved));
                }
                break;
        }
    }

    private void MoveBack(object value, Action<object> set)
    {
        switch (value)
        {
            case DateTimeOffset time:
                if (time > now)
                    set(time - ahead);
                break;
            case DateTime time:
                if (time > now.DateTime)
                    set(time - ahead);
                break;
            case DateOnly day:
                if (day > today)
                    set(day.AddDays(-daysAhead));
                break;
            default:
                MoveBack(value);
                break;
        }
    }
}
