namespace Engine;

/// <summary>The small things that lie flat in the surface of a ground.</summary>
internal enum GroundMarks
{
    None,
    Blades,
    Pebbles,
    Leaves,
    Shells,

    /// <summary>Light on water.</summary>
    Glints,
}
