using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// A shot that leaps from one to the next: first to the enemies around it, then to the friends, then from the beginning.
/// It hurts the ones and heals the others.
/// </summary>
public sealed class chainFrost : SkillBase
{
    private readonly HashSet<PlacedActor> mTargetList = [];
    private readonly HashSet<PlacedActor> mStunList = [];
    private PlacedActor mActor;
    private PlacedActor mTarget;
    private Skill mSkill = new();
    private ActorType side;
    private float mSpeed;
    private SceneObject? mEffect;
    private string mPath = "";
    private int mHitCount;

    /// <param name="effect">Shown on enemies.</param>
    /// <param name="szPath">The pool that the shot goes back to.</param>
    public void setEffect(ActorBase actor, Skill skill, float fSpeed, SceneObject? effect, string szPath)
    {
        (mActor, mSkill, side, mSpeed, mEffect, mPath) = (new PlacedActor(actor), skill, actor.mType, fSpeed, effect, szPath);
        mHitCount = skill.TargetNumber;
        mTargetList.Clear();
        mStunList.Clear();
        mbStart = true;
        mTarget = default;
        if (Global.isPvPBattle)
            return;
        mTarget = new PlacedActor(FindNext());
        if (mTarget.Actor is null)
            end();
    }

    /// <summary>The battle server decides where it flies next.</summary>
    public void setTarget(SceneObject? obj) => mTarget = new PlacedActor(obj.OrNone()?.Get<ActorBase>());

    /// <summary>Ends the chain.</summary>
    public void end()
    {
        mbStart = false;
        GameManager.Instance.recycleActorEffectDelay(mPath, Object, 0.2f);
    }

    /// <summary>Chooses whom it has not reached since the beginning of the round.</summary>
    public SceneObject? GetTarget() => FindNext()?.Object;

    protected override void OnStep()
    {
        if (!mbStart)
            return;
        if (mTarget.Actor is not { } target || mHitCount < 1 && !Global.isPvPBattle)
        {
            if (!Global.isPvPBattle)
                end();
            return;
        }

        if (!FlyTo(HitPointOf(target.Object), mSpeed) || Global.isPvPBattle)
            return;
        if (mActor.Actor is { } caster)
        {
            if (ActorBase.isEnemy(side, target.mType))
                Hurt(caster, target);
            else
                Heal(caster, mSkill, target);
        }

        mHitCount--;
        mTarget = new PlacedActor(FindNext() ?? BeginAgain());
    }

    private void Hurt(ActorBase caster, ActorBase target)
    {
        target.playOtherHitEffect(mPath + "b", mEffect);
        Strike(caster, mSkill, target);
        if (caster.SkillDict.GetValueOrDefault(4) is { Percent: > 0 } passive)
            target.GetOrAdd<OffsetMoveSpeedPerState>().setState(passive.EffectNumber, passive.EffectTime, true, false, null, 0, "");
        if (mSkill.Percent <= 0 || mStunList.Add(new PlacedActor(target)))
            return;
        target.GetOrAdd<stunsState>().setState(mSkill.ID, mSkill.EffectTime, true);
        target.GetOrAdd<defenseState>().setState(caster, mSkill.ID, -mSkill.EffectNumber, mSkill.CastTime, false, false, false);
    }

    private ActorBase? BeginAgain()
    {
        mTargetList.Clear();
        return FindNext();
    }

    private ActorBase? FindNext() => FirstNew(EnemiesAround(Object, side, mSkill.Range, withInvisible: false)) ??
        FirstNew(ActorBase.onSelectFriendByType(Object, side, mSkill.Range, -1, true, 360, true, false).ConvertAll(static o => o.Get<ActorBase>()!));

    private ActorBase? FirstNew(List<ActorBase> units) => units.Find(u => mTargetList.Add(new PlacedActor(u)));
}
