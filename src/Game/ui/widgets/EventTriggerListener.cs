using Engine;

namespace Game;

/// <summary>Tells what a pointer does to an object, for those who have no component there.</summary>
public sealed class EventTriggerListener : Component, IClick, IPress, IHover, IDrag
{
    public VoidDelegate? onClick;
    public VoidDelegate? onDown;
    public VoidDelegate? onEnter;
    public VoidDelegate? onExit;
    public VoidDelegate? onUp;

    /// <summary>The object is pressed, after another one was.</summary>
    public VoidDelegate? onSelect;

    /// <summary>Once in every frame until another one is pressed.</summary>
    public VoidDelegate? onUpdateSelect;
    public VoidDelegate? onEndDrag;

    public delegate void VoidDelegate(SceneObject go);

    private bool IsSelected => Runtime.Single<Selection>().Chosen == this;

    /// <summary>The object's listener, added when it has none.</summary>
    public static EventTriggerListener Get(SceneObject go) => go.GetOrAdd<EventTriggerListener>();

    public void OnPointerClick(Pointer pointer) => onClick?.Invoke(Object);

    public void OnPointerDown(Pointer pointer)
    {
        if (!IsSelected)
        {
            Runtime.Single<Selection>().Chosen = this;
            onSelect?.Invoke(Object);
        }

        onDown?.Invoke(Object);
    }

    public void OnPointerUp(Pointer pointer) => onUp?.Invoke(Object);

    public void OnPointerCancel(Pointer pointer)
    {
    }

    public void OnPointerEnter(Pointer pointer) => onEnter?.Invoke(Object);

    public void OnPointerExit(Pointer pointer) => onExit?.Invoke(Object);

    public void OnEndDrag(Pointer pointer) => onEndDrag?.Invoke(Object);

    void IDrag.OnBeginDrag(Pointer pointer)
    {
    }

    void IDrag.OnDrag(Pointer pointer)
    {
    }

    protected override void OnFrame()
    {
        if (onUpdateSelect is not null && IsSelected)
            onUpdateSelect(Object);
    }

    private sealed class Selection
    {
        public EventTriggerListener? Chosen { get; set; }
    }
}
