using ClientCore;
using Engine;

namespace Game;

/// <summary>Comes like the tide: over everyone before him, and his friends with him.</summary>
public sealed class Slardar : HeroKit
{
    /// <summary>Effects of common attacks, by the number that clips pass.</summary>
    public SceneObject[] mCommonHitList = [];

    public Slardar()
    {
        mActorHeight = 1.7f;
        CommonEffectTime = 1.5f;
        Skills =
        [
            new(2, onSkill2) { Range = 4, Mark = AimMark.Circle, IsCastInPlace = true, Reads = "param" },
            new(3, onSkill3) { Range = 7, Mark = AimMark.Half, Reads = "param" },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Line, Reads = "param effectNumber effectTime" },
            new(4) { Range = 30, Aura = Embolden, Reads = "damage effectNumber" },
        ];
    }

    public override void commonAttack() => Blow(0.6f, falls: false);

    public void onSkill2() => Strike(One, Enemies(3), shake: Light, then: [ShowHit]);

    public void onSkill3() => Strike(Two, 120, shake: Light, then: [ShowHit]);

    /// <summary>Strikes all around and hurries all friends.</summary>
    public void onSkill10()
    {
        var skill = Ultimate;
        Strike(Ultimate, 360, shake: Light, then: [ShowHit]);
        foreach (var friend in Friends(30))
        {
            Hasten(friend, skill);
            ChangeAttackSpeed(friend, skill.EffectNumber, skill.EffectTime);
        }
    }

    /// <summary>Called by the clip of his ultimate: the flood carries him ahead, at most to a barrier.</summary>
    public void startRush() => Begin(
        new Rush { Arrival = 2, IsLevel = true, Angle = 180, HeedsBarriers = true, Meets = Sweep }, ahead: Ultimate.Range);

    // Clips call this.
    public override void playCommonEffect(int nIdx) => Show(mCommonHitList[nIdx], CommonEffectTime);

    private void Sweep(ActorBase enemy)
    {
        var skill = Ultimate;
        Hurt(enemy, skill);
        ShowHit(enemy);
    }

    /// <summary>Friends hit more surely and harder.</summary>
    private static void Embolden(ActorBase friend, Skill skill)
    {
        ChangeAim(friend, null, skill.EffectNumber, AuraTime);
        ChangeAttack(friend, null, skill.Damage, 5, isAura: true);
    }
}
