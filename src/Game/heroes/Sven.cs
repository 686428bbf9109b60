using Engine;

namespace Game;

/// <summary>Swings at everybody around him. When he hits well, he does not stop to enjoy it.</summary>
public sealed class Sven : HeroKit
{
    /// <summary>Effects of common attacks, by the number that clips pass.</summary>
    public List<SceneObject> mCommonHitList = [];

    /// <summary>Runs while his ultimate makes him stronger, and lets the player's attack button glow.</summary>
    private Routine? strength;

    public Sven()
    {
        mActorHeight = 1.7f;
        EffectsOnUnit = [3];
        Skills =
        [
            new(2, onStormHammer) { Range = 3, Mark = AimMark.Circle, Reads = "param" },
            new(3, onWarcry) { Range = 3, Mark = AimMark.Circle, IsCastInPlace = true, Reads = "param effectNumber effectTime" },
            new(10, onGodStrength) { Range = 3, Mark = AimMark.Circle, IsCastInPlace = true, Reads = "param effectNumber effectTime" },
            new(4) { Reads = "damage effectNumber effectTime" },
        ];
    }

    public override void commonAttack() => Blow(0.6f, falls: false);

    /// <summary>Always critical.</summary>
    public void onStormHammer()
    {
        Shake(Light);
        playSkillEffects(2);
        var skill = One;
        var enemies = Enemies(skill.Range, withInvisible: false, withTowers: true);
        foreach (var enemy in enemies)
        {
            Hit(enemy, skill, factor: CriticalFactor, isCritical: true);
            ShowHit(enemy);
        }

        if (enemies.Count > 0)
            GainSpeed();
    }

    /// <summary>He may walk while he shouts.</summary>
    public void onWarcry()
    {
        isSkillStateCanMove = true;
        Strike(Two, 360, withInvisible: false, withTowers: true, then: [ShowHit]);
    }

    /// <summary>Called by the clip of the war cry, for his friends.</summary>
    public void onSkill2AddBuff() => Each(Friends(Two.Range), Two, Harden);

    public void onGodStrength()
    {
        Strike(Ultimate, 360, withTowers: true, shake: Light, then: [ShowHit]);
        Strengthen(this, Ultimate);
        strength?.Stop();
        strength = Run(onGodStrengthEnd(Ultimate.EffectTime));
    }

    public override void onCastEnd()
    {
        isSkillStateCanMove = false;
        base.onCastEnd();
    }

    public override void SetEffectOnChangeHero() => SetBtnEffect();

    public override void OnDialogOverSetBtnEffect()
    {
        SetBtnEffect();
        base.OnDialogOverSetBtnEffect();
    }

    // Clips call this. Slowed blows leave no trace in the air.
    public override void playCommonEffect(int nIdx)
    {
        if (mAnimator is { Speed: >= 1 })
            Show(mCommonHitList[nIdx], 0.5f);
    }

    protected override void OnCritical(SceneObject? target) => GainSpeed();

    private void SetBtnEffect()
    {
        if (strength is { IsEnded: false })
            ShowStrength(true);
    }

    private IEnumerator<Wait?> onGodStrengthEnd(float seconds)
    {
        ShowStrength(true);
        yield return Wait.Seconds(seconds);
        ShowStrength(false);
    }

    private void ShowStrength(bool isShown)
    {
        if (mType == ActorType.AT_Self)
            GameManager.Instance.mFightUI?.SetCommBtnEffectObj(isShown);
    }

    /// <summary>Steps and blows become faster for a while.</summary>
    private void GainSpeed()
    {
        if (Passive is not { } skill)
            return;
        ChangeAttackSpeed(this, skill.Damage, skill.EffectTime);
        Hasten(this, skill);
    }
}
