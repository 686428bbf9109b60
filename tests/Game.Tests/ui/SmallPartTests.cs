/*
 * Tests small components, each in a window of a few lines. Open builds the window from text, the
 * test sets the component's fields or moves an object, lets the stage's clock run and then reads
 * positions, colours or switches. Components that report to another object are given the window,
 * where Notes writes down the calls it receives. The clock moves only when a test advances it or
 * acts on the stage, so the expected values belong to exact moments.
 */
using System.Globalization;
using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class SmallPartTests : IDisposable
{
    private readonly GameStage stage = new();

    /// <summary>
    /// The window texts name Notes as a component, so its class must be known before the first of
    /// them is opened.
    /// </summary>
    public SmallPartTests() => stage.Runtime.Single<Kinds>().AddClass(typeof(Notes));

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Opacity is read at 0.5, 1.5 and so on up to 5.5 seconds. With a delay of 2 and a fade of 1,
    /// a loop takes 3 seconds, so each third reading falls halfway through a fade. Without the loop
    /// the text stays at its end value. A rune text fades in for a second, stays for two and fades
    /// out in the fourth.
    /// </summary>
    [Theory]
    [InlineData("delay=2 loop=yes", "1 1 0.7 1 1 0.7")]
    [InlineData("delay=1", "1 0.7 0.5 0.5 0.5 0.5")]
    [InlineData("from=0 to=1 delay=2 IsRuneText=yes", "0.5 1 1 0.5 0 0")]
    public void ATextFadesOnceAgainAndAgainOrInAndOut(string how, string opacities)
    {
        var text = Open($"text words \"Hello\"\n    TextTweenAlpha duration=1 {how}").Find("words")!;
        if (how.Contains("Rune"))
            text.Get<TextTweenAlpha>()!.InitData();
        var seen = new List<string>();
        stage.Runtime.Advance(0.5);
        for (var second = 0; second < 6; second++)
        {
            seen.Add(text.Get<Label>()!.Color.A.ToString("0.#", CultureInfo.InvariantCulture));
            stage.Runtime.Advance(1);
        }

        Assert.Equal(opacities, string.Join(" ", seen));
    }

    [Fact]
    public void LinesAppearOneAfterTheOther()
    {
        var poem = Open("grid poem cell=300,30 columns=1\n    ScreenTextEffect lines=one,two\n    text line \"\" bind=mTempelte").Find("poem")!;
        stage.Runtime.Advance(0.5);
        Assert.Equal(["one"], stage.Texts);
        stage.Runtime.Advance(1);
        Assert.Equal(["one", "two"], stage.Texts);
        // New texts replace the old lines and begin again with the first.
        poem.Get<ScreenTextEffect>()!.SetTexts(["three"]);
        stage.Runtime.Advance(0.5);
        Assert.Equal(["three"], stage.Texts);
    }

    /// <summary>
    /// A canvas below zero counts as zero: -5 plus 3 gives 3, not -2. With 40 and -1 the plain sum,
    /// 39, holds.
    /// </summary>
    [Theory]
    [InlineData(-5, 3, 3)]
    [InlineData(40, -1, 39)]
    public void ThingsAreDrawnBeforeOrBehindACanvas(int canvas, int plus, int expected)
    {
        var window = Open($"canvas ground order={canvas}\n  image sign\n  box figure");
        var ground = window.Find("ground")!.Get<Canvas>()!;
        var sign = window.Find("sign")!.Add(new RendererSortingOrder { targetCanvas = ground, orderPlus = plus });
        var figure = window.Find("figure")!.Add(new RendererSortingOrder { orderPlus = plus, isUI = false });
        var renderer = figure.Object.Add<ModelRenderer>();
        // The sign has its order as soon as it is added. The figure has no canvas to go by yet, so
        // its renderer stays at 0.
        Assert.Equal((expected, 0), (sign.Get<Canvas>()!.SortingOrder, renderer.SortingOrder));
        // Hands the canvas to the figure, which takes effect when the stage moves on.
        window.Add(new TargetRendererSortingOrder { targetCanvas = ground, targets = [figure] });
        stage.Runtime.Advance();
        Assert.Equal(expected, renderer.SortingOrder);
    }

    /// <summary>
    /// Items are 100 wide. -149 is nearest to item 1, the exact middle at -150 still goes to item
    /// 1, and -151 goes on to item 2. At 30 the list is pulled beyond its start: it glides back to
    /// 0 and reports no item.
    /// </summary>
    [Theory]
    [InlineData(-149, 1)]
    [InlineData(-150, 1)]
    [InlineData(-151, 2)]
    [InlineData(30, null)]
    public void AListComesToRestAtAWholeItem(float place, int? item)
    {
        var window = Open("Notes\n  scroll strip size=300,100 ways=horizontal\n    CFixGridRect itemWidth=100\n    box items left=0 size=900,100");
        var strip = window.Find("strip")!.Get<CFixGridRect>()!;
        strip.mParentScript = window;
        strip.content!.Position = new Vector2(place, 0);
        strip.OnEndDrag(null!);
        // The item is reported when the drag ends, before the list has glided there.
        Assert.Equal(item is null ? [] : [$"rests at {item}"], window.Get<Notes>()!.Lines);
        stage.Runtime.Advance(1.5);
        Assert.Equal(-100 * (item ?? 0), strip.content.Position.X, 0.5f);
    }

    /// <summary>
    /// The cell is kept a little beyond the edge of the view and the point is not: at -119 the
    /// cell's child is still on while the point is already off.
    /// </summary>
    [Theory]
    [InlineData(-119, true, false)]
    [InlineData(-121, false, false)]
    [InlineData(-90, true, true)]
    public void WhatIsOutOfViewIsSwitchedOff(float top, bool nearly, bool isInside)
    {
        var window = Open("""
            scroll view size=200,200
                box content top=0 size=200,900
                  box cell size=100,40
                    ScrollElement
                    image child size=10,10 bind=mChild
                  image point size=10,10
            """);
        var view = window.Find("view")!.Get<ScrollView>()!;
        foreach (var (name, height) in new[] { ("cell", 20), ("point", 0) })
        {
            var place = window.Find(name)!;
            // Subtracting half the height of the cell, 20 of 40, makes the given number its upper
            // edge. The point is placed by its centre.
            place.Position = place.Position with { Y = top - height };
        }

        window.Find("cell")!.Get<ScrollElement>()!.mRect = view;
        window.Add(new ScrollPoint { scroll = view, targetPoints = [window.Find("point")!] });
        stage.Runtime.Advance();
        Assert.Equal((nearly, isInside), (window.Find("child")!.IsSwitchedOn, window.Find("point")!.IsSwitchedOn));
    }

    /// <summary>
    /// Both areas are 100 wide and centred on their positions. Moved by 80, the other one begins at
    /// 30 and the own one ends at 50, which leaves 20. Without an overlap a width of 1 remains
    /// rather than 0.
    /// </summary>
    [Theory]
    [InlineData(0, "0,0 100x100")]
    [InlineData(80, "40,0 20x100")]
    [InlineData(300, "0,0 1x100")]
    public void AnAreaEndsWhereAnotherOneDoes(float away, string shown)
    {
        var window = Open("Notes\n  clip own size=100,100\n  clip other size=100,100");
        window.Find("other")!.Get<Rect>()!.Position = new Vector2(away, 0);
        window.Find("own")!.Add(new ClipAlsoByPanel { panelConsider = window.Find("other")!.Get<ClipArea>(), clipChangeReciver = window });
        stage.Runtime.Advance(0.1);
        var area = window.Find("own")!.Get<ClipArea>()!.Shown;
        // The text after the blank is compared, which is the size. The listener hears of it when
        // the area has changed, so nothing is noted for 0.
        Assert.Equal(shown[shown.IndexOf(' ')..], $" {area.Width}x{area.Height}");
        Assert.Equal(away == 0 ? [] : [$"sees {area.Width}"], window.Get<Notes>()!.Lines);
    }

    [Fact]
    public void PressesAreHandedOn()
    {
        var window = Open("Notes\n  image item size=100,100\n  image veil size=100,100 hits=no");
        var item = window.Find("item")!;
        item.Add(new ItemNormalRefine { mSendMsgObj = window, mCurIndex = 3 });
        var heard = new List<string>();
        var listener = EventTriggerListener.Get(item);
        Assert.Same(listener, EventTriggerListener.Get(item));
        listener.onClick = _ => heard.Add("click");
        listener.onDown = _ => heard.Add("down");
        listener.onUp = _ => heard.Add("up");
        listener.onSelect = _ => heard.Add("select");
        stage.Runtime.Advance();
        stage.Click(0, 0);
        // The second click finds the item already selected, so select is heard once. The veil lies
        // on top but takes no hits, and the presses reach the item.
        stage.Click(0, 0);
        Assert.Equal(["holds 3", "lets go", "holds 3", "lets go"], window.Get<Notes>()!.Lines);
        Assert.Equal(["select", "down", "up", "click", "down", "up", "click"], heard);
    }

    [Fact]
    public void ASkillIsToldOfWhileItIsHeld()
    {
        var window = Open("image skill size=100,100\n  use ui/cells/skill-tips tips active=no");
        var tips = window.GetInChildren<UGUI_SkillTipsGrid>(withInactive: true).Single();
        var skill = window.Find("skill")!.Add(new ContinueSkillClick { mSkillTips = tips });
        stage.Runtime.Advance();
        stage.Press(0, 0);
        // No skill is set yet, so holding shows nothing.
        Assert.False(tips.Object.IsActive);
        stage.Release(0, 0);
        skill.mSkillID = 7;
        stage.Press(0, 0);
        Assert.True(tips.Object.IsActive);
        // Leaving the picture hides the tips, although the button is still held.
        stage.Move(300, 300);
        Assert.False(tips.Object.IsActive);
    }

    /// <summary>
    /// Places are column and row in cells of 200. A limit of two per column sends the fifth cell to
    /// the right of the first four, at 2,0. With no cells per line nothing is moved, and both stay
    /// at 9,0, where 1800 put them.
    /// </summary>
    [Theory]
    [InlineData(UIGrid.Arrangement.Horizontal, 2, 0, 5, "0,0 1,0 0,1 1,1 0,2", -2)]
    [InlineData(UIGrid.Arrangement.Horizontal, 2, 2, 5, "0,0 1,0 0,1 1,1 2,0", -2)]
    [InlineData(UIGrid.Arrangement.Vertical, 2, 0, 3, "0,0 0,1 1,0", -1)]
    [InlineData(UIGrid.Arrangement.HorizontalCenter, 5, 0, 3, "-1,0 0,0 1,0", 0)]
    [InlineData(UIGrid.Arrangement.HorizontalToLeft, 3, 0, 4, "2,0 1,0 0,0 2,1", -1)]
    [InlineData(UIGrid.Arrangement.VerticalCenter, 9, 0, 3, "0,-1 0,0 0,1", -1)]
    [InlineData(UIGrid.Arrangement.Horizontal, 0, 0, 2, "9,0 9,0", 0)]
    public void CellsStandInLines(UIGrid.Arrangement arrangement, int perLine, int perColumn, int count, string places, int lines)
    {
        var grid = new SceneObject("grid").Add(new UIGrid { arrangement = arrangement, maxPerLine = perLine, maxPerColumn = perColumn });
        for (var i = 0; i < count; i++)
            _ = new SceneObject($"{i}", grid.Object) { LocalPosition = new Vector3(1800, 0, 0) };
        // A switched off cell takes no place and does not count towards the width.
        new SceneObject("off", grid.Object).SetActive(false);
        grid.Reposition(out var posy);
        // Adding 0 turns a negative zero into a plain one, which would otherwise be written as -0.
        Assert.Equal(places, string.Join(" ", grid.Object.Children.Take(count).Select(static c => $"{c.LocalPosition.X / 200},{c.LocalPosition.Y / -200 + 0}")));
        Assert.Equal((lines * 200, count * 200), (posy, grid.width));
    }

    [Fact]
    public void CellsOfAGridAreKnownByTheirNamesAndRestOutOfView()
    {
        var window = Open("clip view size=200,200\n    box grid\n    image cell size=50,50 active=no");
        var grid = window.Find("grid")!.Add(new UIGrid { AutoHideUnVisible = true, cellHeight = 100, cellWidth = 100 });
        var cells = Enumerable.Range(0, 4).Select(i => grid.AddChildFromTemplate(window.Find("cell")!, $"{i}", false)).ToList();
        // Asking for a name that exists gives back the cell that has it.
        Assert.Same(cells[1], grid.AddChildFromTemplate(window.Find("cell")!, "1", false));
        grid.UpdateVisibleCells(window.Find("view")!.Get<ClipArea>()!);
        Assert.Equal([true, false, false, false], cells.Select(static c => c.IsActive));
        Assert.Equal((true, false), (grid.DelChildrenWithName("0"), grid.DelChildrenWithName("0")));
        Assert.Same(cells[1], grid.GetFront());
        grid.ClearActivedChild();
        // Clearing also removes cells that the view check had hidden, so the name now yields a new
        // object.
        Assert.NotSame(cells[1], grid.AddChildFromTemplate(window.Find("cell")!, "1", false));
    }

    /// <summary>
    /// The first line of the parts is indented here. Further lines must bring their own
    /// indentation, two blanks for the level of the window's direct parts, because it decides what
    /// belongs to what.
    /// </summary>
    private SceneObject Open(string parts)
    {
        stage.Add("BagUI", $"window BagUI\n  TestWindow\n  {parts}");
        return stage.Open<TestWindow>("BagUI").Object;
    }

    /// <summary>
    /// The components hold the window as a plain object and reach these methods by name, so a
    /// renamed method would no longer be called.
    /// </summary>
    private sealed class Notes : Component
    {
        public List<string> Lines { get; } = [];

        public void onRectDragEnd(int item) => Lines.Add($"rests at {item}");

        public void onClickDown(int index) => Lines.Add($"holds {index}");

        public void onClickUp() => Lines.Add("lets go");

        /// <summary>
        /// The third number of the area is its width.
        /// </summary>
        public void ClipChanged(Vector4 area) => Lines.Add($"sees {area.Z}");
    }
}
