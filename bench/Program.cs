using Desktop;

namespace Bench;

/// <summary>
/// Runs the benchmarks that are named, or all: <c>dotnet run -c Release --project bench decoding</c>. With <c>--glance</c> each
/// takes an instant and measures nothing; the tests do so, lest one breaks unseen. <c>--cores 2 battle</c> measures as on a
/// machine that has only two.
/// </summary>
public static class Program
{
    /// <summary>What a benchmark is to look at, for those that can choose.</summary>
    private static int[] numbers = [];

    private static readonly Dictionary<string, Action> Benchmarks = new()
    {
        ["decoding"] = Decoding.Run,
        ["units"] = FiftyUnits.Run,
        ["list"] = LongList.Run,
        ["hero"] = HeroPicture.Run,
        ["fights"] = Fights.Run,
        ["heroes"] = HeroBalance.Run,
        ["calendar"] = static () => Calendar.Run(numbers),
        ["stages"] = static () => StageBalance.Run(numbers),
        ["views"] = static () => FightViews.Run(numbers),
        ["maps"] = static () => ScenePictures.Run("map"),
        ["films"] = static () => ScenePictures.Run("film"),
        ["start"] = GameStarts.Run,
        ["battle"] = BusiestStage.Run,
        ["lanes"] = LaneBattle.Run,
        ["memory"] = LongEvening.Run,
        ["patches"] = PatchCosts.Run,
        ["world"] = WorldRequests.Run,
        ["battleground"] = Battlegrounds.Run,
        ["hands"] = static () => HurriedEvenings.Run(numbers)
    };

    public static int Main(string[] names)
    {
        if (names is ["--cores", var cores, .. var others])
            return FewCores.Run(int.Parse(cores), others);
        Heap.KeepSmall();
        numbers = [.. names.Where(static name => int.TryParse(name, out _)).Select(int.Parse)];
        names = [.. names.Where(static name => !int.TryParse(name, out _))];
        Extent.IsGlance = names.Contains("--glance");
        names = [.. names.Except(["--glance"])];
        if (names.FirstOrDefault(name => !Benchmarks.ContainsKey(name)) is { } unknown)
        {
            Console.Error.WriteLine($"There is no benchmark {unknown}, only {string.Join(", ", Benchmarks.Keys)}.");
            return 1;
        }
        foreach (var name in names.Length > 0 ? names : [.. Benchmarks.Keys])
        {
            Console.WriteLine(name);
            Benchmarks[name]();
        }
        return 0;
    }
}
