namespace Engine;

/// <summary>
/// Takes the pointer down and up. "Up" comes to the object that got "down", wherever the finger is lifted, and as soon
/// as the press turns into the drag of something around it.
/// </summary>
public interface IPress
{
    void OnPointerDown(Pointer pointer);

    void OnPointerUp(Pointer pointer);

    /// <summary>In place of "up" when the press is taken away, by a loss of focus: it must have no effect.</summary>
    void OnPointerCancel(Pointer pointer);
}
