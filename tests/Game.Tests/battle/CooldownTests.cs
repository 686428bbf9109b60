/*
 * Checks how long skills rest and how passive skills change a blow, with a Fighter in a simulated
 * battle. Time moves only through arena.Advance, so the order of setting, advancing and asking is
 * the test itself. The second and third tests send a blow through Fighter.Trigger and read the
 * result from the returned damage, the states on the units and the arena's list of deeds. xUnit
 * builds a new instance for each test, so no arena is shared between them.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.Skill.Type;

namespace Game.Tests;

public sealed class CooldownTests : IDisposable
{
    private readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    [Fact]
    public void ASkillRestsAndCanBeBlockedForAMoment()
    {
        // Skills are asked for by slot: the first one placed answers to 2, the second to 3, and 1
        // is the common blow. A slot that holds nothing, such as 10, counts as resting.
        var hero = Place(new Skill(1, 1, 10, 3), new Skill(2, 1, 10, 3));
        Assert.Equal((false, true), (hero.isColddown(2), hero.isColddown(10)));
        hero.setColddownTime(2);
        hero.setColddownTime(3);
        // The rest lasts 10 seconds, so 9.9 is just before its end and 10.1 just after.
        arena.Advance(9.9);
        Assert.True(hero.isColddown(2));
        arena.Advance(0.2);
        Assert.False(hero.isColddown(2));

        hero.setColddownTime(3);
        hero.SetSkillIsTouchOff(true, 3);
        hero.SetSkillNotOpenCDToAI(1);
        arena.Advance(0.9);
        Assert.True(hero.isColddown(3));
        arena.Advance(0.2);
        // Asking uses the release up: the first question after the block of one second gets false,
        // the next one true again. The order of the two calls therefore matters.
        Assert.Equal([false, true], [hero.isColddown(3), hero.isColddown(3)]);

        var told = new List<string>();
        GameManager.Instance.mFightUI = Witness.Of<IFightUI>(told);
        hero.clearAllSkillCD();
        // Only slot 3 is reported, because the rest of slot 2 ran out earlier.
        Assert.Equal(["onSkillCDReduce(3)"], told);
        Assert.False(hero.isColddown(3));
    }

    [Fact]
    public void PassiveSkillsAnswerABlow()
    {
        var hero = Place(new Skill(1, 1, 10, 3));
        // Both "near" and "third" stand 1 away from the target, "behind" stands 2 away.
        var target = arena.Dummy("target", ActorType.AT_Enemy, new Vector3(0, 0, 1));
        arena.Dummy("near", ActorType.AT_Enemy, new Vector3(1, 0, 1));
        arena.Dummy("third", ActorType.AT_Enemy, new Vector3(-1, 0, 1));
        arena.Dummy("behind", ActorType.AT_Enemy, new Vector3(0, 0, -1));

        // What it does to a blow of 10 and whom it hits besides; whom it changes; whether it rests.
        (Skill.Type Type, string Expected)[] cases =
        [
            (T_PassvieStuns, "more, target stunsState, rests"),
            (T_PassiveTriggerSpeedUp, "10, hero slowdownState, rests"),
            (T_PassiveTriggerPosion, "10, target poison, rests"),
            (T_PassiveClearColddown, "10, free, rests"),
            (T_PassiveTriggerThunder, "10, hits target"),
            (T_PassiveSplitDamage, "10, hits near"),
            (T_PassiveTriggerDodge, "10, hero dodgeState, rests"),
            (T_PassiveDoubleDamage, "20"),
            (T_PassiveTriggerExtraHit, "10, hits target, rests"),
            (T_PassiveTriggerHealByMaxLife, "10, heals hero 100, rests"),
            (T_PassiveAddHP, "10"),
        ];
        Assert.Equal(cases, cases.Select(c => (c.Type, Answer(c.Type))));

        string Answer(Skill.Type type)
        {
            // The units are shared by all cases, so states, deeds, life and the rest of slot 2 are
            // set back before each blow.
            foreach (var unit in new[] { hero, target })
                unit.removeAllState();
            arena.Advance(0.1);
            arena.Deeds.Clear();
            // Half a life leaves room to heal. An EffectNumber of 1000 in 10000 gives 100, a tenth
            // of 1000 and not of the 500 left.
            hero.Info.Life = 500;
            hero.setColddownTime(2);
            var skill = new Skill(5, 1, 60, 5) { SkillType = type, Percent = 10000, EffectNumber = 1000, EffectTime = 9, TargetNumber = 1 };
            hero.mExtraSkills = [skill];
            var damage = hero.Trigger(10, target);
            // The order here is the order of words in the expected strings. Only the first state,
            // hit and heal are told, the hero's states before the target's, and empty words drop
            // out.
            string?[] words =
            [
                damage is 10 or 20 ? $"{damage}" : "more",
                .. new[] { hero, target }.SelectMany(static u => u.Object.GetAll<StateBase>()
                    .Where(static s => s is stunsState or slowdownState or poison or dodgeState).Select(s => $"{u.Object.Name} {s.GetType().Name}")).Take(1),
                hero.isColddown(2) ? "" : "free",
                arena.Deeds.Where(static d => d.Kind == DeedKind.Hits).Select(static d => "hits " + d.Target!.Object.Name).FirstOrDefault(),
                arena.Deeds.Where(static d => d.Kind == DeedKind.Heals).Select(static d => $"heals {d.Target!.Object.Name} {d.Amount}").FirstOrDefault(),
                skill.CurColdDown > 0 ? "rests" : "",
            ];
            return string.Join(", ", words.Where(static w => !string.IsNullOrEmpty(w)));
        }
    }

    [Fact]
    public void TheLastPassiveSkillGoesFirstAndChanceDecides()
    {
        var hero = Place();
        var tower = arena.Dummy("tower", ActorType.AT_EnemyTower, new Vector3(0, 0, 1));
        Skill Passive(Skill.Type type, float percent = 10000) => new(5, 1, 60, 5) { SkillType = type, Percent = percent };

        hero.mExtraSkills = [Passive(T_PassiveDoubleDamage), Passive(T_PassvieStuns), Passive(T_PassiveDoubleDamage, 0), Passive(T_PassiveDoubleDamage)];
        // Two doublings make 10 into 40. A third one, from the skill with a Percent of 0, would
        // make it 80.
        Assert.Equal(40, hero.Trigger(10, tower));
        hero.mExtraSkills = [Passive(T_PassiveDoubleDamage, 5000)];
        // A Percent of 5000 is an even chance, so about 500 of 1000 blows double. The standard
        // deviation is near 16, which puts the bounds about three deviations away.
        Assert.InRange(Enumerable.Range(0, 1000).Count(_ => hero.Trigger(10, tower) == 20), 450, 550);
        Global.isPvPBattle = true;
        Assert.Equal(10, hero.Trigger(10, tower));
    }

    private Fighter Place(params Skill[] skills) => arena.Place<Fighter>("hero", ActorType.AT_Self, Vector3.Zero, null, skills);
}
