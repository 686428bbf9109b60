using Engine;

namespace Game;

/// <summary>Most dangerous with one breath left, and that one is hard to take.</summary>
public sealed partial class Vintrel : HeroKit
{
    private int addedRate;
    private int addedWeight;

    [Left("onPlaySkillOneEffect", 3)]
    public SceneObject mSkill1TargetEffect = null!;
    [Left("onPlaySkillTwoEffect", 3)]
    public SceneObject mSkill2Effect = null!;
    [Left("onPlaySkillThreeSelfEffect", 1)]
    public SceneObject mSkill3SelfEffect = null!;

    /// <summary>Shown at each of the places that his ultimate cuts through.</summary>
    public SceneObject mSkill3TargetEffect = null!;
    public SceneObject[] mSkill3Poses = [];

    public Vintrel()
    {
        mActorHeight = 1.7f;
        HitPool = "Vintrel";
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, onSkillOne) { Range = 4, Mark = AimMark.Line, IsCastInPlace = true, Reads = "param" },
            new(3, onSkillTwo) { Range = 4, Mark = AimMark.Line, Reads = "param" },
            new(10, onSkillThree) { Range = 6, Mark = AimMark.Half, Reads = "param" },
            new(4) { Reads = "effectNumber effectTime (percent)" },
        ];
    }

    public void onSkillOne()
    {
        Shake(Heavy);
        onPlaySkillOneEffect();
        Strike(One, Enemies(3, 120));
    }

    public void onSkillTwo() => Strike(Two, 120, shake: Heavy);

    public void onSkillThree() => Strike(Ultimate, 120, then: [(_, _) => Shake(new(0.1f, 0.2f, 2))]);

    public override bool checkDeathDamageState() => SurvivesByPassive();

    /// <summary>The end of a dialogue ends what he was doing.</summary>
    public override void OnDialogOverSetBtnEffect()
    {
        CanMove = true;
        onCastEnd();
    }

    /// <summary>A replayed battle counts how often his passive skill has acted.</summary>
    public override void onPvPApplySkillEffect(int skillID, float duration, SceneObject? target)
    {
        if (skillID == KitSkill.Passive && Passive is { } skill)
            ShowCount(skill, (int)duration);
    }

    // Clips call these.
    public void onPlaySkillThreeTargetEffect(int nCount)
    {
        Shake(Heavy);
        PooledEffect.ShowFor(1, $"{Object.Name}_{mCurSkillID}", mSkill3TargetEffect, Battle.Root!, mSkill3Poses[nCount].Position);
    }

    protected override void RestoreSheet() => Sharpen(0, 0);

    protected override void OnStep()
    {
        checkPassiveSkill();
        base.OnStep();
    }

    /// <summary>The more life he has lost, the more of his hits are critical, and the heavier those are.</summary>
    private void checkPassiveSkill()
    {
        if (Passive is not { } skill)
            return;
        var sheet = Info;
        var factor = 1 + (float)(sheet.MaxLife - sheet.Life) / sheet.MaxLife * skill.EffectNumber / 10000;
        Sharpen((int)(sheet.RealCriticalRate * factor) - sheet.RealCriticalRate, (int)(sheet.RealCriticalMulti * factor) - sheet.RealCriticalMulti);
    }

    private void Sharpen(int rate, int weight)
    {
        Info.CriticalRate += Adjust(ref addedRate, rate);
        Info.CriticalMulti += Adjust(ref addedWeight, weight);
    }
}
