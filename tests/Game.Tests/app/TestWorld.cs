using World;

namespace Game.Tests;

/// <summary>A world that begins on the same day with the same luck, whenever a test runs: at noon, when everything is open.</summary>
internal static class TestWorld
{
    /// <summary>What all worlds of the tests share, for they only read it.</summary>
    public static WorldContent Content { get; } = WorldContent.FromFolder(ContentFiles.Folder);

    /// <param name="obeys">Whether its web interface takes commands.</param>
    /// <param name="time">Another clock than one that goes on from there.</param>
    public static WorldHost Begin(bool obeys = false, TimeProvider? time = null) =>
        new(Content, obeys: obeys, time: time ?? new TestClock(), random: new Random(1));
}
