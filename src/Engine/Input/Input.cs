using System.Numerics;

namespace Engine;

/// <summary>
/// What the player's hands do. A host feeds it at any time between frames; game code reads it in frames, where every
/// press and every release is seen exactly once, however short it was.
/// </summary>
public sealed class Input
{
    private readonly List<Change> changes = [];
    private readonly List<Touch> touches = [];
    private readonly List<Stroke> strokes = [];
    private readonly List<Stroke> nextStrokes = [];
    private readonly HashSet<int> settled = [];
    private readonly HashSet<Key> heldKeys = [];
    private readonly ButtonState[] buttons = new ButtonState[Enum.GetValues<MouseButton>().Length];
    private Vector2 scroll;
    private bool isCancelled;

    public Input() => Runtime.Current.FrameBegan += BeginFrame;

    private enum ChangeKind
    {
        Press,
        Move,
        Release,
        Cancel,
    }

    /// <summary>The fingers on the screen, the held mouse among them; an ended one stays for one frame.</summary>
    public IReadOnlyList<Touch> Touches => touches;

    /// <summary>Where the mouse, or the first finger, is or was last, in pixels from the lower left corner.</summary>
    public Vector2 PointerPosition { get; private set; }

    /// <summary>True while there is a mouse, which can point without pressing.</summary>
    public bool HasMouse { get; private set; }

    /// <summary>How far the wheel was turned in this frame, in notches; y grows when it turns away from the player.</summary>
    public Vector2 Scroll { get; private set; }

    /// <summary>The keys and the text of this frame, in order.</summary>
    public IReadOnlyList<Stroke> Strokes => strokes;

    /// <summary>Whether the game's window has the focus; a host tells it at each look. With its loss, nothing is held any more.</summary>
    public bool HasFocus
    {
        get;
        set
        {
            if (field && !value)
                Cancel();
            field = value;
        }
    } = true;

    /// <summary>True in the frame after a loss of focus: what was held was not let go, it was taken away.</summary>
    public bool WasCancelled { get; private set; }

    /// <summary>True in the frame in which the player asked to go back.</summary>
    public bool WasBackPressed => WasPressed(Key.Escape);

    /// <summary>True in a frame in which any key, button or finger went down.</summary>
    public bool WasAnythingPressed =>
        strokes.Exists(static s => s is { Key: not null, IsRepeated: false }) || Array.Exists(buttons, static b => b.WasPressed) ||
        touches.Exists(static t => t.Phase == TouchPhase.Began);

    /// <summary>True while the button is held, from the frame of its press on.</summary>
    public bool IsHeld(MouseButton button) => buttons[(int)button].IsHeld;

    /// <summary>True in the one frame in which the button went down.</summary>
    public bool WasPressed(MouseButton button) => buttons[(int)button].WasPressed;

    /// <summary>True in the one frame in which the button came up.</summary>
    public bool WasReleased(MouseButton button) => buttons[(int)button].WasReleased;

    /// <summary>True while the key is held.</summary>
    public bool IsHeld(Key key) => heldKeys.Contains(key);

    /// <summary>True in the one frame in which the key went down.</summary>
    public bool WasPressed(Key key) => WasStruck(key, withRepeats: false);

    /// <summary>The same, and again and again while the key is held: for steps through a list.</summary>
    public bool WasPressedOrRepeated(Key key) => WasStruck(key, withRepeats: true);

    /// <summary>A finger comes down.</summary>
    public void Press(int finger, Vector2 position) => Note(new Change(ChangeKind.Press, finger, null, position));

    /// <summary>A finger moves.</summary>
    public void Move(int finger, Vector2 position) => Note(new Change(ChangeKind.Move, finger, null, position));

    /// <summary>A finger goes up.</summary>
    public void Release(int finger, Vector2 position) => Note(new Change(ChangeKind.Release, finger, null, position));

    /// <summary>A mouse button goes down. The left one is a touch as well.</summary>
    public void Press(MouseButton button, Vector2 position) =>
        Note(new Change(ChangeKind.Press, Touch.Mouse, button, position));

    /// <summary>The mouse moves, with or without a button.</summary>
    public void MoveMouse(Vector2 position) =>
        Note(new Change(ChangeKind.Move, Touch.Mouse, MouseButton.Left, position));

    /// <summary>A mouse button comes up.</summary>
    public void Release(MouseButton button, Vector2 position) =>
        Note(new Change(ChangeKind.Release, Touch.Mouse, button, position));

    /// <summary>The wheel turns by notches.</summary>
    public void Turn(Vector2 notches) => scroll += notches;

    /// <summary>A key goes down, or is repeated because it is held.</summary>
    public void Press(Key key, bool shift = false, bool command = false)
    {
        var isRepeated = !heldKeys.Add(key);
        nextStrokes.Add(new Stroke(key, null, shift, command, isRepeated));
    }

    /// <summary>A key comes up.</summary>
    public void Release(Key key) => heldKeys.Remove(key);

    /// <summary>Text is typed, in any script.</summary>
    public void Type(string text) => nextStrokes.Add(new Stroke(null, text));

    /// <summary>The focus is lost: nothing is held any more, and what was held has no effect.</summary>
    public void Cancel()
    {
        heldKeys.Clear();
        isCancelled = true;
        Note(new Change(ChangeKind.Cancel, 0, null, default));
    }

    /// <summary>Forgets what was pressed since the last frame: it was meant for something that is gone. What is held stays held.</summary>
    public void ForgetPresses()
    {
        changes.RemoveAll(static change => change.Kind == ChangeKind.Press);
        nextStrokes.Clear();
    }

    /// <summary>Takes this frame's keys and text away from everybody who asks later.</summary>
    internal Stroke[] TakeStrokes()
    {
        var taken = strokes.Count == 0 ? [] : strokes.ToArray();
        strokes.Clear();
        return taken;
    }

    /// <summary>Takes a key of this frame away from everybody who asks later.</summary>
    internal void Take(Key key) => strokes.RemoveAll(stroke => stroke.Key == key);

    private bool WasStruck(Key key, bool withRepeats)
    {
        foreach (var stroke in strokes)
        {
            if (stroke.Key == key && (withRepeats || !stroke.IsRepeated))
                return true;
        }

        return false;
    }

    private void Note(Change change)
    {
        // Of a long way between two frames only its end matters.
        if (change.Kind == ChangeKind.Move && changes.Count > 0 && changes[^1] is var last &&
            last.Kind == ChangeKind.Move && last.Finger == change.Finger && last.Button == change.Button)
            changes[^1] = change;
        else
            changes.Add(change);
    }

    private void BeginFrame()
    {
        Scroll = scroll;
        scroll = default;
        (WasCancelled, isCancelled) = (isCancelled, false);
        strokes.Clear();
        strokes.AddRange(nextStrokes);
        nextStrokes.Clear();
        foreach (ref var button in buttons.AsSpan())
            button = new ButtonState(button.IsHeld, false, false);
        for (var i = touches.Count - 1; i >= 0; i--)
        {
            if (touches[i].IsOver)
                touches.RemoveAt(i);
            else
                touches[i] = touches[i] with { Phase = TouchPhase.Resting, Moved = default };
        }

        TakeChanges();
    }

    /// <summary>Takes all that happened up to a second press or release of one finger, which waits for its own frame.</summary>
    private void TakeChanges()
    {
        settled.Clear();
        var taken = 0;
        for (; taken < changes.Count; taken++)
        {
            var change = changes[taken];
            var source = change.Button is { } button ? -1 - (int)button : change.Finger;
            if (change.Kind == ChangeKind.Cancel ? settled.Count > 0 : settled.Contains(source))
                break;
            if (change.Kind != ChangeKind.Move)
                settled.Add(source);
            Take(change);
        }

        changes.RemoveRange(0, taken);
    }

    private void Take(in Change change)
    {
        if (change.Kind == ChangeKind.Cancel)
        {
            buttons.AsSpan().Clear();
            for (var i = 0; i < touches.Count; i++)
                touches[i] = touches[i] with { Phase = TouchPhase.Cancelled };
            return;
        }

        if (change.Button is { } button)
        {
            HasMouse = true;
            ref var state = ref buttons[(int)button];
            if (change.Kind == ChangeKind.Press)
                state = new ButtonState(true, true, false);
            else if (change.Kind == ChangeKind.Release && state.IsHeld)
                state = new ButtonState(false, false, true);
        }

        var isFirst = touches.Count == 0 || touches[0].Id == change.Finger;
        if (change.Button is not null || isFirst)
            PointerPosition = change.Position;
        if (change.Button is null or MouseButton.Left)
            TakeTouch(change);
    }

    private void TakeTouch(in Change change)
    {
        var id = change.Finger;
        var index = touches.FindIndex(t => t.Id == id && !t.IsOver);
        if (change.Kind == ChangeKind.Press)
        {
            if (index < 0)
                touches.Add(new Touch(id, TouchPhase.Began, change.Position, default));
            return;
        }

        if (index < 0)
            return;
        var touch = touches[index];
        var phase = change.Kind == ChangeKind.Release ? TouchPhase.Ended
            : touch.Phase == TouchPhase.Began ? TouchPhase.Began
            : TouchPhase.Moved;
        touches[index] = new Touch(id, phase, change.Position, touch.Moved + change.Position - touch.Position);
    }

    private readonly record struct Change(ChangeKind Kind, int Finger, MouseButton? Button, Vector2 Position);

    private readonly record struct ButtonState(bool IsHeld, bool WasPressed, bool WasReleased);
}
