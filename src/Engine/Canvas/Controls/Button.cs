namespace Engine;

/// <summary>Does something when it is clicked.</summary>
public sealed class Button : Control
{
    /// <summary>Raised by every click while the button is interactable, in the order of subscription.</summary>
    public event Action? Clicked;

    /// <summary>Clicks the button as the player would: nothing happens while it is not interactable or held.</summary>
    public void Press()
    {
        if (IsInteractable && IsRunning)
            CanvasRoot.Current.Pointers.Click(Object, Click);
    }

    protected override void Click() => Clicked?.Invoke();
}
