using System.Numerics;

namespace Engine;

/// <summary>Places children of one size in rows, from the upper left corner on.</summary>
public sealed class GridLayout : Layout
{
    public Vector2 CellSize { get; set; } = new(100);

    public Vector2 Spacing { get; set; }

    /// <summary>The number of cells in a row; 0 leaves it to the width, or to <see cref="Rows"/>.</summary>
    public int Columns { get; set; }

    /// <summary>The number of rows; 0 for as many as are needed.</summary>
    public int Rows { get; set; }

    /// <summary>Where the cells of a grid with fixed columns stand, and where the next ones would; none where a row that isn't full has another place.</summary>
    internal Shelf? Shelf => Columns <= 0 || Alignment != HorizontalAlignment.Left ? null : new Shelf(
        new Vector2(Rect.Area.X + Margin.Left, Rect.Area.Top - Margin.Top), CellSize, Spacing, Columns, CountChildren());

    /// <summary>
    /// The length that the cells need: the height with fixed columns, the width with fixed rows, at least that of one
    /// cell. Of the height, one spacing too many is part on purpose, as scrolling lists end with it.
    /// </summary>
    /// <returns>None when neither columns nor rows are fixed.</returns>
    public float? MeasureCells()
    {
        var count = CountChildren();
        if (Columns > 0)
        {
            var rows = (count + Columns - 1) / Columns;
            return Margin.Top + Margin.Bottom + MathF.Max(CellSize.Y, (CellSize.Y + Spacing.Y) * rows);
        }

        if (Rows <= 0)
            return null;
        var columns = (count + Rows - 1) / Rows;
        return Margin.Left + Margin.Right + MathF.Max(CellSize.X, (CellSize.X + Spacing.X) * columns - Spacing.X);
    }

    /// <summary>Gives the rectangle the length that the cells need, and keeps its other measure.</summary>
    /// <returns>False when neither columns nor rows are fixed: nothing changes then.</returns>
    public bool FitToCells()
    {
        if (MeasureCells() is not { } length)
            return false;
        Rect.Size = Columns > 0 ? Rect.Size with { Y = length } : Rect.Size with { X = length };
        return true;
    }

    public override bool Arrange()
    {
        var before = Rect.Size;
        if (FitsChildren)
            FitToCells();
        var changed = Rect.Size != before;
        var count = CountChildren();
        if (count == 0)
            return changed;

        var step = CellSize + Spacing;
        var room = Rect.Width - Margin.Left - Margin.Right;
        var columns = Columns > 0 ? Columns
            : Rows > 0 ? (count + Rows - 1) / Rows
            : Math.Max(1, (int)((room + Spacing.X + 0.01f) / MathF.Max(1, step.X)));
        var used = new Vector2(Math.Min(columns, count), (count + columns - 1) / columns) * step - Spacing;
        var left = Margin.Left + (room - used.X) * ((int)Alignment / 2f);
        var top = Margin.Top + (Rect.Height - Margin.Top - Margin.Bottom - used.Y) * ((int)VerticalAlignment / 2f);
        var index = 0;
        foreach (var child in Object.ChildList)
        {
            if (!IsPlaced(child))
                continue;
            var rect = child.Rect!;
            if (rect.Size != CellSize)
            {
                rect.Size = CellSize;
                changed = true;
            }

            Place(rect, left + index % columns * step.X, top + index / columns * step.Y);
            index++;
        }

        return changed;
    }
}
