using ClientCore;
using Engine;

namespace Game;

/// <summary>Rolls into the crowd, feeds everyone more than they can carry, and always finishes what is left.</summary>
public sealed partial class PobbEssolt : HeroKit
{
    private const float Sight = 5;

    /// <summary>Effects of common attacks, by the number that clips pass.</summary>
    [Shown("playCommonEffects", 1)]
    public SceneObject[] mCommonEffects = [];
    public SceneObject mHitEffect = null!;

    /// <summary>Shown on him while he rolls.</summary>
    public SceneObject mRushObject = null!;

    /// <summary>Where his pan comes down.</summary>
    public SceneObject mSkill3Position = null!;

    public PobbEssolt()
    {
        mActorHeight = 1.7f;
        HitPool = "PobbEssolt";
        Skills =
        [
            new(2) { Range = 6, Mark = AimMark.Line, IsCastInPlace = true, Reads = "param" },
            new(3, onSkill3) { Range = Sight, Mark = AimMark.Circle, Reads = "param effectTime" },
            new(10, onSkill10) { Range = 3, Mark = AimMark.Circle, Reads = "param effectNumber effectTime" },
            new(4) { Reads = "damage effectNumber" },
        ];
    }

    protected override SceneObject HitEffect => mHitEffect;

    public override void commonAttack() => Blow(0.6f, falls: false, shakes: false);

    public override void commonRangeAttack() => Blow(1, falls: true, shakes: false);

    public override void onCastSkill()
    {
        var isBlow = mCurSkillID == 1;
        // There, blows show when the battle server tells of them.
        if (isBlow && Global.isPvPBattle)
            return;
        base.onCastSkill();
        if (isBlow)
            mIsCriticalState = false;
    }

    /// <summary>Called by the clip of skill 2: he rolls to the nearest enemy ahead and throws everyone aside.</summary>
    public void startRush()
    {
        Show(mRushObject, 2);
        SkillTarget = FindEnemy(Sight, 180, withInvisible: false, withTowers: false)?.Object ?? SkillTarget;
        // Even where there is no way to go, somebody may stand too close.
        var way = new Rush { Meets = Bump, LastAngle = 360, EndsWithCast = true };
        Begin(way, SkillTarget?.Position ?? getForwardPositionByRange(Sight));
    }

    public void onSkill3() => Strike(Two, EnemiesAround(mSkill3Position, 3), shake: Heavy, then: [ShowHit, Stun]);

    public void onSkill10() => Strike(Ultimate, Enemies(3), then:
    [
        ShowHit, static (enemy, skill) => ChangeAttackSpeed(enemy, -skill.EffectNumber, skill.EffectTime, isAura: true), Slow,
    ]);

    public override void onCastEnd()
    {
        SkillTarget = null;
        base.onCastEnd();
    }

    public override void onPvPHitEffect(ActorBase targetScript, int skillID)
    {
        if (skillID is 1 or 10)
            ShowHit(targetScript);
    }

    // Clips call this.
    public void shakeAnim() => Shake(Heavy);

    protected override int DamageOf(Skill skill, ActorBase target) => checkDamage(base.DamageOf(skill, target), target);

    protected override void OnBlow(ActorBase target, ref HitInfo blow) => blow = blow with { Damage = checkDamage(blow.Damage, target) };

    /// <summary>Those who have little life left suffer more.</summary>
    private int checkDamage(int damage, ActorBase target) =>
        Passive is { } skill && IsBelow(target, skill.EffectNumber) ? damage + ShareOf(damage, skill.Damage) : damage;

    private void Bump(ActorBase enemy)
    {
        Shake(Heavy);
        Hit(enemy, One, push: 2);
    }
}
