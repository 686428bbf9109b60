namespace Engine;

/// <summary>Shows all below the object only inside its rectangle. The rectangle must not be turned.</summary>
public sealed class ClipArea : Component
{
    private Area? shown;

    /// <summary>What is not cut off, as seen from the pivot: the whole rectangle until something else is said.</summary>
    public Area Shown { get => shown ?? Object.Rect!.Area; set => shown = value; }

    internal override void OnAttach() => Rect.Of(Object).Clip = this;
}
