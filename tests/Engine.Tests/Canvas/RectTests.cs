/*
 * Checks how rectangles get place and size from their parent, through anchors, changes of parent,
 * copies, turns and scales. The tests build small trees on a fresh CanvasStage, change one thing
 * and compare numbers in canvas units, whose origin is the middle of the canvas with y pointing
 * up. Positions are measured from the anchors, while PointToCanvas gives the resulting place on
 * the canvas.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class RectTests : IDisposable
{
    private readonly CanvasStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AnchorsHoldPlaceAndSizeWhenTheParentGrows()
    {
        var parent = stage.Add<Rect>(0, 0, 400, 200).Get<Rect>()!;
        var corner = CanvasStage.Add<Rect>(parent.Object, 0, 0, 50, 50).Get<Rect>()!;
        corner.SetAnchors(Vector2.One, Vector2.One);
        corner.Position = new Vector2(-30, -30);
        var bar = CanvasStage.Add<Rect>(parent.Object, 0, 0, 10, 10).Get<Rect>()!;
        bar.Fill(left: 20, right: 40, bottom: 5, top: 5);
        var inner = CanvasStage.Add<Rect>(bar.Object, 0, 0, 10, 10).Get<Rect>()!;
        inner.Fill();

        // Growing the parent is the step under test: its top right corner moves to (300,150), so
        // the child hung there lands at (270,120) with its own position unchanged.
        parent.Size = new Vector2(600, 300);

        Assert.Equal(new Vector2(-30, -30), corner.Position);
        Assert.Equal(new Vector2(270, 120), corner.PointToCanvas(default));
        // Stretched sizes are the parent's less the margins: 600 - 20 - 40 = 540 and 300 - 5 - 5 =
        // 290. The inner one has no margins and follows through two levels.
        Assert.Equal(new Vector2(540, 290), bar.Size);
        Assert.Equal(new Vector2(540, 290), inner.Size);
        Assert.Equal(new Vector2(-280, -145), bar.PointToCanvas(new Vector2(bar.Area.X, bar.Area.Y)));
    }

    [Fact]
    public void WhatIsLiftedOutKeepsItsPlaceAndFindsBack()
    {
        var home = stage.Add<Rect>(100, 50, 400, 200);
        home.LocalScale = new Vector3(0.5f);
        var button = CanvasStage.Add<Rect>(home, 0, 0, 100, 40).Get<Rect>()!;
        button.SetAnchors(Vector2.Zero, new Vector2(1, 0));
        // With anchors across the full width, the offset is added to the parent's width: 400 - 20
        // = 380.
        button.SizeOffset = new Vector2(-20, 40);
        var (place, size, position) = (button.PointToCanvas(default), button.Size, button.Position);
        var localPosition = button.Object.LocalPosition;

        // By default the pose on the canvas is kept, although the new parent has another size and
        // lacks the scale of 0.5.
        button.Object.SetParent(stage.Root.Object);
        Assert.Equal(place, button.PointToCanvas(default));
        Assert.Equal(size, button.Size);

        button.Object.SetParent(home);
        button.Object.LocalPosition = localPosition;
        Assert.Equal(position, button.Position);
        home.Get<Rect>()!.Width = 500;
        // 500 - 20 = 480 shows that the stretch and its offset of -20 are in force again after the
        // way out and back.
        Assert.Equal(480, button.Width);
    }

    [Fact]
    public void ANewParentWithoutKeepingThePoseKeepsTheDistanceFromTheAnchors()
    {
        var cell = stage.Add<Rect>(0, 0, 100, 100).Get<Rect>()!;
        cell.SetAnchors(new Vector2(0, 1), new Vector2(0, 1));
        cell.Position = new Vector2(10, -10);
        cell.Object.SetParent(stage.Add<Rect>(0, 0, 200, 100), keepWorldPose: false);

        Assert.Equal(new Vector2(10, -10), cell.Position);
        // The new parent's top left corner is at (-100,50); adding the kept distance (10,-10)
        // gives (-90,40).
        Assert.Equal(new Vector2(-90, 40), cell.PointToCanvas(default));
    }

    [Fact]
    public void ACopyHangsOnItsNewParentAsTheOriginalDid()
    {
        var cell = stage.Add<Rect>(0, 0, 100, 100).Get<Rect>()!;
        cell.SetAnchors(new Vector2(0, 1), new Vector2(0.5f, 1));
        (cell.Position, cell.SizeOffset) = (new Vector2(10, -10), new Vector2(0, 40));
        var icon = CanvasStage.Add<Image>(cell.Object, 0, 0, 10, 10).Get<Rect>()!;
        icon.Fill(left: 5);

        var copy = cell.Object.Clone(stage.Add<Rect>(0, 0, 200, 100)).Get<Rect>()!;
        Assert.Equal((new Vector2(10, -10), new Vector2(100, 40)), (copy.Position, copy.Size));
        // The anchors span the left half of 200, so their middle lies at -100 + 50 = -50, and the
        // position adds 10. The width is that half, 100, which leaves the icon 95.
        Assert.Equal(new Vector2(-40, 40), copy.PointToCanvas(default));
        Assert.Equal(new Vector2(95, 40), copy.Object.Child(0).Get<Rect>()!.Size);
        Assert.Equal(new Vector2(635, 40), icon.Size);
    }

    [Fact]
    public void PointsGoThroughTurnsAndScalesAndBack()
    {
        var outer = stage.Add<Rect>(200, 100, 100, 100);
        outer.LocalDegrees = new Vector3(0, 0, 90);
        var inner = CanvasStage.Add<Rect>(outer, 30, 0, 20, 20).Get<Rect>()!;
        inner.Scale = 2;

        // From the inside out: 5 doubled is 10, plus 30 is 40, which the quarter turn sends
        // upwards from (200,100) to (200,140).
        var point = inner.PointToCanvas(new Vector2(5, 0));
        Assert.Equal(0, Vector2.Distance(new Vector2(200, 140), point), 3);
        Assert.Equal(0, Vector2.Distance(new Vector2(5, 0), inner.PointFromCanvas(point)), 3);

        var display = stage.Runtime.Single<Display>();
        display.Resize(1920, 1080);
        Assert.Equal(new Vector2(960, 540), display.ToPixel(default));
        // 1920 pixels show 1280 canvas units, a scale of 1.5, so pixel zero lies half a canvas to
        // the left of and below the middle.
        Assert.Equal(new Vector2(-640, -360), display.ToCanvas(default));
    }
}
