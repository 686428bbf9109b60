using System.Numerics;

namespace Engine;

/// <summary>
/// Moves a content that is larger than its own rectangle: by dragging, with inertia and elastic ends, and by the
/// wheel. It runs in real time, so that it works while the game stands still.
/// </summary>
public class ScrollView : Component, IDrag, IScroll
{
    private const float WheelStep = 90;
    private const float ShareOfWheelPerFrame = 0.4f;
    private const float SpringTime = 0.1f;
    private const float SpeedKeptPerSecond = 0.135f;

    private Rect? content;
    private Vector2 velocity;
    private Vector2 wheelRest;
    private Vector2 dragStart;
    private Vector2 contentStart;
    private Vector2 last;

    /// <summary>Raised after the content moved, with <see cref="NormalizedPosition"/>.</summary>
    public event Action<Vector2>? Changed;

    /// <summary>What moves: a child of the view's object, the first one where nothing else is said.</summary>
    public Rect? Content
    {
        get => content.Exists() ? content : content = Object.Children.FirstOrDefault()?.Rect;
        set => content = value;
    }

    public bool IsHorizontal { get; set; }

    public bool IsVertical { get; set; } = true;

    /// <summary>Lets the content be pulled beyond its ends, from where it comes back.</summary>
    public bool IsElastic { get; set; } = true;

    /// <summary>Lets the content glide on after a drag.</summary>
    public bool HasInertia { get; set; } = true;

    /// <summary>True while the player holds the content.</summary>
    public bool IsDragging { get; private set; }

    /// <summary>
    /// How far it is scrolled: x from 0 at the left end, y from 0 at the bottom to 1 at the top. Beyond an end it is
    /// smaller or larger.
    /// </summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var (view, content) = Areas();
            return new Vector2(
                Share(view.X - content.X, content.Width - view.Width),
                Share(view.Y - content.Y, content.Height - view.Height));
        }
        set
        {
            if (Content is null)
                return;

            // Cells may have come since the last frame.
            Content.Layout?.Arrange();
            var (view, content) = Areas();
            Stop();
            Content.Position += new Vector2(
                view.X - content.X - value.X * (content.Width - view.Width),
                view.Y - content.Y - value.Y * (content.Height - view.Height));
        }
    }

    /// <summary>The places that the content has, in its own units; none where it isn't made of equal cells.</summary>
    internal virtual Shelf? Shelf => (Content?.Layout as GridLayout)?.Shelf;

    protected Rect Rect => Object.Rect!;

    /// <summary>Ends all movement that goes on by itself.</summary>
    public void Stop() => velocity = wheelRest = Vector2.Zero;

    public void OnMayDrag(Pointer pointer) => Stop();

    public void OnBeginDrag(Pointer pointer)
    {
        if (Content is null)
            return;
        IsDragging = true;

        // It starts where the press became a drag, so that the content does not jump.
        var way = pointer.CanvasPosition - pointer.PressPosition;
        var start = way * MathF.Min(1, PointerDispatcher.DragThreshold / MathF.Max(1, way.Length()));
        dragStart = Rect.PointFromCanvas(pointer.PressPosition + start);
        contentStart = Content.Position;
    }

    public void OnDrag(Pointer pointer)
    {
        if (Content is null || !IsDragging)
            return;
        var way = (Rect.PointFromCanvas(pointer.CanvasPosition) - dragStart) * Ways();
        var before = Content.Position;
        Content.Position = contentStart + way;
        var missing = Missing();
        Content.Position += missing;
        if (IsElastic)
            Content.Position -= new Vector2(Stretch(missing.X, Rect.Width), Stretch(missing.Y, Rect.Height));
        velocity = Vector2.Lerp(velocity, (Content.Position - before) / Clock.RealDelta, 0.5f);
    }

    public void OnEndDrag(Pointer pointer) => IsDragging = false;

    public void OnScroll(Pointer pointer)
    {
        velocity = Vector2.Zero;
        var notches = pointer.Scroll;
        wheelRest += IsVertical ? new Vector2(0, -notches.Y * WheelStep) : new Vector2(notches.Y * WheelStep, 0);
    }

    internal override void OnAttach() => Rect.Of(Object);

    protected internal override void OnEnable() => last = Content?.Position ?? default;

    protected internal override void OnDisable()
    {
        IsDragging = false;
        Stop();
    }

    protected internal override void OnLateFrame()
    {
        if (Content is null)
            return;
        if (IsDragging)
            velocity *= Content.Position == last ? 0.5f : 1;
        else
            Glide(Content);
        if (Content.Position == last)
            return;
        last = Content.Position;
        OnMoved();
        Changed?.Invoke(NormalizedPosition);
    }

    /// <summary>Once in every frame in which the content moved.</summary>
    protected virtual void OnMoved()
    {
    }

    private static float Share(float way, float room) => MathF.Abs(room) < 0.01f ? (way > 0.01f ? 1 : 0) : way / room;

    /// <summary>How far the content gives way when it is pulled beyond its end: ever less.</summary>
    private static float Stretch(float beyond, float room) =>
        (1 - 1 / (MathF.Abs(beyond) * 0.55f / MathF.Max(1, room) + 1)) * room * MathF.Sign(beyond);

    private Vector2 Ways() => new(IsHorizontal ? 1 : 0, IsVertical ? 1 : 0);

    /// <summary>The view's rectangle, and the content's as seen from the view, at least as large.</summary>
    private (Area View, Area Content) Areas()
    {
        var view = Rect.Area;
        if (Content is null)
            return (view, view);
        var (area, place, scale) = (Content.Area, Content.Object.LocalPosition, Content.Object.LocalScale);
        var width = area.Width * scale.X;
        var height = area.Height * scale.Y;
        var spareX = MathF.Max(0, view.Width - width);
        var spareY = MathF.Max(0, view.Height - height);
        return (view, new Area(
            place.X + area.X * scale.X - spareX * Content.Pivot.X,
            place.Y + area.Y * scale.Y - spareY * Content.Pivot.Y,
            width + spareX,
            height + spareY));
    }

    /// <summary>The way back from beyond the ends.</summary>
    private Vector2 Missing()
    {
        var (view, content) = Areas();
        return Ways() * new Vector2(
            Missing(view.X, view.Right, content.X, content.Right),
            Missing(view.Y, view.Top, content.Y, content.Top));
    }

    private static float Missing(float viewLow, float viewHigh, float low, float high) =>
        low > viewLow + 0.01f ? viewLow - low
        : high < viewHigh - 0.01f ? viewHigh - high
        : 0;

    private void Glide(Rect content)
    {
        var passed = Clock.RealDelta;
        if (wheelRest.LengthSquared() > 1)
        {
            var part = wheelRest * ShareOfWheelPerFrame;
            wheelRest -= part;
            content.Position += part;
            var beyond = Missing();
            content.Position += beyond;
            if (beyond != Vector2.Zero)
                wheelRest = Vector2.Zero;
            return;
        }

        var missing = Missing();
        if (missing == Vector2.Zero && velocity == Vector2.Zero)
            return;
        if (!IsElastic)
            content.Position += missing;
        var position = content.Position;
        position.X = Glide(position.X, IsElastic ? missing.X : 0, ref velocity.X, passed);
        position.Y = Glide(position.Y, IsElastic ? missing.Y : 0, ref velocity.Y, passed);
        content.Position = position;
        if (!IsElastic)
            content.Position += Missing();
    }

    private float Glide(float position, float missing, ref float speed, float passed)
    {
        if (missing != 0)
            return Spring(position, position + missing, ref speed, passed);
        speed = HasInertia ? speed * MathF.Pow(SpeedKeptPerSecond, passed) : 0;
        if (MathF.Abs(speed) < 5)
            speed = 0;
        return position + speed * passed;
    }

    /// <summary>A critically damped spring: it comes to rest without swinging.</summary>
    private static float Spring(float position, float target, ref float speed, float passed)
    {
        var stiffness = 2 / SpringTime;
        var decay = MathF.Exp(-stiffness * passed);
        var away = position - target;
        var push = (speed + stiffness * away) * passed;
        speed = (speed - stiffness * push) * decay;
        var next = target + (away + push) * decay;
        if (MathF.Abs(next - target) > 0.5f || MathF.Abs(speed) > 5)
            return next;
        speed = 0;
        return target;
    }
}
