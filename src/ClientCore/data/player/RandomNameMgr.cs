namespace ClientCore;

/// <summary>Makes up names for new players, each of a first and a second part.</summary>
public sealed class RandomNameMgr
{
#pragma warning disable RS0030 // All games of a program share these names, and only this source may be shared.
    private static readonly Lazy<RandomNameMgr> m_self = new(() => new RandomNameMgr(Random.Shared));
#pragma warning restore RS0030

    private readonly Random random;
    private readonly List<string> mNamePart0 = [];
    private readonly List<string> mNamePart1 = [];

    /// <summary>Starts with the parts that come with the program.</summary>
    public RandomNameMgr(Random random)
    {
        this.random = random;
        LoadConfig(ReadResource("settings/namepart0"), 0);
        LoadConfig(ReadResource("settings/namepart1"), 1);
    }

    public static RandomNameMgr Instance => m_self.Value;

    /// <summary>Adds parts, one a line: first parts when <paramref name="part"/> is 0, else second parts.</summary>
    public void LoadConfig(string text, int part)
    {
        var lines = text.Replace("\r", "").Replace("\"", "").Split('\n');
        if (part == 0)
            LoadNamePart0(lines);
        else
            LoadNamePart1(lines);
    }

    public void LoadNamePart0(IEnumerable<string> lines) => mNamePart0.AddRange(lines);

    public void LoadNamePart1(IEnumerable<string> lines) => mNamePart1.AddRange(lines);

    public int GetRandom(int start, int end) => random.Next(start, end);

    public string RandomName() => Pick(mNamePart0) + Pick(mNamePart1);

    private static string ReadResource(string name)
    {
        using var stream = typeof(RandomNameMgr).Assembly.GetManifestResourceStream(name)
            ?? throw new InvalidOperationException($"The resource {name} is missing.");
        using StreamReader reader = new(stream);
        return reader.ReadToEnd().TrimEnd();
    }

    private string Pick(List<string> parts) => parts.Count == 0 ? "" : parts[GetRandom(0, parts.Count)];
}
