/*
 * Checks how one Clock keeps several times apart: game time, which is scaled and cut into steps of
 * 0.02 s, real time, the wall clock, and the time at which poses are drawn. Tests set TimeScale or
 * take holds, let Advance run frames of 1/30 s, and compare the clock, the Diary's entries or the
 * drawn poses. Advance without an argument runs a single frame.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class ClockTests : IDisposable
{
    private readonly Runtime runtime = new(new RuntimeOptions { FailFast = true });

    private Clock Clock => runtime.Clock;

    public void Dispose() => runtime.Dispose();

    [Theory]
    [InlineData(1, 50, 30)]
    [InlineData(0.2, 10, 30)]
    [InlineData(0, 0, 30)]
    [InlineData(2, 100, 30)]
    public void StepsFollowGameTimeAndFramesDoNot(double scale, int steps, int frames)
    {
        var diary = new SceneObject("unit").Add(new Diary());
        var deltas = new HashSet<float>();
        // The set keeps distinct values only, so one element proves that each step had the same
        // length. Scale changes the number of steps, 1 / 0.02 = 50 at scale 1 and 10 at 0.2, but
        // not their length.
        diary.Also["step"] = () => deltas.Add(Clock.Delta);
        Clock.TimeScale = scale;
        runtime.Advance(1);
        Assert.Equal((steps, frames), (Diary.Entries.Count(static e => e == "a step"), Diary.Entries.Count(static e => e == "a frame")));
        Assert.Equal(scale, Clock.Time, 1e-9);
        Assert.Equal(1, Clock.RealTime, 1e-9);
        Assert.Equal(scale == 0 ? [] : [0.02f], deltas);
    }

    [Fact]
    public void TimeRunsAgainOnlyWhenTheLastHoldIsGone()
    {
        var window = new SceneObject("window").Add(new Diary());
        var dialog = new SceneObject("dialog").Add(new Diary());
        var slow = Clock.Hold(window, 0.2);
        var pause = Clock.Hold(dialog);
        Assert.True(Clock.IsPaused);
        // A hold outranks TimeScale: setting it to 1 must not end the pause.
        Clock.TimeScale = 1;
        runtime.Advance();
        Assert.Equal(0, Clock.Time);

        // Hiding the owner ends its hold for good, and showing it again doesn't bring the pause
        // back. The window's 0.2 remains.
        dialog.Object.SetActive(false);
        Assert.Equal(0.2, Clock.CurrentScale);
        runtime.Advance();
        dialog.Object.SetActive(true);
        Assert.Equal(0.2, Clock.CurrentScale);
        slow.Dispose();
        // Disposing twice, or after the owner was hidden, must do no harm to the count of holds.
        slow.Dispose();
        pause.Dispose();
        Assert.Equal(1, Clock.CurrentScale);

        Clock.Hold(window);
        window.Object.Destroy();
        Assert.False(Clock.IsPaused);
    }

    [Fact]
    public void FramesThatComeBeforeTheirTimeDoNotHurryTheClock()
    {
        for (var i = 0; i < 30; i++)
        {
            // Miss gets a negative amount here, since the frame took only 0.002 s of its 1/30 s.
            // Real time follows, 30 * 0.002 = 0.06, while game time still gains a full frame each
            // time.
            Clock.Miss(0.002 - Clock.FrameLength);
            runtime.Advance();
        }

        Assert.Equal(0.06, Clock.RealTime, 1e-9);
        Assert.Equal(1, Clock.Time, 1e-9);
    }

    [Fact]
    public void TheWallClockKeepsStepWithTheFramesWhenItsStartIsGiven()
    {
        var start = new DateTimeOffset(2026, 5, 1, 23, 59, 0, TimeSpan.FromHours(2));
        using var other = new Runtime(new RuntimeOptions { StartTime = start });
        other.Clock.TimeScale = 0;
        // Game time stands still at scale 0, but Now moves on by the 60 s and passes midnight.
        other.Advance(60);
        Assert.Equal(start.AddMinutes(1), other.Clock.Now);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 1)]
    [InlineData(true, 0.2)]
    [InlineData(false, 0.2)]
    public void WhatMovesEvenlyIsDrawnEvenly(bool inSteps, double scale)
    {
        var unit = new SceneObject("unit");
        var mover = unit.Add(new Diary());
        // The unit moves at one unit a second. Steps don't fit frames evenly: at scale 1 a frame
        // holds one or two, at 0.2 often none, so the raw position would jerk.
        mover.Also[inSteps ? "step" : "frame"] = () => unit.Position += Vector3.UnitX * Clock.Delta;
        Clock.TimeScale = scale;
        runtime.Advance(1);
        var drawn = new List<float>();
        for (var i = 0; i < 10; i++)
        {
            runtime.Advance();
            // Two samples a frame, at its start and its middle, are 1/60 s apart, so neighbours
            // must differ by scale / 60.
            drawn.Add(unit.DrawnPose(Clock.DrawnTime(0)).Position.X);
            drawn.Add(unit.DrawnPose(Clock.DrawnTime(Clock.FrameLength / 2)).Position.X);
        }

        var moves = drawn.Zip(drawn.Skip(1), static (a, b) => b - a).ToList();
        Assert.All(moves, m => Assert.Equal(scale / 60, m, 1e-4));
    }

    [Fact]
    public void WhatAppearsOrJumpsIsDrawnAtItsPlaceAtOnce()
    {
        runtime.Advance();
        var unit = new SceneObject("unit") { Position = Vector3.UnitX * 9 };
        AssertDrawnAt(9);
        runtime.Advance();
        unit.Position = Vector3.UnitX * 20;
        unit.Snap();
        AssertDrawnAt(20);
        runtime.Advance();
        unit.SetActive(false);
        unit.SetActive(true);
        unit.Position = Vector3.UnitX * 30;
        AssertDrawnAt(30);
        runtime.Advance();
        unit.SetParent(new SceneObject("map") { Position = Vector3.UnitX * 5 }, keepWorldPose: false);
        AssertDrawnAt(35);

        runtime.Advance();
        unit.Position = Vector3.Zero;
        // An ordinary move is drawn with a delay, so the old place still shows. Snap, switching on
        // again and SetParent above skip that delay.
        Assert.Equal(35, unit.DrawnPose(Clock.DrawnTime(0)).Position.X);
        Clock.TimeScale = 0;
        // During a pause the drawing catches up within a few frames, and later moves then show at
        // once.
        runtime.Advance(0.1);
        AssertDrawnAt(0);
        unit.Position = Vector3.UnitX;
        AssertDrawnAt(1);

        void AssertDrawnAt(float x) => Assert.Equal(x, unit.DrawnPose(Clock.DrawnTime(0)).Position.X, 1e-4);
    }
}
