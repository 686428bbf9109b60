using System.Numerics;
using Engine;

namespace Game;

public partial class ActorBase
{
    /// <summary>The first living attacker.</summary>
    public ActorBase? hitFromActor { get => now.hitFromActor.Actor; set => now.hitFromActor = new PlacedActor(value); }

    /// <summary>Who takes the hits in the unit's place.</summary>
    public ActorBase? mOnHitChangeActor
    {
        get => now.mOnHitChangeActor.Actor;
        set => now.mOnHitChangeActor = new PlacedActor(value);
    }

    /// <summary>
    /// Everything about a unit that holds from one placement to its return to the pool. A new one takes its place each
    /// time, so nothing of an earlier fight can show. Kits read and change it through the members of the unit.
    /// </summary>
    [Forwarded(nameof(now))]
    private sealed class Placement(int number)
    {
        internal readonly int Number = number;

        /// <summary>What ends with the placement.</summary>
        internal readonly Scope Scope = new();

        /// <summary>Until the unit is set up, it can do nothing, and nobody may choose it.</summary>
        internal readonly Holds Holds = new(Held.Helpless | Held.OutOfReach);
        internal IDisposable? Trap;

        /// <summary>Unknown until the unit is placed, and for figures of stories.</summary>
        public ActorType mType = ActorType.AT_Unknown;

        /// <summary>The unit's row in the hero table.</summary>
        public int mCardID;

        /// <summary>The attribute sheet, read through <see cref="Info"/> where there must be one.</summary>
        public ActorInfo? mActorInfo;

        /// <summary>Of the player who owns the unit, for its life bar.</summary>
        public string? mPlayerName;

        public bool mIsHero = true;
        public bool mIsBoss;

        /// <summary>The one that a guard map is about.</summary>
        public bool mIsGuardNpc;

        public ClientCore.Card.SubType mCardSubType = ClientCore.Card.SubType.ST_Unknown;
        public ClientCore.Card.CampType mCardCampType = ClientCore.Card.CampType.CT_Unknown;
        public int mHalidomEffectState = -1;

        /// <summary>The group of the dungeon's script that the unit belongs to.</summary>
        public int mDungeonGroup = -1;

        public bool isOnLeftRoad;

        /// <summary>Of a map with lanes, where every hit takes one life.</summary>
        public bool mIsMobaMode;

        /// <summary>Made by a replayed battle as the copy or helper of another unit.</summary>
        public bool mBCloneOrSummon;

        public RuneType mHaveRuneType;

        /// <summary>The unit's own copies by key: 2 and 3 the active skills, 10 the ultimate, 4 the passive one.</summary>
        public Dictionary<int, ClientCore.Skill> mSkillDict = [];

        /// <summary>Skills that act by themselves.</summary>
        public List<ClientCore.Skill> mExtraSkills = [];

        /// <summary>The player has aimed: the next skill goes where the unit looks, not to a target of its own choice.</summary>
        public bool bDirectState;

        /// <summary>The skill behind the heal button.</summary>
        public ClientCore.Skill mRelifeSkill = new() { ColdDown = 20 };

        public int mCurSkillID = -1;

        /// <summary>Asked for while another one played; -1 for none.</summary>
        public int mNextSkillID = -1;

        /// <summary>The casts since the unit was placed.</summary>
        public int mSkillCount;

        public int mNoCDSkillID = -1;
        public float mSetSkillNotOpenCD;
        public bool mSkillIsTouchOff;
        public int mCurRandomAttack = 1;
        public float mCurAttackTime;
        public int mLastAttackID;
        public Routine? skillPrepareCoroutine;
        public bool mIsCharge;

        /// <summary>When the player may be told again why the unit does not obey.</summary>
        internal float NextNoticeTime;

        /// <summary>Until when another step of the player's goes on with the last one.</summary>
        internal float SteeredUntil;

        /// <summary>How near the unit has come to the goal of its way, and when.</summary>
        internal float NearestToGoal;
        internal float NearestTime;

        /// <summary>The unit looks where its last enemy is or was, and not where the player has turned it since.</summary>
        internal bool IsTurnedByFight;

        public SceneObject? mAttackTarget;
        public SceneObject? mSkillTarget;
        public Vector3 mSkillTargetPosition;

        /// <summary>Who taunts the unit.</summary>
        public SceneObject? mForceAttackTarget;

        public SceneObject? mForceAttackGuard;
        internal PlacedActor hitFromActor;
        internal PlacedActor mOnHitChangeActor;

        /// <summary>Until when this unit takes hits for others.</summary>
        public float mOnHitChangeTime;

        public bool mIsAlive = true;
        public bool isSkillStateCanMove;
        public bool isSkillStateCannotMove;
        public bool mIsEscaping;
        public bool isFirstJoinFight = true;
        public bool bFirstAttackOrHit = true;

        /// <summary>Puts the unit back on the ground once a second.</summary>
        public bool bCheckPositionY = true;

        /// <summary>Can be hit but never acts.</summary>
        public bool isPuppetTarget;

        public bool notUpdateLayer;

        /// <summary>Debuffs that are still refused.</summary>
        public int mStateImmuneCount;

        /// <summary>Hits that are still ignored.</summary>
        public int mHitImmuneCount;

        public bool mIsInvisibleState;
        public bool mIsLinkState;
        public bool mPreventHeal;
        public bool mGhostState;
        public bool mCanAddBuffState = true;
        public bool mCanAddStunState = true;
        public bool mIsCriticalState;
        public bool ironDefenseState;

        /// <summary>The unit's shields.</summary>
        public DamageNegativeMgr? mDamageNegativeMgr;

        public Routine? selfExplodeCoroutine;

        public Dictionary<string, List<BuffInUIStruct>> mShowBuffList = [];
        public Dictionary<string, List<BuffInUIStruct>> mShowDebuffList = [];
        public Dictionary<string, BuffInUIStruct> mShowBuffLevel = [];
        public Dictionary<string, BuffInUIStruct> mShowDebuffLevel = [];
        public Dictionary<string, int> mShowBuffNoTimeDict = [];
        public Dictionary<string, int> mShowDebuffNoTimeDict = [];

        public bool mbHitBackState;
        public Vector3 mHitBackPos;
        public int mHitBackCount;
        public int mHitBackTotalCount = 3;
        public float mHitBackSpeed = 1.5f;
        public Vector3 mTargetPos;
        public bool mIsMoving;
        public bool mIsStoryMovingState;

        /// <summary>The dungeon's script waits for the end of the move.</summary>
        public bool mIsStoryAnimMovingState;

        public bool mFallDown;
        public float mfDeathTime;
        public Vector3 mDeathPos;

        /// <summary>Ends by itself at <see cref="mVisionLifeTime"/>.</summary>
        public bool mIsVision;

        public float mVisionLifeTime = -1;
        public bool mVisionHitFont;
        public float mPreAttackByTowerTime = float.NegativeInfinity;
        public float preLoseLifeTime;
        public int mKillCount;
        public float mPlayWinVoiceTime;
        public bool mNeedMonitorLife;

        /// <summary>The shares of life, per 10,000, that the dungeon waits for.</summary>
        public List<int> mMonitorLife = [];

        public IFightLifeBar? mLifeBar;
        public SceneObject? mHalidomEffect;

        /// <summary>The ring under the player's unit.</summary>
        public SceneObject? mEffectRangeObject;

        internal GroundMarks? Marks;
    }
}
