using Engine;

namespace Game;

/// <summary>Carries the banner and the tune. Where he sings, nobody gets well.</summary>
public sealed partial class WarsongChief : HeroKit
{
    /// <summary>Shown when he strikes wide.</summary>
    public SceneObject mFirstStrikeEffect = null!;

    /// <summary>Shown on him while he marches through everybody.</summary>
    public SceneObject mReviewWarBladeEffect = null!;
    [Shown("playSkill10Effect", 2)]
    public SceneObject[] mSkill10Effects = [];

    public WarsongChief()
    {
        mActorHeight = 1.65f;
        CommonEffectTime = 1.5f;
        Skills =
        [
            new(2, FirstStrike) { Range = 7, Mark = AimMark.Half, Reads = "param" },
            new(3, FearlessMoment) { Range = 3, Mark = AimMark.Circle, Reads = "param effectNumber castTime" },
            new(10, ReviewWarBlade) { Range = 6, Mark = AimMark.Line, IsCastInPlace = true, Reads = "param" },
            new(4) { Reads = "effectNumber (effectTime effectRange)" },
        ];
    }

    public override void commonAttack() => Blow(0.6f, falls: false, shakes: false);

    public void FirstStrike()
    {
        Show(mFirstStrikeEffect, 1.5f);
        Strike(One, 120, then: [ShowHit]);
    }

    /// <summary>Strikes everyone around and shakes their armour loose.</summary>
    public void FearlessMoment()
    {
        playSound(3);
        Strike(Two, 360, then: [ShowHit, (enemy, skill) => ChangeDefence(enemy, skill, -skill.EffectNumber, skill.CastTime)]);
    }

    /// <summary>Marches ahead, over everyone whom he can see.</summary>
    public void ReviewWarBlade()
    {
        const float Seconds = 0.2f, Longest = 1;
        Begin(new Rush { Speed = Ultimate.Range / Seconds, Seconds = Longest, Arrival = 0.5f, Meets = RunOver }, ahead: Ultimate.Range);
        Show(mReviewWarBladeEffect, Longest);
    }

    /// <summary>Called by the clip of his ultimate for the last blow, which strikes those whom he ran over once more.</summary>
    public void ReviewWarBladeEx() => Strike(Ultimate, Enemies(3, withInvisible: false));

    public override void onRushEnd()
    {
        mReviewWarBladeEffect.SetActive(false);
        base.onRushEnd();
    }

    public override bool onHeroPassiveSkill() => base.onHeroPassiveSkill() && SpoilHeals();

    /// <summary>The first thing that he does with a new life is sing.</summary>
    public override void onReincarnation()
    {
        base.onReincarnation();
        if (Passive is not null)
            TargetReduceHeal();
    }

    private void RunOver(ActorBase enemy)
    {
        if (enemy is { IsBuilding: false, mIsInvisibleState: false })
            Hit(enemy, Ultimate);
    }
}
