using System.Numerics;

namespace Engine;

/// <summary>A finger or the mouse, as the objects that it touches get to see it.</summary>
public sealed class Pointer
{
    internal Pointer(int id) => Id = id;

    /// <summary>The id of its <see cref="Touch"/>.</summary>
    public int Id { get; }

    /// <summary>In pixels from the lower left corner of the drawing area.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>In canvas units from the centre.</summary>
    public Vector2 CanvasPosition { get; internal set; }

    /// <summary>Where it went down, in canvas units.</summary>
    public Vector2 PressPosition { get; internal set; }

    /// <summary>The way since the event before, in canvas units.</summary>
    public Vector2 Moved { get; internal set; }

    /// <summary>The notches of the wheel, for a scroll.</summary>
    public Vector2 Scroll { get; internal set; }

    /// <summary>True from the start of a drag to its end. A press that became a drag ends with this set.</summary>
    public bool IsDragging { get; internal set; }

    /// <summary>The topmost object under the pointer.</summary>
    public SceneObject? Hit { get; internal set; }

    /// <summary>The object that is dragged, from the begin of the drag until after its end.</summary>
    public SceneObject? DragSource { get; internal set; }

    internal SceneObject? Pressed { get; set; }

    internal SceneObject? ClickTarget { get; set; }

    /// <summary>The object that will be told of a drag if the pointer moves far enough.</summary>
    internal SceneObject? DragTarget { get; set; }

    /// <summary>The objects that the pointer is in, innermost first.</summary>
    internal List<SceneObject> Entered { get; } = [];

    /// <summary>True while it is held down, also when it left what it pressed.</summary>
    public bool IsDown { get; internal set; }
}
