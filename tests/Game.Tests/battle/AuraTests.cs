/*
 * Checks work that units do about once a second in a live battle: auras that give states to those
 * around, the lift for a unit that has sunk, and the cooldown of an aura. Each test places dummies
 * in an Arena, writes their fields directly and lets time pass before it looks at the outcome.
 * xUnit makes a new instance for each case, so each has its own Arena and disposes it.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.Skill.Type;

namespace Game.Tests;

public sealed class AuraTests : IDisposable
{
    private readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    [Theory]
    [InlineData(T_ReduceDamageHalo, false, typeof(reduceDamageState), "friend")]
    [InlineData(T_ReboundDamageHalo, false, typeof(reboundDamageState), "friend")]
    [InlineData(T_PassiveIncreaseDamageHalo, false, typeof(damageIncreaseState), "friend")]
    [InlineData(T_PassiveForbiddenHealHalo, false, typeof(reduceHeal), "enemy hidden")]
    [InlineData(T_PassiveSpeedUpHalo, true, typeof(slowdownState), "hero friend")]
    [InlineData(T_PassiveSpeedUpHalo, false, typeof(slowdownState), "")]
    [InlineData(T_ReduceDamageHalo, true, typeof(reduceDamageState), "")]
    public void OnceASecondEveryAuraReachesItsOwn(Skill.Type type, bool isExtra, Type state, string expected)
    {
        var skill = new Skill(1, 1, 0, 5) { SkillType = type, EffectNumber = 2000 };
        var hero = arena.Dummy("hero", ActorType.AT_Self, Vector3.Zero);
        arena.Dummy("friend", ActorType.AT_Friend, Vector3.UnitX);
        arena.Dummy("enemy", ActorType.AT_Enemy, Vector3.UnitZ);
        arena.Dummy("hidden", ActorType.AT_Enemy, -Vector3.UnitZ).mIsInvisibleState = true;
        arena.Dummy("remote", ActorType.AT_Friend, Vector3.UnitX * 9);
        if (isExtra)
            hero.mExtraSkills.Add(skill);
        else
            hero.SkillDict[5] = skill;

        // The first second isn't over at 0.8, so nobody may bear the state yet; at 1.05 it is, and
        // the aura must have worked.
        arena.Advance(0.8);
        Assert.Equal("", Bearers());
        arena.Advance(0.25);
        Assert.Equal(expected, Bearers());

        string Bearers() => string.Join(' ', LiveUnits.Current
            .Where<ActorBase>(u => u.Object.GetAll<StateBase>().Any(s => s.GetType() == state)).Select(static u => u.Object.Name));
    }

    [Fact]
    public void WhoSankFarBelowTheGroundIsPutBackUnlessItPoses()
    {
        var unit = arena.Dummy("hero", ActorType.AT_Self, Vector3.Zero);
        // The lift begins at a depth of 10 and ends before 160: 9.8 stays, 10 is set to 0.1 above
        // the ground, and 160 stays although the unit doesn't pose.
        foreach (var (depth, poses, expected) in new[] { (9.8f, false, -9.8f), (10, false, 0.1f), (20, true, -20), (160, false, -160) })
        {
            unit.bCheckPositionY = !poses;
            unit.Object.Position = new Vector3(0, -depth, 0);
            arena.Advance(1);
            Assert.Equal(expected, unit.Object.Position.Y, 0.001f);
        }
    }

    [Fact]
    public void AnAuraThatRestsStillShows()
    {
        var skill = new Skill(1, 1, 3, 5) { SkillType = T_PassiveClearBuffHalo };
        var hero = arena.Dummy("hero", ActorType.AT_Self, Vector3.Zero);
        hero.SkillDict[5] = skill;
        arena.Advance(1.1);
        // This is a point in time, not a remainder: the aura works after about 1 second and rests
        // for 3, which gives 4. It must not move during the next second.
        var until = skill.CurColdDown;
        Assert.InRange(until, 3.9f, 4.1f);
        arena.Advance(1);
        Assert.Equal(until, skill.CurColdDown);
        Assert.Equal(2, hero.Object.Children.Count(static c => c.Name.StartsWith("Buff_JingHua02")));
    }
}
