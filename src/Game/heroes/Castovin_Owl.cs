using ClientCore;
using Engine;

namespace Game;

/// <summary>Swoops into the thick of it, where he is at his best: each enemy near makes him tougher and stronger.</summary>
public sealed partial class Castovin_Owl : HeroKit
{
    private const float Hearing = 10;

    private float mDamageAmplify;
    private float mDamageResist;

    /// <summary>Shown on everyone whom he hits.</summary>
    public SceneObject mHitObject = null!;
    [Shown("playCommonEffect", 1)]
    public SceneObject[] mCommonEffects = [];
    [Shown("playSkill2Effect", 2)]
    public SceneObject[] mSkill2Effects = [];
    [Shown("playSkill3Effect", 2)]
    public SceneObject mSkill3Effect = null!;
    [Shown("playSkill10Effect", 3)]
    public SceneObject mSkill10Effect = null!;

    public Castovin_Owl()
    {
        HitPool = "Razor";
        Skills =
        [
            new(2) { Range = 4, Mark = AimMark.Line, Reads = "param (effectRange)" },
            new(3, onCast3Skill) { Range = 6, Mark = AimMark.Half, IsCastInPlace = true, Reads = "param" },
            new(10, onCast10Skill) { Range = 4.5f, Mark = AimMark.Circle, Reads = "param effectTime (percent)" },
            new(4) { Reads = "effectNumber effectDamage targets" },
        ];
    }

    protected override SceneObject HitEffect => mHitObject;

    public override void Init()
    {
        base.Init();
        (mDamageAmplify, mDamageResist) = (Info.DamageAmplify, Info.RealDamageResist);
    }

    public override void commonAttack() => Blow(0.6f, falls: false, shakes: false);

    public override void commonRangeAttack() => Swing();

    /// <summary>Called by the clip of his first skill: he swoops through everyone ahead and throws them aside.</summary>
    public void startRush() => Begin(
        new Rush { Seconds = 1, Reach = One.EffectRange, Meets = enemy => Hit(enemy, One, push: 3), EndsWithCast = true }, ahead: 6);

    /// <summary>Called by the same clip where he lands.</summary>
    public void onCast2ExtraHit()
    {
        Shake(Light);
        Each(Enemies(One.Range), One, Claw);
    }

    public void onCast3Skill() => Strike(Two, 120, shake: Light, then: [ShowHit]);

    /// <summary>Draws everyone close and may stun them.</summary>
    public void onCast10Skill() => Each(Enemies(Ultimate.Range), Ultimate, Claw, PullCloser, ShowHit, Upgraded(Stun));

    protected override void RestoreSheet()
    {
        Info.DamageAmplify = mDamageAmplify;
        Resist(mDamageResist);
    }

    protected override void OnStep()
    {
        if (Passive is { } skill)
            ListenAround(skill);
        base.OnStep();
    }

    private void Claw(ActorBase enemy, Skill skill) => Hit(enemy, skill, falls: false);

    private void ListenAround(Skill skill)
    {
        var near = Math.Min(CountListeners(), skill.TargetNumber);
        Resist(MathF.Min(offSetDamageResistState.Most, mDamageResist * (1 + near * skill.EffectNumber / 10000)));
        Info.DamageAmplify = mDamageAmplify * (1 + near * skill.EffectDamage / 10000f);
        ShowCount(skill, near);
    }

    /// <summary>He asks in every step, so it makes no list.</summary>
    private int CountListeners()
    {
        var search = EnemiesOf(Object, mType, Hearing, 360, withInvisible: true, withTowers: false);
        var count = 0;
        foreach (var unit in LiveUnits.Current)
        {
            if (search.Finds(unit))
                count++;
        }

        return count;
    }
}
