/*
 * Deals a skill's damage, and a stun if wanted, to enemies around the place where it was laid.
 * SetEffect chooses between two ways: with enemies in range it burns a short fuse for just those,
 * otherwise it becomes a trigger area and waits for a contact. Both end in Explode, which destroys
 * the object. Owner and targets are looked up again at that moment, since they may be gone by
 * then.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A mine. It goes off a moment after it was laid beside enemies, else under the first who steps on it.</summary>
public sealed class LandMines : SkillBase
{
    private const float Fuse = 0.6f;
    private const float ExplosionTime = 2;

    private PlacedActor mActor;
    private Skill mSkill = new();
    private SceneObject? mEffectExplode;
    private bool mIsStun;
    private int mSkillID;

    /// <summary>Arms the mine where it lies.</summary>
    /// <param name="effectExplode">Shown for everybody whom it hurts.</param>
    /// <param name="isStun">Stuns those whom nothing stuns yet.</param>
    /// <param name="skillID">Whose icon tells of the stun.</param>
    public void SetEffect(float fRange, ActorBase actor, Skill skill, SceneObject? effectExplode, bool isStun, int skillID)
    {
        (mActor, mSkill, mEffectExplode, mIsStun, mSkillID) = (new PlacedActor(actor), skill, effectExplode, isStun, skillID);
        // The targets are fixed here: who walks off during the fuse is still hit, who comes later
        // is not. As mbStart isn't set on this way, steps and contacts do nothing meanwhile.
        if (EnemiesAround(Object, actor.mType, fRange, withTowers: true) is { Count: > 0 } near)
        {
            Run(Burn([.. near.Select(static unit => new PlacedActor(unit))]));
            return;
        }

        var area = this.GetOrAdd<SphereCollider>();
        (area.IsTrigger, area.Radius) = (true, fRange);
        mbStart = true;
    }

    protected override void OnStep()
    {
        // A waiting mine vanishes without an explosion when its owner is gone.
        if (mbStart && mActor.Actor is null)
            Object.Destroy();
    }

    protected override void OnContactEnter(SceneObject other)
    {
        if (mbStart && other.Get<ActorBase>() is { } unit && mActor.Actor is { } owner && ActorBase.isEnemy(owner.mType, unit.mType))
            Explode([new PlacedActor(unit)]);
    }

    private IEnumerator<Wait?> Burn(PlacedActor[] targets)
    {
        yield return Wait.Seconds(Fuse);
        Explode(targets);
    }

    private void Explode(PlacedActor[] targets)
    {
        // Disarms first, so that a further contact can't set it off again.
        mbStart = false;
        foreach (var target in targets)
        {
            // A missing owner or target prevents the damage, but not the explosion below, which
            // appears at the mine once for each target.
            if (target.Actor is { } unit && mActor.Actor is { } owner)
                Hurt(owner, unit);
            if (mEffectExplode is null)
                continue;
            var explosion = createEffects(mEffectExplode);
            explosion.Position = Object.Position;
            explosion.DestroyAfter(ExplosionTime);
        }

        Object.Destroy();
    }

    private void Hurt(ActorBase owner, ActorBase unit)
    {
        // A stun that already holds is neither prolonged nor replaced; the damage comes in either
        // case.
        if (mIsStun && unit.Get<stunsState>() is null)
            unit.Add<stunsState>().setState(mSkillID, mSkill.EffectTime, true);
        unit.onHit(
            owner, mSkill.ID, true, SkillManager.Instance.getSkillDamage(owner, mSkill, unit.Info), false, false, 0, true, true);
    }
}
