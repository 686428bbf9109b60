using ClientCore;

namespace Game;

/// <summary>Curses his enemies, and his next hit sets the curse off. Skills that hit make his next blow heavier.</summary>
public sealed class VaeloDorvel_Blackshirt : HeroKit
{
    private const float CurseTime = 10000;

    /// <summary>The next blow is a heavy one.</summary>
    private bool passiveState;

    public VaeloDorvel_Blackshirt()
    {
        CommonEffectTime = 0.5f;
        SkillEffectTime = 2.5f;
        Skills =
        [
            new(2, onSkill2) { Range = 3, Mark = AimMark.Circle, Reads = "param effectNumber (percent)" },
            new(3, onSkill3) { Range = 5, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(10, onSkill10) { Range = 5, Mark = AimMark.Half, Reads = "param effectNumber" },
            new(4) { Range = 5, Reads = "damage effectNumber" },
        ];
    }

    /// <summary>Curses everyone whom he reaches or, before the skill has grown, the first of them.</summary>
    public void onSkill2()
    {
        Shake(Light);
        var skill = One;
        var enemies = Enemies(skill.Range);
        setPassSkillState(enemies);
        foreach (var enemy in enemies)
        {
            Hit(enemy, skill);
            var wasCursed = DoSkill2ExtraDamage(enemy);
            if (skill.IsUpgraded || enemy == enemies[0] && !wasCursed)
                enemy.GetOrAdd<vaelodorvelCurse>().setState(skill.ID, CurseTime);
        }
    }

    /// <summary>Opens the cover of those who protect others.</summary>
    public void onSkill3()
    {
        Shake(Light);
        StrikeInFront(Two, static (enemy, skill) =>
        {
            if (enemy.mCardSubType == Card.SubType.ST_Defense)
                ChangeResistance(enemy, -skill.EffectNumber, skill.EffectTime);
        });
    }

    /// <summary>Heals him when a hero is among those he hits.</summary>
    public void onSkill10()
    {
        Shake(Brief);
        var hitsHero = false;
        StrikeInFront(Ultimate, (enemy, _) => hitsHero |= enemy.IsHero);
        if (hitsHero)
            Heal(this, ShareOf(Info.MaxLife, Ultimate));
    }

    /// <summary>Sets off the curse that a unit bears. Bosses only lose it.</summary>
    /// <returns>True when there was one.</returns>
    public bool DoSkill2ExtraDamage(ActorBase target)
    {
        if (target.Get<vaelodorvelCurse>() is not { } curse || !mSkillDict.TryGetValue(KitSkill.One, out var skill))
            return false;
        curse.onStateEnd();
        if (!target.mIsBoss)
            Hurt(target, skill, ShareOf(target.Info.MaxLife, skill));
        return true;
    }

    /// <summary>A blow is heavier after a skill, and on somebody who stands alone.</summary>
    protected override void OnBlow(ActorBase target, ref HitInfo blow)
    {
        var bonus = 0;
        if (Passive is { } passive)
        {
            if (passiveState)
                bonus = (int)passive.EffectNumber;
            passiveState = false;
            removeBuffNoTime(passive.ID);
            if (Enemies(passive.Range, withInvisible: false).Count < 2)
                bonus += passive.Damage;
        }

        DoSkill2ExtraDamage(target);
        if (bonus > 0)
            blow = blow with { Damage = (int)((1 + bonus / 10000f) * blow.Damage) };
    }

    private void StrikeInFront(Skill skill, Action<ActorBase, Skill> then)
    {
        var enemies = Enemies(skill.Range, 120);
        setPassSkillState(enemies);
        Strike(skill, enemies, then: [(enemy, _) => DoSkill2ExtraDamage(enemy), then]);
    }

    private void setPassSkillState(List<ActorBase> struck)
    {
        if (struck.Count == 0 || Passive is not { } passive)
            return;
        passiveState = true;
        addBuffNoTime(passive.ID, 0);
    }
}
