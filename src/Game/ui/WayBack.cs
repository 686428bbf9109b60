namespace Game;

/// <summary>
/// The windows that the player has come through from the city to where they are, the last one at the end. Each window is
/// there once: whoever is led to one of them again has gone back there.
/// </summary>
public sealed class WayBack
{
    public const string City = "MainUI";

    private readonly List<Stop> stops = [];

    public static WayBack Current => Visit.Single<WayBack>();

    /// <summary>The window that the way back leads to. Whoever writes it leads there next.</summary>
    public string End
    {
        get => stops.Count > 0 ? stops[^1].Window : City;
        set
        {
            // Where the player still is, they needn't be led back to.
            stops.RemoveAll(stop => stop.Window == value || UIManager.Instance.getUI(stop.Window) is not null);
            Add(value, null);
        }
    }

    /// <summary>For whom the battle was fought that the player is on the way back from.</summary>
    public Errand? Errand { get; set; }

    public bool LeadsOver(string window) => stops.Exists(stop => stop.Window == window);

    /// <summary>The player goes on to another window.</summary>
    /// <param name="from">The window that leads there; none where it was closed before.</param>
    public void GoOn(UIBase? from, WindowInfo to)
    {
        if (to.Name == City || to.Marks.HasFlag(WindowMarks.NextToCity))
        {
            stops.Clear();
        }
        else if (LeadsOver(to.Name))
        {
            CutFrom(to.Name);
        }
        else if (from is not null && from.Object.Name != to.Name)
        {
            CutFrom(from.Object.Name);
            Add(from.Object.Name, from.Remember());
        }
    }

    /// <summary>Goes back from a window, past all that can't be opened any more.</summary>
    public Stop Leave(string window)
    {
        CutFrom(window);
        while (stops.Count > 0)
        {
            var last = stops[^1];
            stops.RemoveAt(stops.Count - 1);
            if (UIManager.Instance.Has(last.Window))
                return last;
        }

        return new Stop(Windows.Find(window)?.Home is { } home && UIManager.Instance.Has(home) ? home : City);
    }

    /// <summary>Goes back as far as to a window, which the way needn't have led over.</summary>
    public Stop ReturnTo(string window)
    {
        var stop = stops.Find(stop => stop.Window == window);
        CutFrom(window);
        return stop ?? new Stop(window);
    }

    /// <summary>What a window that the way leads over will be opened with, in place of what it had.</summary>
    public void Change(WindowArguments arguments)
    {
        if (stops.FindIndex(stop => stop.Window == arguments.Window) is >= 0 and var place)
            stops[place] = new Stop(arguments.Window, arguments);
    }

    private void Add(string window, WindowArguments? arguments)
    {
        if (window == City)
            stops.Clear();
        else
            stops.Add(new Stop(window, arguments));
    }

    private void CutFrom(string window)
    {
        if (stops.FindIndex(stop => stop.Window == window) is >= 0 and var place)
            stops.RemoveRange(place, stops.Count - place);
    }

    /// <param name="Arguments">What the window is opened with; none for what it had last.</param>
    public sealed record Stop(string Window, WindowArguments? Arguments = null);
}
