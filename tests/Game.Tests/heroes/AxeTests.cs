/*
 * Checks the leap, the raised defence and the passive of the "Axe" kit on a KitStage, whose named
 * targets stand around the unit. A test may adjust the skill's values while building the stage,
 * then casts or deals a killing hit and compares the hits, states or defence that result. Time
 * passes in stage.Cast and Arena.Advance, so how long an effect lasts is judged by how far the
 * arena has moved.
 */
using System.Numerics;

namespace Game.Tests;

public sealed class AxeTests
{
    [Fact]
    public void HeLeapsBesideAnEnemyAndTauntsEveryoneThereWhoCanBe()
    {
        using var stage = new KitStage("Axe");
        stage.Dice.Roll = 2;
        // Immune to states, so "left" still takes the 350 but is not taunted.
        stage["left"].mIsStateImmune = true;
        Assert.Equal(
            "close 350 350 forceAttackState, left 350, behind 350 350 forceAttackState, hidden 350 350 forceAttackState", stage.Cast(2));
        Assert.Equal(new Vector3(0, 0, -1), Round(stage.Unit.Object.Position));
        Assert.Equal(new Vector3(0, 0, -3), Round(stage["behind"].Object.Position));
    }

    [Fact]
    public void ASecondLeapProlongsTheRaisedDefence()
    {
        using var stage = new KitStage("Axe", static skill => skill.EffectNumber = 30);
        var sheet = stage.Unit.Info;
        foreach (var _ in (int[])[1, 2])
        {
            stage.Unit.Cast(2);
            stage.Arena.Advance(2);
            // The second round ends four seconds after the first cast. Still 130 and not 160 means
            // the effect was prolonged, not stacked.
            Assert.Equal((130, 130), (sheet.PhysicsDefend, sheet.MagicDefend));
        }

        stage.Arena.Advance(2);
        Assert.Equal((100, 100, 100), (sheet.PhysicsDefend, sheet.MagicDefend, sheet.RealMagicDefend));
    }

    [Fact]
    public void HeLeavesTheFieldWithTheDefenceThatHeBrought()
    {
        // An effect time of 60 cannot run out in this test, so the return to 100 has to come from
        // his death.
        using var stage = new KitStage("Axe", static skill => (skill.EffectNumber, skill.EffectTime) = (30, 60));
        var sheet = stage.Unit.Info;
        stage.Cast(2);
        Assert.Equal(130, sheet.PhysicsDefend);
        stage.Unit.onHitIgnoreImmune(stage["close"], -1, false, 2_000_000, false, false, 1, false);
        stage.Arena.Advance(4.5);
        Assert.Equal((100, 100), (sheet.PhysicsDefend, sheet.RealMagicDefend));
    }

    [Theory]
    [InlineData(true, "close", "OffsetAttackSpeedPerState OffsetMoveSpeedPerState")]
    [InlineData(true, "ahead", "")]
    [InlineData(true, "friend", "")]
    [InlineData(false, "close", "")]
    public void EachKillNearbyMakesHimFaster(bool hasPassive, string victim, string states)
    {
        using var stage = new KitStage("Axe", static skill => skill.Range = 4.5f, hasPassive);
        stage[victim].onHitIgnoreImmune(stage.Unit, -1, false, 2_000_000, false, false, 1, false);
        Assert.Equal(states, string.Join(' ', KitStage.StatesOf(stage.Unit)));
    }

    /// <summary>
    /// Drops the height and rounds the rest, so small drift does not count.
    /// </summary>
    private static Vector3 Round(Vector3 v) => new(MathF.Round(v.X), 0, MathF.Round(v.Z));
}
