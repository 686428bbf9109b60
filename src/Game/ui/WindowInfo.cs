namespace Game;

/// <summary>A window that can be opened by name.</summary>
/// <param name="Name">The name of its template, <c>content/ui/NAME.txt</c>.</param>
/// <param name="Class">The class that the template names; none for what only older servers know.</param>
/// <param name="Depth">Its place in the drawing order, where that doesn't follow from what is open.</param>
/// <param name="Alias">Another name that it is opened by.</param>
public sealed record WindowInfo(string Name, string? Class, WindowMarks Marks = 0, int? Depth = null, string? Alias = null)
{
    /// <summary>Where it lies in front of its neighbours, for the windows that always come back to the middle.</summary>
    public int? Nearness { get; init; }

    /// <summary>Where its way out leads those who came from nowhere else; none for the city.</summary>
    public string? Home { get; init; }

    /// <summary>What it is opened with, where it has such a class of its own.</summary>
    public Type? ArgumentsType => typeof(WindowArguments).Assembly.GetType($"{nameof(Game)}.{Class}+Arguments");
}
