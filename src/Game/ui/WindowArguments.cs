namespace Game;

/// <summary>
/// What a window is opened with. It stands inside the window's class, which shows its fields as its own; they last until the
/// window is opened with others, or the player signs out.
/// </summary>
public abstract class WindowArguments
{
    /// <summary>The window that they open.</summary>
    public virtual string Window => Windows.Of(GetType().DeclaringType!).Name;

    internal WindowArguments Copy() => (WindowArguments)MemberwiseClone();
}
