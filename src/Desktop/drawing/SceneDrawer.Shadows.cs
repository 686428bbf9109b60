using System.Numerics;
using Engine;
using Raylib_cs;

namespace Desktop;

internal sealed partial class SceneDrawer
{
    private const float Darkness = 0.42f;

    /// <summary>Shadows are violet, as the dark sides of things are.</summary>
    private static readonly Vector3 Tone = new(0.1f, 0.07f, 0.26f);

    /// <summary>How far shadows lie above the height of the feet: no ground is quite even.</summary>
    private const float Lift = 0.02f;

    private readonly List<(Item Item, float Ground)> shadows = [];

    /// <summary>Adds the shadow that makes a figure stand on the ground.</summary>
    private void AddShadow(ModelRenderer renderer, in Item item, double time)
    {
        if (renderer.ShadowGround.OrNone() is { } ground)
            shadows.Add((item, ground.DrawnPose(time).Position.Y + Lift));
        else
            AddOvalShadow(item.Pose.Position, renderer.Model!.Height * item.Pose.Size * 0.36f, item.Look.Color.A);
    }

    /// <summary>Adds an oval one that begins at the feet and lies as those of all that stands around.</summary>
    private void AddOvalShadow(Vector3 feet, float radius, float strength)
    {
        var cover = (uint)(Math.Clamp(strength, 0, 1) * Darkness * 255);
        var color = cover << 24 | (uint)(cover * Tone.Z) << 16 | (uint)(cover * Tone.Y) << 8 | (uint)(cover * Tone.X);
        var along = new Vector3(GroundShadow.Reach.X, 0, GroundShadow.Reach.Y).Unit();
        var across = new Vector3(-along.Z, 0, along.X) * radius * 0.62f;
        feet += along * radius * 0.45f + new Vector3(0, Lift, 0);
        along *= radius * 1.1f;
        var quad = quads.Add(shapes.Texture);
        quad[0] = Corner(-1, -1);
        quad[1] = Corner(-1, 1);
        quad[2] = Corner(1, 1);
        quad[3] = Corner(1, -1);

        QuadCorner Corner(int x, int z) => new(
            feet + along * x + across * z, shapes.At(EffectShape.Disc, 0.5f + x * 0.5f, 0.5f + z * 0.5f), color, 0);
    }

    /// <summary>Draws those figures once more, pressed flat to the ground along the light.</summary>
    /// <param name="endsInside">Lets them fade before the sides of the picture: a window shows it without a frame.</param>
    private void DrawShadows(in View view, float pixel, bool endsInside)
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
            shader.SetShadow(ground, GroundShadow.Reach, new Color(Tone.X, Tone.Y, Tone.Z, item.Look.Color.A * Darkness), endsInside);
            TriangleCount += DrawNearest(item, false, view);
        }

        Rlgl.DisableVertexArray();
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask();
    }
}
