using Engine;

namespace Game;

/// <summary>Keeps a pool for every template that is placed again and again.</summary>
public sealed class GameObjectPoolMgr
{
    private readonly SceneObject resting = new("pools") { SurvivesScenes = true };
    private readonly Dictionary<string, Pool> pools = [];
    private readonly Dictionary<int, Pool> origins = [];

    public static GameObjectPoolMgr Instance => Runtime.Current.Single<GameObjectPoolMgr>();

    /// <summary>Makes a pool of a template that is at hand.</summary>
    public void Prepare(string resPath, string resName, SceneObject template) =>
        pools[KeyOf(resPath, resName)] = new Pool(resting, template);

    /// <summary>Takes a copy, switched on; none with a warning while there is nothing to copy.</summary>
    public SceneObject? CreateGameObject(string resPath, string resName)
    {
        if (!pools.TryGetValue(KeyOf(resPath, resName), out var pool))
        {
            Log.Warning(resPath + "have not been preared!");
            return null;
        }

        if (!pool.IsReady)
        {
            Log.Warning(resPath + "maybe loading now!");
            return null;
        }

        var copy = pool.Take()!;
        origins[copy.Id] = pool;
        copy.SetActive(true);
        return copy;
    }

    /// <summary>Puts a copy back into its pool.</summary>
    /// <returns>False for an object that came from no pool.</returns>
    public bool Recycle(SceneObject obj)
    {
        if (origins.TryGetValue(obj.Id, out var pool))
        {
            if (!pool.Return(obj))
                Log.Error($"{obj} was recycled already");
            return true;
        }

        Log.Error($"{obj} came from no pool");
        return false;
    }

    public void ReleaseAll()
    {
        foreach (var pool in pools.Values)
            pool.Dispose();
        pools.Clear();
        origins.Clear();
    }

    private static string KeyOf(string resPath, string resName) => resPath.ToLowerInvariant() + resName;
}
