namespace Engine;

/// <summary>Shows all below the object only inside its rectangle. The rectangle must not be turned.</summary>
public sealed class ClipArea : Component
{
    internal override void OnAttach() => Rect.Of(Object).Clip = this;
}
