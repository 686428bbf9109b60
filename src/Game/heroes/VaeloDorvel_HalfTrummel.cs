/*
 * Keeps a queue of moments at which rages end and turns its length into extra critical weight.
 * Enemies dragged by the rush and supporters struck by the ultimate add a rage through
 * addPassiveBuff. Each step, Rage drops those that are over and sets the bonus again from the base
 * value. addedWeight remembers the bonus in force, so the sheet must be changed through Adjust,
 * here and in RestoreSheet alike.
 */
using ClientCore;

namespace Game;

/// <summary>Drags along whoever stands in his way, and rages: each of those hits makes his critical ones heavier for a while.</summary>
public sealed class VaeloDorvel_HalfTrummel : HeroKit
{
    /// <summary>When each rage ends, the oldest first.</summary>
    private Queue<float> rages = [];
    private int addedWeight;

    public VaeloDorvel_HalfTrummel()
    {
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, onSkill2) { Range = 6, Mark = AimMark.Half, Reads = "param" },
            new(3) { Range = 6, Mark = AimMark.Line, Reads = "param effectTime (percent)" },
            new(10, onSkill10) { Range = 8, Mark = AimMark.Half, Reads = "param effectTime" },
            new(4) { Reads = "effectNumber effectTime targets" },
        ];
    }

    /// <summary>
    /// Rages that ended since the last step still count, as they expire only in Rage.
    /// </summary>
    public int getPassiveCount() => rages.Count;

    public void onSkill2()
    {
        Shake(Brief);
        var skill = One;
        foreach (var enemy in Enemies(skill.Range, 120))
            TryCritical(enemy, skill);
    }

    /// <summary>
    /// Skill 3 has no handler in the table; its hits come from DragAlong, for those whom the rush
    /// meets.
    /// </summary>
    public void startRush() => Begin(new Rush { Meets = DragAlong, EndsWithCast = true }, ahead: Two.Range);

    /// <summary>Throws everyone back and stuns those who help others.</summary>
    public void onSkill10()
    {
        Shake(Brief);
        var skill = Ultimate;
        foreach (var enemy in Enemies(skill.Range, 120))
        {
            Hit(enemy, skill, push: 2);
            if (enemy.mCardSubType != Card.SubType.ST_Support)
                continue;
            Stun(enemy, skill);
            addPassiveBuff();
        }
    }

    public void addPassiveBuff()
    {
        if (Passive is not { } skill)
            return;
        // At the limit the oldest rage makes room: with three of three running, a fourth leaves
        // three. The first test keeps Dequeue off an empty queue when the limit is zero.
        if (rages.Count > 0 && rages.Count >= skill.TargetNumber)
            rages.Dequeue();
        rages.Enqueue(Now + skill.EffectTime);
    }

    // Clips call this.
    public void playSkillEffectsWithHero(int nID) => Show(mSkillEffects[nID], SkillEffectTime);

    protected override void RestoreSheet() => Info.CriticalMulti += Adjust(ref addedWeight, 0);

    protected override void OnStep()
    {
        if (Passive is { } skill)
            Rage(skill);
        base.OnStep();
    }

    private void Rage(Skill skill)
    {
        while (rages.TryPeek(out var end) && Now > end)
            rages.Dequeue();
        // Two rages with an EffectNumber of 2500 on a base of 15000 give 2 * 2500 / 10000 * 15000
        // = 7500. Starting from the base keeps earlier bonuses out of the sum.
        Info.CriticalMulti += Adjust(ref addedWeight, (int)(rages.Count * (int)skill.EffectNumber / 10000f * Info.RealCriticalMulti));
        ShowCount(skill, rages.Count);
    }

    private void DragAlong(ActorBase enemy)
    {
        if (enemy.IsBuilding)
            return;
        Shake(Heavy);
        var skill = Two;
        Hit(enemy, skill, falls: false);
        enemy.hitBack(RushGoal, 5, false);
        addPassiveBuff();
        if (skill.IsUpgraded)
            Stun(enemy, skill);
    }
}
