using System.Numerics;
using Engine;

namespace Desktop;

// Where the processor draws, a picture costs by its triangles. While the view rests, all that stands still is therefore drawn
// once and kept, and later pictures only add what moves.
internal sealed partial class SceneDrawer
{
    /// <summary>What has stopped or come since then is found after so many pictures.</summary>
    private const int LongestRest = 600;

    private readonly StillPicture? stillPicture = Fence.IsNeeded ? new() : null;
    private readonly HashSet<Trace> present = [];
    private readonly List<Item> standing = [];
    private readonly List<Item> moving = [];

    /// <summary>All that was the same in each picture of this view. Who moves now and then is out once, and spoils no other one.</summary>
    private readonly HashSet<Trace> still = [];

    private Setting last;
    private int rest;
    private bool isKept;

    /// <summary>Parts the solid things into those that stand still and the others.</summary>
    /// <returns>False where nothing does, or where that isn't known yet.</returns>
    private bool FindStill(in Setting now)
    {
        if (stillPicture is null || now.Area.Width == 0)
            return false;
        if (now != last || ++rest > LongestRest)
        {
            (last, rest, isKept) = (now, 0, false);
            still.Clear();
            return false;
        }

        present.Clear();
        standing.Clear();
        moving.Clear();
        foreach (var item in solid)
        {
            var trace = TraceOf(item);
            present.Add(trace);
            (still.Contains(trace) ? standing : moving).Add(item);
        }

        var count = still.Count;
        if (count == 0)
            still.UnionWith(present);
        else
            still.IntersectWith(present);
        isKept &= still.Count == count;
        return standing.Count > 0;
    }

    /// <summary>Draws what stands still, or brings it back, and then the others.</summary>
    private void DrawUponStill(in View view, float pixel, in Setting setting)
    {
        // Those who are hidden come after the ground here, so it is marked where they may show.
        Marks.Begin();
        if (isKept)
        {
            stillPicture!.Show();
        }
        else
        {
            DrawMarking(standing, view, pixel, setting);
            DrawSky(standing, view, setting);
            isKept = stillPicture!.Take(setting.Area);
        }

        DrawMarking(moving, view, pixel, setting);
        Marks.Heed();
        DrawHidden(view, pixel);
        Marks.End();
    }

    private void DrawMarking(List<Item> items, in View view, float pixel, in Setting setting)
    {
        Marks.Draw(true);
        Draw(FindHiding(items, out var others), view, pixel, setting);
        Marks.Draw(false);
        Draw(others, view, pixel, setting);
    }

    private Trace TraceOf(in Item item)
    {
        Span<Vector4> look = stackalloc Vector4[ModelShader.LookRows];
        ModelShader.Describe(item.Look, item.Surface.Cover, greyness, Color.White, look);
        return new Trace(item.Mesh, item.Surface, item.ShowsHidden, Fingerprint.Of(look, Fingerprint.Of<Vector4>(bones.AsSpan(item.Bones, item.BoneRows))));
    }

    /// <summary>All that the pixels of a view have in common.</summary>
    /// <param name="Haze">Its colour is that of the horizon, too. Without density there is no sky.</param>
    private readonly record struct Setting(
        Matrix4x4 View, Vector4 Haze, Color Light, Color Sky, float Greyness, bool SparesOutlines, (int X, int Y, int Width, int Height) Area);

    /// <summary>All that the pixels of one thing come from: two with the same trace look the same.</summary>
    private readonly record struct Trace(MeshBuffer Mesh, Surface Surface, bool ShowsHidden, ulong Numbers);
}
