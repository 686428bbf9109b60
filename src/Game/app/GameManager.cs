using ClientCore;
using Engine;

namespace Game;

/// <summary>What battles use all the time: the screens that show them, effects that are used again, and the hits to verify.</summary>
public sealed class GameManager
{
    private const int MostIdleEffects = 5;

    private readonly Runtime runtime = Runtime.Current;
    private readonly Dictionary<string, SceneObject?> effects = [];
    private readonly Dictionary<string, List<SceneObject>> idle = [];

    public static GameManager Instance => Runtime.Current.Single<GameManager>();

    /// <summary>The battle screen; none while no battle is shown.</summary>
    public IFightUI? mFightUI { get; set; }

    /// <summary>The numbers and life bars over the units; none while no battle is shown.</summary>
    public IFightFontUI? mFightFontUI { get; set; }

    public keyboardEvent? mKeyBoardEvent { get; set; }

    /// <summary>The units of the battle, in the order in which they were added.</summary>
    public List<ActorBase> mRoles { get; } = [];

    /// <summary>Hits that the server has not verified yet.</summary>
    public List<BattleRecord.SingleRecord> singleRecord { get; } = [];

    /// <summary>The template of an effect, or none.</summary>
    public SceneObject? getEffect(string szName)
    {
        if (!effects.TryGetValue(szName, out var effect))
            effects[szName] = effect = runtime.Single<Packages>().Resource<SceneObject>("effect/" + szName);
        return effect;
    }

    /// <summary>An effect that rests under that path, else a new copy of the template.</summary>
    public SceneObject? getActorEffect(string szPath, SceneObject? effect, bool effectActive)
    {
        if (!idle.TryGetValue(szPath, out var resting))
            return effect?.Clone();
        resting.RemoveAll(static o => !o.Exists());
        if (resting.Count == 0)
            return effect?.Clone();
        var obj = resting[0];
        resting.RemoveAt(0);
        if (effectActive)
            obj.SetActive(true);
        return obj;
    }

    public void recycleActorEffect(string szPath, SceneObject? obj)
    {
        if (!obj.Exists())
            return;
        if (!idle.TryGetValue(szPath, out var resting))
            idle[szPath] = resting = [];
        if (Battle.Root is not { } root || resting.Count >= MostIdleEffects)
        {
            obj.Destroy();
            return;
        }

        obj.SetActive(false);
        obj.SetParent(root);
        resting.Add(obj);
    }

    /// <summary>Puts an effect back after some seconds, unless it was switched off by then.</summary>
    public void recycleActorEffectDelay(string szPath, SceneObject? obj, float fTime)
    {
        if (Battle.Current is not { } battle)
        {
            obj?.DestroyAfter(fTime);
            return;
        }

        battle.Run(Later());

        IEnumerator<Wait?> Later()
        {
            yield return Wait.Seconds(fTime);
            if (obj is { IsDestroyed: false, IsSwitchedOn: true })
                recycleActorEffect(szPath, obj);
        }
    }

    public void setSingleRecord(BattleRecord.SingleRecord record) => singleRecord.Add(record);
}
