namespace Engine;

/// <summary>The outlines that effects are made of.</summary>
public enum EffectShape
{
    /// <summary>A light without an edge.</summary>
    Soft,

    /// <summary>A clear disc.</summary>
    Disc,

    /// <summary>A bright streak, pointed at both ends.</summary>
    Spark,

    /// <summary>A flare with four rays.</summary>
    Star,

    /// <summary>A thin circle that fades inwards.</summary>
    Ring,

    /// <summary>A cloud with a lumpy edge.</summary>
    Puff,

    /// <summary>A tongue of fire, its tip upwards.</summary>
    Flame,

    /// <summary>A splinter with clear edges.</summary>
    Shard,

    /// <summary>A ribbon whose outer edge is sharp and bright.</summary>
    Blade,

    /// <summary>A ribbon that is brightest in the middle.</summary>
    Ray,

    /// <summary>The upper half of a disc with a bright edge.</summary>
    Half,

    /// <summary>A slim arrow that points upwards.</summary>
    Arrow,

    /// <summary>A thin line around such an arrow, where it is 1.15 times as large.</summary>
    ArrowRim,

    /// <summary>A square with a bright edge.</summary>
    Square,

    /// <summary>Its tip downwards.</summary>
    Heart,

    /// <summary>Seen from the front, its wings spread.</summary>
    Bat,

    /// <summary>Pointed above and below, with a vein.</summary>
    Leaf,

    /// <summary>A plain square, such as a page or a splinter of stone.</summary>
    Sheet,
}
