namespace Game;

/// <summary>What many applications of one state add up to: raises and cuts, each until its own time.</summary>
public sealed class ModifierTable
{
    private readonly Dictionary<ModifierKey, float> known = [];

    public ModifierList Buffs { get; } = new();

    public ModifierList Debuffs { get; } = new();

    public bool IsEmpty => Buffs.Count + Debuffs.Count == 0;

    /// <summary>The factor that all entries make together; 1 without any.</summary>
    public float Factor => Buffs.Product + Debuffs.Product - 1;

    /// <summary>The same between a fifth and three times.</summary>
    public float BoundedFactor => Math.Clamp(Factor, 0.2f, 3);

    /// <summary>Adds a factor in place of those that end at the same time. 1 adds nothing.</summary>
    public void Set(float endTime, float factor)
    {
        if (factor > 1)
            Buffs.Replace(endTime, factor);
        else if (factor < 1)
            Debuffs.Replace(endTime, factor);
    }

    /// <summary>Forgets what was added under the same key before, with all that ends at the same time as that.</summary>
    public void Renew(ModifierKey key, float endTime)
    {
        if (known.TryGetValue(key, out var earlier))
        {
            Buffs.RemoveAt(earlier);
            Debuffs.RemoveAt(earlier);
        }

        known[key] = endTime;
    }

    /// <summary>Lets a later renewal find what was added under a new key.</summary>
    public void Note(ModifierKey key, float endTime) => known.TryAdd(key, endTime);

    /// <returns>True when something had run out.</returns>
    public bool Expire(float now) => Buffs.Expire(now) | Debuffs.Expire(now);

    /// <summary>Takes that part, per 10,000, of the time that each raise has left. What has hardly any left ends.</summary>
    public void ShortenBuffs(float percent, float now) => Buffs.Shorten(percent, now);
}
