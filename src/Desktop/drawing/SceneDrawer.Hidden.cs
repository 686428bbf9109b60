using System.Numerics;
using Engine;
using Raylib_cs;

namespace Desktop;

// Those whom a figure in front of them hides. They are drawn over it before they are drawn themselves, so only what stays
// hidden is left of it.
internal sealed partial class SceneDrawer
{
    private void DrawHidden(in View view, float pixel)
    {
        var shader = shaders.Hidden;
        var isInUse = false;
        foreach (var item in solid)
        {
            if (!item.ShowsHidden || !IsHidden(item, view))
                continue;
            if (!isInUse)
            {
                isInUse = true;
                Rlgl.DisableDepthTest();
                shader.Use(view, pixel, default, Color.White);
            }

            shader.Set(bones.AsSpan(item.Bones, item.BoneRows));
            shader.Set(item.Look.Colors[Look.WhenHidden]);
            TriangleCount += item.Mesh.Draw(false, view, item.Pose);
        }

        if (isInUse)
            Rlgl.EnableDepthTest();
    }

    private bool IsHidden(in Item item, in View view)
    {
        foreach (var other in solid)
        {
            if (other.ShowsHidden)
                continue;
            if (other.IsFigure && other.Depth < item.Depth && Meet(other, item, view))
                return true;
        }

        return false;
    }

    /// <summary>Whether two things cover each other on the screen, roughly.</summary>
    private static bool Meet(in Item near, in Item far, in View view)
    {
        var (a, b) = (OnScreen(near, view), OnScreen(far, view));
        return Vector2.Distance(a.Place, b.Place) < a.Reach + b.Reach;

        static (Vector2 Place, float Reach) OnScreen(in Item item, in View view)
        {
            var middle = item.Pose.Position + Vector3.Transform(item.Mesh.Middle * item.Pose.Scale, item.Pose.Rotation);
            var seen = Vector3.Transform(middle - view.Eye.Position, Quaternion.Conjugate(view.Eye.Rotation));
            var depth = MathF.Max(seen.Z, 0.1f);
            return (new Vector2(seen.X, seen.Y) / depth, item.Mesh.Reach * item.Pose.Size / depth);
        }
    }
}
