namespace Game;

/// <summary>Whom a search wants, as seen from a side.</summary>
public enum TargetKind
{
    Everyone,
    Enemies,

    /// <summary>Everyone who is no enemy.</summary>
    Friends,

    /// <summary>Things of the scene that can be broken, whole or not.</summary>
    Wrecks,
}
