using Engine;
using Game;
using Game.Tests;

namespace Bench;

/// <summary>Hands that press everything in a strong player's city. Each evening has an order of its own, which its number brings back.</summary>
internal static class HurriedEvenings
{
    private const double Pause = 0.1;

    private static readonly int Presses = Extent.Of(10_000, 20);

    /// <param name="numbers">Where the evenings begin, which then go on until somebody stops them; none for the first one alone.</param>
    public static void Run(int[] numbers)
    {
        var evening = numbers.FirstOrDefault(1);
        do
        {
            Console.WriteLine(Play(evening) is { } finding
                ? $"  evening {evening}, {finding}\n  To see it again: dotnet run -c Release --project bench hands {evening}"
                : $"  evening {evening}: everything went on, for {Presses:N0} presses");
            evening++;
        }
        while (numbers.Length > 0);
    }

    private static string? Play(int evening)
    {
        List<string> errors = [];
        var sink = Log.Sink;
        Log.Sink = line =>
        {
            if (line.StartsWith("error", StringComparison.Ordinal))
                errors.Add(line);
            sink(line);
        };
        try
        {
            using PlayedGame game = new("full", evening);
            errors.Clear();
            HurriedHands hands = new(game.Runtime, evening);
            for (var press = 1; press <= Presses; press++)
            {
                hands.Press();
                game.Runtime.Advance(Pause);
                if (errors.Count > 0 || hands.AreStuck)
                    return $"press {press}: {errors.FirstOrDefault("nothing can be pressed any more")}\n  after {hands.Trail}";
            }

            return null;
        }
        finally
        {
            Log.Sink = sink;
        }
    }
}
