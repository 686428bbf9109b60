using System.Numerics;

namespace Engine;

/// <summary>
/// Shows where a scrolling list has room left, as far as its view reaches, so that a short one looks like a shelf and not
/// like a gap. An empty list shows nothing: its window says why.
/// </summary>
internal sealed class FreePlaces : Image
{
    protected internal override void Paint(IPainter painter, in Matrix3x2 placement, Color tint)
    {
        if (Object.Get<ScrollView>() is not { Shelf: { Taken: > 0, Size.Y: > 0 } shelf, Content.Object.LocalPosition: var way })
            return;
        var content = Matrix3x2.CreateTranslation(way.X, way.Y) * placement;
        for (var place = shelf.Taken; shelf[place] is var area && area.Y + way.Y >= Rect.Area.Y; place++)
            Paint(painter, content, tint, area);
    }
}
