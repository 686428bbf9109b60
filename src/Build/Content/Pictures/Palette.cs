/*
 * Holds colours by name and works out colour texts. PictureBook adds colours in reading order, and
 * Add runs the text through Read, so a colour may build on those added before it. Digest goes into
 * the description of a picture's layers, which ties pictures to the whole palette.
 */
using System.Globalization;
using Engine;
using SkiaSharp;

namespace Content;

/// <summary>
/// The named colours of all drawing rules. A colour is written as a name or as six or eight digits, followed by any
/// of "+0.2" (towards white), "-0.2" (towards black) and "/0.5" (see-through).
/// </summary>
public sealed class Palette
{
    private readonly Dictionary<string, SKColor> named = [];

    /// <summary>Changes when any colour does.</summary>
    public string Digest => string.Concat(named.Select(c => $"{c.Key}{c.Value}"));

    /// <summary>
    /// A later colour of the same name replaces the earlier one, but colours already derived from
    /// that keep their values.
    /// </summary>
    public void Add(Node color) => named[color.Name] = Read(color.Values.ElementAtOrDefault(1) ?? "", color);

    public SKColor Read(string text, Node at)
    {
        var end = text.AsSpan().IndexOfAny("+-/");
        var name = end < 0 ? text : text[..end];
        if (!named.TryGetValue(name, out var color))
        {
            if (!Color.TryParse(name, out var digits))
                throw at.Error($"there is no colour \"{name}\"");
            color = (SKColor)new SKColorF(digits.R, digits.G, digits.B, digits.A);
        }

        // Steps apply from left to right, and "end" is the index of the next sign or -1. With
        // 200,100,50 as the named colour, "+0.2/0.5" gives 211,131,91 and then alpha 127, as casts
        // drop the fraction.
        while (end >= 0)
        {
            var sign = text[end];
            var start = end + 1;
            var next = text.AsSpan(start).IndexOfAny("+-/");
            end = next < 0 ? -1 : start + next;
            if (!float.TryParse(end < 0 ? text.AsSpan(start) : text.AsSpan(start, end - start), NumberStyles.Float, CultureInfo.InvariantCulture, out var share))
                throw at.Error($"\"{text}\" is no colour");
            color = sign switch
            {
                '+' => Mix(color, SKColors.White, share),
                '-' => Mix(color, SKColors.Black, share),
                _ => color.WithAlpha((byte)(color.Alpha * share)),
            };
        }

        return color;
    }

    /// <summary>
    /// Shares from 0 to 1 keep the channels within a byte; alpha stays as it was.
    /// </summary>
    private static SKColor Mix(SKColor from, SKColor to, float share) => new(
        (byte)(from.Red + (to.Red - from.Red) * share),
        (byte)(from.Green + (to.Green - from.Green) * share),
        (byte)(from.Blue + (to.Blue - from.Blue) * share),
        from.Alpha);
}
