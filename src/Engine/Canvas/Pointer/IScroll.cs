namespace Engine;

/// <summary>Takes the turns of the wheel.</summary>
public interface IScroll
{
    void OnScroll(Pointer pointer);
}
