using Engine;

namespace Game;

/// <summary>Brings the sea along. Whoever stands in it is slow and soft, and behind his shell his friends are safe.</summary>
public sealed partial class TideHunter : HeroKit
{
    /// <summary>The life that he had before the heal that he is getting.</summary>
    private int lifeBeforeHeal;

    /// <summary>Effects of common attacks, by the number that clips pass.</summary>
    [Shown("playCommonEffect", 0.5f)]
    public SceneObject[] mCommonEffects = [];
    public SceneObject mCommHitEffect = null!;
    [Left("playSkill2Effect", 1)]
    public SceneObject mGushEffect = null!;
    [Shown("playSkill3Effect", 2)]
    public SceneObject mAnchorSmashEffect = null!;

    /// <summary>What rises around him.</summary>
    public SceneObject mRavageEffect = null!;

    /// <summary>What he does for it.</summary>
    public SceneObject mSkill10SelfEffect1 = null!;

    public TideHunter()
    {
        mActorHeight = 1.7f;
        Skills =
        [
            new(2, Gush) { Range = 4.5f, Mark = AimMark.Line, Reads = "param effectNumber effectTime" },
            new(3, AnchorSmash) { Range = 3, Mark = AimMark.Line, Reads = "param" },
            new(10, Ravage) { Range = 5, Mark = AimMark.Circle, Reads = "param effectNumber effectTime" },
            new(4) { Range = 30, Aura = LendArmour, Reads = "effectNumber (effectTime)" },
        ];
    }

    protected override SceneObject HitEffect => mCommHitEffect;

    public override void commonAttack() => Blow(0.6f, falls: false);

    public void Gush() => Strike(One, 120, withTowers: true, shake: Heavy, then: [ShowHit, Slow, Weaken]);

    public void AnchorSmash() => oneAnchiorSmash();

    /// <summary>Called by the clip for the anchor's way back.</summary>
    public void oneAnchiorSmash() => Strike(Two, 120, withInvisible: false, shake: Heavy);

    /// <summary>Strikes everyone around and stuns each by chance.</summary>
    public void Ravage() => Strike(Ultimate, 360, withInvisible: false, shake: Heavy, then: [(enemy, skill) =>
    {
        if (Runtime.Random.Next(10000) < skill.EffectNumber)
            Stun(enemy, skill);
    }]);

    // Clips call this.
    public void playSkill10Effect()
    {
        Leave(mSkill10SelfEffect1, 2);
        Leave(mRavageEffect, 2);
    }

    public override void onReceiveHeal(int nHeal) => lifeBeforeHeal = Info.Life;

    /// <summary>Every step of his life that a heal wins back shortens his immunity, a large heal all the more.</summary>
    public override void onHealCallBack(int nHeal)
    {
        if (Passive is not { } skill || ShareOf(Info.MaxLife, skill) is var step && step == 0)
            return;
        var last = (Info.MaxLife / step) - 1;
        var steps = Math.Min(Info.Life / step, last) - Math.Min(lifeBeforeHeal / step, last);
        var seconds = steps * Math.Max(1, nHeal / step) * skill.EffectTime;
        Get<skiImmuneState>()?.SubStateTime(seconds);
        Get<BKBState>()?.SubTimeByNum(seconds);
    }

    /// <summary>A replayed battle tells when he is immune.</summary>
    public override void onPvPApplySkillEffect(int skillID, float duration, SceneObject? target)
    {
        if (skillID != KitSkill.Passive || Passive is not { } skill)
            return;
        this.GetOrAdd<skiImmuneState>().setState(duration);
        ShowImmunity(skill, duration);
    }
}
