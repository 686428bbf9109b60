/*
 * Tests the motion of the wheel by itself, in steps of a thirtieth of a second.
 */
namespace Game.Tests;

public sealed class WheelSpinTests
{
    private const float Step = 1 / 30f;

    /// <summary>
    /// Sectors are 45 degrees apart from 30 on, so sector 3 rests at 30 + 2 * 45 = 120. Both 0 and
    /// 9 end like sector 8.
    /// </summary>
    [Theory]
    [InlineData(1, 30)]
    [InlineData(3, 120)]
    [InlineData(8, 345)]
    [InlineData(0, 345)]
    [InlineData(9, 345)]
    public void ThePointerRestsInTheSectorThatWasDrawn(int sector, float angle)
    {
        WheelSpin spin = new(10);
        spin.Advance(0.1f);
        spin.StopAt(sector);
        Advance(spin, 0.3f);
        Assert.False(spin.IsOver);
        Advance(spin, 4);
        Assert.True(spin.IsOver);
        Assert.Equal(angle, spin.Angle, 0.01f);
    }

    [Fact]
    public void ItTurnsAtFullSpeedUntilTheAnswerIsThereAndNeverBack()
    {
        WheelSpin spin = new(0);
        Advance(spin, 10);
        Assert.False(spin.IsOver);
        var before = spin.Angle;
        spin.Advance(Step);
        // The angle falls by 24 degrees a step, and the modulo keeps this right across zero.
        Assert.Equal(720 * Step, (before - spin.Angle + 360) % 360, 0.1f);

        spin.StopAt(1);
        for (var way = 720 * Step; !spin.IsOver;)
        {
            before = spin.Angle;
            spin.Advance(Step);
            var next = (before - spin.Angle + 360) % 360;
            // A step back of 1 degree would count as 359 and fail, and no step may be longer than
            // the last.
            Assert.InRange(next, 0, way + 0.1f);
            way = next;
        }
    }

    private static void Advance(WheelSpin spin, float seconds)
    {
        for (var passed = 0f; passed < seconds; passed += Step)
            spin.Advance(Step);
    }
}
