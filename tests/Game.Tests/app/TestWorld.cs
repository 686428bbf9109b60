using World;

namespace Game.Tests;

/// <summary>A world that begins on the same day with the same luck, whenever a test runs: at noon, when everything is open.</summary>
internal static class TestWorld
{
    private static readonly WorldContent content = WorldContent.FromFolder(ContentFiles.Folder);

    public static WorldHost Begin(bool obeys = false) => new(content, obeys: obeys, clock: new TestClock(), random: new Random(1));
}
