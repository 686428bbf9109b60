using System.Numerics;
using Engine;

namespace Desktop;

/// <summary>
/// Turns what the canvas toolkit draws into quads of one atlas. Areas are cut off here and not on the graphics card, so
/// that a list inside a window inside a page costs no call of its own.
/// </summary>
internal sealed class CanvasPainter(
    QuadBatch quads, Atlas<uint> atlas, PictureCache pictures, RenderTargets targets, Atlas<byte> glyphAtlas, GlyphCache glyphs) : IPainter
{
    private static readonly Vector2 halfCanvas = new(Screen.CanvasWidth / 2, Screen.CanvasHeight / 2);

    /// <summary>The middle of the white corner that pages have.</summary>
    private static readonly Vector2 whitePoint = new(3f / AtlasPage<uint>.Size);

    private static readonly Area screen = new(-halfCanvas.X, -halfCanvas.Y, Screen.CanvasWidth, Screen.CanvasHeight);

    private static readonly Area everything = new(-1e6f, -1e6f, 2e6f, 2e6f);

    private readonly QuadCorner[] cut = new QuadCorner[16];
    private readonly QuadCorner[] cutNext = new QuadCorner[16];
    private Area clip = everything;
    private float pixelsPerUnit = 1;

    /// <summary>Pixels a unit across and up. A window's sides are whole, and so seldom quite 16:9.</summary>
    private Vector2 grid = Vector2.One;

    private AtlasSpot white;

    /// <summary>True when nothing of the scene is seen between the windows.</summary>
    public bool HidesScene { get; private set; }

    /// <summary>True when a picture that fills the screen is still on its way: what stands on it would stand in the dark.</summary>
    public bool LacksGround { get; private set; }

    /// <summary>From canvas units to the screen.</summary>
    public static Matrix4x4 View { get; } = Matrix4x4.CreateScale(1 / halfCanvas.X, 1 / halfCanvas.Y, 1);

    /// <param name="size">The drawing area's size in pixels.</param>
    public void Begin(Vector2 size)
    {
        grid = size / 2 / halfCanvas;
        pixelsPerUnit = grid.Y;
        clip = everything;
        white = atlas.White;
        HidesScene = LacksGround = false;
    }

    public void Clip(in Area area) => clip = area;

    public void Unclip() => clip = everything;

    public void Draw(Picture? picture, in Matrix3x2 placement, in Area area, in Area part, Color tint, string? look = null)
    {
        if (!TryFind(picture, placement, area.Height / part.Height, out var spot))
        {
            LacksGround |= tint.A >= 1 && picture is { Camera: null } && IsScenery(picture) && FillsScreen(placement, area) && pictures.IsComing(picture);
            return;
        }

        if (spot.IsOpaque && tint.A >= 1 && FillsScreen(placement, area))
            HideAll();
        var color = Pack(tint);
        var grey = look == Looks.Grey ? 1 : 0;
        Add(
            spot,
            Corner(area.X, area.Y, part.X, part.Y, placement),
            Corner(area.X, area.Top, part.X, part.Top, placement),
            Corner(area.Right, area.Top, part.Right, part.Top, placement),
            Corner(area.Right, area.Y, part.Right, part.Y, placement));

        QuadCorner Corner(float x, float y, float u, float v, in Matrix3x2 place) =>
            new(new Vector3(Vector2.Transform(new Vector2(x, y), place), 0), In(spot, new Vector2(u, v)), color, grey);
    }

    public void Draw(Picture? picture, in Matrix3x2 placement, ReadOnlySpan<Corner> triangles, string? look = null)
    {
        if (!TryFind(picture, placement, picture?.Height ?? 1, out var spot))
            return;
        var grey = look == Looks.Grey ? 1 : 0;
        for (var i = 0; i + 2 < triangles.Length; i += 3)
        {
            var last = At(triangles[i + 2], placement);
            Add(spot, At(triangles[i], placement), At(triangles[i + 1], placement), last, last);
        }

        QuadCorner At(in Corner corner, in Matrix3x2 place) => new(
            new Vector3(Vector2.Transform(corner.Position, place), 0), In(spot, corner.PicturePoint), Pack(corner.Color), grey);
    }

    public void Draw(ReadOnlySpan<PlacedGlyph> line, in Matrix3x2 placement, Vector2 origin, in TextPaint paint)
    {
        var scale = new Vector2(placement.M11, placement.M12).Length();
        if (scale <= 0)
            return;
        if (paint.OutlineWidth > 0 && paint.Outline.A > 0)
            DrawLetters(line, placement, origin, paint, scale, paint.OutlineWidth);
        DrawLetters(line, placement, origin, paint, scale, 0);
    }

    private static Vector2 In(in AtlasSpot spot, Vector2 part) =>
        spot.Size == default ? whitePoint : spot.Start + spot.Size * new Vector2(part.X, 1 - part.Y);

    private static uint Pack(Color color)
    {
        var alpha = Math.Clamp(color.A, 0, 1);
        return Part(color.R) | Part(color.G) << 8 | Part(color.B) << 16 | (uint)(alpha * 255 + 0.5f) << 24;

        uint Part(float value) => (uint)(Math.Clamp(value, 0, 1) * alpha * 255 + 0.5f);
    }

    private void DrawLetters(
        ReadOnlySpan<PlacedGlyph> line, in Matrix3x2 placement, Vector2 origin, in TextPaint paint, float scale, float outline)
    {
        // Upright text stands on whole pixels; what turns or is squeezed can't.
        var isUpright = placement is { M12: 0, M21: 0, M11: > 0 } && MathF.Abs(placement.M11 - placement.M22) < 1e-4f;
        var toUnits = 1 / (pixelsPerUnit * scale);
        foreach (var glyph in line)
        {
            var start = Vector2.Transform(origin + new Vector2(glyph.X, 0), placement);
            var pixel = (start + halfCanvas) * grid;
            var letter = glyphs.Find(
                glyph.Rune, glyph.IsBold, glyph.Size * scale * pixelsPerUnit, isUpright ? pixel.X : 0,
                outline * scale * pixelsPerUnit, out var stretch);
            if (letter.IsEmpty)
                continue;

            var (corner, size) = (letter.Corner * stretch, letter.Size * stretch);
            var color = outline > 0 ? paint.Outline with { A = paint.Outline.A * glyph.Color.A } : glyph.Color * paint.Tint;
            var upper = Pack(color);
            var lower = upper;
            if (outline == 0 && paint.Bottom is { } bottom)
            {
                // The colour runs from the top of capitals to the base line, whatever the letter's own height is.
                var capital = glyph.Size * scale * pixelsPerUnit * 0.73f;
                upper = Pack(Color.Between(glyph.Color * bottom, color, Math.Clamp(-corner.Y / capital, 0, 1)));
                lower = Pack(Color.Between(glyph.Color * bottom, color, Math.Clamp((-corner.Y - size.Y) / capital, 0, 1)));
            }

            var spot = glyphAtlas.Use(letter.Place!);
            if (isUpright)
            {
                var place = new Vector2(MathF.Floor(pixel.X) + corner.X, MathF.Round(pixel.Y) - corner.Y) / grid - halfCanvas;
                var extent = size / grid;
                Add(
                    spot,
                    new QuadCorner(new Vector3(place.X, place.Y - extent.Y, 0), In(spot, new Vector2(0, 0)), lower, QuadCorner.IsLetter),
                    new QuadCorner(new Vector3(place.X, place.Y, 0), In(spot, new Vector2(0, 1)), upper, QuadCorner.IsLetter),
                    new QuadCorner(new Vector3(place.X + extent.X, place.Y, 0), In(spot, new Vector2(1, 1)), upper, QuadCorner.IsLetter),
                    new QuadCorner(new Vector3(place.X + extent.X, place.Y - extent.Y, 0), In(spot, new Vector2(1, 0)), lower, QuadCorner.IsLetter));
                continue;
            }

            var (left, top) = (origin.X + glyph.X + corner.X * toUnits, origin.Y - corner.Y * toUnits);
            var (right, low) = (left + size.X * toUnits, top - size.Y * toUnits);
            Add(
                spot,
                Turned(left, low, new Vector2(0, 0), lower, placement),
                Turned(left, top, new Vector2(0, 1), upper, placement),
                Turned(right, top, new Vector2(1, 1), upper, placement),
                Turned(right, low, new Vector2(1, 0), lower, placement));

            QuadCorner Turned(float x, float y, Vector2 part, uint shade, in Matrix3x2 place) =>
                new(new Vector3(Vector2.Transform(new Vector2(x, y), place), 0), In(spot, part), shade, QuadCorner.IsLetter);
        }
    }

    /// <summary>Small ones that fill the screen only shade what is seen there.</summary>
    private static bool IsScenery(Picture picture) => picture.Height * 2 >= Screen.CanvasHeight;

    private bool FillsScreen(in Matrix3x2 placement, in Area area)
    {
        var corner = Vector2.Transform(new Vector2(area.X, area.Y), placement);
        var size = Vector2.Transform(new Vector2(area.Right, area.Top), placement) - corner;
        return placement is { M12: 0, M21: 0 } && new Area(corner.X, corner.Y, size.X, size.Y).Common(clip).Common(screen) == screen;
    }

    /// <summary>Leaves out what was drawn so far: whole pages may lie below one that fills the screen.</summary>
    private void HideAll()
    {
        quads.Clear();
        targets.Clear();
        HidesScene = true;
        LacksGround = false;
    }

    private bool TryFind(Picture? picture, in Matrix3x2 placement, float height, out AtlasSpot spot)
    {
        if (picture is null)
        {
            // Every page has white in its corner, so a plain colour never breaks a batch.
            spot = white;
            return true;
        }

        var pixels = height * new Vector2(placement.M21, placement.M22).Length() * pixelsPerUnit;
        spot = picture.Camera is { } camera ? targets.Find(camera, pixels) : pictures.Find(picture, pixels);
        return spot.IsValid;
    }

    private void Add(in AtlasSpot from, in QuadCorner a, in QuadCorner b, in QuadCorner c, in QuadCorner d)
    {
        var low = Vector3.Min(Vector3.Min(a.Position, b.Position), Vector3.Min(c.Position, d.Position));
        var high = Vector3.Max(Vector3.Max(a.Position, b.Position), Vector3.Max(c.Position, d.Position));
        if (high.X <= clip.X || high.Y <= clip.Y || low.X >= clip.Right || low.Y >= clip.Top)
            return;
        if (from.HasWhite)
            white = new AtlasSpot(from.Texture, default, default, HasWhite: true, IsOpaque: true);
        if (low.X >= clip.X && low.Y >= clip.Y && high.X <= clip.Right && high.Y <= clip.Top)
        {
            var quad = quads.Add(from.Texture);
            (quad[0], quad[1], quad[2], quad[3]) = (a, b, c, d);
            return;
        }

        (cut[0], cut[1], cut[2], cut[3]) = (a, b, c, d);
        var count = Cut(4, 0, clip.X, 1);
        count = Cut(count, 0, clip.Right, -1);
        count = Cut(count, 1, clip.Y, 1);
        count = Cut(count, 1, clip.Top, -1);
        for (var i = 1; i + 1 < count; i += 2)
        {
            var quad = quads.Add(from.Texture);
            (quad[0], quad[1], quad[2], quad[3]) = (cut[0], cut[i], cut[i + 1], cut[Math.Min(i + 2, count - 1)]);
        }
    }

    /// <summary>Keeps the part of the shape on one side of a line.</summary>
    /// <param name="axis">0 for an upright line, 1 for a level one.</param>
    /// <param name="side">1 keeps what lies beyond the edge, −1 what lies before it.</param>
    /// <returns>The number of corners left.</returns>
    private int Cut(int count, int axis, float edge, int side)
    {
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var (from, to) = (cut[i], cut[(i + 1) % count]);
            var (start, end) = ((from.Position[axis] - edge) * side, (to.Position[axis] - edge) * side);
            if (start >= 0)
                cutNext[kept++] = from;
            if (start >= 0 != end >= 0)
                cutNext[kept++] = Between(from, to, start / (start - end));
        }

        cutNext.AsSpan(0, kept).CopyTo(cut);
        return kept;
    }

    private static QuadCorner Between(in QuadCorner from, in QuadCorner to, float share)
    {
        var color = 0u;
        for (var shift = 0; from.Color != to.Color && shift < 32; shift += 8)
            color |= (uint)float.Lerp(from.Color >> shift & 255, to.Color >> shift & 255, share) << shift;
        return new QuadCorner(
            Vector3.Lerp(from.Position, to.Position, share), Vector2.Lerp(from.Point, to.Point, share),
            from.Color == to.Color ? from.Color : color, from.Grey);
    }
}
