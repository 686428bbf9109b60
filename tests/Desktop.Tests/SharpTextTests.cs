/*
 * Checks that the corners of drawn letters fall on whole pixels, even where the drawing area is
 * not an exact multiple of the canvas. The test starts this assembly as a program on a virtual
 * screen, and Draw does the work there. For each window size it draws one label, has the artist
 * retell the corners it drew, and converts them from canvas units to pixels.
 */
using System.Numerics;
using Engine;

namespace Desktop.Tests;

public sealed class SharpTextTests
{
    /// <summary>Windows whose drawing area can't be quite 16:9, as its sides are whole.</summary>
    private static readonly (int Width, int Height)[] windows = [(1920, 1009), (1366, 705), (620, 900)];

    [WindowFact]
    public void LettersStandOnWholePixelsInEveryWindow()
    {
        using VirtualScreen screen = new() { Program = Program.File };
        Assert.Equal((0, ""), screen.Run(nameof(SharpTextTests)));
    }

    internal static void Draw()
    {
        using var window = new GameWindow("text", 640, 360);
        using var runtime = new Runtime(new RuntimeOptions { FailFast = true });
        using var artist = new Artist();
        var words = new SceneObject("words", CanvasRoot.Current.Object) { LocalPosition = new Vector3(400, 100, 0) }
            .Add(new Label { Text = "Each attack takes an attempt.", FontSize = 20 });
        words.Rect.Size = new Vector2(400, 40);
        runtime.Advance();
        foreach (var (width, height) in windows)
        {
            // Only the area changes between rounds; the real window keeps its 640 by 360.
            var area = GameWindow.Fit(width, height);
            window.BeginPicture();
            artist.Draw(runtime, runtime.Clock.DrawnTime(0), area, static () => { });
            List<Vector2> places = [];
            artist.RetellWindows((_, corners) =>
            {
                // The canvas has its origin in the middle: dividing by its size gives -0.5 to 0.5,
                // adding a half gives 0 to 1, and the area's size makes pixels of that. A corner
                // at x = 0 thus lands at half the width.
                foreach (var corner in corners)
                    places.Add((new Vector2(corner.Position.X / Screen.CanvasWidth, corner.Position.Y / Screen.CanvasHeight) + new Vector2(0.5f)) * new Vector2(area.Width, area.Height));
            });
            window.EndPicture();
            // The check below would pass on an empty list, so there must be corners at all.
            Assert.NotEmpty(places);
            Assert.All(places, static place => Assert.InRange(Vector2.Distance(place, Vector2.Round(place)), 0, 0.01f));
        }
    }
}
