namespace Game;

/// <summary>One thing that can be looked at by itself, in a window or in a test.</summary>
/// <param name="Kind">"model", "window", "effect" or "scene".</param>
/// <param name="Show">Puts it into the current runtime, with all that it needs to be seen.</param>
public sealed record Exhibit(string Kind, string Name, Action Show)
{
    public override string ToString() => $"{Kind} {Name}";
}
