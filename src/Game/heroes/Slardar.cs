using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Comes like the tide: over everyone before him, and his friends with him.</summary>
public sealed class Slardar : HeroKit
{
    private const int BarrierMask = 1 << 13;

    /// <summary>Effects of common attacks, by the number that clips pass.</summary>
    public SceneObject[] mCommonHitList = [];

    public Slardar()
    {
        mActorHeight = 1.7f;
        CommonEffectTime = 1.5f;
        Skills =
        [
            new(2, onSkill2) { Range = 4, Mark = AimMark.Circle, IsCastInPlace = true },
            new(3, onSkill3) { Range = 7, Mark = AimMark.Half },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Line },
            new(4) { Range = 30 },
        ];
    }

    public override void commonAttack() => Blow(0.6f, falls: false);

    public void onSkill2()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(mSkillDict[2], Enemies(3), ShowHit);
    }

    public void onSkill3()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(3, 120, ShowHit);
    }

    /// <summary>Strikes all around and hurries all friends.</summary>
    public void onSkill10()
    {
        var skill = mSkillDict[10];
        Shake(0.2f, 0.3f, 2);
        Strike(10, 360, ShowHit);
        foreach (var friend in Friends(30))
        {
            Hasten(friend, skill);
            friend.GetOrAdd<OffsetAttackSpeedPerState>().setState(-skill.EffectNumber, skill.EffectTime, false, true, null, 0, "");
        }
    }

    /// <summary>Called by the clip of his ultimate: the flood carries him ahead, at most to a barrier.</summary>
    public void startRush()
    {
        const float Arrival = 2;
        var range = mSkillDict[10].Range;
        var from = Object.Position + Vector3.UnitY;
        var way = getForwardPositionByRange(range) - Object.Position;
        if (Runtime.Single<Physics>().Cast(from, way, range, BarrierMask, out var barrier) && barrier.Distance >= Arrival)
            way = way.Unit() * barrier.Distance;
        Begin(new Rush { Arrival = Arrival, IsLevel = true, Angle = 180, Meets = Sweep }, Object.Position + way);
    }

    public override bool onHeroPassiveSkill() => base.onHeroPassiveSkill() && Pulse(passiveSkillEffect);

    // Clips call this.
    public override void playCommonEffect(int nIdx) => Show(mCommonHitList[nIdx], CommonEffectTime);

    private void Sweep(ActorBase enemy)
    {
        var skill = mSkillDict[10];
        Hurt(enemy, skill, DamageOf(skill, enemy));
        ShowHit(enemy);
    }

    /// <summary>Friends hit more surely and harder.</summary>
    private void passiveSkillEffect()
    {
        var skill = mSkillDict[4];
        foreach (var friend in Friends(skill.Range))
        {
            friend.GetOrAdd<hitRateState>().setState(-1, (int)skill.EffectNumber, 6);
            friend.addBuffToList(skill.ID, 5, false, false);
            friend.GetOrAdd<damageIncreaseState>().setState(-1, 5, skill.Damage, true, false, false);
        }
    }
}
