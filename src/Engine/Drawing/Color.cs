using System.Globalization;

namespace Engine;

/// <summary>A colour with its opacity, each part from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(1, 1, 1, 0);

    private static readonly Dictionary<string, string> names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = "ffffff",
        ["silver"] = "c0c0c0",
        ["grey"] = "808080",
        ["gray"] = "808080",
        ["black"] = "000000",
        ["red"] = "ff0000",
        ["maroon"] = "800000",
        ["brown"] = "a52a2a",
        ["orange"] = "ffa500",
        ["yellow"] = "ffff00",
        ["olive"] = "808000",
        ["lime"] = "00ff00",
        ["green"] = "008000",
        ["teal"] = "008080",
        ["cyan"] = "00ffff",
        ["aqua"] = "00ffff",
        ["lightblue"] = "add8e6",
        ["blue"] = "0000ff",
        ["darkblue"] = "0000a0",
        ["navy"] = "000080",
        ["purple"] = "800080",
        ["magenta"] = "ff00ff",
        ["fuchsia"] = "ff00ff",
    };

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>How bright it looks, from 0 to 1.</summary>
    public float Brightness => 0.3f * R + 0.59f * G + 0.11f * B;

    /// <summary>The same brightness without a hue.</summary>
    public Color ToGrey() => new(Brightness, Brightness, Brightness, A);

    /// <summary>The same hue at least so bright: first as strong as it can be, then with as much white as it still takes.</summary>
    public Color Lighten(float least)
    {
        if (Brightness >= least)
            return this;
        var strongest = Math.Max(R, Math.Max(G, B));
        var gain = strongest > 0 ? Math.Min(1 / strongest, least / Brightness) : 1;
        Color strong = new(R * gain, G * gain, B * gain, A);
        return strong.Brightness >= least ? strong : Between(strong, White, (least - strong.Brightness) / (1 - strong.Brightness)).WithAlpha(A);
    }

    public static Color Between(Color from, Color to, float share) => new(
        from.R + (to.R - from.R) * share,
        from.G + (to.G - from.G) * share,
        from.B + (to.B - from.B) * share,
        from.A + (to.A - from.A) * share);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>Reads six or eight hexadecimal digits, with or without a leading "#", or a common name, in any case.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        if (names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out var digits))
            text = digits;
        text = text.TrimStart('#');
        color = White;
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var bits))
            return false;
        if (text.Length == 6)
            bits = bits << 8 | 0xff;
        color = new Color((bits >> 24) / 255f, (bits >> 16 & 0xff) / 255f, (bits >> 8 & 0xff) / 255f, (bits & 0xff) / 255f);
        return true;
    }
}
