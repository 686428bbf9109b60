using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// Whom the unit fights, and the artifact that it shows.
public partial class ActorBase
{
    /// <summary>The target of common attacks.</summary>
    public SceneObject? AttackTarget
    {
        get => mAttackTarget.OrNone();
        set
        {
            if (value is not null && mType == ActorType.AT_Self)
            {
                PlayerAIControlInterface.Instance.MainTarget = value.Get<ActorBase>();
                HideMarksOfOtherTargets(value);
            }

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
            if (value is not null && mType == ActorType.AT_Self)
            {
                HideMarksOfOtherTargets(value);
                PlayerAIControlInterface.Instance.MainTarget = value.Get<ActorBase>();
            }

            mSkillTarget = value;
            if (value is not null)
                OnFirstJoinFight();
        }
    }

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

    private void HideMarksOfOtherTargets(SceneObject next)
    {
        foreach (var target in (ReadOnlySpan<SceneObject?>)[AttackTarget, SkillTarget])
        {
            if (target is not null && target != next)
                target.Get<ActorBase>()?.disableRangeObject();
        }
    }
}
