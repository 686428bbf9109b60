using System.Globalization;

namespace Engine;

/// <summary>Numbers as players read them, the same on every machine.</summary>
public static class NumberText
{
    /// <summary>Up to seven digits that count and no zeros at the end: 120 gives "120", 2.5 gives "2.5".</summary>
    public static string ToText(this float number) => number.ToString("G7", CultureInfo.InvariantCulture);
}
