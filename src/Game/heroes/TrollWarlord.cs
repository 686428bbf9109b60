using ClientCore;

namespace Game;

/// <summary>Takes armour apart with two axes, and fights best when he should have gone home long ago.</summary>
public sealed class TrollWarlord : HeroKit
{
    public TrollWarlord()
    {
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, onSkill2) { Range = 6, Mark = AimMark.Circle, Reads = "param" },
            new(3, onSkill3) { Range = 5, Mark = AimMark.Circle, Reads = "param effectNumber effectTime" },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber effectTime (damage percent)" },
            new(4) { Reads = "damage effectNumber effectTime (percent)" },
        ];
    }

    public void onSkill2()
    {
        Shake(Light);
        Each(Enemies(One.Range), One, Cut);
    }

    public void onSkill3()
    {
        Shake(Light);
        Each(Enemies(Two.Range), Two, Cut, Weaken);
    }

    public void onSkill10()
    {
        Shake(Brief);
        Each(Enemies(Ultimate.Range, 120), Ultimate, Cut, Slow);
    }

    /// <summary>Called by the clip of his ultimate: he runs on through those whom he has struck.</summary>
    public void startRush() => Begin(new Rush { EndsWithCast = true }, ahead: Ultimate.Range);

    protected override void heroPassiveSkill(Skill skill) => AddCriticals(skill.Damage);

    protected override void OnBlowLanded(ActorBase target, in HitInfo blow)
    {
        if (blow.IsCritical && Passive is { IsUpgraded: true } temper)
            Weaken(target, temper);
    }

    /// <summary>His ultimate hurts up to seven tenths more for the life that he has lost.</summary>
    protected override int DamageOf(Skill skill, ActorBase target)
    {
        var damage = base.DamageOf(skill, target);
        if (skill != mSkillDict.GetValueOrDefault(KitSkill.Ultimate) || !skill.IsUpgraded)
            return damage;
        var lost = 1 - ((float)Info.Life / Info.MaxLife);
        return (int)((1 + Math.Min(lost, 0.7f)) * damage * (1 + skill.Damage / 10000f));
    }

    /// <summary>Once his temper is bad enough, skills turn critical too, and lower the defence.</summary>
    private void Cut(ActorBase enemy, Skill skill)
    {
        if (Passive is not { IsUpgraded: true } temper)
            Hurt(enemy, skill);
        else if (TryCritical(enemy, skill))
            Weaken(enemy, temper);
    }
}
