using Game;

namespace Bench;

/// <summary>What a hero did in a fight.</summary>
public sealed class HeroDeeds
{
    public int Blows { get; private set; }

    public int Casts { get; private set; }

    public double Damage { get; private set; }

    /// <summary>What he gave back to others and to himself.</summary>
    public double Healing { get; private set; }

    internal void Note(in Deed deed)
    {
        Blows += deed.Kind == DeedKind.Attacks ? 1 : 0;
        Casts += deed.Kind == DeedKind.Casts ? 1 : 0;
        Damage += deed.Kind == DeedKind.Hits ? deed.Amount : 0;
        Healing += deed.Kind == DeedKind.Heals ? deed.Amount : 0;
    }
}
