using ClientCore;
using Engine;

namespace Game;

/// <summary>Counts his hits on every enemy: after a few of them the next one stuns.</summary>
public sealed class UmbrinVoskellYukata : HeroKit
{
    public UmbrinVoskellYukata()
    {
        mActorHeight = 1.75f;
        CommonEffectTime = 1.5f;
        SkillEffectTime = 4;
        EffectsOnUnit = [0];
        Skills =
        [
            new(2, onSkill2) { Range = 6, Mark = AimMark.Half },
            new(3, onSkill3) { Range = 6, Mark = AimMark.Half },
            new(10, onSkill10) { Range = 7, Mark = AimMark.Circle },
        ];
    }

    public void onSkill2()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(2, 120, Count);
    }

    /// <summary>One step ahead that nobody sees.</summary>
    public void startRush() => Leap(getForwardPositionByRange(mSkillDict[3].Range));

    public void onSkill3()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(3, 120, Weaken, Count);
    }

    public void onSkill10()
    {
        Shake(0.2f, 0.1f, 2);
        var skill = mSkillDict[10];
        foreach (var enemy in Enemies(skill.Range, 100))
        {
            TryCritical(enemy, skill, skill.EffectNumber);
            setPassiveSkill(enemy);
        }
    }

    public void setPassiveSkill(ActorBase target)
    {
        if (!mSkillDict.TryGetValue(4, out var skill) || skill.Percent <= 0)
            return;
        var hits = target.GetOrAdd<UmbrinVoskellYukataState>();
        if (++hits.mStateCount < skill.TargetNumber)
            return;
        hits.mStateCount = 0;
        Stun(target, skill);
        target.onDotHitEx(this, false, skill.ID, ShareOf(CommonDamage(target), skill), false, false, false, 1, true);
    }

    protected override void heroPassiveSkill(Skill skill) => Info.CriticalRate = Info.RealCriticalRate += skill.Damage;

    protected override void OnBlowLanded(ActorBase target, in HitInfo blow) => setPassiveSkill(target);

    private void Count(ActorBase target, Skill skill) => setPassiveSkill(target);
}
