/*
 * Checks scrolling by finger and wheel, lists that reuse their cells, marks for empty places, and
 * boards that shrink to their content. The constructor opens one window with a scroll page on the
 * left and a recycled list on the right, and tests with other needs open a further window. Input
 * goes through the stage, time moves with Runtime.Advance, and results are read from content
 * positions, cell names or painted pieces. The page is 200 high with 1000 of content, so it
 * scrolls from 0 to 800; list rows are 40 high with a gap of 10, which makes a step of 50.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class ScrollTests : IDisposable
{
    private readonly CanvasStage stage = new();
    private readonly SceneObject window;

    public ScrollTests() => window = stage.Open(
        """
        window Mail
          scroll page size=300,200 at=-300,0
            box content top=0 height=1000
          list mails size=300,200 at=300,0 gap=0,10
            box content top=0 left=0 right=0
              button cell "" size=300,40
        """);

    private ScrollView Page => window.Find("page")!.Get<ScrollView>()!;

    private RecycledList Mails => window.Find("mails")!.Get<RecycledList>()!;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void TheContentFollowsTheFingerGlidesOnAndStops()
    {
        var moves = 0;
        Page.Changed += _ => moves++;
        Assert.Equal(1, Page.NormalizedPosition.Y);
        stage.Down(-300, 0);
        stage.Move(-300, 40);
        stage.Move(-300, 80);
        // The finger went 80, but the first 10 do not move the content.
        Assert.Equal(70, Page.Content!.Position.Y, 0.01f);
        Assert.Equal(0, Page.Content.Position.X);
        stage.Up(-300, 80);
        stage.Runtime.Advance(0.2);
        var glided = Page.Content.Position.Y;
        // More than the 70 reached by dragging: the content has glided on after the release.
        Assert.InRange(glided, 120, 400);
        stage.Runtime.Advance(5);
        var rest = Page.Content.Position.Y;
        // The upper bound lies below 800, so the glide must run out by itself and not be halted by
        // the end of the content.
        Assert.InRange(rest, glided + 1, 799);
        var movesAtRest = moves;
        stage.Runtime.Advance(0.5);
        Assert.Equal(movesAtRest, moves);
        // Measured from the bottom: 1 is the top, and the 800 of scroll range bring it to 0.
        Assert.Equal(1 - rest / 800, Page.NormalizedPosition.Y, 0.001f);
    }

    [Fact]
    public void BeyondTheEndsItGivesWayLessAndComesBackAlsoWhileTheGameStandsStill()
    {
        // With the game's clock stopped, the way back after the release has to run on time that is
        // not scaled.
        stage.Runtime.Clock.TimeScale = 0;
        stage.Down(-300, 0);
        stage.Move(-300, -90);
        // Without the resistance beyond the end, a pull of 90 would move the content by about 80.
        Assert.InRange(Page.Content!.Position.Y, -60, -20);
        Assert.True(Page.NormalizedPosition.Y > 1);
        stage.Up(-300, -90);
        stage.Runtime.Advance(1);
        Assert.Equal(0, Page.Content.Position.Y);

        Page.IsElastic = false;
        stage.Down(-300, 0);
        stage.Move(-300, -90);
        Assert.Equal(0, Page.Content.Position.Y);
        stage.Up(-300, -90);

        Page.NormalizedPosition = Vector2.Zero;
        Assert.Equal(800, Page.Content.Position.Y);
    }

    [Fact]
    public void TheWheelMovesItUpToTheEnd()
    {
        stage.Move(-300, 0);
        stage.Input.Turn(new Vector2(0, -2));
        stage.Runtime.Advance(1);
        Assert.InRange(Page.Content!.Position.Y, 150, 200);
        // Far more than the content has left, to show that the wheel stops at 800 and does not
        // spring beyond it.
        stage.Input.Turn(new Vector2(0, -50));
        stage.Runtime.Advance(1);
        Assert.Equal(800, Page.Content.Position.Y);
    }

    [Fact]
    public void AListFillsOnlyTheRowsInViewAndReusesTheirCells()
    {
        var filled = new List<int>();
        Mails.Fill = (cell, index) =>
        {
            cell.Name = $"mail {index}";
            filled.Add(index);
        };
        Mails.Count = 1000;
        Mails.Refill();
        // Rows start at 0, 50, 100 and 150 within a height of 200; the fifth would start right at
        // the lower edge.
        Assert.Equal([0, 1, 2, 3], filled);
        // The gap lies between rows, so the last one has none below it.
        Assert.Equal(1000 * 50 - 10, Mails.Content!.Height);

        filled.Clear();
        // The view now spans 130 to 330. Rows 2 and 3 stay in sight and are not filled again, row
        // 2 being cut at the top, and row 6 starts at 300.
        Mails.Content.Position += new Vector2(0, 130);
        stage.Runtime.Advance();
        Assert.Equal([4, 5, 6], filled);
        stage.Runtime.Advance();
        Assert.Equal(["mail 2", "mail 3", "mail 4", "mail 5", "mail 6"], Shown());
        Assert.Equal(5, Mails.Cells.Count);
        // One unit below the upper edge is 131 in the content, within row 2, which covers 100 to
        // 140.
        Assert.Equal("mail 2", stage.Root.HitAt(new Vector2(300, 99))!.Name);

        filled.Clear();
        Mails.Refill();
        Assert.Equal([2, 3, 4, 5, 6], filled);
        Mails.Refill(999);
        // Scrolled to the end, the view starts at 49990 - 200 = 49790, just where row 995 ends, so
        // row 996 is the first shown.
        Assert.Equal(["mail 996", "mail 997", "mail 998", "mail 999"], Shown());

        // It stays where it is, as far as there are entries, until it comes into sight anew.
        Mails.Count = 998;
        Mails.Refill();
        Assert.Equal(["mail 994", "mail 995", "mail 996", "mail 997"], Shown());
        Mails.Count = 1000;
        Mails.Refill();
        Assert.Equal(["mail 994", "mail 995", "mail 996", "mail 997"], Shown());
        Mails.Object.SetActive(false);
        // Turning the list off and on counts as coming into sight anew, so the next Refill starts
        // from the top.
        Mails.Object.SetActive(true);
        Mails.Refill();
        Assert.Equal(["mail 0", "mail 1", "mail 2", "mail 3"], Shown());
        Mails.Refill(999);
        Mails.Count = 2;
        Mails.Refill();
        Assert.Equal(["mail 0", "mail 1"], Shown());

        (Mails.Columns, Mails.Count) = (2, 5);
        Mails.Refill();
        // Five entries in two columns need three rows.
        Assert.Equal(3 * 50 - 10, Mails.Content.Height);
        (Mails.Columns, Mails.Count) = (1, 2);

        // The list must cope with cells that were destroyed from outside and make new ones. The
        // array is needed because Destroy changes the children during the loop.
        foreach (var cell in Mails.Content.Object.Children.Skip(1).ToArray())
            cell.Destroy();
        Mails.Refill();
        Assert.Equal(["mail 0", "mail 1"], Shown());
    }

    [Fact]
    public void AShortListShowsTheRoomThatItLeaves()
    {
        var shop = stage.Open(
            """
            window Shop
              scroll goods size=220,150 places=room
                grid content top=0 size=220,40 columns=2 cell=100,40 gap=20,10
                  box potion
                  box key
                  box sword
              list things size=220,150 at=400,0 gap=0,10 places=room
                box content top=0 left=0 right=0
                  box cell size=220,40
            """);
        // Three boxes in two columns leave the right place of the second row empty, and the height
        // of 150 has room for a third row of two.
        Assert.Equal([new(10, -15, 100, 40), new(-110, -65, 100, 40), new(10, -65, 100, 40)], Room());

        // One that is empty says so in its own words, and one that goes on below has room only behind its last entry.
        var things = shop.Find("things")!.Get<RecycledList>()!;
        shop.Find("goods")!.SetActive(false);
        things.Fill = static (_, _) => { };
        things.Refill();
        stage.Runtime.Advance();
        Assert.Empty(Room());
        things.Count = 2;
        things.Refill();
        stage.Runtime.Advance();
        Assert.Equal([new(290, -65, 220, 40)], Room());
        // Nine rows take 9 × 50 - 10 = 440, more than the height of 150, so no empty place is in
        // view.
        things.Count = 9;
        things.Refill();
        stage.Runtime.Advance();
        Assert.Empty(Room());

        IEnumerable<Area> Room() => stage.Paint().Pieces.Where(static p => p.Picture == "room").Select(static p => p.Area);
    }

    /// <summary>
    /// The board's height follows the scroll that is active: its content plus the margins of 50 and
    /// 30, with the 400 from the template as the upper limit. A further row adds 50, as from 180
    /// for two places to 230 for three.
    /// </summary>
    [Fact]
    public void ABoardIsNoHigherThanWhatScrollsOnIt()
    {
        var board = stage.Open(
            """
            window Sources
              box board size=300,400
                snug
                scroll all left=0 right=0 top=50 bottom=30
                  grid places top=0 pivot=0.5,1 size=300,40 columns=1 cell=300,40 gap=0,10
                scroll few left=0 right=0 top=50 bottom=30 active=no
                  box text top=0 pivot=0.5,1 size=300,130
            """).Find("board")!;
        var places = board.Find("places")!;
        Assert.Equal(170, HeightWith(0));
        Assert.Equal(230, HeightWith(3));
        Assert.Equal(400, HeightWith(9));
        Assert.Equal(180, HeightWith(2));
        board.Find("all")!.SetActive(false);
        // With no scroll active the board keeps its last height, although the number of places
        // changes.
        Assert.Equal(180, HeightWith(4));
        board.Find("few")!.SetActive(true);
        // 130 of text plus 50 and 30; the hidden grid does not count.
        Assert.Equal(210, HeightWith(4));

        float HeightWith(int count)
        {
            foreach (var place in places.Children.ToArray())
                place.Destroy();
            for (var i = 0; i < count; i++)
                CanvasStage.Add<Rect>(places, 0, 0, 1, 1);
            stage.Runtime.Advance();
            return board.Get<Rect>()!.Height;
        }
    }

    [Fact]
    public void AListDraggedByItsButtonsClicksNone()
    {
        var clicks = 0;
        Mails.Count = 20;
        // Fill adds a handler whenever a cell is filled, so the count of one holds as long as the
        // clicked cell was filled once.
        Mails.Fill = (cell, _) => cell.Get<Button>()!.Clicked += () => clicks++;
        Mails.Refill();
        stage.Runtime.Advance();
        stage.Down(300, 80);
        stage.Move(300, 95);
        stage.Up(300, 95);
        Assert.Equal(0, clicks);
        // The finger went 15, of which 10 are lost at the start, so about 5 remain plus a short
        // glide.
        Assert.InRange(Mails.Content!.Position.Y, 4.9f, 12);
        Mails.Stop();
        stage.Click(300, 80);
        Assert.Equal(1, clicks);
    }

    /// <summary>
    /// Children are sorted from top to bottom because reused cells need not stand in the order of
    /// their entries; inactive ones are left out.
    /// </summary>
    private IEnumerable<string> Shown() => Mails.Content!.Object.Children
        .Where(static c => c.IsActive).OrderByDescending(static c => c.LocalPosition.Y).Select(static c => c.Name);
}
