using System.Numerics;

namespace Engine;

/// <summary>
/// All that the canvases show, back to front, as it was at the end of the last frame. Drawing and hit tests read it,
/// so that the player hits what he sees. Its buffers are kept: a frame leaves no garbage.
/// </summary>
internal sealed class DisplayList
{
    private const int LooseOrder = int.MaxValue;

    private static readonly Area screen =
        new(-Screen.CanvasWidth / 2, -Screen.CanvasHeight / 2, Screen.CanvasWidth, Screen.CanvasHeight);

    private readonly List<CanvasItem> items = [];
    private readonly List<CanvasRun> runs = [];
    private readonly List<Area> clips = [];
    private readonly List<PointFollower> followers = [];
    private readonly Queue<(SceneObject Object, Matrix3x2 Above, Surroundings Surroundings)> nested = new();

    public int Count => items.Count;

    public void Build(SceneObject root)
    {
        items.Clear();
        runs.Clear();
        clips.Clear();
        followers.Clear();
        clips.Add(screen);
        var children = root.ChildList;
        for (var i = 0; i < children.Count; i++)
        {
            AddRun(children[i], Matrix3x2.Identity, new Surroundings(1, false, false, 0, -1));
            while (nested.TryDequeue(out var next))
                AddRun(next.Object, next.Above, next.Surroundings);
        }
    }

    /// <param name="only">Leaves out all that is not below this object.</param>
    public void Paint(IPainter painter, Camera? camera, double time, SceneObject? only = null)
    {
        var clip = 0;
        foreach (var run in runs)
        {
            for (var i = run.Start; i < run.End; i++)
            {
                var (graphic, placement, around) = items[i];
                var tint = graphic.Color * graphic.StateTint;
                tint = tint.WithAlpha(tint.A * around.Alpha);
                if (tint.A <= 0 || !graphic.IsRunning || only is not null && !IsBelow(graphic.Object, only))
                    continue;
                if (clip != around.Clip)
                {
                    clip = around.Clip;
                    if (clip == 0)
                        painter.Unclip();
                    else
                        painter.Clip(clips[clip]);
                }

                if (around.Follower >= 0)
                    placement.Translation += followers[around.Follower].ShiftAt(camera, time);
                graphic.Paint(painter, placement, tint);
            }
        }

        if (clip != 0)
            painter.Unclip();
    }

    /// <summary>The topmost graphic at a point that takes hits.</summary>
    /// <param name="height">What is drawn later is higher, wherever on the screen it is.</param>
    public Graphic? HitAt(Vector2 point, out (int Run, int Item) height)
    {
        for (var r = runs.Count - 1; r >= 0; r--)
        {
            for (var i = runs[r].End - 1; i >= runs[r].Start; i--)
            {
                var (graphic, placement, around) = items[i];
                if (around.TakesHits && graphic.TakesHits && graphic.IsRunning && clips[around.Clip].Contains(point) &&
                    Matrix3x2.Invert(placement, out var inverse) &&
                    graphic.Rect.Area.Contains(Vector2.Transform(point, inverse)))
                {
                    height = (r, i);
                    return graphic;
                }
            }
        }

        height = default;
        return null;
    }

    /// <summary>What is seen below an object, with its place on the canvas. Texts take the room of their letters.</summary>
    public IEnumerable<(Graphic Graphic, Area Place)> SeenBelow(SceneObject above)
    {
        foreach (var (graphic, placement, around) in items)
        {
            if (graphic.IsRunning && graphic.Color.A * around.Alpha > 0 && IsBelow(graphic.Object, above))
                yield return (graphic, Around(graphic.Ink, placement).Common(clips[around.Clip]));
        }
    }

    /// <summary>The upright rectangle around a placed one.</summary>
    internal static Area Around(in Area area, in Matrix3x2 placement)
    {
        var center = Vector2.Transform(area.Center, placement);
        var halfWidth = (MathF.Abs(placement.M11) * area.Width + MathF.Abs(placement.M21) * area.Height) / 2;
        var halfHeight = (MathF.Abs(placement.M12) * area.Width + MathF.Abs(placement.M22) * area.Height) / 2;
        return new Area(center.X - halfWidth, center.Y - halfHeight, halfWidth * 2, halfHeight * 2);
    }

    private static bool IsBelow(SceneObject? obj, SceneObject above)
    {
        while (obj is not null && obj != above)
            obj = obj.Parent;
        return obj is not null;
    }

    private static bool IsSeen(Graphic graphic, in Matrix3x2 placement, in Area clip) =>
        Around(graphic.Rect.Area, placement).Overlaps(clip) ||
        graphic.ReachesOut && Around(graphic.Bounds, placement).Overlaps(clip);

    private void AddRun(SceneObject obj, in Matrix3x2 above, in Surroundings around)
    {
        var canvas = obj.Rect?.Canvas is { IsRunning: true } found ? found : null;
        if (!around.IsOnCanvas && canvas is not null && (obj.Layer != Canvas.InterfaceLayer || canvas.IsAwaited))
            return;
        var start = items.Count;
        AddTree(obj, above, around, isFirst: true);
        if (items.Count == start)
            return;

        // What has no order of its own was put on the root to be above all windows, such as an icon that is dragged.
        var order = canvas?.SortingOrder ?? LooseOrder;
        var index = runs.Count;
        while (index > 0 && runs[index - 1].Order > order)
            index--;
        runs.Insert(index, new CanvasRun(order, start, items.Count));
    }

    private void AddTree(SceneObject obj, in Matrix3x2 above, Surroundings around, bool isFirst = false)
    {
        if (!obj.IsActive || obj.IsDestroyed)
            return;
        var placement = Rect.PlacementOf(obj) * above;
        if (obj.Rect is { } rect)
        {
            if (rect.Canvas is { IsRunning: true } canvas)
            {
                if (!isFirst && (canvas.SortingOrder is not null || !around.IsOnCanvas))
                {
                    nested.Enqueue((obj, above, around));
                    return;
                }

                around = around with
                {
                    IsOnCanvas = true,
                    TakesHits = canvas.TakesHits && (around.TakesHits || !around.IsOnCanvas),
                };
            }

            if (!Shape(rect, placement, ref around))
                return;
            if (rect.Graphic is { IsRunning: true } graphic && IsSeen(graphic, placement, clips[around.Clip]))
                items.Add(new CanvasItem(graphic, placement, around));
        }

        var children = obj.ChildList;
        for (var i = 0; i < children.Count; i++)
            AddTree(children[i], placement, around);
    }

    /// <summary>Takes in what an object's own parts do to it and to all below it.</summary>
    /// <returns>False when nothing of it can be seen.</returns>
    private bool Shape(Rect rect, in Matrix3x2 placement, ref Surroundings around)
    {
        if (rect.Fade is { IsRunning: true } fade)
            around = around with { Alpha = around.Alpha * fade.Alpha, TakesHits = around.TakesHits && fade.TakesHits };
        if (rect.Follower is { IsRunning: true, Target: not null } follower)
        {
            if (follower.Point is null)
                return false;
            around = around with { Follower = followers.Count };
            followers.Add(follower);
        }

        if (rect.Clip is { IsRunning: true } clip)
        {
            var shared = Around(clip.Shown, placement).Common(clips[around.Clip]);
            if (shared.Width <= 0 || shared.Height <= 0)
                return false;
            around = around with { Clip = clips.Count };
            clips.Add(shared);
        }

        return around.Alpha > 0;
    }
}
