using System.Globalization;
using Engine;

namespace Content;

/// <summary>Reads pitches: notes such as "A4", "F#3" and "Bb2", or a frequency.</summary>
public static class Pitch
{
    private const string Steps = "C D EF G A B";

    public static float Read(string text, Node at)
    {
        if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var frequency))
            return frequency;
        return text.Length > 1 && Step(text[..^1]) is { } step && char.IsAsciiDigit(text[^1])
            ? Of(step + 12 * (text[^1] - '0' + 1))
            : throw at.Error($"\"{text}\" is no pitch");
    }

    /// <summary>The half tones of a note's name above C.</summary>
    public static int? Step(string name) => name switch
    {
        [var letter and >= 'A' and <= 'G'] => Steps.IndexOf(letter),
        [var letter and >= 'A' and <= 'G', '#'] => Steps.IndexOf(letter) + 1,
        [var letter and >= 'A' and <= 'G', 'b'] => Steps.IndexOf(letter) - 1,
        _ => null,
    };

    /// <summary>The frequency of a key, 69 being A4.</summary>
    public static float Of(float key) => 440 * MathF.Pow(2, (key - 69) / 12);
}
