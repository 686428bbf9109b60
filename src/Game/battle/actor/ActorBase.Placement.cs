using System.Numerics;
using Engine;

namespace Game;

public partial class ActorBase
{
    /// <summary>
    /// Everything about a unit that holds from one placement to its return to the pool. A new one takes its place each
    /// time, so nothing of an earlier fight can show. Kits read and change it through the members of the unit.
    /// </summary>
    private sealed class Placement(int number)
    {
        public readonly int Number = number;

        /// <summary>What ends with the placement.</summary>
        public readonly Scope Scope = new();

        public ActorType mType = ActorType.AT_Unknown;
        public int mCardID;
        public ActorInfo? mActorInfo;
        public string? mPlayerName;
        public bool mIsHero = true;
        public bool mIsBoss;
        public bool mIsGuardNpc;
        public ClientCore.Card.SubType mCardSubType = ClientCore.Card.SubType.ST_Unknown;
        public ClientCore.Card.CampType mCardCampType = ClientCore.Card.CampType.CT_Unknown;
        public int mHalidomEffectState = -1;
        public int mDungeonGroup = -1;
        public bool isOnLeftRoad;
        public bool mIsMobaMode;
        public bool mBCloneOrSummon;
        public RuneType mHaveRuneType;

        public Dictionary<int, ClientCore.Skill> mSkillDict = [];
        public List<ClientCore.Skill> mExtraSkills = [];
        public bool bDirectState;
        public ClientCore.Skill mRelifeSkill = new() { ColdDown = 20 };
        public int mCurSkillID = -1;
        public int mNextSkillID = -1;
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
        public float NextNoticeTime;

        /// <summary>How near the unit has come to the goal of its way, and when.</summary>
        public float NearestToGoal;
        public float NearestTime;

        public SceneObject? mAttackTarget;
        public SceneObject? mSkillTarget;
        public Vector3 mSkillTargetPosition;
        public SceneObject? mForceAttackTarget;
        public SceneObject? mForceAttackGuard;
        public PlacedActor hitFromActor;
        public PlacedActor mOnHitChangeActor;
        public float mOnHitChangeTime;

        public bool mCanMove;
        public bool mCanAttack;
        public bool mCanAttach;
        public bool mIsAlive = true;
        public bool isSkillStateCanMove;
        public bool isSkillStateCannotMove;
        public bool mIsEscaping;
        public bool isFirstJoinFight = true;
        public bool bFirstAttackOrHit = true;
        public bool bCheckPositionY = true;
        public bool mTraped;
        public bool isPuppetTarget;
        public bool notUpdateLayer;

        public bool mIsPhysicalImmune;
        public bool mIsSkillImmune;
        public bool mIsStateImmune;
        public int mStateImmuneCount;
        public bool mIsAllStateImmune;
        public int mHitImmuneCount;
        public bool mIsInvisibleState;
        public bool mIsLinkState;
        public bool mPreventHeal;
        public bool mGhostState;
        public bool mCanAddBuffState = true;
        public bool mCanAddStunState = true;
        public bool mIsCriticalState;
        public bool ironDefenseState;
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
        public bool mIsStoryAnimMovingState;
        public float mPvpLastMoveTime;

        public bool mFallDown;
        public float mfDeathTime;
        public Vector3 mDeathPos;
        public bool mIsVision;
        public float mVisionLifeTime = -1;
        public bool mVisionHitFont;
        public float mPreAttackByTowerTime = float.NegativeInfinity;
        public float preLoseLifeTime;
        public int mKillCount;
        public float mPlayWinVoiceTime;
        public bool mNeedMonitorLife;
        public List<int> mMonitorLife = [];

        public IFightLifeBar? mLifeBar;
        public SceneObject? mHalidomEffect;
        public SceneObject? mEffectRangeObject;
        public SceneObject? enemyDirectionEffect;
        public SceneObject? enemyHalfRangeEffect;
        public SceneObject? enemyRangeEffect;
    }
}
