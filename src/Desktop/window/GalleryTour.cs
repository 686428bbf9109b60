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

    public GalleryTour(GameWindow window, Gallery gallery, Exhibit first)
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
        var input = Runtime.Current.Single<Input>();
        steps = input.WasPressed(Key.Right) ? 1 : input.WasPressed(Key.Left) ? -1 : steps;
    }
}
