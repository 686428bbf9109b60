namespace Game;

/// <summary>Numbers that each hold until a time.</summary>
public sealed class ModifierList
{
    private readonly List<(float EndTime, float Value)> entries = [];

    public int Count => entries.Count;

    /// <summary>1 without entries.</summary>
    public float Product
    {
        get
        {
            var product = 1f;
            foreach (var (_, value) in entries)
                product *= value;
            return product;
        }
    }

    public float Sum
    {
        get
        {
            var sum = 0f;
            foreach (var (_, value) in entries)
                sum += value;
            return sum;
        }
    }

    /// <summary>How many different times entries end at.</summary>
    public int EndTimeCount => entries.Select(static e => e.EndTime).Distinct().Count();

    public void Add(float endTime, float value) => entries.Add((endTime, value));

    /// <summary>Adds a number in place of those that end at the same time.</summary>
    public void Replace(float endTime, float value)
    {
        RemoveAt(endTime);
        Add(endTime, value);
    }

    public void RemoveAt(float endTime) => entries.RemoveAll(e => e.EndTime == endTime);

    public void Clear() => entries.Clear();

    /// <returns>True when something had run out.</returns>
    internal bool Expire(float now)
    {
        var removed = false;
        for (var i = entries.Count - 1; i >= 0; i--)
        {
            if (entries[i].EndTime >= now)
                continue;
            entries.RemoveAt(i);
            removed = true;
        }

        return removed;
    }

    internal void Shorten(float percent, float now)
    {
        entries.RemoveAll(e => e.EndTime - now <= 0.4f);
        for (var i = 0; i < entries.Count; i++)
            entries[i] = entries[i] with { EndTime = now + (entries[i].EndTime - now) * (1 - percent / 10000) };
    }
}
