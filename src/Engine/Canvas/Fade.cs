namespace Engine;

/// <summary>Fades an object with all below it, and can shut them off from the pointer.</summary>
public sealed class Fade : Component
{
    public float Alpha { get; set; } = 1;

    /// <summary>False lets the pointer through the object and all below it.</summary>
    public bool TakesHits { get; set; } = true;

    internal override void OnAttach() => Rect.Of(Object).Fade = this;
}
