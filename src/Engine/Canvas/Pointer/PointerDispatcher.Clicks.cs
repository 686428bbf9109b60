namespace Engine;

public sealed partial class PointerDispatcher
{
    /// <summary>The object whose click is being handled, if any.</summary>
    public SceneObject? Clicking { get; private set; }

    /// <summary>Whether an object looks as usual, but takes no click for now.</summary>
    public Predicate<SceneObject>? IsHeld { get; set; }

    /// <summary>Does what comes of a click on the object, unless that is held.</summary>
    public void Click(SceneObject obj, Action work)
    {
        if (IsHeld?.Invoke(obj) != true)
            GoOn(obj, work);
    }

    /// <summary>Does what still belongs to an earlier click, such as what the player has confirmed since.</summary>
    /// <param name="clicked">None for what came of no click.</param>
    public void GoOn(SceneObject? clicked, Action work)
    {
        var outer = Clicking;
        Clicking = clicked;
        try
        {
            work();
        }
        finally
        {
            Clicking = outer;
        }
    }
}
