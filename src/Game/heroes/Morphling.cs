using Engine;

namespace Game;

/// <summary>Flows through his enemies where no hand can hold him. Whoever strikes him gets wet and slow.</summary>
public sealed partial class Morphling : HeroKit
{
    private const float HardTime = 5;

    /// <summary>Shown while he flows.</summary>
    public SceneObject mWaveformEffect = null!;

    /// <summary>Shown where he takes shape again.</summary>
    public SceneObject mWaveformAttackEffect = null!;
    [Shown("playSkill3Effect", 1.5f)]
    public SceneObject mAdaptiveStrikeEffect = null!;
    [Shown("playSkill10SelfEffect", 2)]
    public SceneObject mReplicateSelfEffect = null!;

    /// <summary>Shown as long as he is hard.</summary>
    public SceneObject mReplicateEffect = null!;

    public Morphling()
    {
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, Waveform) { Range = 6, Mark = AimMark.Line, IsCastInPlace = true, Reads = "param effectTime" },
            new(3, AdaptiveStrike) { Range = 5, Mark = AimMark.Half, Reads = "param effectTime" },
            new(10, Replicate) { Range = 4, Mark = AimMark.Circle, IsCastInPlace = true, Reads = "param effectNumber" },
            new(4) { Reads = "effectNumber effectTime" },
        ];
    }

    public void Waveform() => Strike(One, Enemies(3, 120), then: [ShowHit]);

    /// <summary>Called by the clip of his first skill, after the strike.</summary>
    public void startRush()
    {
        Show(mWaveformEffect, 1);
        Begin(new Rush { Seconds = 1, Meets = WashAway, IsElusive = true, EndsWithCast = true }, ahead: 6);
    }

    public override void onRushEnd()
    {
        if (IsRushing)
            Show(mWaveformAttackEffect, 1);
        base.onRushEnd();
    }

    public void AdaptiveStrike() => Strike(Two, 120, shake: Heavy, then: [Stun]);

    public void Replicate()
    {
        var skill = Ultimate;
        Shake(Heavy);
        Show(mReplicateEffect, HardTime);
        ChangeDefence(this, skill, skill.EffectNumber, HardTime);
        Strike(skill, 360, then: [ShowHit]);
    }

    protected override void OnStruck(in HitInfo hit)
    {
        HamperAttacker(hit);
        base.OnStruck(hit);
    }

    private void WashAway(ActorBase enemy)
    {
        Stun(enemy, One);
        Hit(enemy, One, push: 1.2f);
    }
}
