using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// Common attacks of units that shoot. What a shot deals is decided when it leaves.
public abstract partial class HeroKit
{
    /// <summary>Shoots at the target of the common attack, or without one straight ahead.</summary>
    protected void Shoot(Shot shot)
    {
        if (AttackTarget is { } target)
            Shoot(shot, target);
        else
            ShootAhead(shot, Info.AttackRange);
    }

    /// <summary>Shoots at a unit; the shot follows it.</summary>
    /// <returns>False for a miss, and when there is nobody.</returns>
    protected bool Shoot(Shot shot, SceneObject target)
    {
        if (target.Get<ActorBase>() is not { } struck || Ready(shot) is not { } arrow)
            return false;
        var flight = arrow.GetOrAdd<bulletMove>();
        if (getMiss(struck))
        {
            onMiss(target);
            flight.setTarget(this, false, target, 0, null, shot.Speed, 0, false, false, 0, false, false, PoolOf(shot));
            return false;
        }

        var factor = 1f;
        var isCritical = getCritical(ref factor, target);
        var damage = (int)(factor * shot.Share * CommonDamage(struck));
        if (shot.SetsOffPassives)
            checkAttackState(ref damage, target);
        flight.setTarget(
            this, false, target, damage, shot.Impact, shot.Speed, 0, isCritical, false, shot.HitBack, shot.Falls, shot.DamagesTowers, PoolOf(shot));
        flight.setCarmerShake(shot.Shakes);
        flight.needCallback();
        return true;
    }

    /// <summary>Shoots at a unit with a skill, which never misses. <see cref="ActorBase.bulletHitCallback"/> hears when it arrives.</summary>
    protected void Shoot(Shot shot, ActorBase target, Skill skill)
    {
        if (Ready(shot) is not { } arrow)
            return;
        var flight = arrow.GetOrAdd<bulletMove>();
        flight.setTarget(
            this, true, target.Object, DamageOf(skill, target), shot.Impact, shot.Speed, 0, false, false, 0, false, false, PoolOf(shot));
        flight.setSkillID(skill.ID);
        flight.needCallback();
    }

    /// <summary>Shoots at a unit with a skill, and whom the shot reaches goes on suffering from it.</summary>
    protected void ShootWounding(Shot shot, SceneObject target, Skill skill)
    {
        if (target.Get<ActorBase>() is not { } struck || Ready(shot) is not { } arrow)
            return;
        var flight = arrow.GetOrAdd<bulletMove>();
        var damage = DamageOf(skill, struck);
        flight.setTarget(this, false, target, damage, shot.Impact, shot.Speed, 0, false, true, 1, true, false, PoolOf(shot));
        flight.setState(
            Object.Id, StateEffetType.SET_Dot, damage, skill.EffectNumber, skill.EffectTime, skill.ID, null, this, skill);
        flight.donotShake();
    }

    /// <summary>Shoots straight ahead, which hurts nobody.</summary>
    protected void ShootAhead(Shot shot, float distance, float speed = 7) => Ready(shot)?.GetOrAdd<bulletMoveForward>()
        .setTarget(this, PointAhead(shot.From, distance), speed, 0, shot.Impact, PoolOf(shot));

    /// <summary>Straight ahead of the unit, as high as something on it.</summary>
    protected Vector3 PointAhead(SceneObject from, float distance) =>
        getForwardPositionByRange(distance) with { Y = from.Position.Y };

    /// <summary>Takes a shot from its pool and puts it where it leaves from.</summary>
    protected SceneObject? Ready(Shot shot)
    {
        if (GameManager.Instance.getActorEffect(PoolOf(shot), shot.Template, true) is not { } flying)
            return null;
        flying.HangBelow(shot.From);
        flying.SetParent(Battle.Root);
        return flying;
    }

    private string PoolOf(Shot shot) => shot.Pool ?? attackPath;
}
