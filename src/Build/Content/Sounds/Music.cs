/*
 * Turns one music node into a recording that is exactly as long as its bars. The constructor reads
 * all chords and the tempo first, since they set the length; only then does Play mix the other
 * lines into the shared recording, one after another. Patterns go bar by bar through PlayBar and
 * follow the chords, while a tune runs through PlayTune once and brings its own pitches. Faulty
 * lines end the whole piece with an error that names the node.
 */
using System.Globalization;
using Engine;

namespace Content;

/// <summary>
/// Plays a piece that loops. "chords" names one chord a bar. Each "play" line gives a voice a pattern that fills a bar
/// evenly: a digit is that tone of the chord, "x" the whole chord, "-" holds on, "." rests. A "tune" line has notes of
/// its own, as in "E5:2 G5 -:2", counted in eighths. A "beat" line strikes a voice at its own pitch, "X" harder than "x".
/// </summary>
public sealed class Music
{
    private readonly Node piece;
    private readonly IReadOnlyDictionary<string, Voice> voices;
    private readonly List<Chord> chords;
    private readonly float bar;
    private readonly Recording recording;

    private Music(Node piece, IReadOnlyDictionary<string, Voice> voices)
    {
        this.piece = piece;
        this.voices = voices;
        // Several "chords" lines are joined in order. A "|" only separates words, so "C | G Am"
        // makes three bars.
        chords = [.. piece.All("chords").SelectMany(c => Words(c.Name).Select(name => new Chord(name, c)))];
        if (chords.Count == 0)
            throw piece.Error("music needs chords");
        // Seconds for one bar: tempo 120 with 4 beats gives 60 / 120 * 4 = 2.
        bar = 60 / piece.Float("tempo", 100) * piece.Int("beats", 4);
        recording = new Recording((int)(bar * chords.Count * Recording.Rate));
    }

    public static Recording Play(Node piece, IReadOnlyDictionary<string, Voice> voices)
    {
        var music = new Music(piece, voices);
        foreach (var line in piece.Children)
            music.Play(line);
        return music.recording;
    }

    private static string[] Words(string text) => text.Split([' ', '|'], StringSplitOptions.RemoveEmptyEntries);

    private void Play(Node line)
    {
        if (line.Kind == "chords")
            return;
        var voice = voices.GetValueOrDefault(line.Name) ?? throw line.Error($"there is no voice \"{line.Name}\"");
        var score = line.Values.ElementAtOrDefault(1) ?? throw line.Error("there is nothing to play");
        switch (line.Kind)
        {
            case "tune":
                PlayTune(line, voice, score);
                break;
            case "play" or "beat":
                // Spaces are removed first, because the number of signs left decides how long each
                // one lasts.
                foreach (var number in Bars(line))
                    PlayBar(line, voice, score.Replace(" ", ""), number);
                break;
            default:
                throw line.Error($"\"{line.Kind}\" is no part of music");
        }
    }

    /// <summary>The bars of "bars=5-8,13", all by default.</summary>
    private IEnumerable<int> Bars(Node line)
    {
        if (line["bars"] is not { } text)
            return Enumerable.Range(0, chords.Count);
        // Bars count from 1 in the text and from 0 in the code: "5-8,13" gives 4, 5, 6, 7 and 12.
        // A single number is both the first and the last end of its part.
        return text.Split(',').SelectMany(part =>
        {
            var ends = part.Split('-').Select(e => int.TryParse(e, out var n) && n > 0 && n <= chords.Count
                ? n : throw line.Error($"there is no bar \"{e}\"")).ToList();
            return Enumerable.Range(ends[0] - 1, ends[^1] - ends[0] + 1);
        });
    }

    private void PlayBar(Node line, Voice voice, string pattern, int number)
    {
        var chord = chords[number];
        var octave = line.Int("octave", 4);
        var step = bar / pattern.Length;
        for (var i = 0; i < pattern.Length; i++)
        {
            var sign = pattern[i];
            // A "-" that gets here is one to pass over: its note has already counted it below, or
            // it follows a rest or opens the bar, where there is nothing to hold.
            if (sign is '.' or '-')
                continue;
            // In "1--." the first sign is held for 3 of 4 steps. Holding stops at the end of the
            // bar.
            var held = 1;
            while (i + held < pattern.Length && pattern[i + held] == '-')
                held++;
            var time = number * bar + i * step;
            var strength = line.Float("level", 1) * (sign == 'X' || i == 0 ? 1 : 0.82f);
            // The seed depends on the place alone, so the same piece hands its voices the same
            // seeds in every build.
            var seed = number * 64 + i + 1;
            if (line.Kind == "beat")
                voice.Play(recording, time, strength: strength, seed: seed);
            else if (sign is 'x' or 'X')
                foreach (var tone in chord.Close(octave))
                    voice.Play(recording, time, tone, held * step, strength * 0.6f, seed++);
            else if (char.IsAsciiDigit(sign) && sign > '0')
                voice.Play(recording, time, chord.Tone(sign - '1', octave), held * step, strength, seed);
            else
                throw line.Error($"\"{sign}\" can't be played");
        }
    }

    private void PlayTune(Node line, Voice voice, string notes)
    {
        var eighth = bar / piece.Int("beats", 4) / 2;
        // Only the first bar named counts, as the place where the tune starts.
        foreach (var first in Bars(line).Take(1))
        {
            var time = first * bar;
            foreach (var word in Words(notes))
            {
                var parts = word.Split(':');
                var length = eighth * (parts.Length == 1 ? 1
                    : float.TryParse(parts[1], NumberStyles.Float, CultureInfo.InvariantCulture, out var count) ? count
                    : throw line.Error($"\"{word}\" is no note"));
                // Here "-" is a rest that just moves the time on. Notes sound for 92% of their
                // length, which leaves a gap before the next.
                if (parts[0] != "-")
                    voice.Play(recording, time, Pitch.Read(parts[0], line), length * 0.92f, line.Float("level", 1), (int)(time * 100) + 1);
                time += length;
            }

            // The small allowance covers the recording's length being cut to whole samples and the
            // rounding in the summed times.
            if (time > recording.Length / (float)Recording.Rate + 0.01f)
                throw line.Error("this tune is longer than the music");
        }
    }
}
