using Engine;

namespace Content;

/// <summary>A chord by its usual name: "C", "F#m", "G7", "Dsus", "Am7", "Bbmaj7".</summary>
public sealed class Chord
{
    private readonly int root;
    private readonly int[] steps;

    public Chord(string name, Node at)
    {
        var length = name.Length > 1 && name[1] is '#' or 'b' ? 2 : 1;
        root = Pitch.Step(name[..Math.Min(length, name.Length)]) ?? throw at.Error($"\"{name}\" is no chord");
        steps = name[length..] switch
        {
            "" => [0, 4, 7],
            "m" => [0, 3, 7],
            "7" => [0, 4, 7, 10],
            "m7" => [0, 3, 7, 10],
            "maj7" => [0, 4, 7, 11],
            "sus" => [0, 5, 7],
            "5" => [0, 7],
            "dim" => [0, 3, 6],
            _ => throw at.Error($"\"{name}\" is no chord"),
        };
    }

    /// <summary>The frequency of a tone, the first being the root; those after the last go on an octave higher.</summary>
    public float Tone(int number, int octave) =>
        Pitch.Of(root + steps[number % steps.Length] + 12 * (octave + 1 + number / steps.Length));

    /// <summary>All tones within one octave, so that a row of chords moves by small steps.</summary>
    public IEnumerable<float> Close(int octave) => steps.Select(s => Pitch.Of((root + s + 12) % 12 + 12 * (octave + 1)));
}
