using Engine;

namespace Game;

/// <summary>Takes presses and does nothing with them, so that they don't reach what is behind.</summary>
public sealed class UGUI_LockCameraElement : Component, IPress
{
    public void OnPointerDown(Pointer pointer)
    {
    }

    public void OnPointerUp(Pointer pointer)
    {
    }

    public void OnPointerCancel(Pointer pointer)
    {
    }
}
