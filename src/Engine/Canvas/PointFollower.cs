using System.Numerics;

namespace Engine;

/// <summary>
/// Keeps an object of the canvas over an object of the scene, such as a life bar over its unit. While drawing it
/// follows the pose that is drawn, not the one of the last step.
/// </summary>
public sealed class PointFollower : Component
{
    /// <summary>None leaves the object where it is; one that is switched off hides it.</summary>
    public SceneObject? Target { get; set; }

    /// <summary>Added to the target's place, in the scene's units.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>Added on the canvas.</summary>
    public Vector2 CanvasOffset { get; set; }

    /// <summary>The point of the canvas at the last frame; none while it can't be seen.</summary>
    internal Vector2? Point { get; private set; }

    internal override void OnAttach() => Rect.Of(Object).Follower = this;

    protected internal override void OnEnable() => Runtime.Single<CanvasRoot>().Add(this);

    protected internal override void OnDisable() => Runtime.Single<CanvasRoot>().Remove(this);

    /// <summary>Moves the object to where the target is now.</summary>
    internal void Settle(Camera? camera)
    {
        if (!Target.Exists())
            return;
        Point = camera is null || !Target.IsActive ? null : Project(camera, Target.Position, camera.Object.WorldPose);
        if (Point is not { } point)
            return;
        var above = Object.Parent?.Rect is { } parent ? parent.PointFromCanvas(point) : point;
        Object.LocalPosition = new Vector3(above, Object.LocalPosition.Z);
    }

    /// <summary>How far the target is from where it was at the last frame, at a moment that may lie between two steps.</summary>
    internal Vector2 ShiftAt(Camera? camera, double time) =>
        Point is { } point && camera is not null && Target.Exists() &&
        Project(camera, Target.DrawnPose(time).Position, camera.Object.DrawnPose(time)) is { } drawn
            ? drawn - point
            : Vector2.Zero;

    private Vector2? Project(Camera camera, Vector3 position, in Pose eye)
    {
        var view = camera.ToView(position + Offset, eye);
        return view.Z <= 0
            ? null
            : new Vector2((view.X - 0.5f) * Screen.CanvasWidth, (view.Y - 0.5f) * Screen.CanvasHeight) + CanvasOffset;
    }
}
