/*
 * Checks which objects hear of a pointer and in what order, for presses, clicks, drags, drops,
 * cancelled presses and the messages of a relay. Listeners and receivers write their name and the
 * event into the one list told, so a test can compare the order across objects. Down, Move and Up
 * of the stage act at positions on the canvas, while stage.Input takes raw input that waits for
 * the next frames. Tests clear told when only the later events matter.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class PointerTests : IDisposable
{
    private readonly CanvasStage stage = new();
    private readonly List<string> told = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void UpGoesToWhatGotDownAndAClickNeedsBothOnOneObject()
    {
        Area(-200, "left");
        Area(200, "right");
        stage.Down(-200, 0);
        stage.Up(-200, 0);
        stage.Down(-200, 0);
        stage.Up(200, 0);

        // The second press goes down on the left and up on the right. The left one still gets the
        // up, after the pointer has left it, and nobody gets a click; the right one only sees the
        // pointer enter.
        Assert.Equal(
            [
                "left enter", "left down", "left up", "left click", "left down", "left exit", "right enter", "left up",
            ],
            told);
    }

    [Fact]
    public void ATapBetweenTwoFramesIsAClick()
    {
        Area(0, "area");
        stage.Runtime.Advance();
        // Raw input counts in screen positions, and this one hits the area at 0,0 of the canvas.
        // Both taps are over before a frame has run, so the five frames below play them out.
        // Neither may be merged or lost, and the finger has left the area at the end.
        stage.Input.Press(5, new Vector2(640, 360));
        stage.Input.Release(5, new Vector2(640, 360));
        stage.Input.Press(5, new Vector2(640, 360));
        stage.Input.Release(5, new Vector2(640, 360));
        for (var i = 0; i < 5; i++)
            stage.Runtime.Advance();
        Assert.Equal(2, told.Count(static t => t == "area click"));
        Assert.Equal("area exit", told[^1]);
    }

    [Theory]
    [InlineData(0.1, 5, "below")]
    [InlineData(0.1, 60, "below above")]
    [InlineData(0.5, 5, "below above")]
    public void TheSecondHalfOfADoublePressIsNotForWhatAppeared(double pause, float away, string pressed)
    {
        var clicks = new List<string>();
        SceneObject? above = null;
        // Each click on the lower button lays a new button over it, and the variable then holds
        // the newest.
        Add("below").Clicked += () => above = Add("above").Object;
        stage.Click(0, 0);
        stage.Runtime.Advance(pause);
        stage.Click(away, 0);
        // After 0.1 and 5 away the second click is dropped, as it was aimed at what lay there
        // before. At 60 away, still within the 200 wide button, or after 0.5, it counts for the
        // new one.
        Assert.Equal(pressed, string.Join(' ', clicks));

        // What stays on top takes every press.
        above!.SetActive(false);
        stage.Runtime.Advance(0.5);
        stage.Click(0, 0);
        // Hides the button that the click just before has added. The next click follows without a
        // pause and still counts, because the lower button was there all along.
        above.SetActive(false);
        stage.Click(0, 0);
        Assert.Equal(["below", "below"], clicks.TakeLast(2));

        Button Add(string name)
        {
            var button = stage.Add<Image>(0, 0, 200, 50, name).Add(new Button());
            button.Clicked += () => clicks.Add(name);
            return button;
        }
    }

    [Fact]
    public void LostFocusTakesAPressAwayWithoutAnEffect()
    {
        Area(0, "area", drags: true);
        stage.Down(0, 0);
        stage.Move(0, 30);
        stage.Input.Cancel();
        stage.Runtime.Advance();
        stage.Up(0, 0);

        // Only the first seven events are compared, since the last Up may still add some as the
        // pointer comes back. That neither an up nor a click is among them is checked separately.
        Assert.Equal(
            ["area enter", "area down", "area begin", "area drag", "area cancel", "area end", "area exit"],
            told.Take(7));
        Assert.DoesNotContain("area up", told);
        Assert.DoesNotContain("area click", told);
    }

    [Fact]
    public void ADropComesBeforeTheEndAndThroughTheDraggedIcon()
    {
        var source = Area(-200, "source", drags: true);
        Area(200, "target");
        var icon = CanvasStage.Add<Image>(source, 0, 0, 50, 50, "icon");
        // Lets the pointer through the icon, which lies right under it at the release; the drop
        // must reach the target behind.
        icon.Get<Image>()!.IsPlain = true;
        stage.Down(-200, 0);
        stage.Move(-100, 0);
        // Taken out of its source, the icon is placed by canvas coordinates and lands on the
        // target at 200.
        icon.SetParent(stage.Root.Object);
        icon.LocalPosition = new Vector3(200, 0, 0);
        stage.Move(200, 0);
        told.Clear();
        stage.Up(200, 0);

        Assert.Equal(["source up", "target drop source", "source end"], told);
    }

    [Fact]
    public void APressThatBecomesTheDragOfItsSurroundingsIsReleasedAndNoClick()
    {
        var list = Area(0, "list", drags: true);
        var cell = CanvasStage.Add<HitArea>(list, 0, 0, 50, 50, "cell");
        cell.Add(new Listener { Told = told });
        stage.Down(0, 0);
        told.Clear();
        stage.Move(0, 5);
        // Moving by 5 is not yet a drag, but 15 is. The cell can't drag, so its surrounding list
        // takes over: the cell is released while the pointer already drags, and gets no click. It
        // still lies under the pointer at the end and so receives the drop.
        stage.Move(0, 15);
        stage.Up(0, 15);

        Assert.Equal(["cell up dragging", "list begin", "list drag", "cell drop list", "list end"], told);
    }

    [Fact]
    public void TheRelaySendsItsMessagesToTheWindowWhileItsButtonIsInteractable()
    {
        var window = stage.Open(
            """
            window Shop
              button buy size=100,100
                relay
              node inner
                button hold size=100,100 at=200,0
                  relay to=inner clicks=no
            """);
        window.Add(new Receiver { Told = told, Name = "window" });
        window.Find("inner")!.Add(new Receiver { Told = told, Name = "inner" });

        // A relay without a target sends to the window, and "to" names another node. The second
        // one has clicks=no, so OnGetClickBtnMsg is missing from its messages. Distinct makes the
        // test independent of how often OnPressed comes during a click.
        stage.Click(0, 0);
        Assert.Equal(
            ["window OnPressDown buy", "window OnPressed buy", "window OnPressUp buy", "window OnGetClickBtnMsg buy"],
            told.Distinct());
        told.Clear();
        stage.Click(200, 0);
        Assert.Equal(["inner OnPressDown hold", "inner OnPressed hold", "inner OnPressUp hold"], told.Distinct());
        told.Clear();
        stage.Down(200, 0);
        stage.Move(300, 0);
        // At 300 the pointer is off the button, which ends at 250. From here on, half a second of
        // holding brings no further message, and the release still sends OnPressUp.
        var held = told.Count;
        stage.Runtime.Advance(0.5);
        stage.Up(300, 0);
        Assert.Equal(["inner OnPressUp hold"], told.Skip(held));

        told.Clear();
        window.Find("buy")!.Get<Button>()!.IsInteractable = false;
        stage.Click(0, 0);
        Assert.Empty(told);
    }

    private SceneObject Area(float x, string name, bool drags = false)
    {
        var area = stage.Add<HitArea>(x, 0, 100, 100, name);
        // All areas share the list of the test, which keeps their events in one order.
        area.Add(drags ? new DragListener { Told = told } : new Listener { Told = told });
        return area;
    }

    private class Listener : Component, IPress, IClick, IHover, IDrop
    {
        public List<string> Told { get; init; } = [];

        public void OnPointerDown(Pointer pointer) => Tell("down");

        /// <summary>
        /// Marks a release that comes because something around the object began to drag. An object
        /// that drags by itself is left out, as it is dragging whenever its own drag ends.
        /// </summary>
        public void OnPointerUp(Pointer pointer) => Tell(pointer.IsDragging && this is not DragListener ? "up dragging" : "up");

        public void OnPointerCancel(Pointer pointer) => Tell("cancel");

        public void OnPointerClick(Pointer pointer) => Tell("click");

        public void OnPointerEnter(Pointer pointer) => Tell("enter");

        public void OnPointerExit(Pointer pointer) => Tell("exit");

        public void OnDrop(Pointer pointer)
        {
            // A drag that ends over its own source isn't noted, so tests only see drops from
            // elsewhere.
            if (pointer.DragSource != Object)
                Tell("drop " + pointer.DragSource!.Name);
        }

        protected void Tell(string what) => Told.Add($"{Object.Name} {what}");
    }

    private sealed class DragListener : Listener, IDrag
    {
        public void OnBeginDrag(Pointer pointer) => Tell("begin");

        public void OnDrag(Pointer pointer) => Tell("drag");

        public void OnEndDrag(Pointer pointer) => Tell("end");
    }

    /// <summary>
    /// The relay reaches these private methods by their names, so renaming one would lose its
    /// message. Name tells the receivers apart in the list, independent of the object they sit on.
    /// </summary>
    private sealed class Receiver : Component
    {
        public List<string> Told { get; init; } = [];

        public string Name { get; init; } = "";

        private void OnPressDown(SceneObject button) => Told.Add($"{Name} OnPressDown {button.Name}");

        private void OnPressed(SceneObject button) => Told.Add($"{Name} OnPressed {button.Name}");

        private void OnPressUp(SceneObject button) => Told.Add($"{Name} OnPressUp {button.Name}");

        private void OnGetClickBtnMsg(SceneObject button) => Told.Add($"{Name} OnGetClickBtnMsg {button.Name}");
    }
}
