using System.Numerics;

namespace Engine;

/// <summary>
/// A field for text in any script, on its own background picture. While it is focused it gets all that is typed, and
/// nobody else does.
/// </summary>
public sealed partial class InputField : Image, IPress, IDrag
{
    private readonly TextEdit edit = new();
    private string text = "";

    /// <summary>Raised with the new text whenever it changes, also when code changes it.</summary>
    public event Action<string>? Changed;

    /// <summary>Raised with the text when the player ends the input with the enter key.</summary>
    public event Action<string>? Submitted;

    public string Text
    {
        get => text;
        set => Change(static (e, text) => e.Reset(text), value ?? "");
    }

    /// <summary>The most characters, counted in UTF-16 units; 0 for any number. Typing beyond it does nothing.</summary>
    public int CharacterLimit { get; set; }

    /// <summary>Takes several lines; the enter key makes a new one.</summary>
    public bool HasLines { get; set; }

    /// <summary>Shows dots and can't be copied: for passwords.</summary>
    public bool IsSecret { get; set; }

    /// <summary>Shown while the field is empty.</summary>
    public string Placeholder { get; set; } = "";

    public float FontSize { get; set; } = 24;

    public Color TextColor { get; set; } = Color.White;

    /// <summary>The space between the edge and the text.</summary>
    public Vector2 Margin { get; set; } = new(12, 6);

    /// <summary>False shows the text and takes no input.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>True while it gets what is typed.</summary>
    public bool IsFocused => IsRunning && Pointers.Focused == this;

    private PointerDispatcher Pointers => Runtime.Single<CanvasRoot>().Pointers;

    /// <summary>Takes the keyboard.</summary>
    public void Focus()
    {
        if (IsRunning && IsInteractable)
            Pointers.Focused = this;
        lastChange = Clock.RealTime;
    }

    /// <summary>Takes the keyboard; what is typed next replaces the whole text.</summary>
    public void FocusAll()
    {
        Focus();
        edit.SelectAll();
    }

    /// <summary>Gives the keyboard back.</summary>
    public void Unfocus()
    {
        if (Pointers.Focused == this)
            Pointers.Focused = null;
    }

    public void OnPointerDown(Pointer pointer)
    {
        Focus();
        MoveTo(pointer, selects: false);
    }

    public void OnPointerUp(Pointer pointer)
    {
    }

    public void OnPointerCancel(Pointer pointer)
    {
    }

    public void OnBeginDrag(Pointer pointer)
    {
    }

    public void OnDrag(Pointer pointer) => MoveTo(pointer, selects: true);

    public void OnEndDrag(Pointer pointer)
    {
    }

    internal override void OnAttach()
    {
        base.OnAttach();
        (edit.Limit, edit.AllowsLines) = (CharacterLimit, HasLines);
        edit.Reset(text);
    }

    protected internal override void OnDisable() => Unfocus();

    /// <summary>Does what the player did on the keyboard.</summary>
    internal void Take(in Stroke stroke)
    {
        if (!IsInteractable)
            return;
        if (stroke.Text is { } typed)
            Change(static (e, text) => e.Insert(text), typed);
        else if (stroke.Command && TakeCommand(stroke.Key))
            return;
        else
            TakeKey(stroke);
    }

    private bool TakeCommand(Key? key)
    {
        var clipboard = Runtime.Single<Clipboard>();
        switch (key)
        {
            case Key.A:
                edit.SelectAll();
                return true;
            case Key.C or Key.X:
                if (!IsSecret && edit.Selected.Length > 0)
                {
                    clipboard.Text = edit.Selected;
                    if (key == Key.X)
                        Change(static (e, _) => e.Erase(-1, false), "");
                }

                return true;
            case Key.V:
                Change(static (e, text) => e.Insert(text), clipboard.Text);
                return true;
            default:
                return false;
        }
    }

    private void TakeKey(in Stroke stroke)
    {
        lastChange = Clock.RealTime;
        switch (stroke.Key)
        {
            case Key.Left or Key.Right:
                edit.Move(stroke.Key == Key.Left ? -1 : 1, stroke.Shift, stroke.Command);
                break;
            case Key.Up or Key.Down when HasLines:
                edit.MoveTo(IndexBeside(stroke.Key == Key.Up ? 1 : -1), stroke.Shift);
                break;
            case Key.Home or Key.Up:
                edit.MoveTo(0, stroke.Shift);
                break;
            case Key.End or Key.Down:
                edit.MoveTo(Text.Length, stroke.Shift);
                break;
            case Key.Backspace:
                Change(static (e, word) => e.Erase(-1, word.Length > 0), stroke.Command ? "word" : "");
                break;
            case Key.Delete:
                Change(static (e, word) => e.Erase(1, word.Length > 0), stroke.Command ? "word" : "");
                break;
            case Key.Enter when HasLines:
                Change(static (e, text) => e.Insert(text), "\n");
                break;
            case Key.Enter:
                Unfocus();
                Submitted?.Invoke(Text);
                break;
            case Key.Escape:
                Unfocus();
                break;
            case Key.Tab:
                Neighbour(stroke.Shift ? -1 : 1).Focus();
                break;
        }
    }

    /// <summary>The next field of the same window, in the order of the template.</summary>
    private InputField Neighbour(int way)
    {
        var window = Object;
        while (window.Get<Canvas>() is null && window.Parent is { } above)
            window = above;
        var fields = window.GetInChildren<InputField>().Where(static f => f.IsInteractable).ToList();
        return fields[(fields.IndexOf(this) + way + fields.Count) % fields.Count];
    }

    private void Change(Action<TextEdit, string> change, string argument)
    {
        (edit.Limit, edit.AllowsLines) = (CharacterLimit, HasLines);
        change(edit, argument);
        if (edit.Text == text)
            return;
        text = edit.Text;
        Changed?.Invoke(text);
    }

    private void MoveTo(Pointer pointer, bool selects)
    {
        edit.MoveTo(IndexAt(Rect.PointFromCanvas(pointer.CanvasPosition)), selects);
        lastChange = Clock.RealTime;
    }
}
