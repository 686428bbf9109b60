using System.Numerics;
using Engine;
using Game;

namespace Bench;

/// <summary>
/// The stage of the first chapter with the most work, played by itself with all that is on the screen, beside a loop that
/// draws the same models standing still.
/// </summary>
internal static class BusiestStage
{
    private const int Stage = 1001010;
    private const int Battles = 10;
    private const int Parts = 8;

    public static void Run()
    {
        // But for the first of them, the code is translated already, as it is where players start the game.
        Print("first battles", [.. Enumerable.Range(0, Extent.Of(Battles)).Select(static _ => BeginOne())]);
        using var game = new PlayedGame(Stage);
        game.Fight(Stage);
        Print("later ones", [.. Enumerable.Range(0, Extent.Of(Battles)).Select(_ => BeginAnother(game))]);

        var (most, units) = (0, 0);
        var ours = new FrameTimes[Extent.Of(Parts)];
        var bare = new FrameTimes[ours.Length];
        for (var i = 0; i < ours.Length; i++)
        {
            // One moment of a battle takes twice as long to draw as another one, so both draw a part in turn.
            ours[i] = FrameTimes.Of(() =>
            {
                game.Draw(Clock.FrameLength);
                (most, units) = (Math.Max(most, game.TriangleCount), Math.Max(units, LiveUnits.Current.Count));
            }, Parts);
            bare[i] = BareModels.Measure(game.Runtime, Parts);
        }

        Console.WriteLine($"  {units} units, at most {most:N0} triangles a picture");
        FrameTimes.Print(FrameTimes.Together(ours), FrameTimes.Together(bare));
    }

    private static (double Answer, double Way) BeginOne()
    {
        using var game = new PlayedGame(Stage);
        return game.Fight(Stage);
    }

    private static (double Answer, double Way) BeginAnother(PlayedGame game)
    {
        game.GoHome();
        return game.Fight(Stage);
    }

    private static void Print(string which, (double Answer, double Way)[] waits)
    {
        var (answer, way) = waits.OrderBy(static wait => wait.Answer + wait.Way).ElementAt(waits.Length / 2);
        Console.WriteLine($"  {answer + way:N2} s from the press to the first picture of {which}, {way:N2} s of them behind the loading bar");
    }
}
