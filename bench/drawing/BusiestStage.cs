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

    public static void Run()
    {
        using var game = new PlayedGame(Stage);
        var (answer, way) = game.Fight(Stage);
        Console.WriteLine($"  {answer + way:N2} s from the press to the first picture of the battle, {way:N2} s of them behind the loading bar");

        var (most, units) = (0, 0);
        var ours = FrameTimes.Of(() =>
        {
            game.Draw(Clock.FrameLength);
            (most, units) = (Math.Max(most, game.TriangleCount), Math.Max(units, LiveUnits.Current.Count));
        });
        Console.WriteLine($"  {units} units, at most {most:N0} triangles a picture");
        FrameTimes.Print(ours, BareModels.Measure(game.Runtime));
    }
}
