namespace Game;

/// <summary>What a unit did or suffered.</summary>
public enum DeedKind
{
    Appears,
    Attacks,
    Casts,
    Hits,
    Misses,
    Heals,
    Suffers,
    Sheds,
    Rises,
    Dies,
    Leaves,
}
