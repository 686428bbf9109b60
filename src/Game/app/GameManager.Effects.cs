using Engine;

namespace Game;

// Effects that are used again, and objects that are shown for a while.
public sealed partial class GameManager
{
    private const int MostIdleEffects = 5;
    private const int HiddenLayer = 14;
    private const int ShownLayer = 8;

    private readonly Dictionary<string, SceneObject?> mEffectDict = [];
    private readonly Dictionary<string, List<SceneObject>> mActorEffectPool = [];
    private readonly List<DisableGameObject> mDisableGameObjects = [];
    private readonly List<DisableGameObject> mRecycleGameObjects = [];

    /// <summary>The template of an effect, or none.</summary>
    public SceneObject? getEffect(string szName)
    {
        if (mEffectDict.TryGetValue(szName, out var effect))
            return effect;
        mEffectDict[szName] = effect = Global.loadEffect(szName);
        if (effect is null && szName.Length > 0)
            Log.Warning($"There is no effect \"{szName}\"");
        return effect;
    }

    /// <summary>An effect that rests under that path, else a new copy of the template.</summary>
    public SceneObject? getActorEffect(string szPath, SceneObject? effect, bool effectActive)
    {
        checkActorEffectPool(szPath);
        if (mActorEffectPool.GetValueOrDefault(szPath) is not { Count: > 0 } resting)
        {
            // The template may lie switched off in its model.
            var copy = effect?.Clone();
            if (effectActive)
                copy?.SetActive(true);
            return copy;
        }

        var obj = resting[0];
        resting.RemoveAt(0);
        if (effectActive)
            obj.SetActive(true);
        obj.SetParent(Battle.Root);
        // Whoever had it before may be larger than others.
        obj.LocalScale = effect?.LocalScale ?? obj.LocalScale;
        CheckLayer(obj);
        return obj;
    }

    /// <summary>True once an effect was put back under that path.</summary>
    public bool getIsHaveEffect(string szPath) => mActorEffectPool.ContainsKey(szPath);

    /// <summary>Forgets the resting effects of a path that were destroyed meanwhile.</summary>
    public void checkActorEffectPool(string szPath) =>
        mActorEffectPool.GetValueOrDefault(szPath)?.RemoveAll(static o => !o.Exists());

    /// <summary>Makes an effect visible that was hidden with its unit.</summary>
    public void CheckLayer(SceneObject effectObj)
    {
        if (effectObj.Layer == HiddenLayer)
            SetEachChildObj(effectObj, ShownLayer);
    }

    /// <summary>Puts an object and all below it on a layer.</summary>
    public void SetEachChildObj(SceneObject obj, int layer)
    {
        obj.Layer = layer;
        foreach (var child in obj.Children)
            SetEachChildObj(child, layer);
    }

    /// <summary>Puts an effect back for another use. Outside battles, or when enough of its kind rest, it is destroyed.</summary>
    public void recycleActorEffect(string szPath, SceneObject? obj)
    {
        if (!obj.Exists())
            return;
        if (!mActorEffectPool.TryGetValue(szPath, out var resting))
            mActorEffectPool[szPath] = resting = [];
        checkActorEffectPool(szPath);
        if (Battle.Root is not { } root || resting.Count >= MostIdleEffects)
        {
            obj.Destroy();
            return;
        }

        resting.Add(obj);
        obj.SetParent(root);
        obj.SetActive(false);
    }

    /// <summary>Puts an effect back after some seconds, unless it was switched off by then.</summary>
    public void recycleActorEffectDelay(string szPath, SceneObject? obj, float fTime)
    {
        if (obj.Exists())
            mRecycleGameObjects.Add(new DisableGameObject(obj, runtime.Clock.Time + fTime, szPath: szPath));
    }

    /// <summary>Switches an object off after some seconds and puts it below its parent at its present place; without a parent it is destroyed.</summary>
    public void disableGameObject(SceneObject? obj, float disableTime, SceneObject? parent)
    {
        if (!obj.Exists())
            return;
        mDisableGameObjects.RemoveAll(d => d.obj == obj);
        mDisableGameObjects.Add(new DisableGameObject(obj, runtime.Clock.Time + disableTime, parent, obj.LocalPosition));
    }

    /// <summary>Ends all effects that rest or wait to be put back.</summary>
    public void releaseAllEffect()
    {
        foreach (var obj in mActorEffectPool.Values.SelectMany(static resting => resting).Concat(mRecycleGameObjects.Select(static r => r.obj)))
            obj.Destroy();
        mActorEffectPool.Clear();
        mRecycleGameObjects.Clear();
    }

    private void EndWhatIsDue()
    {
        TakeDue(mDisableGameObjects, static (_, due) => End(due));
        TakeDue(mRecycleGameObjects, static (manager, due) =>
        {
            if (due.obj is { IsDestroyed: false, IsSwitchedOn: true })
                manager.recycleActorEffect(due.szPath!, due.obj);
        });
    }

    private void TakeDue(List<DisableGameObject> waiting, Action<GameManager, DisableGameObject> end)
    {
        for (var i = 0; i < waiting.Count;)
        {
            var next = waiting[i];
            if (!next.IsDue(runtime.Clock.Time))
            {
                i++;
                continue;
            }

            waiting.RemoveAt(i);
            end(this, next);
        }
    }

    private static void End(in DisableGameObject due)
    {
        if (due.parentObject is not { IsDestroyed: false } parent)
        {
            due.obj.Destroy();
            return;
        }

        if (!due.obj.Exists())
            return;
        due.obj.SetParent(parent);
        due.obj.LocalPosition = due.localPosition;
        due.obj.SetActive(false);
    }
}
