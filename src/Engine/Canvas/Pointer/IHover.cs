namespace Engine;

/// <summary>Is told when a pointer comes over the object or anything below it, and when it leaves.</summary>
public interface IHover
{
    void OnPointerEnter(Pointer pointer);

    void OnPointerExit(Pointer pointer);
}
