using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Places units in the running battle and knows them by the ids of their scene objects.</summary>
public sealed class ActorManager : IDisposable
{
    private const int GroundMask = 1;

    private readonly Dictionary<int, ActorBase> mAllActors = [];
    private readonly Dictionary<int, ActorBase> mExternalActors = [];
    private bool mIsRunning = true;

    public ActorManager() => Runtime.Current.Single<GameProcess>().Quitting += () => mIsRunning = false;

    public delegate void PActorCreated(ActorBase actor);

    public delegate void PActorDestroied(int instanceID);

    /// <summary>A unit was placed, with all that belongs to it.</summary>
    public event PActorCreated? OnActorCreated;

    /// <summary>A unit was taken off the list because it died.</summary>
    public event PActorDestroied? OnActorDestroied;

    internal event ActorBase.POnActorDeath? Fallen;

    public static ActorManager Instance => Runtime.Current.Single<ActorManager>();

    /// <summary>The figures of stories, which take no part in the fight.</summary>
    public Dictionary<int, ActorBase> mDungeonStoryActors { get; } = [];

    /// <summary>Places a unit whose model comes from a pool.</summary>
    /// <param name="resName">The path of the model.</param>
    /// <param name="aiName">The kind of behaviour; empty for a unit that somebody steers.</param>
    /// <param name="rotation">In degrees.</param>
    /// <returns>None without a battle or a model.</returns>
    public ActorBase? AddActor(
        string resName, string aiName, string objName, Vector3 position, int nHalidomEffectState, ActorInfo actorInfo,
        bool ishero, bool isBoss, ActorType actorType, Vector3 rotation, bool needcallback, string? playerName, bool isGuard)
    {
        if (Battle.Root is not { } root || Take(resName, objName) is not { } actor)
            return null;
        var obj = actor.Object;
        obj.SetParent(root);
        var row = CardTemplateSet.Instance.getCardTemplate(actorInfo.ID);
        obj.LocalScale = SizeOf(row);
        obj.Position = CalScenePosition(ishero, position);
        obj.Degrees = rotation;
        obj.Snap();
        obj.Name = objName;
        if (actor.WasPlaced || actor.mType != ActorType.AT_Unknown)
            actor.BeginPlacement();
        // A boss may come back with the body of a fallen hero.
        GameManager.Instance.mRoles.Remove(actor);
        mAllActors[obj.Id] = actor;
        actor.mCardID = row.ID;
        if (actorType is ActorType.AT_Self or ActorType.AT_Friend && !isGuard)
            AddTechnologies(actorInfo);
        actor.Info = actorInfo;
        actor.mHalidomEffectState = nHalidomEffectState;
        actor.mPlayerName = playerName;
        actor.mIsBoss = isBoss;
        actor.mIsHero = ishero;
        actor.mIsGuardNpc = isGuard;
        actor.mType = actorType;
        if (actor.WasPlaced)
            actor.Init();
        Battle.Tell(actor, DeedKind.Appears);
        if (aiName.Length > 0 && !Global.isPvPBattle)
            AIFactory.Instance.AddAIScript(obj, aiName, actor);
        if (needcallback)
            OnActorCreated?.Invoke(actor);
        return actor;
    }

    public ActorBase? AddActor(
        string resName, string aiName, string objName, Vector3 position, int nHalidomEffectState, ActorInfo actorInfo,
        bool ishero, bool isBoss, ActorType actorType, string? playerName) =>
        AddActor(resName, aiName, objName, position, nHalidomEffectState, actorInfo, ishero, isBoss, actorType,
            Vector3.Zero, true, playerName, false);

    /// <summary>Places a figure of a story, which nobody can hurt or choose as a target.</summary>
    public ActorBase? AddNpc(int nCardID, int nIdx, Vector3 position, Vector3 rotation)
    {
        var row = CardTemplateSet.Instance.getCardTemplate(nCardID);
        if (Battle.Root is not { } root || Take(row.ModelUrl, $"{nIdx}") is not { } pooled)
            return null;
        var copy = pooled.Object.Clone(root);
        GameObjectPoolMgr.Instance.Recycle(pooled.Object);
        copy.SetActive(true);
        copy.LocalScale = SizeOf(row);
        copy.Position = position;
        copy.Degrees = rotation;
        copy.Name = $"{nIdx}";
        var actor = copy.GetInChildren<ActorBase>().First();
        actor.mActorInfo = new ActorInfo { ID = nCardID, Life = 1_000_000, MaxLife = 1_000_000 };
        actor.mIsPhysicalImmune = actor.mIsSkillImmune = actor.mIsStateImmune = true;
        mDungeonStoryActors[copy.Id] = actor;
        actor.Init();
        return actor;
    }

    /// <summary>A unit of the player's team on a guard map, a moment later; the battle runs it.</summary>
    /// <param name="isFirst">The player steers it.</param>
    public IEnumerator<Wait?> AddActorDelayInGuard(
        string resName, string aiName, string objName, Vector3 position, ActorInfo actorInfo, bool ishero, bool isBoss,
        ActorType actorType, bool isFirst)
    {
        yield return Wait.Seconds(0.1);
        var actor = AddActor(resName, aiName, objName, position, -1, actorInfo, ishero, isBoss, actorType, null);
        var dungeon = Battle.Current?.Dungeon;
        if (actor is not null)
        {
            if (isFirst)
                GiveToPlayer(actor);
            GameManager.Instance.mRoles.Add(actor);
            dungeon?.TeamRoles.Add(actor.Object.Id, actor);
        }

        // Whoever waits for the last unit hears of a missing one as well.
        dungeon?.onActorCreated(actor);
    }

    /// <summary>The guard of a guard map, a moment later; the battle runs it.</summary>
    public IEnumerator<Wait?> AddGuardDelayInGuard(
        string resName, string aiName, string objName, Vector3 position, ActorInfo actorInfo, bool ishero, bool isBoss,
        ActorType actorType)
    {
        yield return Wait.Seconds(0.1);
        var actor = AddActor(resName, aiName, objName, position, -1, actorInfo, ishero, isBoss, actorType, Vector3.Zero, true, null, true);
        Battle.Current?.Guard?.onGuardCreated(actor);
    }

    /// <summary>Makes a unit the hero that the player steers.</summary>
    public void GiveToPlayer(ActorBase actor)
    {
        if (Battle.Current is not { } battle)
            return;
        battle.mainCharacter = actor.Object;
        battle.PlayerInstanceID = actor.Object.Id;
        var game = GameManager.Instance;
        game.mKeyBoardEvent = game.mKeyBoardEvent.OrNone() ?? actor.Runtime.Roots.Find("keyboardEvent")?.Get<keyboardEvent>();
        game.mKeyBoardEvent?.mPlayer = actor;
    }

    /// <summary>Lists a unit that a map made by itself, such as a tower.</summary>
    public void addActorToDict(int nInstanceID, ActorBase actor)
    {
        mExternalActors[nInstanceID] = actor;
        mAllActors[nInstanceID] = actor;
    }

    public Dictionary<int, ActorBase> GetAllActors() => mAllActors;

    public void RecycleActor(ActorBase obj) => mAllActors.Remove(obj.Object.Id);

    /// <summary>Clears up when a battle ends.</summary>
    public void removeAllActor()
    {
        GameObjectPoolMgr.Instance.ReleaseAll();
        foreach (var actor in mExternalActors.Values)
        {
            if (actor.Exists())
                actor.Object.Destroy();
        }

        mExternalActors.Clear();
        mAllActors.Clear();
    }

    /// <summary>Takes a dead unit off the list.</summary>
    public void OnActorDeath(int instanceID)
    {
        mAllActors.Remove(instanceID);
        mExternalActors.Remove(instanceID);
        if (mIsRunning)
            OnActorDestroied?.Invoke(instanceID);
    }

    /// <summary>Where a unit stands: heroes on the ground, others where they were put.</summary>
    public Vector3 CalScenePosition(bool isHero, Vector3 position) =>
        isHero || Global.isPvPBattle ? CalActorPosition(position) : position;

    /// <summary>The ground near a point, or the point itself where there is none.</summary>
    public Vector3 CalActorPosition(Vector3 position)
    {
        var above = position + Vector3.UnitY * 3;
        return Runtime.Current.Single<Physics>().Cast(above, -Vector3.UnitY, 10, GroundMask, out var hit)
            ? hit.Point + Vector3.UnitY * 0.1f
            : position;
    }

    public void Dispose() => mIsRunning = false;

    internal void TellFall(int instanceID) => Fallen?.Invoke(instanceID);

    private static ActorBase? Take(string resName, string objName)
    {
        var obj = GameObjectPoolMgr.Instance.CreateGameObject(resName, Path.GetFileNameWithoutExtension(resName));
        if (obj is null)
        {
            Log.Error($"Create Actor Cannot GetResGameObject, ID_objName:{objName}  ,resName:{resName}");
            return null;
        }

        if (obj.GetInChildren<ActorBase>().FirstOrDefault() is { } actor)
            return actor;
        Log.Error($"The model {resName} is no unit.");
        GameObjectPoolMgr.Instance.Recycle(obj);
        return null;
    }

    /// <summary>Some bosses wear the model of a hero, only larger.</summary>
    private static Vector3 SizeOf(CardTemplate row) => new(row.ModelScale > 0 ? row.ModelScale : 1);

    private static void AddTechnologies(ActorInfo sheet)
    {
        var technologies = Global.technologies;
        sheet.CriticalRate += technologies.GetValueOrDefault(VesmarSearch.TechnologyType.TT_Critical);
        sheet.DodgeRate += technologies.GetValueOrDefault(VesmarSearch.TechnologyType.TT_Dodge);
        sheet.HitRate += technologies.GetValueOrDefault(VesmarSearch.TechnologyType.TT_Hit);
    }
}
