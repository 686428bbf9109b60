using Engine;

namespace Desktop;

/// <summary>
/// What all that stands about throws on one ground. It is made beside the game, once a map, and anew when something of it
/// is gone or stands there since. What moves throws nothing here.
/// </summary>
internal sealed class GroundShadows(ModelRenderer ground)
{
    private readonly HashSet<ModelRenderer> moved = [];
    private (ModelRenderer Thing, Pose Pose)[] things = [];

    /// <summary>The barrels, towers and the like of the last picture; fewer than none before the first.</summary>
    private int jointedThings = -1;

    private Task<Mesh?> making = Task.FromResult<Mesh?>(null);
    private Mesh? made;

    /// <summary>None as long as there are none.</summary>
    public Mesh? Find(IReadOnlyList<Renderer> renderers)
    {
        if (making.IsFaulted)
        {
            ground.Runtime.Fail(making.Exception);
            making = Task.FromResult<Mesh?>(null);
        }

        if (making.IsCompleted)
            made = making.Result;

        var isOld = HasNewcomers(renderers);
        foreach (var (thing, pose) in things)
        {
            if (thing.IsRunning && thing.Object.WorldPose == pose)
                continue;
            isOld = true;
            if (thing.IsRunning)
                moved.Add(thing);
        }

        if (isOld)
            Make(renderers);
        return made;
    }

    /// <summary>Scripts put things with joints on a map that is shown already. All others come with it.</summary>
    private bool HasNewcomers(IReadOnlyList<Renderer> renderers)
    {
        var before = jointedThings;
        jointedThings = 0;
        foreach (var renderer in renderers)
            jointedThings += renderer is ModelRenderer { Model: { Bones.Count: > 0, StandsStill: true } } ? 1 : 0;
        return jointedThings > before;
    }

    private void Make(IReadOnlyList<Renderer> renderers)
    {
        things = [.. renderers.OfType<ModelRenderer>().Where(Throws).Select(static r => (r, r.Object.WorldPose))];
        var (land, place) = (ground.Model!.Mesh, ground.Object.WorldPose);
        var meshes = Array.ConvertAll(things, t => (t.Thing.Model!.Mesh, t.Pose.RelativeTo(place)));
        making = Task.Run(() => GroundShadow.Make(land, meshes));
    }

    private bool Throws(ModelRenderer renderer) => renderer.Model is { StandsStill: true } && renderer.DrawnLook is { Color.A: >= 1 } look
        && Surface.Of(look.Name) is { HasOutline: true, IsSeeThrough: false } && !moved.Contains(renderer);
}
