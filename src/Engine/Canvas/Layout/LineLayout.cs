/*
 * Arranges children in two passes: the first stretches them if asked and adds up their length, the
 * second sets them down with a pen that moves along the line. Between the two, the rectangle may
 * take on the measured length, so the order of the steps matters.
 */
using System.Numerics;

namespace Engine;

/// <summary>Places children of any size one after the other: from left to right, or from top to bottom.</summary>
public sealed class LineLayout : Layout
{
    public bool IsVertical { get; set; }

    public float Spacing { get; set; }

    /// <summary>Makes every child as broad as the line.</summary>
    public bool StretchesAcross { get; set; }

    public override bool Arrange()
    {
        var changed = false;
        var length = 0f;
        var count = 0;
        var room = Rect.Size - new Vector2(Margin.Left + Margin.Right, Margin.Bottom + Margin.Top);
        foreach (var child in Object.ChildList)
        {
            if (!IsPlaced(child))
                continue;
            var rect = child.Rect!;
            if (StretchesAcross)
            {
                var wanted = IsVertical ? rect.Size with { X = room.X } : rect.Size with { Y = room.Y };
                changed |= wanted != rect.Size;
                rect.Size = wanted;
            }

            var size = SizeOf(child);
            length += IsVertical ? size.Y : size.X;
            count++;
        }

        // Spacing stands only between children; the lower bound keeps an empty line from getting a
        // negative length.
        length += Spacing * Math.Max(0, count - 1);
        if (FitsChildren)
        {
            var wanted = IsVertical
                ? Rect.Size with { Y = length + Margin.Bottom + Margin.Top }
                : Rect.Size with { X = length + Margin.Left + Margin.Right };
            changed |= wanted != Rect.Size;
            Rect.Size = wanted;
            // Fitting changed the size along the line, so the room is measured anew; the old one
            // would shift the pen.
            room = Rect.Size - new Vector2(Margin.Left + Margin.Right, Margin.Bottom + Margin.Top);
        }

        // Half the alignment's value is the share of free room before the first child. In a row
        // with 300 of room, children of 50 and 70 and a spacing of 10 need 130; value 1 starts
        // them at 85 and 145.
        var pen = IsVertical
            ? Margin.Top + (room.Y - length) * ((int)VerticalAlignment / 2f)
            : Margin.Left + (room.X - length) * ((int)Alignment / 2f);
        foreach (var child in Object.ChildList)
        {
            if (!IsPlaced(child))
                continue;
            var size = SizeOf(child);
            if (IsVertical)
                Place(child.Rect!, Margin.Left + (room.X - size.X) * ((int)Alignment / 2f), pen);
            else
                Place(child.Rect!, pen, Margin.Top + (room.Y - size.Y) * ((int)VerticalAlignment / 2f));
            pen += (IsVertical ? size.Y : size.X) + Spacing;
        }

        return changed;
    }

    /// <summary>
    /// Counts the child's scale, as Place does, so that scaled children neither overlap nor leave
    /// gaps.
    /// </summary>
    private static Vector2 SizeOf(SceneObject child) =>
        child.Rect!.Size * new Vector2(child.LocalScale.X, child.LocalScale.Y);
}
