/*
 * Checks buttons, toggles and layouts on a stage without a real window. Most tests open a window
 * from template lines, move or press the stage's mouse, or change a component, and then look at
 * events, painted pieces or rectangles. Positions of the mouse count from the middle of the
 * canvas, so (0, 0) hits what stands in the centre. Layouts settle in a frame, so a test that
 * changes one must advance the runtime before it measures.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class ControlTests : IDisposable
{
    private readonly CanvasStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AButtonAnswersInTheFrameOfThePress()
    {
        var window = stage.Open("window Shop\n  button buy \"Buy\" picture=up size=100,50");
        var button = window.Find("buy")!.Get<Button>()!;
        button.Style = new ControlStyle { PressedPicture = new Picture("down", 100, 50) };
        var clicks = 0;
        button.Clicked += () => clicks++;
        var rest = Look();

        stage.Move(0, 0);
        Assert.NotEqual(rest, Look());
        stage.Down(0, 0);
        Assert.Equal("down", Look().Picture);
        stage.Up(0, 0);
        Assert.Equal(1, clicks);
        Assert.Equal("up", Look().Picture);
        // The button is 100 wide around the middle, so 300 is well outside.
        stage.Move(300, 0);
        Assert.Equal(rest, Look());

        button.IsInteractable = false;
        stage.Click(0, 0);
        // Neither the mouse nor Press from code gets through to a button that is switched off.
        button.Press();
        Assert.Equal(1, clicks);
        Assert.Equal(Looks.Grey, Look().Look);
        button.IsInteractable = true;
        button.Press();
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void OfAGroupOneToggleIsOnAndTheOthersAreTold()
    {
        var window = stage.Open(
            """
            window Bag
              choice
              toggle all chosen=yes size=100,50 at=-200,0
                mark
              toggle tools size=100,50 at=0,0
                mark
            """);
        var (all, tools) = (window.Find("all")!.Get<Toggle>()!, window.Find("tools")!.Get<Toggle>()!);
        var told = new List<string>();
        all.Changed += on => told.Add($"all {on}, tools is {tools.IsOn}");
        tools.Changed += on => told.Add($"tools {on}, all is {all.IsOn}");

        stage.Click(0, 0);
        // The second click and the line below it change nothing: the chosen toggle of a group
        // stays on and nobody is told.
        stage.Click(0, 0);
        tools.IsOn = true;
        // The toggle that goes off is told first, and by then the other is already on, so a
        // handler never sees both off.
        Assert.Equal(["all False, tools is True", "tools True, all is False"], told);
        Assert.False(all.Mark!.IsActive);
        Assert.True(tools.Mark!.IsActive);

        told.Clear();
        all.SetSilently(true);
        Assert.Empty(told);
        // Silence concerns only the events; the group still turns the other toggle off.
        Assert.False(tools.IsOn);
        Assert.Same(all, window.Get<ToggleGroup>()!.Chosen);
    }

    [Theory]
    [InlineData(4, 0, 0, 110)]
    [InlineData(4, 0, 4, 120)]
    [InlineData(4, 0, 5, 230)]
    [InlineData(0, 1, 3, 330)]
    [InlineData(0, 2, 3, 220)]
    [InlineData(0, 0, 3, null)]
    public void AGridMeasuresItsActiveCells(int columns, int rows, int count, int? length)
    {
        var grid = stage.Add<GridLayout>(0, 0, 500, 500).Get<GridLayout>()!;
        (grid.Columns, grid.Rows) = (columns, rows);
        (grid.Spacing, grid.Margin) = (new Vector2(10), (5, 5, 5, 5));
        // This inactive cell must not count, or four cells would already need a second row.
        CanvasStage.Add<Rect>(grid.Object, 0, 0, 1, 1).SetActive(false);
        for (var i = 0; i < count; i++)
            CanvasStage.Add<Rect>(grid.Object, 0, 0, 1, 1);
        Assert.Equal(length, grid.MeasureCells());
    }

    [Fact]
    public void LayoutsPlaceWhatIsActiveAndGrowWithIt()
    {
        var window = stage.Open(
            """
            window News
              column page top=0 left=0 width=300 gap=10 margin=20 fits=yes across=yes
                text title "Title" font=20 fit=height
                panel back free=yes inset=0
                row buttons height=40 gap=5 align=right
                  box a size=60,40
                  box b size=60,40 active=no
                  box c size=80,40
                text body "words words words words words words words words words words" font=20 fit=height
            """);
        // Canvas points count from the middle and upwards. This turns them into distances from the
        // upper left corner of a canvas of 1280 by 720.
        Area Of(string name)
        {
            var rect = window.Find(name)!.Get<Rect>()!;
            var corner = rect.PointToCanvas(new Vector2(rect.Area.X, rect.Area.Top));
            return new Area(corner.X + 640, 360 - corner.Y, rect.Width, rect.Height);
        }

        // Margins of 20 leave 260 of the width of 300. Downwards it goes 20 + 25 + 10 = 55, then
        // 55 + 40 + 10 = 105, and 105 + 73 + 20 = 198 for the page.
        Assert.Equal(new Area(20, 20, 260, 25), Of("title"));
        Assert.Equal(new Area(20, 55, 260, 40), Of("buttons"));
        // Aligned to the right edge at 280: c begins at 200, and a at 200 - 5 - 60 = 135. The
        // inactive b takes neither room nor gap.
        Assert.Equal(new Area(135, 55, 60, 40), Of("a"));
        Assert.Equal(new Area(200, 55, 80, 40), Of("c"));
        Assert.Equal(new Area(20, 105, 260, 73), Of("body"));
        Assert.Equal(new Area(0, 0, 300, 198), Of("page"));
        Assert.Equal(Of("page"), Of("back"));

        window.Find("b")!.SetActive(true);
        window.Find("body")!.Get<Label>()!.Text = "word";
        stage.Runtime.Advance();
        // With b in the row, a moves left by 60 and a gap of 5. The body shrinks to one line of
        // 25, so the page is 105 + 25 + 20 high.
        Assert.Equal(70, Of("a").X);
        Assert.Equal(150, Of("page").Height);
    }

    private RecordingPainter.Piece Look() => stage.Paint().Pieces[0];
}
