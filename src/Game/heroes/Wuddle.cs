using ClientCore;
using Engine;

namespace Game;

/// <summary>Drums on his belly until nobody can stand, and runs until something stops him. Then he needs to lie down.</summary>
public sealed partial class Wuddle : HeroKit
{
    private static readonly int falls = AnimatorGraph.ParameterId("isSkillFall");

    /// <summary>Of skill 2: while he takes a breath, and when he drums.</summary>
    public SceneObject mSkill1Warning = null!;
    [Left("playSkill2Effect", 2)]
    public SceneObject[] mSkill1Effects = [];

    /// <summary>Of skill 3.</summary>
    [Shown("playSkill3Effect", 2)]
    public SceneObject mSkill2Effect = null!;

    /// <summary>Of his ultimate: before he runs, while he runs, and when he falls.</summary>
    public SceneObject mSkill10Warning = null!;
    public SceneObject mSkill10Rush = null!;
    [Shown("playFallEffect", 1)]
    public SceneObject mSkill10Fall = null!;

    /// <summary>Over his head while he lies there.</summary>
    public SceneObject mStateObj = null!;

    private Routine? rest;

    public Wuddle()
    {
        mActorHeight = 2.5f;
        HitPool = "Wuddle";
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, onSkill2) { Warning = () => mSkill1Warning, Reads = "param effectTime" },
            new(3, onSkill3) { Reads = "param" },
            new(10) { Warning = () => mSkill10Warning, Aims = () => Face(), Reads = "param effectNumber effectTime effectRange" },
        ];
    }

    public void onSkill2() => Strike(One, Enemies(6.8f), then: [ShowHit, Stun]);

    /// <summary>Throws one enemy far back.</summary>
    public void onSkill3()
    {
        if (TargetOf(Two) is { } target)
            Hit(target, Two, push: 3);
    }

    /// <summary>Called by the clip of his ultimate.</summary>
    public void startRush()
    {
        if (IsRushing)
            return;
        var way = new Rush
        {
            Speed = 2 * Info.MoveSpeed, Seconds = 5, Arrival = 3, Reach = 2.8f, Angle = 180, Meets = Trample, IsElusive = true,
            HeedsBarriers = true,
        };
        Show(mSkill10Rush, way.Seconds);
        Begin(way, ahead: Ultimate.Range);
    }

    public override void onRushEnd()
    {
        var hasRun = IsRushing;
        base.onRushEnd();
        if (!hasRun)
            return;
        mSkill10Rush.SetActive(false);
        if (mIsAlive)
            rest = Run(LieDown(Ultimate));
    }

    /// <summary>Where the battle server carries him, he never rushes by himself.</summary>
    public override void disableEffect()
    {
        if (!IsRushing)
            mSkill10Rush.SetActive(false);
        base.disableEffect();
    }

    /// <summary>Neither death nor victory leaves him lying there.</summary>
    public override void removeAllState()
    {
        rest?.Stop();
        base.removeAllState();
    }

    private void Trample(ActorBase enemy)
    {
        Hit(enemy, Ultimate);
        Stun(enemy, Ultimate);
    }

    /// <summary>For a while he does nothing, and every hit hurts him more.</summary>
    private IEnumerator<Wait?> LieDown(Skill skill)
    {
        Interrupt();
        using var held = Hold(Held.Helpless);
        mAnimator?.SetBool(falls, true);
        var usual = Info.RealDamageResist;
        // The table keeps a fraction in the range, and seconds in the number.
        Resist(-skill.EffectRange);
        Show(mStateObj, skill.EffectNumber);
        try
        {
            yield return Wait.Seconds(skill.EffectNumber);
        }
        finally
        {
            mStateObj.SetActive(false);
            Resist(usual);
        }

        if (mAnimator is { StateName: "skill10Down" } figure)
            figure.Play("skill10Up");
    }
}
