using System.Numerics;

namespace Engine;

/// <summary>
/// Turns touches into events of the objects that they hit. An event goes to the hit object or the nearest one above it
/// that takes such events; all its components that take them are called.
/// </summary>
public sealed partial class PointerDispatcher
{
    /// <summary>How far a pressed finger moves, in canvas units, before it drags.</summary>
    public const float DragThreshold = 10;

    private readonly CanvasRoot root;
    private readonly Input input;
    private readonly List<Pointer> pointers = [];
    private readonly List<SceneObject> chain = [];

    internal PointerDispatcher(CanvasRoot root, Input input)
    {
        this.root = root;
        this.input = input;
    }

    /// <summary>Raised for every press, with the object that was hit, before the object is told.</summary>
    public event Action<SceneObject?>? Pressed;

    /// <summary>The field that gets what is typed. While there is one, no key reaches anything else.</summary>
    public InputField? Focused { get; internal set; }

    /// <summary>For whoever was pressed and has made way: the press goes on to what lies below, as if nothing had covered that.</summary>
    public void PressAnew(Pointer pointer)
    {
        last = null;
        pointer.Hit = root.HitAt(pointer.CanvasPosition);
        Enter(pointer, pointer.Hit);
        Press(pointer);
    }

    internal void Run()
    {
        var focused = Focused;
        var isMouseTouching = false;
        for (var i = 0; i < input.Touches.Count; i++)
        {
            isMouseTouching |= input.Touches[i].Id == Touch.Mouse;
            Take(input.Touches[i]);
        }

        if (input.HasMouse && !isMouseTouching)
            Track(PointerOf(Touch.Mouse), input.PointerPosition);
        if (input.Scroll != default)
            TurnWheel();
        Type(focused);
        TakeKeys();
    }

    /// <summary>The object at or above the given one whose running components take such events.</summary>
    private static SceneObject? Taker<T>(SceneObject? obj) where T : class
    {
        for (; obj is not null; obj = obj.Parent)
        {
            foreach (var component in obj.ComponentList)
            {
                if (component is T && component.IsRunning)
                    return obj;
            }
        }

        return null;
    }

    private static void Tell<T>(SceneObject? obj, Pointer pointer, Action<T, Pointer> call) where T : class
    {
        if (!obj.Exists())
            return;
        var components = obj.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is T taker && components[i].IsRunning)
                obj.Runtime.Guard(static c => c.call(c.taker, c.pointer), (call, taker, pointer));
        }
    }

    private Pointer PointerOf(int id)
    {
        foreach (var pointer in pointers)
        {
            if (pointer.Id == id)
                return pointer;
        }

        var added = new Pointer(id);
        pointers.Add(added);
        return added;
    }

    private void Take(in Touch touch)
    {
        var pointer = PointerOf(touch.Id);
        Track(pointer, touch.Position);
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                Press(pointer);
                break;
            case TouchPhase.Ended:
                Release(pointer);
                break;
            case TouchPhase.Cancelled:
                Cancel(pointer);
                break;
        }

        if (!touch.IsOver || (input.HasMouse && touch.Id == Touch.Mouse && touch.Phase == TouchPhase.Ended))
            return;
        Enter(pointer, null);
        if (touch.Id != Touch.Mouse)
            pointers.Remove(pointer);
    }

    /// <summary>Follows the pointer: what it is over, and what it drags.</summary>
    private void Track(Pointer pointer, Vector2 position)
    {
        var point = root.Display.ToCanvas(position);
        pointer.Moved = point - pointer.CanvasPosition;
        (pointer.Position, pointer.CanvasPosition) = (position, point);
        pointer.Hit = root.HitAt(point);
        Enter(pointer, pointer.Hit);
        if (!pointer.IsDown || pointer.DragTarget is null)
            return;
        if (!pointer.IsDragging)
        {
            if (Vector2.Distance(point, pointer.PressPosition) < DragThreshold)
                return;
            BeginDrag(pointer);
        }

        if (pointer.IsDragging && pointer.Moved != default)
            Tell<IDrag>(pointer.DragSource, pointer, static (d, p) => d.OnDrag(p));
    }

    private void BeginDrag(Pointer pointer)
    {
        pointer.IsDragging = true;
        pointer.DragSource = pointer.DragTarget;
        last = null;
        if (pointer.Pressed != pointer.DragSource || pointer.ClickTarget != pointer.DragSource)
        {
            // The press became the drag of something around it, so it is no click any more.
            pointer.ClickTarget = null;
            if (pointer.Pressed != pointer.DragSource)
            {
                Tell<IPress>(pointer.Pressed, pointer, static (t, p) => t.OnPointerUp(p));
                pointer.Pressed = null;
            }
        }

        Tell<IDrag>(pointer.DragSource, pointer, static (d, p) => d.OnBeginDrag(p));
    }

    private void Press(Pointer pointer)
    {
        pointer.IsDown = true;
        pointer.IsDragging = false;
        pointer.DragSource = null;
        pointer.PressPosition = pointer.CanvasPosition;
        pointer.Pressed = Taker<IPress>(pointer.Hit);
        pointer.ClickTarget = Taker<IClick>(pointer.Hit);
        pointer.DragTarget = Taker<IDrag>(pointer.Hit);
        if (!LeaveOutEcho(pointer) && Focused is not null && pointer.Hit != Focused.Object && !LeavesKeyboard(pointer.Hit))
            Focused = null;
        Pressed?.Invoke(pointer.Hit);
        Tell<IDrag>(pointer.DragTarget, pointer, static (d, p) => d.OnMayDrag(p));
        Tell<IPress>(pointer.Pressed, pointer, static (t, p) => t.OnPointerDown(p));
    }

    private void Release(Pointer pointer)
    {
        if (!pointer.IsDown)
            return;
        pointer.IsDown = false;
        Tell<IPress>(pointer.Pressed, pointer, static (t, p) => t.OnPointerUp(p));
        if (pointer.ClickTarget is { } target && target == Taker<IClick>(pointer.Hit))
        {
            BeginRest(target);
            Click(target, () => Tell<IClick>(target, pointer, static (t, p) => t.OnPointerClick(p)));
        }

        if (pointer.IsDragging)
            Tell<IDrop>(Taker<IDrop>(pointer.Hit), pointer, static (t, p) => t.OnDrop(p));
        EndPress(pointer);
    }

    private void Cancel(Pointer pointer)
    {
        if (!pointer.IsDown)
            return;
        pointer.IsDown = false;
        Tell<IPress>(pointer.Pressed, pointer, static (t, p) => t.OnPointerCancel(p));
        EndPress(pointer);
    }

    private void EndPress(Pointer pointer)
    {
        if (pointer.IsDragging)
            Tell<IDrag>(pointer.DragSource, pointer, static (d, p) => d.OnEndDrag(p));
        pointer.IsDragging = false;
        pointer.DragSource = pointer.DragTarget = pointer.Pressed = pointer.ClickTarget = null;
    }

    /// <summary>Tells the objects that the pointer left and those that it came to, but none that it stayed in.</summary>
    private void Enter(Pointer pointer, SceneObject? hit)
    {
        if (hit == (pointer.Entered.Count > 0 ? pointer.Entered[0] : null))
            return;
        chain.Clear();
        for (var obj = hit; obj is not null; obj = obj.Parent)
            chain.Add(obj);
        for (var i = 0; i < pointer.Entered.Count; i++)
        {
            if (!chain.Contains(pointer.Entered[i]))
                Tell<IHover>(pointer.Entered[i], pointer, static (h, p) => h.OnPointerExit(p));
        }

        for (var i = chain.Count - 1; i >= 0; i--)
        {
            if (!pointer.Entered.Contains(chain[i]))
                Tell<IHover>(chain[i], pointer, static (h, p) => h.OnPointerEnter(p));
        }

        pointer.Entered.Clear();
        pointer.Entered.AddRange(chain);
    }

    private static bool LeavesKeyboard(SceneObject? hit) => hit?.GetInParents<Canvas>() is { LeavesKeyboard: true };

    /// <param name="earlier">The field that had the keyboard before this frame's presses. One that they brought can't be hit yet.</param>
    private void Type(InputField? earlier)
    {
        // What lies over a field, such as a question, takes the keyboard from it.
        if (Focused is not null && Focused == earlier && !Reaches(Focused.Rect) && !LeavesKeyboard(root.HitAt(MiddleOf(Focused.Rect), out _)))
            Focused = null;
        if (Focused is null)
            return;
        foreach (var stroke in input.TakeStrokes())
            Focused?.Take(stroke);
    }

    private void TurnWheel()
    {
        var pointer = PointerOf(Touch.Mouse);
        pointer.Scroll = input.Scroll;
        Tell<IScroll>(Taker<IScroll>(pointer.Hit), pointer, static (s, p) => s.OnScroll(p));
    }
}
