using Engine;

namespace Game;

/// <summary>Tells another object, as "OnEndDrag", when a drag of the scroll view beside it ends.</summary>
public sealed class UIEndDrag : Component, IDrag
{
    public SceneObject? mParent;

    public void OnBeginDrag(Pointer pointer)
    {
    }

    public void OnDrag(Pointer pointer)
    {
    }

    public void OnEndDrag(Pointer pointer) => mParent?.Send("OnEndDrag");
}
