namespace Engine;

/// <summary>Can be dragged. The object under the pointer gets a drop before the drag ends.</summary>
public interface IDrag
{
    /// <summary>The pointer went down here and may become a drag.</summary>
    void OnMayDrag(Pointer pointer)
    {
    }

    void OnBeginDrag(Pointer pointer);

    void OnDrag(Pointer pointer);

    /// <summary>Comes for every drag that began, also for one that was taken away.</summary>
    void OnEndDrag(Pointer pointer);
}
