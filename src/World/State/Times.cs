using System.Collections;

namespace World;

/// <summary>Moves the times in what is kept along with a clock that has jumped.</summary>
/// <param name="by">How far times move.</param>
/// <param name="days">How far days move.</param>
/// <param name="after">Times up to this one stay, as those do that were never set.</param>
/// <param name="afterDay">The same for days.</param>
internal sealed class Times(TimeSpan by, int days, DateTimeOffset after = default, DateOnly afterDay = default)
{
    public int Days => days;

    /// <summary>Looks through all that is written of it.</summary>
    public void Move(object kept)
    {
        switch (kept)
        {
            case Dictionary<DateOnly, int> counts:
                var moving = counts.Where(count => count.Key > afterDay).ToList();
                moving.ForEach(count => counts.Remove(count.Key));
                foreach (var (day, count) in moving)
                    counts[day.AddDays(days)] = counts.GetValueOrDefault(day.AddDays(days)) + count;
                break;
            case Dictionary<string, DateTimeOffset> ends:
                foreach (var (key, end) in ends.Where(end => end.Value > after).ToList())
                    ends[key] = end + by;
                break;
            case IDictionary map:
                Move(map.Values);
                break;
            case IEnumerable list and not string:
                foreach (var entry in list)
                    Move(entry);
                break;
            default:
                foreach (var part in StateForm.Short.GetTypeInfo(kept.GetType()).Properties)
                {
                    if (part is { Get: { } get, Set: { } set } && get(kept) is { } value)
                        Move(value, moved => set(kept, moved));
                }
                break;
        }
    }

    private void Move(object value, Action<object> set)
    {
        switch (value)
        {
            case DateTimeOffset time:
                if (time > after)
                    set(time + by);
                break;
            case DateTime time:
                if (time > after.DateTime)
                    set(time + by);
                break;
            case DateOnly day:
                if (day > afterDay)
                    set(day.AddDays(days));
                break;
            default:
                Move(value);
                break;
        }
    }
}
