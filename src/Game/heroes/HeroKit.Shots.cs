using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// Common attacks of units that shoot. What a shot deals is decided when it leaves.
public abstract partial class HeroKit
{
    /// <summary>Shoots at a unit; the shot follows it.</summary>
    protected void Shoot(Shot shot, SceneObject target)
    {
        if (target.Get<ActorBase>() is not { } struck || Ready(shot.Template, shot.From, attackPath) is not { } arrow)
            return;
        var flight = arrow.GetOrAdd<bulletMove>();
        if (getMiss(struck))
        {
            onMiss(target);
            flight.setTarget(this, false, target, 0, null, shot.Speed, 0, false, false, 0, false, false, attackPath);
            return;
        }

        var factor = 1f;
        var isCritical = getCritical(ref factor, target);
        var damage = (int)(factor * CommonDamage(struck));
        if (shot.SetsOffPassives)
            checkAttackState(ref damage, target);
        flight.setTarget(
            this, false, target, damage, shot.Impact, shot.Speed, 0, isCritical, false, shot.HitBack, shot.Falls, shot.DamagesTowers, attackPath);
        flight.setCarmerShake(shot.Shakes);
        flight.needCallback();
    }

    /// <summary>Shoots at a unit with a skill, and whom the shot reaches goes on suffering from it.</summary>
    protected void ShootWounding(Shot shot, SceneObject target, Skill skill)
    {
        if (target.Get<ActorBase>() is not { } struck || Ready(shot.Template, shot.From, attackPath) is not { } arrow)
            return;
        var flight = arrow.GetOrAdd<bulletMove>();
        var damage = DamageOf(skill, struck);
        flight.setTarget(this, false, target, damage, shot.Impact, shot.Speed, 0, false, true, 1, true, false, attackPath);
        flight.setState(
            Object.Id, StateEffetType.SET_Dot, damage, skill.EffectNumber, skill.EffectTime, skill.ID, null, this, skill);
        flight.donotShake();
    }

    /// <summary>Shoots straight ahead, which hurts nobody.</summary>
    protected void ShootAhead(Shot shot, float distance) => Ready(shot.Template, shot.From, attackPath)?.GetOrAdd<bulletMoveForward>()
        .setTarget(this, PointAhead(shot.From, distance), 7, 0, shot.Impact, attackPath);

    /// <summary>Straight ahead of the unit, as high as something on it.</summary>
    protected Vector3 PointAhead(SceneObject from, float distance) =>
        getForwardPositionByRange(distance) with { Y = from.Position.Y };

    /// <summary>Takes a shot from its pool and puts it where it leaves from.</summary>
    private static SceneObject? Ready(SceneObject template, SceneObject from, string path)
    {
        if (GameManager.Instance.getActorEffect(path, template, true) is not { } shot)
            return null;
        shot.HangBelow(from);
        shot.SetParent(Battle.Root);
        return shot;
    }
}
