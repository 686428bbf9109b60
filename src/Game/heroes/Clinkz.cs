using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>An archer whose arrows slow, and whose best one goes through everybody.</summary>
public sealed class Clinkz : HeroKit
{
    private HashSet<SceneObject> skill10HitList = [];

    public SceneObject[] mCommonSelfEffects = [];
    public SceneObject mBullet = null!;
    public SceneObject mHitEffect = null!;

    /// <summary>Where arrows leave from.</summary>
    public SceneObject mFirePos = null!;
    public SceneObject[] mSkill2Effects = [];
    public SceneObject[] mSkill3Effects = [];
    public SceneObject[] mSkill10Effects = [];

    /// <summary>The arrow of the ultimate, which tells whom it touches.</summary>
    public SceneObject mSkill10Bullet = null!;

    public Clinkz()
    {
        mActorHeight = 1.7f;
        Skills =
        [
            new(2, onSkill2) { Mark = AimMark.Line },
            new(3, onSkill3) { Range = 4, Mark = AimMark.Circle, IsCastInPlace = true },
            new(10, onSkill10) { Mark = AimMark.Line, IsCastInPlace = true },
        ];
    }

    protected override SceneObject HitEffect => mHitEffect;

    public override void onCastSkill()
    {
        if (mCurSkillID == 1)
            playSound(0);
        base.onCastSkill();
    }

    public override void commonAttack() => Attack(0.6f, isHeavy: false);

    public override void commonRangeAttack() => Attack(1, isHeavy: true);

    public void onSkill2()
    {
        Shake(0.2f, 0.4f, 3);
        var skill = mSkillDict[2];
        Strike(skill, Enemies(skill.Range, 120, withInvisible: false), onHeroPassiveSkillEx);
    }

    public void onSkill3()
    {
        Shake(0.2f, 0.4f, 3);
        var skill = mSkillDict[3];
        foreach (var enemy in Enemies(skill.Range))
        {
            Hit(enemy, skill, push: 1);
            ShowHit(enemy);
            Slow(enemy, skill);
            onHeroPassiveSkillEx(enemy);
        }
    }

    public void onSkill10()
    {
        Shake(0.2f, 0.4f, 3);
        playSkill10Effects(3);
        skill10HitList.Clear();
        if (!mSkill10Bullet.Exists())
            return;
        mSkill10Bullet.HangBelow(mFirePos, new Vector3(0, 0, -0.7f));
        mSkill10Bullet.SetActive(true);
        mSkill10Bullet.SetParent(Battle.Root);
        var flight = mSkill10Bullet.GetOrAdd<bulletMoveForward>();
        flight.setTarget(this, PointAhead(mFirePos, 10), 7, 0, mHitEffect, $"{Object.Name}_10");
        flight.needCallback();
    }

    public override void OnGameCollisionEnter(SceneObject obj) => checkSkill10Hit(obj);

    public override void OnGameCollisionExit(SceneObject obj) => checkSkill10Hit(obj);

    /// <summary>The arrow hits each enemy once, and those who are slowed perhaps harder.</summary>
    public void checkSkill10Hit(SceneObject obj)
    {
        if (!mSkillDict.TryGetValue(10, out var skill) || obj.Get<ActorBase>() is not { IsBuilding: false } enemy ||
            !isEnemy(mType, enemy.mType) || !skill10HitList.Add(obj))
            return;
        ShowHit(enemy);
        var isCritical = skill.Percent > 0 && IsSlowed(enemy);
        var factor = isCritical ? 1 + Info.CriticalMulti / 10000f : 1;
        enemy.onHit(this, skill.ID, true, (int)(factor * DamageOf(skill, enemy)), isCritical, true, 2, true);
        onHeroPassiveSkillEx(enemy);
    }

    public override void bulletMoveForwardCallback(Vector3 endPos)
    {
        GameManager.Instance.disableGameObject(mSkill10Bullet, 0, Object);
        skill10HitList.Clear();
    }

    /// <summary>May slow whom he struck.</summary>
    public void onHeroPassiveSkillEx(ActorBase target)
    {
        if (Global.isPvPBattle || !onHeroPassiveSkill() || mSkillDict[4] is var skill && !Rolls(skill))
            return;
        skill.CurColdDown = Now + skill.ColdDown;
        if (!target.IsBuilding)
            Slow(target, skill);
    }

    // Clips call these.
    public void playCommonSelfEffects(int nID) => Show(mCommonSelfEffects[nID], 1);

    public void playSkill2Effects(int nID) => Leave(mSkill2Effects[nID], 2);

    public void playSkill3Effects(int nID) => Leave(mSkill3Effects[nID], 2);

    public void playSkill10Effects(int nID) => Leave(mSkill10Effects[nID], 2);

    private void onHeroPassiveSkillEx(ActorBase target, Skill struckWith) => onHeroPassiveSkillEx(target);

    private void Attack(float hitBack, bool isHeavy)
    {
        var arrow = new Shot(mBullet, mFirePos, mHitEffect) { HitBack = hitBack, Falls = isHeavy, Shakes = isHeavy };
        if (AttackTarget is not { } target)
        {
            ShootAhead(arrow, Info.AttackRange);
            return;
        }

        Shoot(arrow, target);
        onHeroPassiveSkillEx(target.Get<ActorBase>()!);
    }
}
