/*
 * Builds sounds and music from their descriptions and measures the samples that come out, since
 * loudness and a clean loop can't be seen in the text. Samples takes a sound out of the sounds
 * package as WAV; a piece of music has a package of its own and is unpacked with QoaReader.
 */
using System.Runtime.InteropServices;
using Engine;

namespace Content.Tests;

public sealed class SoundTests : IDisposable
{
    private readonly ContentFolder content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void QuietAndLoudDescriptionsComeOutEquallyLoud()
    {
        // One tone at level 0.01 stands against two at level 1, so without levelling the peaks
        // would lie about 200 times apart.
        content["sounds/a.txt"] = """
            sound quiet
              tone pitch=A4 length=0.6 hold=0.5 level=0.01
            sound loud
              tone pitch=A4 length=0.6 hold=0.5 level=1
              tone pitch=A4 length=0.6 hold=0.5 level=1
            """;

        Assert.Empty(content.Build());

        var (quiet, loud) = (Samples("quiet.wav"), Samples("loud.wav"));
        Assert.InRange(loud.Max() / (float)quiet.Max(), 0.9f, 1.1f);
        Assert.InRange(loud.Max(), 1000, 30000);
        // The cast matters: Math.Abs of the lowest short throws, as its positive doesn't fit into
        // a short.
        Assert.True(Math.Abs((int)loud[^1]) < 40, "a sound ends in silence");
    }

    [Fact]
    public void MusicGoesOnFromItsEndToItsStartWithoutAStep()
    {
        content["sounds/a.txt"] = """
            voice pad wave=triangle attack=0.05 hold=1 length=0.8
            voice low attack=0.02 hold=1 length=0.6
            music tune tempo=240 room=0.4
              chords "Am F"
              play pad "x---"
              play low "1-1-" octave=2
              tune pad "E5:3 -:1 A4:8 C5:4"
            """;

        Assert.Empty(content.Build());

        var file = content.Read("music/tune", "tune.qoa");
        // Two channels of two seconds each: at tempo 240 a beat lasts a quarter of a second, and
        // two chords of four beats make eight.
        var music = new short[2 * 2 * Recording.Rate];
        // The buffer has room for one sample more, so the count shows that reading without loops
        // stops right at the end.
        Assert.Equal(music.Length, new QoaReader(file).Read(new short[music.Length + 1]));
        var reader = new QoaReader(file);
        // The cut at 12345 is odd and so falls between the two channels of a pair; reading in
        // pieces must not lose its place there.
        reader.Read(music.AsSpan(0, 12345), loops: true);
        reader.Read(music.AsSpan(12345), loops: true);
        var again = new short[music.Length];
        // The reader stands at the end now, so this round begins with the jump back to the start.
        Assert.Equal(again.Length, reader.Read(again, loops: true));
        Assert.Equal(music, again);
        foreach (var channel in (int[])[0, 1])
        {
            var samples = music.Where((_, i) => i % 2 == channel).ToArray();
            Assert.InRange(samples.Max(), 2000, 28000);
            var most = samples.Zip(samples.Skip(1), (a, b) => Math.Abs(a - b)).Max();
            Assert.InRange(most, 0, 3000);
            // The step from the last sample to the first may be no larger than the largest one
            // within the music, or the loop would click.
            Assert.InRange(Math.Abs(samples[0] - samples[^1]), 0, most);
        }
    }

    [Theory]
    [InlineData("tone wave=bell", "there is no wave \"bell\"")]
    [InlineData("tone pitch=H4", "\"H4\" is no pitch")]
    [InlineData("tone loudness=3", "a tone has no attribute \"loudness\"")]
    [InlineData("beep", "\"beep\" is no part of a sound")]
    public void AMistakeIsToldWithItsLine(string line, string mistake)
    {
        content["sounds/a.txt"] = $"sound a\n  {line}";

        Assert.Equal([$"sounds/a.txt(2): error: {mistake}"], content.Build());
    }

    /// <summary>
    /// The samples follow the 44 bytes of the WAV header.
    /// </summary>
    private short[] Samples(string entry) =>
        MemoryMarshal.Cast<byte, short>(content.Read("sounds", entry).AsSpan(44)).ToArray();
}
