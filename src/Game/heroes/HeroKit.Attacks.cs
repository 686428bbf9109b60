using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// Whom the unit finds, how it hits, and what others suffer from it.
public abstract partial class HeroKit
{
    private string attackPath = "";
    private string hitPath = "";

    /// <summary>The name under which hit effects of this kit rest; without one, each unit has its own.</summary>
    protected string? HitPool { get; init; }

    /// <summary>Shown on whom the unit strikes.</summary>
    protected virtual SceneObject? HitEffect => mCommonHitEffect;

    /// <summary>Names the pools for what the unit shoots and what shows on whom it hits.</summary>
    protected void RestHitsUnder(string name)
    {
        attackPath = name + "_-1";
        hitPath = attackPath + "b";
    }

    /// <summary>The first two blows of a common attack.</summary>
    public virtual void commonAttack() => Blow(0.6f, falls: true);

    /// <summary>The last and heaviest blow of a common attack.</summary>
    public virtual void commonRangeAttack() => Blow(1, falls: true);

    /// <summary>Strikes the target of the common attack.</summary>
    /// <param name="falls">The target does not flinch.</param>
    /// <returns>False for a miss, and without a target.</returns>
    protected bool Blow(float hitBack, bool falls, bool shakes = true)
    {
        if (AttackTarget is not { } target || !Blow(target, hitBack, falls))
            return false;
        if (shakes)
            Shake(Light);
        return true;
    }

    /// <summary>A last blow whose swing alone shakes the view.</summary>
    protected void Swing()
    {
        Shake(Light);
        Blow(1, falls: true, shakes: false);
    }

    /// <summary>Strikes somebody with a common attack, whomever it is meant for.</summary>
    /// <inheritdoc cref="Blow(float, bool, bool)"/>
    protected bool Blow(SceneObject target, float hitBack, bool falls) =>
        handleCommonAttack(target, Quaternion.Identity, HitEffect, attackPath, false, hitBack, falls);

    /// <summary>A common attack that strikes everyone in front.</summary>
    /// <inheritdoc cref="Blow(float, bool, bool)"/>
    protected void Sweep(float hitBack, bool falls)
    {
        var enemies = Enemies(Info.AttackRange + 1, 180, withInvisible: false);
        if (enemies.Count == 0)
        {
            Blow(hitBack, falls);
            return;
        }

        Shake(Light);
        foreach (var enemy in enemies)
            Blow(enemy.Object, hitBack, falls);
    }

    /// <summary>A common attack on somebody besides its target.</summary>
    /// <param name="share">The factor on what a blow deals.</param>
    /// <param name="push">Knocks him that far back.</param>
    protected void BlowBeside(ActorBase enemy, float share, float? push = null) => handleCommonAttack(
        enemy.Object, Quaternion.Identity, HitEffect, attackPath, share, push is not null, push ?? 1, false);

    /// <summary>Hits everyone whom a skill reaches; after each hit follows the rest, step by step.</summary>
    /// <param name="angle">The opening in front, in degrees; 360 all around.</param>
    /// <param name="push">Knocks them that far back.</param>
    /// <param name="shake">Shakes the view before the first hit, also when there is nobody to hit.</param>
    /// <param name="then">Such as <see cref="Stun(ActorBase, Skill)"/>; own steps are written as lambdas.</param>
    /// <returns>Whom it hit.</returns>
    protected List<ActorBase> Strike(
        Skill skill, float angle, bool withInvisible = true, bool withTowers = false, float? push = null, Tremor shake = default,
        ReadOnlySpan<Action<ActorBase, Skill>> then = default) =>
        Strike(skill, Enemies(skill.Range, angle, withInvisible, withTowers), push, shake, then);

    /// <inheritdoc cref="Strike(Skill, float, bool, bool, float?, Tremor, ReadOnlySpan{Action{ActorBase, Skill}})"/>
    protected List<ActorBase> Strike(
        Skill skill, List<ActorBase> targets, float? push = null, Tremor shake = default,
        ReadOnlySpan<Action<ActorBase, Skill>> then = default)
    {
        Shake(shake);
        foreach (var target in targets)
        {
            Hit(target, skill, push);
            foreach (var step in then)
                step(target, skill);
        }

        return targets;
    }

    /// <summary>Takes the same steps for everyone, one after the other. Where the plain hit comes first, it is a <c>Strike</c>.</summary>
    /// <param name="steps">Such as <see cref="Hurt(ActorBase, Skill)"/> or <see cref="Strengthen"/>.</param>
    protected static void Each(List<ActorBase> units, Skill skill, params ReadOnlySpan<Action<ActorBase, Skill>> steps)
    {
        foreach (var unit in units)
        {
            foreach (var step in steps)
                step(unit, skill);
        }
    }

    /// <summary>The enemies around the unit, the oldest first.</summary>
    protected List<ActorBase> Enemies(float radius, float angle = 360, bool withInvisible = true, bool withTowers = false) =>
        UnitsOf(onSelectTarget(Object, radius, -1, true, angle, withInvisible, withTowers));

    /// <summary>The enemies around something that the unit has left in the world, or around another unit and with it.</summary>
    protected List<ActorBase> EnemiesAround(
        SceneObject center, float radius, bool withInvisible = true, bool withTowers = false, bool withCenter = true) =>
        UnitsOf(onSelectTargetByType(center, mType, radius, -1, true, 360, withInvisible, withTowers, withCenter));

    /// <summary>The friends around the unit without towers, the oldest first.</summary>
    protected List<ActorBase> Friends(float radius, bool withSelf = true) => FriendsAround(Object, radius, withSelf);

    /// <summary>The friends around something that the unit has left in the world. What only stands in for somebody is none.</summary>
    protected List<ActorBase> FriendsAround(SceneObject center, float radius, bool withCenter = true)
    {
        var friends = UnitsOf(onSelectFriendByType(center, mType, radius, -1, true, 360, withCenter, false));
        friends.RemoveAll(static friend => friend.isPuppetTarget);
        return friends;
    }

    /// <summary>For things that tell whom they touch: the enemy whom they touch for the first time.</summary>
    /// <param name="obj">A unit, or the body that hangs below one who never walks.</param>
    /// <param name="touched">Everyone whom they have touched.</param>
    internal ActorBase? NewlyTouched(SceneObject obj, HashSet<SceneObject> touched) =>
        obj.GetInParents<ActorBase>() is { IsBuilding: false, mActorInfo: not null } enemy && isEnemy(mType, enemy.mType) && touched.Add(enemy.Object) ? enemy : null;

    /// <summary>
    /// For whom a skill is: its target while that stands ahead, else the first enemy on whom the unit looks, or who is nearest to where
    /// it looks. Whoever turns a skill by hand chooses nobody else.
    /// </summary>
    protected ActorBase? TargetOf(Skill skill)
    {
        var search = EnemiesOf(Object, mType, skill.Range, 120, withInvisible: false, withTowers: false);
        if (SkillTarget?.Get<ActorBase>() is not { } target || !(search with { Radius = FacingRange }).Finds(target))
            SkillTarget = UnitsOf(search.All()).MinBy(FromLineOfSight)?.Object ?? SkillTarget;
        return SkillTarget?.Get<ActorBase>();
    }

    /// <summary>Where a skill lands: on its target, or else as far ahead as it reaches.</summary>
    protected Vector3 GoalOf(Skill skill) => SkillTarget?.Position ?? getForwardPositionByRange(skill.Range);

    /// <summary>The plain hit of a skill.</summary>
    /// <param name="push">Knocks the target that far back.</param>
    /// <param name="falls">The target does not flinch.</param>
    /// <param name="factor">On what the skill deals.</param>
    /// <returns>What the skill deals before the target's own reductions.</returns>
    protected int Hit(ActorBase target, Skill skill, float? push = null, bool falls = true, float factor = 1, bool isCritical = false)
    {
        var damage = (int)(factor * DamageOf(skill, target));
        target.onHit(this, skill.ID, true, damage, isCritical, push is not null, push ?? 1, falls);
        return damage;
    }

    /// <summary>A hit that only hurts: nobody answers it.</summary>
    /// <param name="damage">What the kit worked out by itself; without it, what the skill deals.</param>
    /// <inheritdoc cref="Hit"/>
    protected void Hurt(ActorBase target, Skill skill, int? damage = null, bool isCritical = false, float? push = null) =>
        target.onDotHitEx(
            this, true, skill.ID, damage ?? DamageOf(skill, target), false, isCritical, push is not null, push ?? 1, true);

    /// <inheritdoc cref="Hurt(ActorBase, Skill, int?, bool, float?)"/>
    protected void Hurt(ActorBase target, Skill skill) => Hurt(target, skill, null);

    /// <summary>What a skill deals before the target's own reductions.</summary>
    protected virtual int DamageOf(Skill skill, ActorBase target) => SkillManager.Instance.getSkillDamage(this, skill, target.Info);

    protected void ShowHit(ActorBase target) => target.playOtherHitEffect(hitPath, HitEffect);

    /// <inheritdoc cref="ShowHit(ActorBase)"/>
    protected void ShowHit(ActorBase target, Skill skill) => ShowHit(target);

    /// <summary>A skill's hit that may turn critical.</summary>
    /// <param name="extra">Adds to the factor of a critical hit, per 10,000.</param>
    /// <returns>True for a critical one.</returns>
    protected bool TryCritical(ActorBase target, Skill skill, float extra = 0)
    {
        var factor = 1f;
        var isCritical = getCritical(ref factor, target.Object);
        if (isCritical)
            factor += extra / 10000;
        Hurt(target, skill, (int)(factor * DamageOf(skill, target)), isCritical);
        return isCritical;
    }

    /// <summary>Decides by the skill's chance, per 10,000.</summary>
    /// <param name="extra">Adds to the chance.</param>
    protected bool Rolls(Skill skill, float extra = 0) => Runtime.Random.Next(10000) < skill.Percent + extra;

    /// <summary>Shakes the view when this is the player's hero.</summary>
    protected void Shake(Tremor tremor)
    {
        if (tremor.Times > 0)
            ShakeCamera(tremor.Magnitude, tremor.Seconds, tremor.Times, true);
    }

    /// <summary>Does something again and again while the unit lives; for auras.</summary>
    /// <returns>False, which is what <see cref="ActorBase.onHeroPassiveSkill"/> answers where it begins something.</returns>
    protected bool Pulse(Action act, double firstDelay = 1, double period = 5)
    {
        // Not a routine: monsters are switched off until their group appears.
        PlacementScope.Add(Repeat(() =>
        {
            if (mIsAlive && Object.IsActive && Battle.IsDecidedHere)
                act();
        }, firstDelay, period).Stop);
        return false;
    }

    /// <returns>How far aside his body stands, then how far ahead.</returns>
    private (float Aside, float Ahead) FromLineOfSight(ActorBase unit)
    {
        var way = unit.Object.Position - Object.Position;
        var ahead = Vector3.Dot(way, Object.Forward);
        return (Math.Max(0, (way - ahead * Object.Forward).Length() - unit.BodyRadius), ahead);
    }

    private static List<ActorBase> UnitsOf(List<SceneObject> objects) => objects.ConvertAll(static o => o.Get<ActorBase>()!);
}
