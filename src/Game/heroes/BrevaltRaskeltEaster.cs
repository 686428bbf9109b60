/*
 * Plays a hero whose skills build on each other. onSkill2 only leaves a field, and while its
 * effect is active OnStep lets HurtInField hurt and slow the enemies around it. onSkill3 then
 * stuns those who are slowed. onSkill10 starts a Rush that calls LeapThrough for enemies it meets.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Slows, catches, and leaps through the weak; each one who falls lets him leap again.</summary>
public sealed class BrevaltRaskeltEaster : HeroKit
{
    /// <summary>
    /// Index of the field in mSkillEffects; whether that effect is active tells OnStep if the field
    /// exists.
    /// </summary>
    private const int Field = 1;

    /// <summary>The middle of the field that he leaves.</summary>
    public SceneObject mSkill2PosObject = null!;

    /// <summary>When the field acts again.</summary>
    private float skill2EffectTime;

    public BrevaltRaskeltEaster()
    {
        CommonEffectTime = 1.5f;
        SkillEffectTime = 3;
        EffectsOnUnit = [4, 5];
        Skills =
        [
            new(2, onSkill2) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(3, onSkill3) { Range = 6, Mark = AimMark.Half, Reads = "param effectTime" },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Circle, Reads = "param damage effectNumber (percent)" },
            new(4) { Reads = "effectNumber effectTime (percent)" },
        ];
    }

    public void onSkill2() => Leave(mSkillEffects[Field], 5);

    /// <summary>Stuns those who are slow.</summary>
    public void onSkill3()
    {
        var skill = Two;
        Shake(Light);
        foreach (var enemy in Enemies(skill.Range, 120))
        {
            Hurt(enemy, skill);
            if (IsSlowed(enemy))
                Stun(enemy, skill);
        }
    }

    public void onSkill10() => Begin(new Rush { Meets = LeapThrough, EndsWithCast = true }, ahead: 6);

    public override bool checkDeathDamageState() => SurvivesByPassive();

    // Clips call these.
    public override void playCommonEffect(int nID) => Leave(mCommonEffect[nID], CommonEffectTime);

    /// <summary>
    /// Raises RealDamage by a share of itself and overwrites Damage with the result: with 100 and a
    /// share of 10, both become 110.
    /// </summary>
    protected override void heroPassiveSkill(Skill skill) => Info.Damage = Info.RealDamage += ShareOf(Info.RealDamage, skill);

    protected override void OnStep()
    {
        // Zero lets the next field act on its first step instead of waiting.
        if (!mSkillEffects[Field].IsActive || !mSkillDict.TryGetValue(KitSkill.One, out var skill))
            skill2EffectTime = 0;
        else if (Now > skill2EffectTime)
            HurtInField(skill);
        base.OnStep();
    }

    private void HurtInField(Skill skill)
    {
        skill2EffectTime = Now + 0.5f;
        // Measured from the field's middle, not from the hero, who may have walked on.
        Each(EnemiesAround(mSkill2PosObject, 4), skill, Hurt, Slow);
    }

    /// <summary>Strikes the badly hurt harder. A kill makes the skill ready again.</summary>
    private void LeapThrough(ActorBase enemy)
    {
        Shake(Heavy);
        if (!enemy.mIsAlive)
            return;
        var skill = Ultimate;
        var damage = DamageOf(skill, enemy);
        // Judged by her life before this blow: if the share of 200 damage is 60, a weak enemy
        // takes 260.
        if (IsBelow(enemy, skill.EffectNumber))
            damage += ShareOf(damage, skill.Damage);
        Hurt(enemy, skill, damage);
        // Asked again after Hurt, so only a death by this very blow counts, and only with the
        // upgraded skill.
        if (!enemy.mIsAlive && skill.IsUpgraded)
            ReadyAgain(skill);
    }
}
