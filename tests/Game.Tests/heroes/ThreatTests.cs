/*
 * Plays one charged skill of a monster model on a stage and checks who is hit or stunned. A test
 * starts the skill, stops halfway through the charge to move units, then advances past the strike
 * and reads the outcome. The moves must happen while the charge is still running, because what
 * counts is where units stand by the time it ends.
 */
using System.Numerics;
using ClientCore;

namespace Game.Tests;

/// <summary>Monsters that show whom they will hit, and give time to be somewhere else.</summary>
public sealed class ThreatTests
{
    private const float Gathers = 1;

    [Theory]
    [InlineData("brute", 0, 1.5f, true)]
    [InlineData("brute", 0, 7f, false)]
    [InlineData("boar", 0, 4.5f, true)]
    [InlineData("boar", 3.5f, 4.5f, false)]
    [InlineData("bear", 0, 4.5f, true)]
    [InlineData("bear", 0, -1.5f, false)]
    public void WhoStandsSomewhereElseByThenIsSpared(string model, float x, float z, bool isHit)
    {
        using var stage = Stage(model);
        stage.Unit.onSkillAttack(2, null);
        stage.Arena.Advance(Gathers / 2);
        Assert.True(stage.Unit.isCharge);
        Assert.True(((ThreatKit)stage.Unit).mWarning.IsActive);
        stage["close"].Object.Position = new Vector3(x, 0, z);

        stage.Arena.Advance(Gathers + 1.4);
        Assert.Equal(isHit, stage.Arena.Deeds.Any(d => d.Kind == DeedKind.Hits && d.Target == stage["close"]));
        Assert.False(((ThreatKit)stage.Unit).mWarning.IsActive);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ABoarThatMeetsNobodySeesStars(bool isAlone)
    {
        using var stage = Stage("boar");
        stage.Unit.onSkillAttack(2, null);
        stage.Arena.Advance(Gathers / 2);
        // When the boar is to meet nobody, six named units move 20 away on both axes. Otherwise
        // default is a zero vector, so they stay put and the stun must not occur.
        foreach (var name in (string[])["close", "left", "behind", "ahead", "hidden", "tower"])
            stage[name].Object.Position += isAlone ? new Vector3(-20, 0, -20) : default;
        stage.Arena.Advance(Gathers + 0.9);
        Assert.Equal(isAlone, stage.Unit.IsStunsState);
    }

    private static KitStage Stage(string model) => new(model, static (Skill skill) => (skill.Range, skill.ChargeTime, skill.EffectNumber) = (5, Gathers, 1));
}
