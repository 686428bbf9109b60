using Engine;

namespace Game;

/// <summary>A picture that lets the pointer through to what lies behind.</summary>
public sealed class IgnoreClickImage : Image
{
    public IgnoreClickImage() => TakesHits = false;
}
