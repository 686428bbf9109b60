using System.Numerics;

namespace Engine;

/// <summary>
/// The place of an object on a canvas: a rectangle that hangs on its parent's by two anchors. Positions and sizes are
/// canvas units, x to the right and y upwards.
/// </summary>
/// <remarks>
/// The object's local position is the place of the pivot as seen from the parent's pivot, and stays usable beside
/// <see cref="Position"/>: whoever sets one moves the other.
/// </remarks>
public sealed class Rect : Component
{
    private Vector2 anchorMin = new(0.5f);
    private Vector2 anchorMax = new(0.5f);
    private Vector2 pivot = new(0.5f);
    private Vector2 sizeOffset = new(100);
    private Vector2 size = new(100);
    [Kept] private Vector2 anchorPoint;

    /// <summary>The lower left anchor, in shares of the parent's rectangle.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => SetAnchors(value, anchorMax);
    }

    /// <summary>The upper right anchor. Where it differs from the lower left one, the size follows the parent's.</summary>
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => SetAnchors(anchorMin, value);
    }

    /// <summary>The point that is placed, turned about and scaled about, in shares of the own rectangle.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            if (pivot == value)
                return;
            var position = Position;
            var before = Area;
            pivot = value;
            Arrange(position, before);
        }
    }

    /// <summary>Where the pivot is, counted from the anchors.</summary>
    public Vector2 Position
    {
        get => LocalPoint - anchorPoint;
        set => LocalPoint = anchorPoint + value;
    }

    /// <summary>How much larger the rectangle is than the distance of its anchors; with both in one place, its size.</summary>
    public Vector2 SizeOffset
    {
        get => sizeOffset;
        set
        {
            if (sizeOffset == value || !float.IsFinite(value.X + value.Y))
                return;
            var position = Position;
            sizeOffset = value;
            Arrange(position, Area);
        }
    }

    /// <summary>The width and height.</summary>
    public Vector2 Size
    {
        get => size;
        set => SizeOffset += value - size;
    }

    public float Width
    {
        get => size.X;
        set => Size = size with { X = value };
    }

    public float Height
    {
        get => size.Y;
        set => Size = size with { Y = value };
    }

    /// <summary>True for a child that a layout leaves alone, such as a background.</summary>
    public bool IsFree { get; set; }

    /// <summary>The rectangle as seen from its own pivot.</summary>
    public Area Area => new(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);

    /// <summary>The scale of the object, the same on both axes when set.</summary>
    public float Scale
    {
        get => Object.LocalScale.X;
        set => Object.LocalScale = new Vector3(value);
    }

    /// <summary>The way from this rectangle's own units to the canvas.</summary>
    public Matrix3x2 ToCanvas
    {
        get
        {
            var placement = PlacementOf(Object);
            for (var above = Object.Parent; above is not null; above = above.Parent)
                placement *= PlacementOf(above);
            return placement;
        }
    }

    /// <summary>The upright rectangle that it takes on the canvas.</summary>
    public Area OnCanvas => DisplayList.Around(Area, ToCanvas);

    /// <summary>What the object shows.</summary>
    internal Graphic? Graphic { get; set; }

    /// <summary>The parts of the same object that shape all below it.</summary>
    internal Canvas? Canvas { get; set; }

    internal ClipArea? Clip { get; set; }

    internal Fade? Fade { get; set; }

    internal Layout? Layout { get; set; }

    internal PointFollower? Follower { get; set; }

    private Vector2 LocalPoint
    {
        get => new(Object.LocalPosition.X, Object.LocalPosition.Y);
        set => Object.LocalPosition = new Vector3(value, Object.LocalPosition.Z);
    }

    /// <summary>Sets both anchors; position and size keep their numbers and count from the new anchors.</summary>
    public void SetAnchors(Vector2 min, Vector2 max)
    {
        if (anchorMin == min && anchorMax == max)
            return;
        var position = Position;
        (anchorMin, anchorMax) = (min, max);
        Arrange(position, Area);
    }

    /// <summary>Fills the parent's rectangle but for the given margins.</summary>
    public void Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        SetAnchors(Vector2.Zero, Vector2.One);
        SizeOffset = new Vector2(-left - right, -bottom - top);
        Position = new Vector2(
            left * (1 - pivot.X) - right * pivot.X,
            bottom * (1 - pivot.Y) - top * pivot.Y);
    }

    /// <summary>From a point of this rectangle, seen from its pivot, to the canvas.</summary>
    public Vector2 PointToCanvas(Vector2 local) => Vector2.Transform(local, ToCanvas);

    /// <summary>From a point of the canvas into this rectangle, as seen from its pivot.</summary>
    public Vector2 PointFromCanvas(Vector2 point) =>
        Matrix3x2.Invert(ToCanvas, out var inverse) ? Vector2.Transform(point, inverse) : Vector2.Zero;

    /// <summary>True when a point of the canvas lies inside.</summary>
    public bool Holds(Vector2 point) =>
        Matrix3x2.Invert(ToCanvas, out var inverse) && Area.Contains(Vector2.Transform(point, inverse));

    /// <summary>An object's pose, seen from the front, relative to its parent.</summary>
    internal static Matrix3x2 PlacementOf(SceneObject obj)
    {
        var pose = obj.LocalPose;
        if (pose.Rotation.IsIdentity)
            return new Matrix3x2(pose.Scale.X, 0, 0, pose.Scale.Y, pose.Position.X, pose.Position.Y);
        var right = Vector3.Transform(new Vector3(pose.Scale.X, 0, 0), pose.Rotation);
        var up = Vector3.Transform(new Vector3(0, pose.Scale.Y, 0), pose.Rotation);
        return new Matrix3x2(right.X, right.Y, up.X, up.Y, pose.Position.X, pose.Position.Y);
    }

    /// <summary>The rectangle of an object, added when it has none yet.</summary>
    internal static Rect Of(SceneObject obj) => obj.Rect ?? obj.Add<Rect>();

    internal override void OnAttach()
    {
        Object.Rect = this;
        Arrange(Position, Area);
    }

    internal void OnParentChanged(bool keepWorldPose)
    {
        if (keepWorldPose)
        {
            // What is lifted out of its place looks the same there, also when its size hung on the parent's.
            var parent = ParentArea;
            sizeOffset = size - new Vector2(parent.Width, parent.Height) * (anchorMax - anchorMin);
            anchorPoint = AnchorPointIn(parent);
        }
        else
        {
            Arrange(Position, Area);
        }
    }

    private Area ParentArea => Object.Parent?.Rect is { } parent ? parent.Area : default;

    private Vector2 AnchorPointIn(in Area parent) =>
        new Vector2(parent.X, parent.Y) +
        new Vector2(parent.Width, parent.Height) * (anchorMin + (anchorMax - anchorMin) * pivot);

    /// <summary>Settles place and size after a change, and hands it on to the rectangles that hang on this one.</summary>
    private void Arrange(Vector2 position, in Area before)
    {
        var parent = ParentArea;
        anchorPoint = AnchorPointIn(parent);
        size = new Vector2(parent.Width, parent.Height) * (anchorMax - anchorMin) + sizeOffset;
        Position = position;
        if (Area == before)
            return;
        foreach (var child in Object.ChildList)
        {
            if (child.Rect is { } rect)
                rect.Arrange(rect.Position, rect.Area);
        }
    }
}
