using Engine;

namespace Game;

/// <summary>Most dangerous with one breath left, and that one is hard to take.</summary>
public sealed class Vintrel : HeroKit
{
    public SceneObject mSkill1TargetEffect = null!;
    public SceneObject mSkill2Effect = null!;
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
            new(2, onSkillOne) { Range = 4, Mark = AimMark.Line, IsCastInPlace = true },
            new(3, onSkillTwo) { Range = 4, Mark = AimMark.Line },
            new(10, onSkillThree) { Range = 6, Mark = AimMark.Half },
        ];
    }

    public void onSkillOne()
    {
        Shake(0.2f, 0.4f, 3);
        onPlaySkillOneEffect();
        Strike(mSkillDict[2], Enemies(3, 120));
    }

    public void onSkillTwo()
    {
        Shake(0.2f, 0.4f, 3);
        Strike(3, 120);
    }

    public void onSkillThree() => Strike(10, 120, (_, _) => Shake(0.1f, 0.2f, 2));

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
        if (skillID != 4 || !mSkillDict.TryGetValue(4, out var skill))
            return;
        if (duration < 1)
            removeBuffNoTime(skill.ID);
        else
            addBuffNoTime(skill.ID, (int)duration);
    }

    // Clips call these.
    public void onPlaySkillOneEffect() => Leave(mSkill1TargetEffect, 3);

    public void onPlaySkillTwoEffect() => Leave(mSkill2Effect, 3);

    public void onPlaySkillThreeSelfEffect() => Leave(mSkill3SelfEffect, 1);

    public void onPlaySkillThreeTargetEffect(int nCount)
    {
        Shake(0.2f, 0.4f, 3);
        var path = $"{Object.Name}_{mCurSkillID}";
        if (GameManager.Instance.getActorEffect(path, mSkill3TargetEffect, true) is not { } cut)
            return;
        cut.SetParent(Battle.Root);
        (cut.Position, cut.LocalRotation) = (mSkill3Poses[nCount].Position, System.Numerics.Quaternion.Identity);
        cut.Snap();
        GameManager.Instance.recycleActorEffectDelay(path, cut, 1);
    }

    protected override void OnStep()
    {
        checkPassiveSkill();
        base.OnStep();
    }

    /// <summary>The more life he has lost, the more of his hits are critical, and the heavier those are.</summary>
    private void checkPassiveSkill()
    {
        if (!mSkillDict.TryGetValue(4, out var skill))
            return;
        var sheet = Info;
        var factor = 1 + (float)(sheet.MaxLife - sheet.Life) / sheet.MaxLife * skill.EffectNumber / 10000;
        (sheet.CriticalRate, sheet.CriticalMulti) = ((int)(sheet.RealCriticalRate * factor), (int)(sheet.RealCriticalMulti * factor));
    }
}
