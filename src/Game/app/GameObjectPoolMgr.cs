using Engine;

namespace Game;

/// <summary>Keeps a pool for every template that is placed again and again. Paths and names mean the same in any case.</summary>
public sealed class GameObjectPoolMgr
{
    private readonly SceneObject resting = new("pools") { SurvivesScenes = true };
    private readonly Dictionary<(string Path, string Name), Pool> mPools = [];
    private readonly Dictionary<int, Pool> mDicGameObjectPool = [];
    private readonly Dictionary<Pool, int> users = [];

    public static GameObjectPoolMgr Instance => Runtime.Current.Single<GameObjectPoolMgr>();

    /// <summary>Loads a template, unless that was done before, and calls back once it is there or will never be.</summary>
    public void Prepare(string resPath, string resName, ResourceReadyCallback? callback = null, string param = "")
    {
        var key = KeyOf(resPath, resName);
        if (mPools.GetValueOrDefault(key) is { HasFailed: true } failed)
        {
            failed.Dispose();
            mPools.Remove(key);
        }

        if (!mPools.TryGetValue(key, out var pool))
            mPools[key] = pool = HeroFigures.Find(key.Path) is { } figure ? new Pool(resting, figure) : new Pool(resting, key.Path, resName);
        pool.Request(loaded => callback?.Invoke(key.Path, resName, loaded.Template, param));
    }

    /// <summary>
    /// Prepares a pool for one of several users, who takes copies of it until its scope ends. The pool ends with the last one.
    /// </summary>
    /// <param name="callback">Is not called once the scope has ended.</param>
    public void Share(Scope user, string resPath, string resName, ResourceReadyCallback callback)
    {
        var isOver = false;
        var key = KeyOf(resPath, resName);
        Prepare(resPath, resName);
        var pool = mPools[key];
        users[pool] = users.GetValueOrDefault(pool) + 1;
        user.Add(() =>
        {
            isOver = true;
            if (--users[pool] > 0)
                return;
            users.Remove(pool);
            if (mPools.GetValueOrDefault(key) == pool)
                Release(resPath, resName);
        });
        pool.Request(loaded =>
        {
            if (!isOver)
                callback(key.Path, resName, loaded.Template, "");
        });
    }

    /// <summary>Makes a pool of a template that is at hand.</summary>
    public void Prepare(string resPath, string resName, SceneObject template) =>
        mPools[KeyOf(resPath, resName)] = new Pool(resting, template);

    /// <summary>Takes a copy, switched on; none with a warning while there is nothing to copy.</summary>
    public SceneObject? CreateGameObject(string resPath, string resName)
    {
        if (!mPools.TryGetValue(KeyOf(resPath, resName), out var pool))
        {
            Log.Warning($"{resPath} was not prepared");
            return null;
        }

        if (pool.Take() is not { } copy)
        {
            Log.Warning($"{resPath} is not loaded");
            return null;
        }

        mDicGameObjectPool[copy.Id] = pool;
        copy.SetActive(true);
        return copy;
    }

    /// <summary>Puts a copy back into its pool.</summary>
    /// <returns>False for an object that came from no pool.</returns>
    public bool Recycle(SceneObject obj)
    {
        if (mDicGameObjectPool.TryGetValue(obj.Id, out var pool))
        {
            if (!pool.Return(obj))
                Log.Error($"{obj} was recycled already");
            return true;
        }

        Log.Error($"{obj} came from no pool");
        return false;
    }

    public bool isReady(string resPath, string resName) => mPools.GetValueOrDefault(KeyOf(resPath, resName)) is { IsReady: true };

    /// <summary>Whether a template is on its way, and neither there nor given up.</summary>
    public bool IsLoading(string resPath, string resName) => mPools.GetValueOrDefault(KeyOf(resPath, resName)) is { IsReady: false, HasFailed: false };

    /// <summary>True when nothing is loading or missing.</summary>
    public bool isAllReady() => mPools.Values.All(static pool => pool.IsReady);

    /// <summary>Ends a pool with its template and all copies, also while it loads.</summary>
    public void Release(string resPath, string resName)
    {
        if (!mPools.Remove(KeyOf(resPath, resName), out var pool))
            return;
        foreach (var (id, _) in mDicGameObjectPool.Where(pair => pair.Value == pool).ToArray())
            mDicGameObjectPool.Remove(id);
        pool.Dispose();
    }

    public void ReleaseAll()
    {
        // Whoever is answered now may prepare new ones.
        var released = mPools.Values.ToArray();
        mPools.Clear();
        mDicGameObjectPool.Clear();
        foreach (var pool in released)
            pool.Dispose();
    }

    private static (string Path, string Name) KeyOf(string resPath, string resName) => (resPath.ToLowerInvariant(), resName.ToLowerInvariant());
}
