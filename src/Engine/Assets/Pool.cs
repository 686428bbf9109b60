namespace Engine;

/// <summary>
/// Copies of one template that are used again and again. Returned ones rest, switched off, under the pool's manager
/// and keep their ids.
/// </summary>
public sealed class Pool : IDisposable
{
    private readonly SceneObject manager;
    private readonly SceneObject? given;
    private readonly AssetLoad<SceneObject>? load;
    private readonly Action release = static () => { };
    private readonly List<Action<Pool>> requests = [];
    private readonly List<SceneObject> used = [];
    private readonly List<SceneObject> free = [];
    private bool isReleased;

    /// <summary>Begins to load the template.</summary>
    public Pool(SceneObject manager, string package, string template)
    {
        this.manager = manager;
        var packages = manager.Runtime.Single<Packages>();
        load = packages.Load<SceneObject>(package, template);
        release = () => packages.Release(package);
    }

    /// <summary>Makes copies of a template that is at hand.</summary>
    public Pool(SceneObject manager, SceneObject template) => (this.manager, given) = (manager, template);

    /// <summary>True once copies can be taken.</summary>
    public bool IsReady => Template is not null;

    /// <summary>True when there will never be copies.</summary>
    public bool HasFailed => !IsReady && (isReleased || load!.IsOver);

    /// <summary>None while it loads, and for good when it could not be loaded.</summary>
    public SceneObject? Template => isReleased ? null : given ?? load!.Asset;

    /// <summary>The copies that were taken and not returned.</summary>
    public IReadOnlyList<SceneObject> Used => used;

    /// <summary>The copies that rest, the one that is taken next first.</summary>
    public IReadOnlyList<SceneObject> Free => free;

    /// <summary>
    /// Calls back when the loading is over, whether it worked or not; at once when it is over already. A pool that is
    /// released before says that there will be nothing, so that nobody waits for ever.
    /// </summary>
    public void Request(Action<Pool> whenLoaded)
    {
        if (isReleased)
        {
            whenLoaded(this);
            return;
        }

        requests.Add(whenLoaded);
        if (requests.Count > 1)
            return;
        if (load is null)
            Answer();
        else
            load.Then(_ => Answer());
    }

    /// <summary>Gives a copy that is still switched off: the one that has rested longest, else a new one.</summary>
    /// <returns>None while there is no template.</returns>
    public SceneObject? Take()
    {
        free.RemoveAll(static o => !o.Exists());
        SceneObject copy;
        if (free.Count > 0)
        {
            copy = free[0];
            free.RemoveAt(0);
        }
        else if (Template is { } template)
        {
            copy = template.Clone(manager, rests: true);
        }
        else
        {
            return null;
        }

        used.Add(copy);
        return copy;
    }

    /// <summary>Switches a copy off and parks it.</summary>
    /// <returns>False when it was not taken from this pool, or was returned before.</returns>
    public bool Return(SceneObject copy)
    {
        if (!used.Remove(copy))
            return false;
        if (!copy.Exists())
            return true;
        copy.SetActive(false);
        copy.SetParent(manager);
        free.Add(copy);
        return true;
    }

    /// <summary>Destroys all copies, releases the package and answers whoever still waits.</summary>
    public void Dispose()
    {
        if (isReleased)
            return;
        isReleased = true;
        foreach (var copy in used.Concat(free))
            copy.Destroy();
        used.Clear();
        free.Clear();
        release();
        Answer();
    }

    private void Answer()
    {
        while (requests.Count > 0)
        {
            var request = requests[0];
            requests.RemoveAt(0);
            request(this);
        }
    }
}
