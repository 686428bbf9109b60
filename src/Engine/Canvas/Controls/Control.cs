namespace Engine;

/// <summary>What can be pressed: it shows whether it can be, whether the pointer is over it and whether it is held.</summary>
public abstract class Control : Component, IPress, IHover, IClick
{
    private bool isInteractable = true;
    private bool isOver;
    private bool isHeld;
    private ControlStyle style = ControlStyle.Default;

    /// <summary>False greys it out and ignores clicks.</summary>
    public bool IsInteractable
    {
        get => isInteractable;
        set
        {
            isInteractable = value;
            ShowState();
        }
    }

    /// <summary>How it answers the pointer.</summary>
    public ControlStyle Style
    {
        get => style;
        set
        {
            style = value;
            ShowState();
        }
    }

    /// <summary>The graphic that shows the state; without one, that of the control's own object.</summary>
    public Graphic? Target { get; set; }

    public virtual void OnPointerDown(Pointer pointer)
    {
        isHeld = true;
        ShowState();
    }

    public virtual void OnPointerUp(Pointer pointer)
    {
        isHeld = false;
        ShowState();
    }

    public void OnPointerCancel(Pointer pointer) => OnPointerUp(pointer);

    public void OnPointerEnter(Pointer pointer)
    {
        isOver = true;
        ShowState();
    }

    public void OnPointerExit(Pointer pointer)
    {
        isOver = false;
        ShowState();
    }

    public void OnPointerClick(Pointer pointer)
    {
        if (isInteractable)
            Click();
    }

    /// <summary>What the control shows in place of its picture while nobody touches it.</summary>
    protected virtual Picture? RestPicture => null;

    /// <summary>Does what a click of the player does, if the control is interactable.</summary>
    protected abstract void Click();

    protected internal override void OnEnable() => ShowState();

    protected internal override void OnDisable()
    {
        isOver = isHeld = false;
        ShowState();
    }

    /// <summary>Brings the graphic in line with the state.</summary>
    protected void ShowState()
    {
        if (!IsAttached || (Target ?? Object.Rect?.Graphic) is not { } graphic)
            return;
        graphic.StateLook = isInteractable ? null : style.DisabledLook;
        (graphic.StateTint, graphic.StatePicture) = (isInteractable, isHeld && isOver, isOver) switch
        {
            (false, _, _) => (style.Disabled, style.DisabledPicture ?? RestPicture),
            (_, true, _) => (style.Pressed, style.PressedPicture ?? RestPicture),
            (_, _, true) => (style.Hover, style.HoverPicture ?? RestPicture),
            _ => (style.Normal, RestPicture),
        };
    }
}
