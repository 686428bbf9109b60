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
        var shader = shaders.For("HIDDEN", dissolves: false);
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
            if (other.IsFigure && !other.ShowsHidden && other.Depth < item.Depth && Meet(other, item, view))
                return true;
        }

        return false;
    }

    /// <summary>Whether two things cover each other on the screen, roughly.</summary>
    private static bool Meet(in Item near, in Item far, in View view)
    {
        // How large the near one looks as far away as the other.
        var growth = far.Depth / MathF.Max(near.Depth, 0.1f);
        var shadow = view.Eye.Position + (near.Middle - view.Eye.Position) * growth;
        return Vector3.Distance(shadow, far.Middle) < near.Reach * growth + far.Reach;
    }
}
