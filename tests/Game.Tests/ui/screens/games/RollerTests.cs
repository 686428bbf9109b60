/*
 * Tests how a column of the slot machine slows down, wraps around and comes to rest, without the
 * window around it.
 */
using Engine;

namespace Game.Tests;

public sealed class RollerTests
{
    /// <summary>
    /// At 60 and 138 the speed is a twentieth of the way, but 10 gives 2 and not 0.5, and 140 gives
    /// 6 and not 7.
    /// </summary>
    [Theory]
    [InlineData(10, 2)]
    [InlineData(60, 3)]
    [InlineData(138, 6.9)]
    [InlineData(140, 6)]
    public void AColumnGetsSlowerOnItsWayHome(float way, float speed) => Assert.Equal(speed, mineCombieInfoContent.getTheMoveSpeed(way), 0.001f);

    [Fact]
    public void ItRestsWithItsFirstCellInSight()
    {
        var runtime = new Runtime();
        var roller = new SceneObject("roller").Add<mineCombieInfoContent>();
        roller.mContent_Left = [.. Enumerable.Range(0, 6).Select(i => new SceneObject($"{i}", roller.Object).Add<Rect>())];
        roller.recrOnePosWhenRotaFinish(roller.mContent_Left);
        roller.mContent_Left[0].Object.LocalPosition = new(5, 160, 0);
        roller.commonRotating(20, roller.mContent_Left, isClone: false);
        Assert.Equal(new(5, -306.2f, 0), roller.mContent_Left[0].Object.LocalPosition);

        var routine = roller.Run(roller.slowDownToStopRotate(roller.mContent_Left, isClone: false))!;
        // The limit of 3000 frames lets a routine that doesn't end fail at the check below and not
        // hang.
        for (var frame = 0; frame < 3000 && !routine.IsEnded; frame++)
            runtime.Advance();
        Assert.Equal(79.5f, roller.mContent_Left[0].Object.LocalPosition.Y, 1f);
    }
}
