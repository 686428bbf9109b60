/*
 * Gives shooting heroes their common attacks and an ultimate with one bullet that flies on through
 * enemies. Both common attacks go through Attack, which shoots at the target or straight ahead.
 * onSkill10 sends off mSkill10Bullet; collisions lead to checkSkill10Hit, which hands each newly
 * touched enemy to the subclass's Pierce, until bulletMoveForwardCallback puts the bullet away.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>A hero who shoots, and whose ultimate is one great shot through everybody.</summary>
public abstract partial class ArcherKit : HeroKit
{
    /// <summary>
    /// Enemies whom the present great shot has touched; cleared at launch and again at the end of
    /// the flight.
    /// </summary>
    private HashSet<SceneObject> skill10HitList = [];

    [Shown("playCommonSelfEffects", 1)]
    public SceneObject[] mCommonSelfEffects = [];
    public SceneObject mBullet = null!;
    public SceneObject mHitEffect = null!;

    /// <summary>Where shots leave from.</summary>
    public SceneObject mFirePos = null!;
    [Left("playSkill2Effects", 2)]
    public SceneObject[] mSkill2Effects = [];
    [Left("playSkill3Effects", 2)]
    public SceneObject[] mSkill3Effects = [];
    [Left("playSkill10Effects", 2)]
    public SceneObject[] mSkill10Effects = [];

    /// <summary>The great shot, which tells whom it touches.</summary>
    public SceneObject mSkill10Bullet = null!;

    protected ArcherKit() => mActorHeight = 1.7f;

    protected override SceneObject HitEffect => mHitEffect;

    /// <summary>
    /// Put together at each read, so it follows the present values of the fields.
    /// </summary>
    protected Shot CommonShot => new(mBullet, mFirePos, mHitEffect);

    /// <summary>Where the great shot begins, seen from where shots leave from.</summary>
    protected virtual Vector3 GreatShotStart => default;

    public override void onCastSkill()
    {
        if (mCurSkillID == 1)
            playSound(0);
        base.onCastSkill();
    }

    public override void commonAttack() => Attack(0.6f, isHeavy: false);

    public override void commonRangeAttack() => Attack(1, isHeavy: true);

    public void onSkill10()
    {
        Shake(Heavy);
        playSkill10Effects(3);
        skill10HitList.Clear();
        if (!mSkill10Bullet.Exists())
            return;
        // Placed at the muzzle first, then moved under the battle's root, so that the hero's own
        // movement does not carry the bullet along.
        mSkill10Bullet.HangBelow(mFirePos, GreatShotStart);
        mSkill10Bullet.SetActive(true);
        mSkill10Bullet.SetParent(Battle.Root);
        var flight = mSkill10Bullet.GetOrAdd<bulletMoveForward>();
        flight.setTarget(this, PointAhead(mFirePos, 10), 7, 0, mHitEffect, $"{Object.Name}_10");
        flight.needCallback();
    }

    public override void OnGameCollisionEnter(SceneObject obj) => checkSkill10Hit(obj);

    /// <summary>
    /// Leaving counts like entering; the hit list keeps the two from hitting one enemy twice.
    /// </summary>
    public override void OnGameCollisionExit(SceneObject obj) => checkSkill10Hit(obj);

    /// <summary>The great shot hits each enemy once.</summary>
    public void checkSkill10Hit(SceneObject obj)
    {
        if (!mSkillDict.TryGetValue(KitSkill.Ultimate, out var skill) || NewlyTouched(obj, skill10HitList) is not { } enemy)
            return;
        ShowHit(enemy);
        Pierce(enemy, skill);
    }

    public override void bulletMoveForwardCallback(Vector3 endPos)
    {
        GameManager.Instance.disableGameObject(mSkill10Bullet, 0, Object);
        skill10HitList.Clear();
    }

    /// <summary>The great shot goes through an enemy.</summary>
    protected abstract void Pierce(ActorBase enemy, Skill skill);

    /// <summary>A common attack is on its way.</summary>
    protected virtual void OnShot(ActorBase target)
    {
    }

    private void Attack(float hitBack, bool isHeavy)
    {
        var shot = CommonShot with { HitBack = hitBack, Falls = isHeavy, Shakes = isHeavy };
        // Without a target the shot flies as far as the attack range and OnShot is not called, so
        // a subclass cannot count attacks there.
        if (AttackTarget is not { } target)
        {
            ShootAhead(shot, Info.AttackRange);
            return;
        }

        Shoot(shot, target);
        // Expects that the target carries an ActorBase.
        OnShot(target.Get<ActorBase>()!);
    }
}
