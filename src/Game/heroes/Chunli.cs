using Engine;

namespace Game;

/// <summary>Dashes in, strikes everybody around her and throws them far away.</summary>
public sealed partial class Chunli : HeroKit
{
    /// <summary>The share of her life that she must have lost at each stage of the first battle for it to go on.</summary>
    private static readonly float[] lessons = [0.2f, 0.35f, 0.6f, 0.9f];

    private static readonly Rush dash = new() { Arrival = 2, IsLevel = true, EndsWithCast = true };

    public SceneObject mSkill2Effect = null!;
    [Shown("playSkill3Effects", 1)]
    public SceneObject[] mSkill3Effects = [];
    [Shown("playSkill10Effect", 1)]
    public SceneObject mSkill10Effect = null!;
    [Shown("playSkill10SelfEffect", 2)]
    public SceneObject mSkill10EffectSelf = null!;

    /// <summary>What she gathers; gone with the end of every movement.</summary>
    public SceneObject mJuqi = null!;

    public Chunli()
    {
        mActorHeight = 1.7f;
        HitPool = "Chunli";
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, onSkill2) { Range = 3, Mark = AimMark.Circle, Reads = "param" },
            new(3) { Range = 6, Mark = AimMark.Line, Reads = "param effectNumber effectTime" },
            new(10, onSkill10) { Range = 4, Mark = AimMark.Circle, Reads = "param (effectNumber)" },
            new(4) { Reads = "effectNumber effectTime percent" },
        ];
    }

    public override void commonRangeAttack()
    {
        playSkill3Effects(2);
        base.commonRangeAttack();
    }

    public void onSkill2()
    {
        Show(mSkill2Effect, 1);
        Shake(Light);
        Strike(One, 360, withInvisible: false, then: [ShowHit]);
    }

    /// <summary>The dash itself hits nobody.</summary>
    public void startRush()
    {
        playSkill3Effects(2);
        playSkill3Effects(1);
        Begin(dash, ahead: Two.Range);
    }

    public void stopRush() => onRushEnd();

    public void onSkill3Hit()
    {
        Shake(new(0.1f, 0.2f, 2));
        playSkill3Effects(0);
        Strike(Two, 360, then: [Slow]);
    }

    public void onSkill10()
    {
        Show(mSkill10Effect, 3);
        Strike(Ultimate, 360, push: Ultimate.EffectNumber, shake: Heavy);
    }

    public override void onCastEnd()
    {
        mJuqi.SetActive(false);
        base.onCastEnd();
    }

    /// <summary>Each critical blow may break the target's defence.</summary>
    public void checkPassiveSkill(SceneObject? target)
    {
        if (Passive is { } skill && Rolls(skill) && target?.Get<ActorBase>() is { } struck)
            Weaken(struck, skill);
    }

    protected override void OnStruck(in HitInfo hit)
    {
        if (Battle.Current?.GuideFight is { } lesson && lesson.mBossStage < lessons.Length &&
            (float)(Info.MaxLife - Info.Life) / Info.MaxLife > lessons[lesson.mBossStage])
            lesson.TryCompleteStep(GuideFightEvent.BossWounded);
        base.OnStruck(hit);
    }

    protected override void OnCritical(SceneObject? target) => checkPassiveSkill(target);
}
