namespace Engine;

/// <summary>
/// Hands the presses on its object to another object as named messages, each with the pressed object: "OnPressDown",
/// "OnPressed" in every physics step while it is held, "OnPressUp" and "OnGetClickBtnMsg". While a button on the same
/// object is not interactable, nothing is sent.
/// </summary>
public class ClickRelay : Component, IPress, IHover, IClick
{
    /// <summary>Who hold it, such as a key and a finger. Whoever lets go, or only comes past, lets go for no other.</summary>
    private readonly HashSet<Pointer> holders = [];

    private Button? button;

    /// <summary>Gets the messages. Where nobody said who, it is the window around, when the object is created.</summary>
    public SceneObject? Receiver { get; set; }

    /// <summary>The name of the object inside the window that gets the messages, in place of the window itself.</summary>
    public string ReceiverName { get; set; } = "";

    /// <summary>False keeps clicks back; presses are still handed on.</summary>
    public bool SendsClicks { get; set; } = true;

    private bool IsOpen => button is null or { IsInteractable: true };

    public void OnPointerDown(Pointer pointer)
    {
        if (!IsOpen)
            return;
        holders.Add(pointer);
        Send("OnPressDown");
    }

    public void OnPointerUp(Pointer pointer)
    {
        holders.Remove(pointer);
        if (IsOpen && holders.Count == 0)
            Send("OnPressUp");
    }

    public void OnPointerCancel(Pointer pointer) => holders.Remove(pointer);

    public void OnPointerEnter(Pointer pointer)
    {
    }

    public void OnPointerExit(Pointer pointer) => holders.Remove(pointer);

    public void OnPointerClick(Pointer pointer)
    {
        if (SendsClicks && IsOpen)
            Send("OnGetClickBtnMsg");
    }

    protected internal override void OnCreate()
    {
        button = Get<Button>();
        if (Receiver is not null)
            return;
        SceneObject? window = null;
        for (var obj = Object.Parent; obj is not null; obj = obj.Parent)
        {
            if (obj.Rect?.Canvas is not null)
                window = obj;
        }

        Receiver = ReceiverName.Length > 0 ? window?.Find(ReceiverName) : window;
    }

    protected internal override void OnStep()
    {
        if (holders.Count > 0)
            Send("OnPressed");
    }

    protected internal override void OnDisable() => holders.Clear();

    private void Send(string message)
    {
        if (Receiver.Exists())
            Receiver.Send(message, Object);
    }
}
