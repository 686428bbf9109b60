namespace Engine;

/// <summary>Takes clicks: the pointer went down and up on the same object.</summary>
public interface IClick
{
    void OnPointerClick(Pointer pointer);
}
