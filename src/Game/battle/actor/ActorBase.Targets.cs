using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// Whom the unit fights, and the artifact that it shows.
public partial class ActorBase
{
    /// <summary>Who fights is no farther away than he reaches and this.</summary>
    private const float Elbowroom = 1;

    /// <summary>The target of common attacks.</summary>
    public SceneObject? AttackTarget
    {
        get => mAttackTarget.OrNone();
        set
        {
            ShowTargetOfPlayer(value);
            mAttackTarget = value;
            if (value is not null)
                OnFirstJoinFight();
        }
    }

    /// <summary>The target of the current skill.</summary>
    public SceneObject? SkillTarget
    {
        get => mSkillTarget.OrNone();
        set
        {
            ShowTargetOfPlayer(value);
            mSkillTarget = value;
            if (value is not null)
                OnFirstJoinFight();
        }
    }

    /// <summary>Stands near enough to whom it attacks. Whom it struck last may be somebody else by now, who stands elsewhere.</summary>
    public bool IsFighting => AttackTarget?.Get<ActorBase>() is { mIsAlive: true } enemy && GapTo(enemy.Object) < Info.AttackRange + Elbowroom;

    public bool IsJoinFight() => AttackTarget is not null || SkillTarget is not null;

    /// <summary>Tells the dungeon, once in a placement, that an enemy has begun to fight.</summary>
    public void OnFirstJoinFight()
    {
        if (!isFirstJoinFight)
            return;
        isFirstJoinFight = false;
        if (mType is ActorType.AT_Enemy or ActorType.AT_EnemyTower && Battle.Current?.Dungeon is { CurDungeon: not null } dungeon)
            dungeon.onEnemyJoinFight(this);
    }

    /// <summary>Shows the effect of the hero's artifact under it, in place of the one before.</summary>
    public void checkHeroEffect()
    {
        if (!Global.features.Contains(GameFeature.GF_HalidomEffect))
            return;
        mHalidomEffect?.Destroy();
        mHalidomEffect = null;
        if (Global.cardHalidomEffectDictionary.TryGetValue(mCardID, out var id) && HalidomEffectDisplaySet.Instance.GetHalidomEffect(id) is { } row)
            mHalidomEffect = HeroHolyHalo.PutUnder(Object, row.Effect, 0.05f, mCardID);
    }

    /// <summary>The friends attack the main target on order, so whom the player's hero helps never becomes it, nor what only he can break.</summary>
    private void ShowTargetOfPlayer(SceneObject? next)
    {
        if (next is null || mType != ActorType.AT_Self)
            return;
        if (next.Get<ActorBase>() is { mType: not ActorType.AT_Wreck } unit && isEnemy(mType, unit.mType))
            PlayerAIControlInterface.Instance.MainTarget = unit;
        foreach (var target in (ReadOnlySpan<SceneObject?>)[AttackTarget, SkillTarget])
        {
            if (target is not null && target != next && target != Object)
                target.Get<ActorBase>()?.disableRangeObject();
        }
    }
}
