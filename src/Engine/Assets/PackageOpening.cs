namespace Engine;

/// <summary>What was opened for one load: the package and those that it needs, but for the ones that were open.</summary>
internal sealed class PackageOpening : IDisposable
{
    public List<(string Name, PackageFiles Files, IReadOnlyList<string> Needs)> Opened { get; } = [];

    /// <summary>Runs beside the game.</summary>
    /// <exception cref="FileNotFoundException">One of the packages is in none of the folders.</exception>
    public static PackageOpening Of(string name, PackagePlaces places, IReadOnlySet<string> open)
    {
        var opening = new PackageOpening();
        try
        {
            var wanted = new Queue<string>([name]);
            var seen = new HashSet<string>(open);
            while (wanted.TryDequeue(out var next))
            {
                if (!seen.Add(next))
                    continue;
                var files = places.Open(next) ??
                    throw new FileNotFoundException(next == name ? $"There is no package {name}." : $"The package {name} needs {next}, which there is not.");
                opening.Opened.Add((next, files, []));
                var needs = Package.NeedsOf(files, next);
                opening.Opened[^1] = (next, files, needs);
                foreach (var need in needs)
                    wanted.Enqueue(need);
            }

            return opening;
        }
        catch
        {
            opening.Dispose();
            throw;
        }
    }

    public void Dispose()
    {
        foreach (var (_, files, _) in Opened)
            files.Dispose();
    }
}
