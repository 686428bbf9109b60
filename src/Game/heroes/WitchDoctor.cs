using ClientCore;
using Engine;

namespace Game;

/// <summary>Treats everybody, whether they are ill or not. His own death he has declined.</summary>
public sealed class WitchDoctor : HeroKit
{
    private int mUseSkillCount;

    /// <summary>The cast that is under way has counted already.</summary>
    private bool mIsUsedCurSkill;

    /// <summary>Shown on friends whom he has vaccinated.</summary>
    public SceneObject? mShield;

    public WitchDoctor()
    {
        SkillEffectTime = 4;
        EffectsOnUnit = [0, 1, 4];
        Skills =
        [
            new(2, onSkill2) { Range = 4, Mark = AimMark.Half, Reads = "param effectTime" },
            new(3, onSkill3) { Range = 5, Mark = AimMark.Half, Reads = "param effectNumber effectTime castTime (percent)" },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber effectTime (percent)" },
            new(4) { Reads = "damage effectTime targets (percent)" },
        ];
    }

    /// <summary>Called by the clip of his first skill: a leap into their middle.</summary>
    public void startRush() => Leap(getForwardPositionByRange(One.Range));

    public void onSkill2() => Count(Strike(One, Enemies(5, 120), shake: Brief, then: [Taunt]));

    /// <summary>They are stunned, and for a while longer fewer of their hits are critical.</summary>
    public void onSkill3() => Count(Strike(Two, 120, shake: Brief, then: [Upgraded(Stun), Upgraded(static (enemy, skill) =>
        enemy.GetOrAdd<criticalRateState>().resetState(enemy, -(int)skill.EffectNumber, skill.CastTime, skill.ID, false))]));

    /// <summary>Whoever believes in it is hard to hit: he does, and in time his friends do too.</summary>
    public void onSkill10()
    {
        Count(Strike(Ultimate, 120, shake: Brief));
        Each(Ultimate.IsUpgraded ? Friends(10) : [this], Ultimate, static (friend, skill) =>
            ChangeDodging(friend, skill, skill.EffectNumber, skill.EffectTime));
    }

    public override void onCastEnd()
    {
        mIsUsedCurSkill = false;
        base.onCastEnd();
    }

    public override bool checkDeathDamageState() => SurvivesByPassive();

    /// <summary>Each skill that strikes somebody counts once.</summary>
    private void Count(List<ActorBase> struck)
    {
        if (struck.Count == 0 || mIsUsedCurSkill)
            return;
        mIsUsedCurSkill = true;
        addSheildToFriend();
    }

    /// <summary>After every few skills his friends are immune to as many hits of skills.</summary>
    private void addSheildToFriend()
    {
        if (Passive is not { } skill || ++mUseSkillCount < skill.TargetNumber)
            return;
        mUseSkillCount = 0;
        foreach (var friend in Friends(10))
            friend.GetOrAdd<skiImmuneCountState>().setState(skill.EffectTime, skill.Damage, mShield);
    }
}
