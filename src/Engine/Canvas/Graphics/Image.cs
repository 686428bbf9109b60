using System.Numerics;

namespace Engine;

/// <summary>Shows a picture in its rectangle.</summary>
public partial class Image : Graphic
{
    private float fillAmount = 1;

    /// <summary>The picture of the template.</summary>
    public Picture? Picture { get; set; }

    /// <summary>Shown in place of <see cref="Picture"/>; none brings that back.</summary>
    public Picture? OverridePicture { get; set; }

    /// <summary>Shows the plain colour where there is no picture, which otherwise shows nothing.</summary>
    public bool IsPlain { get; set; }

    public ImageKind Kind { get; set; }

    public FillWay FillWay { get; set; }

    /// <summary>How much of a filled image is seen, from 0 to 1.</summary>
    public float FillAmount
    {
        get => fillAmount;
        set => fillAmount = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
    }

    /// <summary>Keeps the picture's proportions and leaves the rest of the rectangle empty.</summary>
    public bool KeepsAspect { get; set; }

    /// <summary>The part of the picture to show, from 0 to 1 with its origin at the lower left.</summary>
    public Area Part { get; set; } = new(0, 0, 1, 1);

    /// <summary>The picture that is seen now.</summary>
    public Picture? ShownPicture => StatePicture ?? OverridePicture ?? Picture;

    /// <summary>Gives the rectangle the size of the shown picture; nothing without one.</summary>
    public void SetNativeSize()
    {
        if (ShownPicture is { } picture)
            Rect.Size = new Vector2(picture.Width * Part.Width, picture.Height * Part.Height);
    }

    protected internal override void Paint(IPainter painter, in Matrix3x2 placement, Color tint) => Paint(painter, placement, tint, Rect.Area);

    /// <summary>Draws the picture in another place than the object's rectangle.</summary>
    protected void Paint(IPainter painter, in Matrix3x2 placement, Color tint, Area area)
    {
        var picture = ShownPicture;
        if (picture is null && !IsPlain)
            return;
        if (picture is not null && KeepsAspect)
            area = Fit(area, picture);
        var brush = new Brush(painter, picture, placement, tint, DrawnLook);
        switch (Kind)
        {
            case ImageKind.Tiled when picture is not null:
                PaintTiles(brush, area, picture);
                break;
            case ImageKind.Filled when FillWay >= FillWay.Clockwise:
                PaintAround(brush, area);
                break;
            case ImageKind.Filled:
                PaintBar(brush, area, picture);
                break;
            default:
                PaintStretched(brush, area, picture);
                break;
        }
    }

    private static Area Fit(in Area area, Picture picture)
    {
        var scale = MathF.Min(area.Width / picture.Width, area.Height / picture.Height);
        var (width, height) = (picture.Width * scale, picture.Height * scale);
        return new Area(area.Center.X - width / 2, area.Center.Y - height / 2, width, height);
    }
}
