/*
 * Gives each top-level film its own exhibit, which opens the content and libraries before the film
 * starts, and appends one window exhibit that runs the splash film through a UGUI_VideoRawImage on
 * a canvas.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>All films, over and over again, and one in a window.</summary>
public sealed class FilmExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) => content.List("films", "")
        .Where(static name => !name.Contains('/') && name != "styles")
        .Select(name => new Exhibit("film", name, () =>
        {
            GameContent.Open(content.Folder);
            GameContent.ReadLibraries();
            Play(name);
        }))
        .Append(LiveWindow.Exhibit("Film in a picture", static () =>
        {
            var screen = new SceneObject("screen", CanvasRoot.Current.Object).Add(new Image());
            screen.Object.Add<Canvas>();
            screen.Rect.Size = new Vector2(800, 450);
            screen.Object.Add(new MoviePlayer { movie = "splash" });
            screen.Object.Add<UGUI_VideoRawImage>();
        }));

    private static void Play(string name)
    {
        if (Film.Begin(name) is { } film)
        {
            // Destroys the finished film's object first, then begins the same name anew, so the
            // chain goes on until Film.Begin returns null.
            film.Ended += () =>
            {
                film.Object.Destroy();
                Play(name);
            };
        }
    }
}
