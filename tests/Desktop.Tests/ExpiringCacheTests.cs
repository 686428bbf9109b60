/*
 * Checks that a cache disposes an entry that goes unasked for through many pictures, yet keeps the
 * one that each picture asks for.
 */
namespace Desktop.Tests;

public sealed class ExpiringCacheTests
{
    [Fact]
    public void LetsGoOfWhatIsDrawnNoMore()
    {
        var made = 0;
        var kept = new ExpiringCache<string, Thing>(_ => new Thing(++made));
        var (old, steady) = (kept["old"], kept["steady"]);
        for (var i = 0; i < 2400; i++)
        {
            kept.BeginPicture();
            Assert.Same(steady, kept["steady"]);
        }

        Assert.Equal((true, false), (old.IsGone, steady.IsGone));
        // "old" was made first and "steady" second, so asking for "old" again makes thing 3.
        Assert.Equal(3, kept["old"].Number);
    }

    private sealed class Thing(int number) : IDisposable
    {
        public int Number => number;

        public bool IsGone { get; private set; }

        public void Dispose() => IsGone = true;
    }
}
