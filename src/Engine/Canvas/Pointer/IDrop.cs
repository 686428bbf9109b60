namespace Engine;

/// <summary>Takes what is dropped on the object; the pointer's drag source says what it is.</summary>
public interface IDrop
{
    void OnDrop(Pointer pointer);
}
