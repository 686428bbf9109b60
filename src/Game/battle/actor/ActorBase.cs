using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// A unit of a battle: hero, monster, tower or anything else that can be hit. Kits derive from it and override what
/// their unit does in its own way.
/// </summary>
/// <remarks>
/// What a template sets or the model brings stands in fields here and stays for good; everything else belongs to one
/// placement, see <see cref="BeginPlacement"/>.
/// </remarks>
public partial class ActorBase : Component
{
    private const float GiantHeight = 4;

    protected static readonly int _paramHashLife = AnimatorGraph.ParameterId("nLife");
    protected static readonly int _paramHashCommonAtk = AnimatorGraph.ParameterId("commonAttack");
    protected static readonly int _paramHashrandomAtk = AnimatorGraph.ParameterId("randomAttack");
    protected static readonly int _paramisRun = AnimatorGraph.ParameterId("isRun");
    protected static readonly int _paramisFall = AnimatorGraph.ParameterId("isFall");

    public bool mIsSummon;

    /// <summary>Has neither a life bar nor a life that hits or heals change.</summary>
    public bool mIsSpirite;
    public SpecialActorIndex mSpecialActorIndex;

    /// <summary>The battle screen may lock the button of the ultimate.</summary>
    public bool mIsLockSkill10 = true;

    /// <summary>Common attacks go through three movements in turn.</summary>
    public bool mIsCommonCombo = true;
    public bool mFindInvisible;

    /// <summary>Takes no hits but those of skills.</summary>
    public bool mIsBlockAttackState;

    /// <summary>Absorbs debuffs.</summary>
    public bool mIsSuckingState;
    public bool mIsPlayStartAnim;
    public bool mIsPlayHitAnim;
    public float mActorHeight = 2;
    public float mActorWidth;

    /// <summary>Where hits show.</summary>
    public SceneObject? mHitPos;
    public SceneObject? mPassiveSkillEffect;
    public SceneObject? mBuffBKBEffect;
    public List<SceneObject> mSelfModel = [];
    public List<AudioSource?> mSoundList = [];
    public AudioSource? mIdleVoice;
    public AudioSource? mWinVoice;
    public AudioSource? mDeadVoice;
    public AudioSource?[] mNpcVoiceList = [];

    private Placement now = new(0);

    public delegate void POnActorDeath(int instanceid);

    /// <summary>A unit of the running game has died for good; tells the id of its scene object.</summary>
    public static event POnActorDeath OnActorDeath
    {
        add => ActorManager.Instance.Fallen += value;
        remove => ActorManager.Instance.Fallen -= value;
    }

    public Animator? mAnimator { get; protected set; }

    public CharacterController? mController { get; protected set; }

    /// <summary>Twice the radius of the unit's body.</summary>
    public float mActorRadiusWidth { get; protected set; } = 0.5f;

    /// <summary>Shown over the hero that the player steers.</summary>
    public SceneObject? mArrow { get; private set; }

    /// <summary>Another number than before says that the unit went back to its pool and fights anew.</summary>
    public int PlacementNumber => now.Number;

    /// <summary>What ends when the unit goes back to its pool.</summary>
    public Scope PlacementScope => now.Scope;

    /// <summary>The attribute sheet. Setting it gives the unit its own copies of the sheet's skills.</summary>
    public ActorInfo Info
    {
        get => mActorInfo ?? throw new InvalidOperationException($"{this} has no attribute sheet yet.");
        set
        {
            mActorInfo = value;
            TakeSkills(value);
        }
    }

    public Dictionary<int, Skill> SkillDict => mSkillDict;

    public bool IsBuilding => mType is ActorType.AT_SelfTower or ActorType.AT_EnemyTower;

    public bool IsHero => !IsBuilding && mIsHero;

    /// <summary>The hero that the player steers or one of its friends.</summary>
    public bool IsPlayerSide => mType is ActorType.AT_Self or ActorType.AT_Friend;

    public bool IsEscaping
    {
        get => mType == ActorType.AT_Self && Get<AIOnCharacter>() is null
            ? (float)Info.Life / Info.MaxLife < 0.3f
            : mIsEscaping;
        set => mIsEscaping = value;
    }

    public bool IsStunsState => Get<stunsState>() is not null;

    public bool IsBreakCaharge => IsStunsState || Get<forbiddenState>() is not null;

    public bool IsBeAttackedByTower => mPreAttackByTowerTime + 3 > Now;

    /// <summary>The height of the model, for what hangs on it.</summary>
    public float ActorHeight => mActorHeight;

    /// <summary>How high the unit reaches as it stands in the world.</summary>
    public float Stature => mActorHeight * Object.WorldPose.Scale.Y;

    public float ActorWidth => mActorWidth;

    /// <summary>Nobody hides or overlooks it.</summary>
    internal bool IsGiant => mActorHeight >= GiantHeight;

    internal Visibility Visibility => field ??= new Visibility(this);

    public int curSkillID { get => mCurSkillID; set => mCurSkillID = value; }

    public Vector3 SkillTargetPosition { get => mSkillTargetPosition; set => mSkillTargetPosition = value; }

    public SceneObject? ForceAttackTarget { get => mForceAttackTarget.OrNone(); set => mForceAttackTarget = value; }

    public bool isHitBackState { get => mbHitBackState; set => mbHitBackState = value; }

    public bool isCharge => mIsCharge;

    public int dungeonGroup { get => mDungeonGroup; set => mDungeonGroup = value; }

    public int skillCount => mSkillCount;

    /// <summary>Far ahead of the unit, at half its height.</summary>
    public Vector3 getForwardPosition => Object.Position + Object.Forward * 100 + Vector3.UnitY * Stature / 2;

    /// <summary>Game time in seconds.</summary>
    protected float Now => (float)Clock.Time;

    public float HowLongNoLoseLife() => Now - preLoseLifeTime;

    public void SetAttackedByTowerState() => mPreAttackByTowerTime = Now;

    /// <summary>Lets the unit end by itself once that time has passed.</summary>
    public void setVision(float fTime)
    {
        mIsVision = true;
        mVisionLifeTime = Now + fTime;
    }

    public virtual void SetVisionHitFont(bool value) => mVisionHitFont = value;

    public bool IsRun() => mAnimator?.GetBool(_paramisRun) ?? false;

    public virtual bool IsCasting() => false;

    public void setState(int stateType, float stateTime)
    {
    }

    /// <summary>Sets how fast the ultimate plays; other movements keep their speed.</summary>
    public void setSpeed(float fSpeed)
    {
        if (mCurSkillID == 10)
            setAnimatorSpeed(fSpeed);
    }

    public void setAnimatorSpeed(float fSpeed)
    {
        if (mAnimator.Exists())
            mAnimator.Speed = fSpeed;
    }

    public virtual void setLifeBar(IFightLifeBar lifebar) => mLifeBar = lifebar;

    public virtual void updateBossLifeBar() => GameManager.Instance.mFightUI?.updateBossLifeBar(this);

    /// <summary>A new copy of an effect, below the battle's object.</summary>
    public SceneObject createEffects(SceneObject template) => template.Clone(Battle.Root);

    private void TakeSkills(ActorInfo sheet)
    {
        ReadOnlySpan<int> keys = [2, 3, 10, 4, 5, 6, 7, 8, 9, 11];
        mSkillDict.Clear();
        for (var i = 0; i < Math.Min(sheet.Skills?.Count ?? 0, keys.Length); i++)
        {
            if (sheet.Skills![i] is { } skill)
                mSkillDict[keys[i]] = new Skill(skill);
        }

        // Units that share a skill must not share its cooldown.
        if (sheet.ExtraSkills is { } extra)
            mExtraSkills = [.. extra.OfType<Skill>().Select(static s => new Skill(s))];
    }
}
