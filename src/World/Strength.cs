using ClientCore;

namespace World;

/// <summary>What a hero gains beside the own values and what is worn.</summary>
public sealed class Strength
{
    /// <summary>In ten thousandths: of the hero's own life, attack and defences, and of a whole for chances and their like.</summary>
    public Dictionary<MagicAttribute, int> Shares { get; } = [];

    /// <summary>Points, as equipment gives them.</summary>
    public Dictionary<MagicAttribute, int> Points { get; } = [];

    /// <summary>Skills beside the hero's own, which act by themselves.</summary>
    public List<int> Skills { get; } = [];

    /// <summary>Adds as much to life, attack and both defences.</summary>
    public void AddToAll(int share)
    {
        foreach (var kind in HeroBook.MainValues)
            AddShare(kind, share);
    }

    public void AddShare(MagicAttribute kind, int share) => Shares[kind] = Shares.GetValueOrDefault(kind) + share;

    public void AddShares(IEnumerable<KeyValuePair<MagicAttribute, int>> shares)
    {
        foreach ((var kind, var share) in shares)
            AddShare(kind, share);
    }

    public void AddPoints(IEnumerable<KeyValuePair<MagicAttribute, int>> points)
    {
        foreach ((var kind, var value) in points)
            Points[kind] = Points.GetValueOrDefault(kind) + value;
    }
}
