/*
 * Breaks a rectangle and its picture into draw calls: as repeated tiles, stretched with fixed
 * borders, as a partly filled bar or as a sector around the centre. Each way sends its pieces
 * through a Brush, which holds what they have in common and drops or trims rectangles before they
 * reach the painter. The bar is the stretched way with a Seen area set on a copy of the brush.
 * Heights grow upward, in the rectangle as in the picture's 0 to 1 shares.
 */
using System.Numerics;

namespace Engine;

public partial class Image
{
    private const int MostTiles = 4096;

    private static void PaintTiles(in Brush brush, in Area area, Picture picture)
    {
        var (width, height) = (MathF.Max(1, picture.Width), MathF.Max(1, picture.Height));
        // Above this count the picture is stretched once over the whole area, so that a tiny
        // picture in a large rectangle cannot cause a flood of draw calls.
        if (area.Width / width * (area.Height / height) > MostTiles)
        {
            brush.Draw(area, new Area(0, 0, 1, 1));
            return;
        }

        // Rows start at the top edge and go down; the 0.01 keeps rounding from adding a sliver of
        // a tile.
        for (var top = area.Top; top > area.Y + 0.01f; top -= height)
        {
            var tall = MathF.Min(height, top - area.Y);
            for (var x = area.X; x < area.Right - 0.01f; x += width)
            {
                var wide = MathF.Min(width, area.Right - x);
                // A cut tile keeps its top left part. In an area 70 high with tiles of 32, the
                // last row is 6 high and shows the picture from 0.8125 up to 1.
                brush.Draw(new Area(x, top - tall, wide, tall), new Area(0, 1 - tall / height, wide / width, tall / height));
            }
        }
    }

    private void PaintStretched(in Brush brush, in Area area, Picture? picture)
    {
        if (picture is null || picture.Border == default)
        {
            brush.Draw(area, Part);
            return;
        }

        // The borders keep their size, unless the rectangle is too small for both.
        var border = picture.Border;
        // Borders of 20 and 20 in a width of 30 give 0.75, so each becomes 15 wide and the middle
        // column is left empty, which the brush skips. The shares in u and v stay unshrunk, so
        // borders are squeezed, not cut. The inner Max avoids dividing by zero without borders.
        var shrinkX = MathF.Min(1, area.Width / MathF.Max(1, border.Left + border.Right));
        var shrinkY = MathF.Min(1, area.Height / MathF.Max(1, border.Bottom + border.Top));
        ReadOnlySpan<float> x = [area.X, area.X + border.Left * shrinkX, area.Right - border.Right * shrinkX, area.Right];
        ReadOnlySpan<float> y = [area.Y, area.Y + border.Bottom * shrinkY, area.Top - border.Top * shrinkY, area.Top];
        ReadOnlySpan<float> u = [0, border.Left / picture.Width, 1 - border.Right / picture.Width, 1];
        ReadOnlySpan<float> v = [0, border.Bottom / picture.Height, 1 - border.Top / picture.Height, 1];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                brush.Draw(
                    new Area(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]),
                    new Area(u[column], v[row], u[column + 1] - u[column], v[row + 1] - v[row]));
            }
        }
    }

    /// <summary>Draws the whole picture as far as it is filled, so that a bar begins the same however little it holds.</summary>
    private void PaintBar(in Brush brush, in Area area, Picture? picture)
    {
        var (left, bottom, right, top) = (0f, 0f, 1f, 1f);
        switch (FillWay)
        {
            case FillWay.Right:
                right = fillAmount;
                break;
            case FillWay.Left:
                left = 1 - fillAmount;
                break;
            case FillWay.Up:
                top = fillAmount;
                break;
            case FillWay.Down:
                bottom = 1 - fillAmount;
                break;
        }

        // The area itself stays whole and only Seen shrinks: a bar 200 wide, filled to the right
        // by 0.25, shows the first 50 units of the full layout, borders included.
        var seen = new Area(
            area.X + area.Width * left,
            area.Y + area.Height * bottom,
            area.Width * (right - left),
            area.Height * (top - bottom));
        PaintStretched(brush with { Seen = seen }, area, picture);
    }

    /// <summary>Draws a sector: triangles from the centre to the corners of the rectangle that the sweep passes.</summary>
    private void PaintAround(in Brush brush, in Area area)
    {
        if (fillAmount <= 0)
            return;
        if (fillAmount >= 1)
        {
            brush.Draw(area, Part);
            return;
        }

        // A sweep is split at 1/8, 3/8, 5/8 and 7/8, so it has at most five triangles, or 15
        // corners.
        Span<Corner> corners = stackalloc Corner[18];
        var count = 0;
        var from = 0f;
        while (from < fillAmount - 1e-5f)
        {
            // Corners of the rectangle lie at odd eighths of the way around.
            var next = MathF.Min(fillAmount, (MathF.Floor(from * 4 + 0.5f + 1e-4f) + 0.5f) / 4);
            corners[count++] = At(new Vector2(0.5f), area, brush.Tint);
            corners[count++] = At(OnEdge(from), area, brush.Tint);
            corners[count++] = At(OnEdge(next), area, brush.Tint);
            from = next;
        }

        brush.Draw(corners[..count]);
    }

    /// <summary>
    /// Dividing by the larger of sine and cosine pushes the point from a circle out to the edge of
    /// the unit square. Turn 0 gives (0.5, 1), and 0.125 clockwise gives the corner (1, 1),
    /// whatever the rectangle's proportions.
    /// </summary>
    private Vector2 OnEdge(float turn)
    {
        var (sine, cosine) = MathF.SinCos(turn * MathF.Tau);
        var reach = 0.5f / MathF.Max(MathF.Abs(sine), MathF.Abs(cosine));
        return new Vector2(0.5f + (FillWay == FillWay.Clockwise ? sine : -sine) * reach, 0.5f + cosine * reach);
    }

    /// <summary>
    /// One share places the corner in both the rectangle and Part, so the picture stays still as
    /// the sector grows.
    /// </summary>
    private Corner At(Vector2 share, in Area area, Color tint) => new(
        new Vector2(area.X, area.Y) + share * new Vector2(area.Width, area.Height),
        new Vector2(Part.X, Part.Y) + share * new Vector2(Part.Width, Part.Height),
        tint);

    private readonly record struct Brush(IPainter Painter, Picture? Picture, Matrix3x2 Placement, Color Tint, string? Look)
    {
        /// <summary>Where anything is drawn; none for everywhere.</summary>
        public Area? Seen { get; init; }

        public void Draw(in Area area, in Area part)
        {
            if (area.Width <= 0 || area.Height <= 0)
                return;
            if (Seen is not { } seen)
            {
                Painter.Draw(Picture, Placement, area, part, Tint, Look);
                return;
            }

            var shown = area.Common(seen);
            if (shown.Width <= 0 || shown.Height <= 0)
                return;
            // Trims the picture by the same shares as the area: of a piece 100 wide, showing 25 to
            // 75 takes the middle half of its part.
            var (across, up) = (part.Width / area.Width, part.Height / area.Height);
            var shownPart = new Area(
                part.X + (shown.X - area.X) * across, part.Y + (shown.Y - area.Y) * up, shown.Width * across, shown.Height * up);
            Painter.Draw(Picture, Placement, shown, shownPart, Tint, Look);
        }

        /// <summary>
        /// Seen does not act on triangles.
        /// </summary>
        public void Draw(ReadOnlySpan<Corner> triangles) => Painter.Draw(Picture, Placement, triangles, Look);
    }
}
