using ClientCore;
using Engine;

namespace Game;

/// <summary>Lets his enemies come to him: he taunts them, hides behind a shell that bursts, and shrugs off hits.</summary>
public sealed class NessaroSollitEaster : HeroKit
{
    private int Skill3ShieldNumber;
    private float Skill3ShieldTime;

    /// <summary>Shown while the shell lasts.</summary>
    public SceneObject mSkill3ShieldEffect = null!;

    /// <summary>Shown while he shrugs off hits.</summary>
    public SceneObject? mSkill10ShieldEffect;

    public NessaroSollitEaster()
    {
        CommonEffectTime = 1.5f;
        SkillEffectTime = 3;
        Skills =
        [
            new(2, onSkill2) { Range = 6, Mark = AimMark.Half, Reads = "param effectTime" },
            new(3, onSkill3) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber effectTime (percent)" },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Circle, Reads = "param (percent)" },
            new(4) { Reads = "damage effectNumber (percent)" },
        ];
    }

    /// <summary>Whoever he hits must fight him.</summary>
    public void onSkill2() => Strike(One, 120, shake: Light, then: [Taunt]);

    public void onSkill3()
    {
        if (Global.isPvPBattle)
            return;
        var skill = Two;
        Skill3ShieldNumber = ShareOf(Info.MaxLife, skill);
        Skill3ShieldTime = Now + skill.EffectTime;
    }

    /// <summary>For everyone he hits, one hit on him does not count, or two once the skill has grown.</summary>
    public void onSkill10()
    {
        Shake(Brief);
        var skill = Ultimate;
        var enemies = Enemies(skill.Range);
        Strike(skill, enemies);
        RefuseHits(enemies.Count * (skill.IsUpgraded ? 2 : 1));
    }

    /// <summary>His last gift heals his friends.</summary>
    public override void onActorDeath()
    {
        if (Passive is { IsUpgraded: true } skill)
        {
            foreach (var friend in Friends(30, withSelf: false))
                Heal(friend, skill.Damage / 10000d * friend.Info.MaxLife);
        }

        base.onActorDeath();
    }

    /// <summary>The battle server tells when his shields are up.</summary>
    public override void onPvPApplySkillEffect(int skillID, float duration, SceneObject? target)
    {
        if (skillID == 10)
            mSkill10ShieldEffect?.SetActive(duration > 0);
        else if (skillID == 3)
            mSkill3ShieldEffect.SetActive(duration > 0);
    }

    /// <summary>The shell takes what it can.</summary>
    protected override void OnStruck(in HitInfo hit)
    {
        var absorbed = Math.Min(Skill3ShieldNumber, hit.Damage);
        Skill3ShieldNumber -= absorbed;
        if (hit.Damage > absorbed)
            base.OnStruck(hit with { Damage = hit.Damage - absorbed });
    }

    protected override void heroPassiveSkill(Skill skill) => AddDefence(skill.EffectNumber - 10000);

    protected override void OnStep()
    {
        if (Skill3ShieldNumber > 0 && Now > Skill3ShieldTime)
            Burst(Two);
        if (!Global.isPvPBattle)
        {
            mSkill3ShieldEffect.SetActive(Skill3ShieldNumber > 0);
            mSkill10ShieldEffect?.SetActive(mHitImmuneCount > 0);
        }

        base.OnStep();
    }

    private void Burst(Skill skill)
    {
        Skill3ShieldNumber = 0;
        if (!skill.IsUpgraded)
            return;
        playSkillEffects(3);
        Strike(Two, 360);
    }
}
