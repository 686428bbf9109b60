using Engine;
using Game;

namespace Desktop;

/// <summary>Shows one exhibit after the other, each in a runtime of its own. The left and right keys step.</summary>
internal sealed class GalleryTour : IProgramme
{
    private readonly GameWindow window;
    private readonly IReadOnlyList<Exhibit> exhibits;
    private int number;
    private int steps;
    private Session session;

    /// <summary>Finds what to begin with, before there is a window. Without a name, all that there is is listed.</summary>
    public static Func<GameWindow, IProgramme> Prepare(string? exhibit)
    {
        var gallery = new Gallery(GalleryContent.Here);
        if (exhibit is null)
        {
            foreach (var any in gallery.Exhibits)
                Console.WriteLine(any);
        }

        var first = exhibit is not null
            ? gallery.Find(exhibit) ?? throw new StartException($"The gallery has no \"{exhibit}\". Without a name it lists all that it has.")
            : gallery.Exhibits.FirstOrDefault() ?? throw new StartException("The content beside this program is missing.");
        return window => new GalleryTour(window, gallery, first);
    }

    private GalleryTour(GameWindow window, Gallery gallery, Exhibit first)
    {
        this.window = window;
        exhibits = gallery.Exhibits;
        number = exhibits.ToList().IndexOf(first);
        session = Open();
    }

    public Session Current
    {
        get
        {
            if (steps == 0)
                return session;
            session.Dispose();
            number = (number + steps + exhibits.Count) % exhibits.Count;
            steps = 0;
            return session = Open();
        }
    }

    public void Dispose() => session.Dispose();

    private Session Open()
    {
        var exhibit = exhibits[number];
        window.Title = $"Vesmar · {exhibit}";
        return new Session(window, () =>
        {
            exhibit.Show();
            Runtime.Current.FrameSettled += ReadKeys;
        });
    }

    private void ReadKeys()
    {
        // A field that is written in takes what is pressed, and leaves what is held. The next session begins with no key held.
        var input = Runtime.Current.Single<Input>();
        steps = IsDown(Key.Right) ? 1 : IsDown(Key.Left) ? -1 : steps;

        bool IsDown(Key key) => input.IsHeld(key) || input.WasPressedOrRepeated(key);
    }
}
