using System.Numerics;
using Engine;

namespace Game;

// What holds for one placement. Each member stands in the unit's current placement and is new with the next.
public partial class ActorBase
{
    /// <summary>Unknown until the unit is placed, and for figures of stories.</summary>
    public ref ActorType mType => ref now.mType;

    /// <summary>The unit's row in the hero table.</summary>
    public ref int mCardID => ref now.mCardID;

    /// <summary>The attribute sheet, read through <see cref="Info"/> where there must be one.</summary>
    public ref ActorInfo? mActorInfo => ref now.mActorInfo;

    /// <summary>Of the player who owns the unit, for its life bar.</summary>
    public ref string? mPlayerName => ref now.mPlayerName;

    public ref bool mIsHero => ref now.mIsHero;
    public ref bool mIsBoss => ref now.mIsBoss;

    /// <summary>The one that a guard map is about.</summary>
    public ref bool mIsGuardNpc => ref now.mIsGuardNpc;

    public ref ClientCore.Card.SubType mCardSubType => ref now.mCardSubType;
    public ref ClientCore.Card.CampType mCardCampType => ref now.mCardCampType;
    public ref int mHalidomEffectState => ref now.mHalidomEffectState;

    /// <summary>The group of the dungeon's script that the unit belongs to.</summary>
    public ref int mDungeonGroup => ref now.mDungeonGroup;

    public ref bool isOnLeftRoad => ref now.isOnLeftRoad;

    /// <summary>Of a map with lanes, where every hit takes one life.</summary>
    public ref bool mIsMobaMode => ref now.mIsMobaMode;

    /// <summary>Made by a replayed battle as the copy or helper of another unit.</summary>
    public ref bool mBCloneOrSummon => ref now.mBCloneOrSummon;

    public ref RuneType mHaveRuneType => ref now.mHaveRuneType;

    /// <summary>The unit's own copies by key: 2 and 3 the active skills, 10 the ultimate, 4 the passive one.</summary>
    public ref Dictionary<int, ClientCore.Skill> mSkillDict => ref now.mSkillDict;

    /// <summary>Skills that act by themselves.</summary>
    public ref List<ClientCore.Skill> mExtraSkills => ref now.mExtraSkills;

    /// <summary>The skill behind the heal button.</summary>
    public ref ClientCore.Skill mRelifeSkill => ref now.mRelifeSkill;

    /// <summary>The player has aimed: the next skill goes where the unit looks, not to a target of its own choice.</summary>
    public ref bool bDirectState => ref now.bDirectState;

    public ref int mCurSkillID => ref now.mCurSkillID;

    /// <summary>Asked for while another one played; -1 for none.</summary>
    public ref int mNextSkillID => ref now.mNextSkillID;

    /// <summary>The casts since the unit was placed.</summary>
    public ref int mSkillCount => ref now.mSkillCount;

    public ref int mNoCDSkillID => ref now.mNoCDSkillID;
    public ref float mSetSkillNotOpenCD => ref now.mSetSkillNotOpenCD;
    public ref bool mSkillIsTouchOff => ref now.mSkillIsTouchOff;
    public ref int mCurRandomAttack => ref now.mCurRandomAttack;
    public ref float mCurAttackTime => ref now.mCurAttackTime;
    public ref int mLastAttackID => ref now.mLastAttackID;
    public ref Routine? skillPrepareCoroutine => ref now.skillPrepareCoroutine;
    public ref bool mIsCharge => ref now.mIsCharge;

    public ref SceneObject? mAttackTarget => ref now.mAttackTarget;
    public ref SceneObject? mSkillTarget => ref now.mSkillTarget;
    public ref Vector3 mSkillTargetPosition => ref now.mSkillTargetPosition;

    /// <summary>Who taunts the unit.</summary>
    public ref SceneObject? mForceAttackTarget => ref now.mForceAttackTarget;

    public ref SceneObject? mForceAttackGuard => ref now.mForceAttackGuard;

    /// <summary>The first living attacker.</summary>
    public ActorBase? hitFromActor { get => now.hitFromActor.Actor; set => now.hitFromActor = new PlacedActor(value); }

    /// <summary>Who takes the hits in the unit's place.</summary>
    public ActorBase? mOnHitChangeActor
    {
        get => now.mOnHitChangeActor.Actor;
        set => now.mOnHitChangeActor = new PlacedActor(value);
    }

    /// <summary>Until when this unit takes hits for others.</summary>
    public ref float mOnHitChangeTime => ref now.mOnHitChangeTime;

    public ref bool mCanMove => ref now.mCanMove;
    public ref bool mCanAttack => ref now.mCanAttack;

    /// <summary>Others may choose the unit as a target.</summary>
    public ref bool mCanAttach => ref now.mCanAttach;

    public ref bool mIsAlive => ref now.mIsAlive;
    public ref bool isSkillStateCanMove => ref now.isSkillStateCanMove;
    public ref bool isSkillStateCannotMove => ref now.isSkillStateCannotMove;
    public ref bool mIsEscaping => ref now.mIsEscaping;
    public ref bool isFirstJoinFight => ref now.isFirstJoinFight;
    public ref bool bFirstAttackOrHit => ref now.bFirstAttackOrHit;

    /// <summary>Puts the unit back on the ground once a second.</summary>
    public ref bool bCheckPositionY => ref now.bCheckPositionY;

    /// <summary>Held by the dungeon until others come: the unit does nothing, and nobody may choose it.</summary>
    public bool mTraped
    {
        get => now.mTraped;
        set
        {
            now.mTraped = value;
            mCanAttach = mCanMove = mCanAttack = !value;
        }
    }

    /// <summary>Can be hit but never acts.</summary>
    public ref bool isPuppetTarget => ref now.isPuppetTarget;

    public ref bool notUpdateLayer => ref now.notUpdateLayer;

    public ref bool mIsPhysicalImmune => ref now.mIsPhysicalImmune;
    public ref bool mIsSkillImmune => ref now.mIsSkillImmune;
    public ref bool mIsStateImmune => ref now.mIsStateImmune;

    /// <summary>Debuffs that are still refused.</summary>
    public ref int mStateImmuneCount => ref now.mStateImmuneCount;

    public ref bool mIsAllStateImmune => ref now.mIsAllStateImmune;

    /// <summary>Hits that are still ignored.</summary>
    public ref int mHitImmuneCount => ref now.mHitImmuneCount;

    public ref bool mIsInvisibleState => ref now.mIsInvisibleState;
    public ref bool mIsLinkState => ref now.mIsLinkState;
    public ref bool mPreventHeal => ref now.mPreventHeal;
    public ref bool mGhostState => ref now.mGhostState;
    public ref bool mCanAddBuffState => ref now.mCanAddBuffState;
    public ref bool mCanAddStunState => ref now.mCanAddStunState;
    public ref bool mIsCriticalState => ref now.mIsCriticalState;
    public ref bool ironDefenseState => ref now.ironDefenseState;

    /// <summary>The unit's shields.</summary>
    public ref DamageNegativeMgr? mDamageNegativeMgr => ref now.mDamageNegativeMgr;

    public ref Routine? selfExplodeCoroutine => ref now.selfExplodeCoroutine;

    public ref Dictionary<string, List<BuffInUIStruct>> mShowBuffList => ref now.mShowBuffList;
    public ref Dictionary<string, List<BuffInUIStruct>> mShowDebuffList => ref now.mShowDebuffList;
    public ref Dictionary<string, BuffInUIStruct> mShowBuffLevel => ref now.mShowBuffLevel;
    public ref Dictionary<string, BuffInUIStruct> mShowDebuffLevel => ref now.mShowDebuffLevel;
    public ref Dictionary<string, int> mShowBuffNoTimeDict => ref now.mShowBuffNoTimeDict;
    public ref Dictionary<string, int> mShowDebuffNoTimeDict => ref now.mShowDebuffNoTimeDict;

    public ref bool mbHitBackState => ref now.mbHitBackState;
    public ref Vector3 mHitBackPos => ref now.mHitBackPos;
    public ref int mHitBackCount => ref now.mHitBackCount;
    public ref int mHitBackTotalCount => ref now.mHitBackTotalCount;
    public ref float mHitBackSpeed => ref now.mHitBackSpeed;
    public ref Vector3 mTargetPos => ref now.mTargetPos;
    public ref bool mIsMoving => ref now.mIsMoving;
    public ref bool mIsStoryMovingState => ref now.mIsStoryMovingState;

    /// <summary>The dungeon's script waits for the end of the move.</summary>
    public ref bool mIsStoryAnimMovingState => ref now.mIsStoryAnimMovingState;

    public ref float mPvpLastMoveTime => ref now.mPvpLastMoveTime;

    public ref bool mFallDown => ref now.mFallDown;
    public ref float mfDeathTime => ref now.mfDeathTime;
    public ref Vector3 mDeathPos => ref now.mDeathPos;

    /// <summary>Ends by itself at <see cref="mVisionLifeTime"/>.</summary>
    public ref bool mIsVision => ref now.mIsVision;

    public ref float mVisionLifeTime => ref now.mVisionLifeTime;
    public ref bool mVisionHitFont => ref now.mVisionHitFont;
    public ref float mPreAttackByTowerTime => ref now.mPreAttackByTowerTime;
    public ref float preLoseLifeTime => ref now.preLoseLifeTime;
    public ref int mKillCount => ref now.mKillCount;
    public ref float mPlayWinVoiceTime => ref now.mPlayWinVoiceTime;
    public ref bool mNeedMonitorLife => ref now.mNeedMonitorLife;

    /// <summary>The shares of life, per 10,000, that the dungeon waits for.</summary>
    public ref List<int> mMonitorLife => ref now.mMonitorLife;

    public ref IFightLifeBar? mLifeBar => ref now.mLifeBar;
    public ref SceneObject? mHalidomEffect => ref now.mHalidomEffect;

    /// <summary>The ring under the player's unit.</summary>
    public ref SceneObject? mEffectRangeObject => ref now.mEffectRangeObject;

    public ref SceneObject? enemyDirectionEffect => ref now.enemyDirectionEffect;
    public ref SceneObject? enemyHalfRangeEffect => ref now.enemyHalfRangeEffect;
    public ref SceneObject? enemyRangeEffect => ref now.enemyRangeEffect;
}
