using System.Numerics;

namespace Engine;

/// <summary>
/// Places the active children of its object, in order, at the end of every frame. Children whose rectangle is
/// <see cref="Rect.IsFree"/> stay where they are.
/// </summary>
public abstract class Layout : Component
{
    /// <summary>The space between the rectangle's edge and the children.</summary>
    public (float Left, float Bottom, float Right, float Top) Margin { get; set; }

    /// <summary>Where the children stand when they need less than the rectangle.</summary>
    public HorizontalAlignment Alignment { get; set; }

    /// <inheritdoc cref="Alignment"/>
    public VerticalAlignment VerticalAlignment { get; set; }

    /// <summary>Gives the rectangle the length that its children need.</summary>
    public bool FitsChildren { get; set; }

    protected Rect Rect => Object.Rect!;

    /// <summary>Places the children now, for whoever needs their places in the same call.</summary>
    /// <returns>True when a size changed.</returns>
    public abstract bool Arrange();

    internal override void OnAttach() => Rect.Of(Object).Layout = this;

    /// <summary>The number of children that take part.</summary>
    protected int CountChildren()
    {
        var count = 0;
        foreach (var child in Object.ChildList)
        {
            if (IsPlaced(child))
                count++;
        }

        return count;
    }

    protected static bool IsPlaced(SceneObject child) =>
        child is { IsSwitchedOn: true, IsDestroyed: false, Rect.IsFree: false };

    /// <summary>Puts the upper left corner of a child at a point, counted from the rectangle's upper left corner.</summary>
    protected void Place(Rect child, float right, float down)
    {
        var area = Rect.Area;
        var scale = child.Object.LocalScale;
        var place = new Vector3(
            area.X + right + child.Pivot.X * child.Width * scale.X,
            area.Top - down - (1 - child.Pivot.Y) * child.Height * scale.Y,
            child.Object.LocalPosition.Z);
        if (Vector3.DistanceSquared(place, child.Object.LocalPosition) > 1e-6f)
            child.Object.LocalPosition = place;
    }
}
