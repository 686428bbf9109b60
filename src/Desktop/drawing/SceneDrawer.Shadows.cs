using System.Numerics;
using Engine;
using Raylib_cs;

namespace Desktop;

internal sealed partial class SceneDrawer
{
    private const float Darkness = 0.5f;

    /// <summary>How far shadows lie above the height of the feet: no ground is quite even.</summary>
    private const float Lift = 0.02f;

    private readonly List<(Item Item, float Ground)> shadows = [];

    /// <summary>Adds the shadow that makes a figure stand on the ground.</summary>
    private void AddShadow(ModelRenderer renderer, in Item item, double time)
    {
        if (renderer.ShadowGround.OrNone() is { } ground)
            shadows.Add((item, ground.DrawnPose(time).Position.Y + Lift));
        else
            AddSoftShadow(item.Pose.Position, renderer.Model!.Height * item.Pose.Size * 0.36f, item.Look.Color.A);
    }

    /// <summary>Adds a round one.</summary>
    private void AddSoftShadow(Vector3 feet, float radius, float strength)
    {
        var color = (uint)(Math.Clamp(strength, 0, 1) * Darkness * 255) << 24;
        var quad = quads.Add(shapes.Texture);
        quad[0] = Corner(-1, -1);
        quad[1] = Corner(-1, 1);
        quad[2] = Corner(1, 1);
        quad[3] = Corner(1, -1);

        QuadCorner Corner(int x, int z) => new(
            feet + new Vector3(x * radius, Lift, z * radius), shapes.At(EffectShape.Soft, 0.5f + x * 0.5f, 0.5f + z * 0.5f), color, 0);
    }

    /// <summary>Draws those figures once more, pressed flat to the ground along the light.</summary>
    private void DrawShadows(in View view, float pixel)
    {
        if (shadows.Count == 0)
            return;
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        var shader = shaders.For("SHADOW", dissolves: false);
        shader.Use(view, pixel, default, Color.White);
        foreach (var (item, ground) in shadows)
        {
            shader.Set(bones.AsSpan(item.Bones, item.BoneRows));
            shader.SetShadow(ground, item.Look.Color.A * Darkness);
            TriangleCount += DrawNearest(item, false, view);
        }

        Rlgl.DisableVertexArray();
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask();
    }
}
