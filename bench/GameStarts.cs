using System.Diagnostics;
using Engine;
using Game;

namespace Bench;

/// <summary>How long a player waits from the start of the built game to the page where he signs in.</summary>
internal static class GameStarts
{
    private const int Runs = 10;
    private static readonly TimeSpan timeout = TimeSpan.FromSeconds(60);

    /// <summary>As ./play has built it, or else as it was built last.</summary>
    private static readonly string program = new[] { Path.Combine(BuiltContent.Source, "../src/Desktop/bin/Played"), Path.Combine(BuiltContent.Here.Folder, "..") }
        .Select(static folder => Path.GetFullPath(Path.Combine(folder, "vesmar.dll"))).First(File.Exists);

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("vesmar-starts").FullName;
        DataFolder.WriteWhole(Path.Combine(folder, "player", "Documents", "TermsofService.txt"), []);
        var starts = Enumerable.Range(0, Extent.Of(Runs)).Select(_ => Start(folder)).ToArray();
        Directory.Delete(folder, recursive: true);
        Console.WriteLine($"  {Median(starts.Select(static start => start.Wait)):N2} s to the sign-in page, {Median(starts.Select(static start => start.Work)):N2} s of work");
    }

    private static (double Wait, double Work) Start(string folder)
    {
        var log = Path.Combine(folder, "log.txt");
        File.Delete(log);
        var start = Stopwatch.GetTimestamp();

        // Whoever waits for a picture goes past the opening film.
        using var game = Process.Start("dotnet", [program, "--data", folder, "--capture", Path.Combine(folder, "never.png"), "--after", "1000"])!;
        while (!File.Exists(log) || !File.ReadAllText(log).Contains(SignIn.ReadyNote))
        {
            if (game.HasExited || Stopwatch.GetElapsedTime(start) > timeout)
                throw new InvalidOperationException("The game doesn't come to its sign-in page.");
            Thread.Sleep(1);
        }

        var result = (Stopwatch.GetElapsedTime(start).TotalSeconds, game.TotalProcessorTime.TotalSeconds);
        game.Kill();
        game.WaitForExit();
        return result;
    }

    private static double Median(IEnumerable<double> numbers) => numbers.Order().ElementAt(numbers.Count() / 2);
}
