using System.Numerics;

namespace Engine;

/// <summary>Catches the pointer without showing anything.</summary>
public sealed class HitArea : Graphic
{
    protected internal override void Paint(IPainter painter, in Matrix3x2 placement, Color tint)
    {
    }
}
