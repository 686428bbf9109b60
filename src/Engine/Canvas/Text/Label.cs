using System.Numerics;

namespace Engine;

/// <summary>
/// Shows a text. <c>&lt;color=…&gt;</c> and <c>&lt;size=…&gt;</c> change parts of it. Its measures are right in the
/// same call that sets the text.
/// </summary>
public class Label : Graphic
{
    private readonly TextLayout layout = new();
    private (string Text, TextStyle Style, float Width) laidOut = ("", default, 0);
    private (string Text, TextStyle Style, Vector2 Room) fitted;
    private bool isLaidOutGrey;
    private float fittedSize;
    private Color laidOutColor;
    private string text = "";

    /// <summary>Makes a label that lets the pointer through to what it is written on.</summary>
    public Label() => TakesHits = false;

    /// <summary>The text with its tags.</summary>
    public string Text
    {
        get => text;
        set => text = value ?? "";
    }

    /// <summary>The height of the letters in canvas units.</summary>
    public float FontSize { get; set; } = 24;

    public bool IsBold { get; set; }

    /// <summary>The distance of two lines as a share of the usual one.</summary>
    public float LineSpacing { get; set; } = 1;

    /// <summary>Reads tags in the text; off for what players write.</summary>
    public bool HasTags { get; set; } = true;

    public HorizontalAlignment Alignment { get; set; }

    public VerticalAlignment VerticalAlignment { get; set; }

    /// <summary>Breaks lines at the rectangle's width; otherwise they go on beyond it.</summary>
    public bool Wraps { get; set; } = true;

    /// <summary>Leaves out the lines that reach below the rectangle, but for the first.</summary>
    public bool CutsOff { get; set; }

    /// <summary>Shrinks the letters down to this size until the text fits its rectangle; 0 never does.</summary>
    public float SmallestFontSize { get; set; }

    /// <summary>Lets the rectangle follow the text.</summary>
    public TextFit Fit { get; set; }

    /// <summary>The width of the outline around the letters; 0 for none.</summary>
    public float OutlineWidth { get; set; }

    public Color OutlineColor { get; set; } = Color.Black;

    /// <summary>The width that the text takes when no line is broken.</summary>
    public float PreferredWidth => LayOut(FontSize, float.PositiveInfinity).Width;

    /// <summary>The height that the text takes in the rectangle's width.</summary>
    public float PreferredHeight => LayOut(FontSize, BreakWidth).Height;

    internal override bool ReachesOut => true;

    internal override Area Ink
    {
        get
        {
            var area = Rect.Area;
            var shown = LayOutToShow();
            return new Area(LeftOf(shown.Width, area), TopIn(area, shown) - shown.Height, shown.Width, shown.Height);
        }
    }

    internal override Area Bounds
    {
        get
        {
            var area = Rect.Area;
            var shown = LayOutToShow();
            var (left, top) = (LeftOf(shown.Width, area), TopIn(area, shown));
            var x = MathF.Min(area.X, left) - OutlineWidth;
            var y = MathF.Min(area.Y, top - shown.Height) - OutlineWidth;
            return new Area(
                x,
                y,
                MathF.Max(area.Right, left + shown.Width) + OutlineWidth - x,
                MathF.Max(area.Top, top) + OutlineWidth - y);
        }
    }

    /// <summary>The room that the text takes as it is shown, which may be more than it has.</summary>
    public Vector2 ShownSize => LayOutToShow().Size;

    private float BreakWidth => Wraps && !Fit.HasFlag(TextFit.Width) ? Rect.Width : float.PositiveInfinity;

    private TextStyle Style => new(FontSize, IsBold, LineSpacing, HasTags);

    /// <summary>
    /// A text as it will read in a label with tags, whatever it holds. What players write goes through this before it
    /// joins a text of ours.
    /// </summary>
    public static string Plain(string text) => text.Replace("<", "<<b></b>");

    /// <summary>Sets the rectangle's size by the text at once, as <see cref="Fit"/> says; every frame does the same.</summary>
    public void FitToText()
    {
        var size = Rect.Size;
        if (Fit.HasFlag(TextFit.Width))
            size.X = MathF.Ceiling(PreferredWidth);
        if (Fit.HasFlag(TextFit.Height))
            size.Y = MathF.Ceiling(PreferredHeight);
        Rect.Size = size;
    }

    protected internal override void Paint(IPainter painter, in Matrix3x2 placement, Color tint)
    {
        var shown = LayOutToShow();
        if (shown.Lines.Count == 0)
            return;
        var area = Rect.Area;
        var top = TopIn(area, shown);

        // The letters carry the label's own colour; the paint adds only what fades or darkens the whole object.
        var shade = StateTint.WithAlpha(Color.A > 0 ? tint.A / Color.A : 0);
        var gradient = Object.Get<Gradient>() is { IsEnabled: true } found ? found : null;
        var paint = new TextPaint(
            gradient is null ? shade : shade * gradient.topColor,
            OutlineWidth,
            OutlineColor.WithAlpha(OutlineColor.A * tint.A),
            gradient is null ? null : shade * gradient.bottomColor);
        for (var i = 0; i < shown.Lines.Count; i++)
        {
            var line = shown.Lines[i];
            if (CutsOff && i > 0 && top - line.Bottom < area.Y - 0.5f)
                break;
            painter.Draw(
                shown.GlyphsOf(line), placement, new Vector2(LeftOf(line.Width, area), top - line.BaseLine), paint);
        }
    }

    internal float LeftOf(float width, in Area area) => Alignment switch
    {
        HorizontalAlignment.Left => area.X,
        HorizontalAlignment.Center => area.Center.X - width / 2,
        _ => area.Right - width,
    };

    internal float TopIn(in Area area, TextLayout shown) => VerticalAlignment switch
    {
        VerticalAlignment.Top => area.Top,
        VerticalAlignment.Middle => area.Center.Y + shown.Height / 2,
        _ => area.Y + shown.Height,
    };

    /// <summary>Lays out in the size that is shown: the set one, or the largest smaller one that fits.</summary>
    internal TextLayout LayOutToShow()
    {
        if (SmallestFontSize <= 0 || SmallestFontSize >= FontSize)
            return LayOut(FontSize, BreakWidth);
        var key = (text, Style, Rect.Size);
        if (key == fitted)
            return LayOut(fittedSize, BreakWidth);

        var (low, high) = ((int)SmallestFontSize, (int)FontSize);
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            var tried = LayOut(middle, BreakWidth);
            if (tried.Width <= Rect.Width + 0.01f && tried.Height <= Rect.Height + 0.01f)
                low = middle;
            else
                high = middle - 1;
        }

        (fitted, fittedSize) = (key, low);
        return LayOut(low, BreakWidth);
    }

    private TextLayout LayOut(float size, float width)
    {
        var key = (text, Style with { Size = size }, width);
        var isGrey = DrawnLook == Looks.Grey;
        if (key != laidOut)
            layout.Arrange(text, key.Item2, width);
        if (key != laidOut || Color != laidOutColor || isGrey != isLaidOutGrey)
            layout.Paint(Color, CanvasRoot.Current.LeastBrightness, isGrey);
        (laidOut, laidOutColor, isLaidOutGrey) = (key, Color, isGrey);
        return layout;
    }
}
