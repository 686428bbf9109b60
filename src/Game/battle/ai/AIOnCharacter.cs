using System.Numerics;
using Engine;
using static Game.AIDefine;

namespace Game;

/// <summary>
/// Lets a unit act by itself: some times a second it goes through its rules and does what the first one says that suits.
/// </summary>
public partial class AIOnCharacter : Component, IPassing
{
    private SceneObject? mTarget;
    private double mRecordPrevActionCD = double.NegativeInfinity;
    private float mPublitCD;

    /// <summary>How the unit behaves; it is set before the unit gets its AI.</summary>
    public AIMode Mode { get; internal set; } = AIMode.Plain;

    public ActorBase? mActor { get; private set; }

    public AIMoveModule mAIMoveModule { get; private set; } = null!;

    /// <summary>The rules, the most important one first.</summary>
    public List<AIConditionRecord> mAIRecordList { get; protected set; } = [];

    /// <summary>Where the rules come from; empty until there are any.</summary>
    public string LoadConfigPath { get; protected set; } = "";

    /// <summary>The last decision led to an action.</summary>
    public bool mDoActionOnThisTime { get; private set; }

    public EAIState mAIState { get; private set; }

    /// <summary>Where the unit stood when it began to act by itself.</summary>
    public Vector3 mStartPosition { get; protected set; }

    /// <summary>Whom the unit looks at. Who taunts it, or the guard that it must attack, takes the place of anybody else.</summary>
    public SceneObject? Target
    {
        protected get => mTarget;
        set => mTarget = Living(mActor?.ForceAttackTarget) ?? Living(mActor?.mForceAttackGuard) ?? value;
    }

    public bool NoCollide { get => mAIMoveModule.NoCollide; set => mAIMoveModule.NoCollide = value; }

    /// <summary>The share of its speed at which the unit goes.</summary>
    protected virtual float Pace => 1;

    /// <summary>Who takes over from this AI goes on with its mover.</summary>
    private bool HasSuccessor => Get<AIOnCharacter>() is { } other && other != this;

    private bool IsResting => Clock.Time <= mRecordPrevActionCD + mPublitCD + 1e-6;

    public void MoveStop()
    {
        mRecordPrevActionCD = Clock.Time;
        mActor?.OnAiMoveStop();
        mAIMoveModule.AIMoveStop();
    }

    /// <summary>Lets the unit be for some seconds before it decides again.</summary>
    public void SetAIActionCD(float cd)
    {
        mPublitCD = cd;
        mRecordPrevActionCD = Clock.Time;
    }

    /// <summary>Runs to a place. A unit that cannot move stays where it is.</summary>
    public void AIMove(Vector3 targetPosition)
    {
        if (mActor is not { CanMove: true, Info.MoveSpeed: > 0 } actor)
            return;
        actor.RunState();
        mAIMoveModule.AIMove(targetPosition);
    }

    /// <summary>The same without a change of the figure's movement.</summary>
    public void AIMoveWithoutAct(Vector3 targetPosition)
    {
        if (mActor is { CanMove: true })
            mAIMoveModule.AIMove(targetPosition);
    }

    /// <summary>Takes the rules of a file. Folders and ending do not count; without such a file nothing changes.</summary>
    public void LoadAIConfig(string path)
    {
        if (Global.getSettingsData(Path.GetFileNameWithoutExtension(path)) is { Length: > 0 } text)
            OnLoadAIConfig(path, "", text, path);
    }

    /// <summary>Takes the rules that the mode has for such a unit.</summary>
    public virtual void LoadAIConfig()
    {
        if (mActor is { } actor && Mode.RulesFor(actor.Info) is { } rules)
            LoadAIConfig(rules);
    }

    /// <param name="name">Without effect.</param>
    /// <param name="customData">Tells a mode with several files which one it is.</param>
    public virtual void OnLoadAIConfig(string path, string name, string txt, string customData)
    {
        mAIRecordList = AIConfigsSet.Instance.GetAIRecord(txt);
        LoadConfigPath = path;
    }

    public virtual void SetRadius() => mAIMoveModule.Radius = 1;

    /// <summary>The unit stopped, by itself or because it was told to.</summary>
    public virtual void OnMoveStopByMoveModule() => mActor?.OnAiMoveStop();

    /// <summary>True for the player's friends.</summary>
    public virtual bool CanBePlayerControl() => Mode.ObeysPlayer && mActor?.mType == ActorType.AT_Friend;

    protected override void OnCreate() => mAIMoveModule = this.GetOrAdd<NavigationMeshesAIMove_3>();

    protected override void OnEnable() => mAIMoveModule.IsEnabled = true;

    protected override void OnDisable()
    {
        if (!HasSuccessor)
            mAIMoveModule.IsEnabled = false;
    }

    protected override void OnStart()
    {
        mStartPosition = Object.Position;
        mActor = Object.FirstInChildren<ActorBase>();
        Target = null;
        if (mActor is not { } actor)
            return;
        actor.IsEscaping = false;
        mAIMoveModule.OnStart(actor.Info.MoveSpeed);
        mAIMoveModule.onNoticeAIMoveStop += OnMoveStopByMoveModule;
        SetRadius();
        if (LoadConfigPath.Length > 0)
            return;
        LoadConfigPath = "default AI";
        mAIRecordList = AIConfigsSet.Instance.GetDefaultAI();
        LoadAIConfig();
    }

    protected override void OnDestroy()
    {
        mAIMoveModule.onNoticeAIMoveStop -= OnMoveStopByMoveModule;
        if (!HasSuccessor)
            mAIMoveModule.Destroy();
    }

    protected override void OnStep()
    {
        if (mAIRecordList.Count == 0 || mActor is not { } actor || !actor.CanMove && !actor.CanAttack)
            return;
        if (actor.Info.Life < 1 && !mAIMoveModule.IsStop())
        {
            MoveStop();
            return;
        }

        mAIMoveModule.Speed = actor.CurrentMoveSpeed * Pace;
        if (IsResting)
            return;
        mPublitCD = 0;
        AILogic();
    }

    protected static SceneObject? Living(SceneObject? target) =>
        target.Exists() && target.Get<ActorBase>() is { mIsAlive: true } ? target : null;
}
