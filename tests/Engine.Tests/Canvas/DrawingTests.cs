/*
 * Checks what the canvas root paints, in which order and where, and what a point on it hits. A
 * test puts images, labels and canvases on the stage, advances the runtime so that changes take
 * effect, and compares the pieces that the recording painter wrote down. Plain gives an object and
 * its picture the same name, so painted pieces and hits can both be told by name. Areas count from
 * the middle of the canvas.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class DrawingTests : IDisposable
{
    private readonly CanvasStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void HigherOrdersAreDrawnLaterAndSiblingsInTheirOrder()
    {
        foreach (var (name, order) in new[] { ("notice", 3200), ("first", 100), ("second", 100), ("behind", -500) })
        {
            var window = CanvasStage.Add<Canvas>(stage.Root.Object, 0, 0, 100, 100, name);
            window.Get<Canvas>()!.SortingOrder = order;
            Plain(window, name);
            // A canvas within a window is sorted by its own order and not with its parent. "behind
            // raised" has 500, so it comes after the windows at 100 but before the notice at 3200.
            var raised = CanvasStage.Add<Canvas>(window, 0, 0, 10, 10);
            raised.Get<Canvas>()!.SortingOrder = order + 1000;
            Plain(raised, name + " raised");
            Plain(window, name + " last");
        }

        // Without a canvas of its own it is painted after all the others, yet the hit below still
        // goes to the topmost canvas.
        Plain(stage.Root.Object, "dragged");
        stage.Runtime.Advance();

        Assert.Equal(
            [
                "behind", "behind last", "first", "first last", "second", "second last", "behind raised",
                "first raised", "second raised", "notice", "notice last", "notice raised", "dragged",
            ],
            stage.Paint().Pieces.Select(static p => p.Picture));
        Assert.Equal("notice raised", stage.Root.HitAt(default)!.Name);
    }

    [Fact]
    public void WhatIsHiddenIsNeitherDrawnNorHit()
    {
        var hidden = new Dictionary<string, Action<SceneObject>>
        {
            ["inactive"] = static o => o.SetActive(false),
            ["in a hidden parent"] = static o => o.Parent!.SetActive(false),
            ["switched off"] = static o => o.Get<Image>()!.IsEnabled = false,
            ["destroyed"] = static o => o.Destroy(),
            ["far away"] = static o => o.Parent!.LocalPosition = new Vector3(5000, 0, 0),
            ["faded"] = static o => o.Parent!.Add<Fade>().Alpha = 0,
            ["on another layer"] = static o => o.Parent!.Parent!.Layer = 0,
            ["clipped"] = static o =>
            {
                o.Parent!.Add<ClipArea>();
                // The parent is 100 wide and clips at 50, so at 200 nothing of the image is left.
                o.LocalPosition = new Vector3(200, 0, 0);
            },
        };
        foreach (var (how, hide) in hidden)
        {
            var window = CanvasStage.Add<Canvas>(stage.Root.Object, 0, 0, 1280, 720);
            window.Get<Canvas>()!.SortingOrder = 100;
            var image = Plain(CanvasStage.Add<Rect>(window, 0, 0, 100, 100), how);
            stage.Runtime.Advance();
            // Each case first proves that the image is there to be hit, or the checks after hiding
            // would say nothing.
            Assert.Equal(how, stage.Root.HitAt(default)?.Name);

            hide(image);
            stage.Runtime.Advance();
            Assert.Empty(stage.Paint().Pieces);
            Assert.Null(stage.Root.HitAt(default));
            // The clipped case moves its image to this point, where it must not be hit either.
            Assert.Null(stage.Root.HitAt(new Vector2(200, 0)));
            // Leaves an empty stage for the next case.
            window.Destroy();
        }
    }

    [Fact]
    public void HitsGoThroughWhatRefusesThem()
    {
        var ground = Plain(stage.Window, "ground");
        var above = Plain(stage.Window, "above");
        stage.Runtime.Advance();
        Assert.Same(above, stage.Root.HitAt(default));

        // Refusing on the image works without a new frame; the refusal of the whole canvas is
        // checked after one.
        above.Get<Image>()!.TakesHits = false;
        Assert.Same(ground, stage.Root.HitAt(default));
        stage.Window.Get<Canvas>()!.TakesHits = false;
        stage.Runtime.Advance();
        Assert.False(stage.Root.IsOver(new Vector2(640, 360)));
        // Refusing hits does not hide anything.
        Assert.Equal(2, stage.Paint().Pieces.Count);
    }

    [Fact]
    public void NestedClipsShareTheirArea()
    {
        var outer = stage.Add<ClipArea>(0, 0, 200, 200);
        // Reaches from 30 to 130, while the outer area ends at 100. What they share is 30 to 100,
        // hence the width of 70.
        var inner = CanvasStage.Add<ClipArea>(outer, 80, 0, 100, 100);
        Plain(inner, "inside");
        Plain(outer, "beside");
        Plain(stage.Window, "outside");
        stage.Runtime.Advance();

        Assert.Equal(
            [new Area(30, -50, 70, 100), new Area(-100, -100, 200, 200), null],
            stage.Paint().Pieces.Select(static p => p.Clip));
        Assert.Equal("inside", stage.Root.HitAt(new Vector2(99, 0))!.Name);
    }

    [Fact]
    public void PicturesFillTheirRectangles()
    {
        var image = stage.Add<Image>(0, 0, 100, 80).Get<Image>()!;
        image.Picture = new Picture("framed", 60, 40, (10, 10, 10, 10));
        // Borders of 10 keep their size at the corners; the edges between them stretch to 80
        // across and 60 in height.
        Assert.Equal(
            [new(-50, -40, 10, 10), new(-40, -40, 80, 10), new(40, -40, 10, 10), new(-50, -30, 10, 60)],
            Areas().Take(4));

        image.Kind = ImageKind.Tiled;
        // Across 100 fit one whole tile of 60 and a cut one of 40; in height two tiles of 40 fill
        // the 80.
        Assert.Equal([new(-50, 0, 60, 40), new(10, 0, 40, 40), new(-50, -40, 60, 40), new(10, -40, 40, 40)], Areas());

        // A bar keeps its beginning, however little it holds.
        image.Kind = ImageKind.Filled;
        image.FillAmount = 0.05f;
        // 5% of 100 is 5, less than the border of 10. The border is cut and not squeezed, so each
        // piece shows 5 of the picture's 60.
        Assert.Equal([new(-50, -40, 5, 10), new(-50, -30, 5, 60), new(-50, 30, 5, 10)], Areas());
        Assert.All(stage.Paint().Pieces, static p => Assert.Equal(5 / 60f, p.Part.Width, 0.001f));

        image.FillAmount = 0.25f;
        image.Picture = new Picture("plain", 60, 40);
        // Select runs only when the comparison below walks through it, so each fill way is set and
        // painted there. That comparison must stay ahead of the next change to the image.
        var bars = new[] { FillWay.Right, FillWay.Left, FillWay.Up, FillWay.Down }.Select(way =>
        {
            image.FillWay = way;
            return Areas().Single();
        });
        // A quarter of the width is 25 and a quarter of the height is 20; the way decides from
        // which side it is measured.
        Assert.Equal([new(-50, -40, 25, 80), new(25, -40, 25, 80), new(-50, -40, 100, 20), new(-50, 20, 100, 20)], bars);

        image.FillWay = FillWay.Clockwise;
        foreach (var amount in new[] { 0.1f, 0.125f, 0.5f, 0.625f, 0.99f })
        {
            image.FillAmount = amount;
            image.Rect.Size = new Vector2(100);
            var cut = amount % 0.25f;
            // The surface of the sector in a square of 100, compared with the recorded width. Each
            // full quarter holds 2500. Up to an eighth of a turn the rest is a triangle with a leg
            // of 50; beyond that it is the quarter less the triangle still missing. For 0.625 that
            // makes 2 * 2500 + 1250 = 6250.
            var sector = MathF.Floor(amount * 4) * 2500 +
                (cut <= 0.125f ? 1250 * MathF.Tan(cut * MathF.Tau) : 2500 - 1250 * MathF.Tan((0.25f - cut) * MathF.Tau));
            Assert.Equal(sector, Areas().Single().Width, 1f);
        }

        image.Kind = ImageKind.Stretched;
        image.OverridePicture = new Picture("other", 30, 20);
        // The size comes from the override, 30 by 20, and not from the picture of 60 by 40 beneath
        // it.
        image.SetNativeSize();
        Assert.Equal(new Area(-15, -10, 30, 20), Areas().Single());
        image.OverridePicture = image.Picture = null;
        Assert.Empty(Areas());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatEndsFadesWherePeopleLook(bool fades)
    {
        var box = stage.Add<HitArea>(100, 50, 200, 100);
        CanvasStage.Add<Label>(box, 0, 0, 100, 40).Get<Label>()!.Text = "Bye";
        stage.Add<Label>(0, 0, 100, 40).Get<Label>()!.Text = "Hello";
        stage.Runtime.Advance();
        var before = stage.Paint().Pieces;
        stage.Root.FadesOut = fades;
        // Must come before the box is destroyed, while there is still something to keep for the
        // fading.
        stage.Root.LetFade(box, 0.2f);
        box.DestroyNow();
        stage.Runtime.Advance(0.1);
        // What fades is only seen; it can no longer be hit.
        Assert.Null(stage.Root.HitAt(new Vector2(100, 50)));
        var bye = stage.Paint().Pieces.Find(static p => p.Text == "Bye");
        Assert.Equal(fades ? before[0].Area : null, bye?.Area);
        // Halfway through the 0.2 about half of the colour is left. Without fading there is no
        // piece, and the 0.5 lets the check pass.
        Assert.InRange(bye?.Color.A ?? 0.5f, 0.3f, 0.7f);
        stage.Runtime.Advance(0.2);
        Assert.Equal(["Hello"], stage.Paint().Texts);
    }

    [Fact]
    public void WhatEndsStaysUntilAllPagesThatComeAreSeen()
    {
        var (first, second) = (Await(), Await());
        var box = stage.Add<HitArea>(0, 0, 200, 100);
        CanvasStage.Add<Label>(box, 0, 0, 100, 40).Get<Label>()!.Text = "Bye";
        stage.Runtime.Advance();
        stage.Root.FadesOut = true;
        stage.Root.LetFade(box, 0.2f);
        box.DestroyNow();

        first.IsAwaited = false;
        stage.Runtime.Advance(0.3);
        // 0.3 is longer than the fade, but it has not run out while the second page is awaited.
        // That page is not painted yet either.
        Assert.Equal(["Hello", "Bye"], stage.Paint().Texts);
        second.IsAwaited = false;
        stage.Runtime.Advance(0.3);
        // With no page awaited any more the fade runs its 0.2 and is over.
        Assert.Equal(["Hello", "Hello"], stage.Paint().Texts);

        Canvas Await()
        {
            var page = CanvasStage.Add<Rect>(stage.Root.Object, 0, 0, 1280, 720);
            CanvasStage.Add<Label>(page, 0, 0, 100, 40).Get<Label>()!.Text = "Hello";
            return page.Add(new Canvas { SortingOrder = 50, IsAwaited = true });
        }
    }

    [Fact]
    public void AFollowerStaysOverItsUnitWhileDrawing()
    {
        var camera = new SceneObject("camera") { Tag = Camera.MainTag };
        camera.Add<Camera>();
        var unit = new SceneObject("unit") { LocalPosition = new Vector3(0, 0, 10) };
        var bar = Plain(stage.Window, "bar");
        bar.Add<PointFollower>().Target = unit;
        stage.Runtime.Advance();
        Assert.Equal(new Vector2(0, 0), bar.Get<Rect>()!.Position);

        var moved = stage.Runtime.Clock.Time;
        unit.Position = new Vector3(1, 0, 10);
        stage.Runtime.Advance();
        var settled = bar.Get<Rect>()!.Position.X;
        // Half the canvas height, 360, over the tangent of 30 degrees gives the scale at depth 1.
        // The unit is 1 aside at depth 10, so the bar stands at about 62.4.
        Assert.Equal(360 / MathF.Tan(MathF.PI / 6) / 10, settled, 0.01f);
        var painter = new RecordingPainter();
        // Painting for a moment between two frames must show the bar on its way, neither at its
        // old place nor at its new one.
        stage.Root.Paint(painter, moved - Clock.StepLength / 2);
        Assert.InRange(painter.Pieces.Single().Area.Center.X, 1, settled - 1);

        // Behind the camera there is no point to follow, so the bar is not painted at all.
        unit.Position = new Vector3(0, 0, -5);
        stage.Runtime.Advance();
        Assert.Empty(stage.Paint().Pieces);
    }

    private static SceneObject Plain(SceneObject parent, string name)
    {
        var obj = CanvasStage.Add<Image>(parent, 0, 0, 100, 100, name);
        obj.Get<Image>()!.Picture = new Picture(name, 10, 10);
        return obj;
    }

    private List<Area> Areas()
    {
        // Changes to the image show only after a frame, so one is run before each painting.
        stage.Runtime.Advance();
        return [.. stage.Paint().Pieces.Select(static p => p.Area)];
    }
}
