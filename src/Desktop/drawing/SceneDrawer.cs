using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine;
using Raylib_cs;

namespace Desktop;

/// <summary>
/// Draws what the cameras of a runtime see. Meshes stay on the graphics card; a frame sends the poses only.
/// </summary>
internal sealed partial class SceneDrawer : IDisposable
{
    private const float HazeDensity = 0.0085f;

    // Who shows when hidden comes after the figures that may hide him, and before the ground. So do things: nobody shows through them.
    private static readonly Comparison<Item> solidOrder = static (a, b) =>
        a.Turn == b.Turn ? a.Depth.CompareTo(b.Depth) : a.Turn.CompareTo(b.Turn);

    private static readonly Comparison<Item> clearOrder = static (a, b) =>
        a.Order == b.Order ? b.Depth.CompareTo(a.Depth) : a.Order.CompareTo(b.Order);

    private readonly ExpiringCache<Mesh, MeshBuffer> meshes = new(static m => new MeshBuffer(m));
    private readonly ConditionalWeakTable<ModelRenderer, GroundShadows> grounds = [];
    private readonly ModelShaders shaders = new();
    private readonly Sky sky = new();
    private readonly List<Camera> cameras = [];
    private readonly List<Item> solid = [];
    private readonly List<Item> clear = [];
    private Vector4[] bones = new Vector4[4096];
    private int boneRows;
    private bool sparesOutlines;

    /// <summary>1 takes the colours away.</summary>
    private float greyness;

    /// <summary>The triangles of the last picture, outlines included.</summary>
    public int TriangleCount { get; private set; }

    /// <summary>Whether a camera has seen anything in the last picture, be it for the window or for what windows show.</summary>
    public bool IsInUse { get; private set; }

    /// <summary>Called with every picture before anything of it is drawn.</summary>
    public void BeginPicture(Runtime runtime)
    {
        TriangleCount = 0;
        IsInUse = false;
        sparesOutlines = runtime.Single<Display>().Quality == 0;
        meshes.BeginPicture();
    }

    /// <summary>Draws the scene into the current viewport.</summary>
    /// <param name="time">The moment of game time to show.</param>
    /// <param name="area">The viewport.</param>
    public void Draw(Runtime runtime, double time, (int X, int Y, int Width, int Height) area)
    {
        var scenery = runtime.Single<Scenery>();
        cameras.Clear();
        foreach (var camera in scenery.Cameras)
        {
            if (camera.LayerMask == 0 || camera.Picture is not null)
                continue;
            var index = cameras.Count;
            while (index > 0 && cameras[index - 1].Depth > camera.Depth)
                index--;
            cameras.Insert(index, camera);
        }

        var first = Math.Max(0, cameras.FindLastIndex(static c => c.Covers));
        for (var i = first; i < cameras.Count; i++)
            Draw(runtime, cameras[i], time, area.Height, withSky: i == first, i == first ? area : default);
    }

    /// <summary>Draws what one camera sees.</summary>
    /// <param name="area">Where in the window that is, if it is the first there.</param>
    public void Draw(Runtime runtime, Camera camera, double time, int height, bool withSky, (int X, int Y, int Width, int Height) area = default)
    {
        IsInUse = true;
        var view = new View(camera, time);
        Collect(runtime.Single<Scenery>(), camera, view, time);
        solid.Sort(solidOrder);
        clear.Sort(clearOrder);

        greyness = camera.IsGrey ? 1 : 0;
        var above = camera.Sky?.Color ?? camera.Background;
        var light = camera.Sky?.Light ?? Color.White;
        var horizon = Sky.Horizon(above, light);
        if (camera.IsGrey)
        {
            (above, light) = (above.ToGrey(), light.ToGrey());
            horizon = new Vector3(Vector3.Dot(horizon, new Vector3(0.3f, 0.59f, 0.11f)));
        }

        var haze = new Vector4(horizon, withSky ? HazeDensity : 0);
        var pixel = view.Height / height;
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableColorBlend();
        var setting = new Setting(view.Matrix, haze, light, above, greyness, sparesOutlines, area);
        if (FindStill(setting))
            DrawUponStill(view, pixel, setting);
        else
            DrawSolid(view, pixel, setting);

        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        DrawQuads(view.Matrix);
        DrawShadows(view, pixel, endsInside: !withSky);
        if (clear.Count > 0)
        {
            Rlgl.EnableDepthMask();
            Rlgl.EnableBackfaceCulling();
            Draw(CollectionsMarshal.AsSpan(clear), view, pixel, setting);
            Rlgl.DisableBackfaceCulling();
            Rlgl.DisableDepthMask();
        }

        AddEffects(runtime.Single<EffectStage>().Pieces(camera, time));
        DrawQuads(view.MatrixInFront);
        Rlgl.EnableDepthMask();
        Rlgl.DisableDepthTest();
        Rlgl.DisableShader();
    }

    public void Dispose()
    {
        meshes.Dispose();
        shaders.Dispose();
        sky.Dispose();
        stillPicture?.Dispose();
        quads.Dispose();
        shapes.Dispose();
    }

    private void Collect(Scenery scenery, Camera camera, in View view, double time)
    {
        solid.Clear();
        clear.Clear();
        shadows.Clear();
        boneRows = 0;
        var renderers = scenery.Renderers;
        for (var i = 0; i < renderers.Count; i++)
        {
            if (renderers[i] is not ModelRenderer { Model: { } model } renderer ||
                (camera.LayerMask >> renderer.Object.Layer & 1) == 0)
                continue;
            var look = renderer.DrawnLook;
            if (look.Color.A <= 0)
                continue;
            var pose = renderer.Object.DrawnPose(time);
            var mesh = meshes[model.Mesh];

            // Limbs and weapons swing beyond the resting mesh.
            if (!view.Holds(pose, mesh.Middle, mesh.Reach * (model.Bones.Count > 0 ? 1.6f : 1)))
                continue;
            var middle = pose.Position + Vector3.Transform(mesh.Middle * pose.Scale, pose.Rotation);
            var surface = Surface.Of(look.Name);
            var item = new Item(
                mesh, pose, look, surface, boneRows, PlaceBones(renderer, model, pose.ToMatrix(), time), middle, view.Depth(middle),
                renderer.SortingOrder, renderer.Opacity);
            (item.IsClear ? clear : solid).Add(item);
            if (!model.StandsStill)
                AddShadow(renderer, item, time);
            else if (surface.IsGround && !sparesOutlines && grounds.GetValue(renderer, static ground => new GroundShadows(ground)).Find(renderers) is { } shadow)
                solid.Add(item with { Mesh = meshes[shadow] });
        }
    }

    /// <summary>Draws all solid things and the sky behind them.</summary>
    private void DrawSolid(in View view, float pixel, in Setting setting)
    {
        Draw(FindHiding(solid, out var others), view, pixel, setting);
        DrawHidden(view, pixel);
        Draw(others, view, pixel, setting);
        DrawSky(solid, view, setting);
    }

    /// <summary>Finds those who may hide somebody: among sorted things, they come first.</summary>
    /// <param name="others">Who shows when hidden, things, and the ground.</param>
    private static ReadOnlySpan<Item> FindHiding(List<Item> items, out ReadOnlySpan<Item> others)
    {
        var all = CollectionsMarshal.AsSpan(items);
        var count = items.FindIndex(static item => item.Turn > 0);
        others = count < 0 ? [] : all[count..];
        return count < 0 ? all : all[..count];
    }

    private void DrawSky(List<Item> items, in View view, in Setting setting)
    {
        if (setting.Haze.W > 0 && Fill(items, view) is var filled and < 1)
            sky.Draw(view, setting.Haze.AsVector3(), setting.Sky, filled);
    }

    /// <summary>How far up land covers all that would be sky, from −1 to 1.</summary>
    private static float Fill(List<Item> items, in View view)
    {
        var filled = -1f;
        foreach (var item in items)
            filled = MathF.Max(filled, item.Mesh.Land?.Fill(view, item.Pose) ?? -1);
        return filled;
    }

    /// <summary>Writes the matrices that carry the resting mesh into the world.</summary>
    /// <returns>The number of rows written.</returns>
    private int PlaceBones(ModelRenderer renderer, Model model, in Matrix4x4 world, double time)
    {
        var count = Math.Clamp(model.Bones.Count, 1, MeshBuffer.MostBones);
        if (bones.Length < boneRows + count * 3)
            Array.Resize(ref bones, bones.Length * 2);
        var skin = model.Bones.Count > 0 && renderer.Object.GetInParents<Animator>() is { } animator && animator.Model == model
            ? animator.Skin(time)
            : default;
        for (var i = 0; i < count; i++)
        {
            var matrix = Matrix4x4.Transpose(i < skin.Length ? skin[i] * world : world);
            bones[boneRows++] = new Vector4(matrix.M11, matrix.M12, matrix.M13, matrix.M14);
            bones[boneRows++] = new Vector4(matrix.M21, matrix.M22, matrix.M23, matrix.M24);
            bones[boneRows++] = new Vector4(matrix.M31, matrix.M32, matrix.M33, matrix.M34);
        }

        return count * 3;
    }

    private void Draw(ReadOnlySpan<Item> items, in View view, float pixel, in Setting setting)
    {
        ModelShader? used = null;
        foreach (ref readonly var item in items)
        {
            var surface = item.Surface;
            var dissolves = item.Look.Floats.GetValueOrDefault("dissolve") > 0;
            var shader = shaders.For(surface.Shading, dissolves);
            if (shader != used)
                shader.Use(view, pixel, setting.Haze, setting.Light);
            used = shader;
            shader.Set(bones.AsSpan(item.Bones, item.BoneRows));
            shader.Set(item.Look, item.Opacity, surface.Cover, greyness);

            // Through holes one would see the shell from inside.
            var hasOutline = surface.HasOutline && item.Look.OutlineWidth > 0 && !dissolves && (item.IsFigure || !sparesOutlines);
            TriangleCount += item.IsClear ? DrawNearest(item, hasOutline, view) : item.Mesh.Draw(hasOutline, view, item.Pose);
        }

        Rlgl.DisableVertexArray();
    }

    /// <summary>Draws only the nearest faces of a thing, so that no inner side shines through.</summary>
    private static int DrawNearest(in Item item, bool hasOutline, in View view)
    {
        Rlgl.ColorMask(false, false, false, false);
        item.Mesh.Draw(hasOutline, view, item.Pose);
        Rlgl.ColorMask(true, true, true, true);
        return item.Mesh.Draw(hasOutline, view, item.Pose);
    }

    private readonly record struct Item(
        MeshBuffer Mesh, Pose Pose, Look Look, Surface Surface, int Bones, int BoneRows, Vector3 Middle, float Depth, int Order,
        float Opacity)
    {
        public bool IsFigure => BoneRows > 3;

        public bool IsClear => Surface.IsSeeThrough || Look.Color.A * Opacity < 1;

        public float Reach => Mesh.Reach * Pose.Size;

        /// <summary>Its look has a colour for what somebody else hides of it.</summary>
        public bool ShowsHidden { get; } = Look.Colors.ContainsKey(Look.WhenHidden);

        /// <summary>The land comes last, as floors, roads and shadows lie on it.</summary>
        public int Turn => 2 * (Surface.Rank + (Mesh.Land is null ? 0 : 1)) + (ShowsHidden || !IsFigure ? 1 : 0);
    }
}
