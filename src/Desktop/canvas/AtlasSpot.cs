using System.Numerics;

namespace Desktop;

/// <summary>Where a picture lies in an atlas.</summary>
/// <param name="Start">The upper left corner in the texture, from 0 to 1.</param>
/// <param name="Size">In shares of the texture.</param>
internal readonly record struct AtlasSpot(AtlasPage Page, int Round, Vector2 Start, Vector2 Size)
{
    public bool IsValid => Page is not null && Page.Round == Round;
}
