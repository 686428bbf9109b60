using Engine;

namespace Game;

/// <summary>Tells when its object is held and let go. What is taken away while it is held was let go.</summary>
public sealed class HeldArea : Component, IPress
{
    private bool isHeld;

    public event Action? Held;

    public event Action? Released;

    public void OnPointerDown(Pointer pointer)
    {
        isHeld = true;
        Held?.Invoke();
    }

    public void OnPointerUp(Pointer pointer) => Release();

    public void OnPointerCancel(Pointer pointer) => Release();

    protected override void OnDisable() => Release();

    private void Release()
    {
        if (!isHeld)
            return;
        isHeld = false;
        Released?.Invoke();
    }
}
