using ClientCore;
using Engine;

namespace Game;

/// <summary>Heals and protects her friends, and leaves a ring of lights that her enemies had better not step into.</summary>
public sealed class ElsobeChristmas : HeroKit
{
    /// <summary>The ring that her ultimate leaves on the ground.</summary>
    public SceneObject mSkill10Effect = null!;

    /// <summary>What her shield can still absorb.</summary>
    private int mRecieveDamageCount;
    private Routine? ieSkill10;

    public ElsobeChristmas()
    {
        SkillEffectTime = 4;
        Skills =
        [
            new(2, onSkill2) { Range = 4, Mark = AimMark.Half, Reads = "damage effectNumber" },
            new(3, onSkill3) { Range = 4, Mark = AimMark.Half, Reads = "param effectTime (percent)" },
            new(10, onSkill10) { Range = 3, Mark = AimMark.Circle, Reads = "param effectNumber effectDamage effectTime castTime (percent)" },
            new(4)
            {
                Range = 30, Aura = static (friend, skill) => ChangeAttack(friend, null, skill.EffectNumber, AuraTime),
                Reads = "damage effectNumber effectTime castTime (percent)",
            },
        ];
    }

    public override void Init()
    {
        base.Init();
        mPassiveSkillEffect?.SetActive(false);
    }

    /// <summary>Heals the friends around her and shields herself, both as much as her own life says.</summary>
    public void onSkill2()
    {
        var skill = One;
        Each(Friends(skill.Range, withSelf: false), skill, Heal);
        mRecieveDamageCount = ShareOf(Info.MaxLife, skill.Damage);
        mPassiveSkillEffect?.SetActive(mRecieveDamageCount > 0);
    }

    public void onSkill3() => Strike(Two, 120, shake: Light, then: [Upgraded(Stun)]);

    public void onSkill10()
    {
        Strike(Ultimate, 360, shake: Brief);
        var skill = Ultimate;
        if (skill.IsUpgraded)
            ChangeDefence(this, skill, skill.EffectDamage, skill.CastTime);
        ieSkill10?.Stop();
        ieSkill10 = Run(onProcessSkill10(skill));
    }

    /// <summary>Once in a while she survives, and recovers.</summary>
    public override bool checkDeathDamageState()
    {
        if (!SurvivesByPassive() || Passive is not { } skill)
            return false;
        this.GetOrAdd<healByTime>().SetHealTime(skill.CastTime, 1, ShareOf(Info.MaxLife, skill.Damage));
        return true;
    }

    public override void onPvPApplySkillEffect(int skillID, float duration, SceneObject? target)
    {
        base.onPvPApplySkillEffect(skillID, duration, target);
        mPassiveSkillEffect?.SetActive(duration > 0);
    }

    /// <summary>Her shield takes hits before anything else does.</summary>
    protected override void OnStruck(in HitInfo hit)
    {
        if (mRecieveDamageCount <= 0)
        {
            base.OnStruck(hit);
            return;
        }

        // Where every hit takes one life, the shield takes the whole hit.
        var counted = hit.Attacker.OrNone() is { mIsMobaMode: true } attacker ? attacker.Info : null;
        var rest = counted is null ? hit.Damage - mRecieveDamageCount : 0;
        mRecieveDamageCount -= counted is null ? hit.Damage : ShareOf(Info.MaxLife, counted.Damage);
        if (mRecieveDamageCount <= 0)
            mPassiveSkillEffect?.SetActive(false);
        if (rest > 0)
            base.OnStruck(hit with { Damage = rest });
    }

    /// <summary>Once a second the ring strikes enemies and guards friends against critical hits.</summary>
    private IEnumerator<Wait?> onProcessSkill10(Skill skill)
    {
        var effectTime = Now + skill.EffectTime;
        Leave(mSkill10Effect, skill.EffectTime + 1);
        while (Now <= effectTime)
        {
            Strike(skill, EnemiesAround(mSkill10Effect, skill.Range, withTowers: true));
            foreach (var friend in FriendsAround(mSkill10Effect, skill.Range))
                friend.GetOrAdd<antiCriticalRate>().setState(skill.ID, 1, (int)skill.EffectNumber);
            yield return Wait.Seconds(1);
        }
    }
}
