using System.Globalization;

namespace Game;

/// <summary>Versions as the web interface counts them: two digits a part, so that 10203 is 1.2.3.</summary>
public static class ClientVersion
{
    /// <returns>0 for a text that is no version.</returns>
    public static long ToNumber(string version)
    {
        var number = 0L;
        foreach (var part in version.Split('.'))
        {
            if (!byte.TryParse(part, CultureInfo.InvariantCulture, out var value))
                return 0;
            number = number * 100 + value;
        }

        return number;
    }

    /// <summary>Empty when the number names no version.</summary>
    public static string ToText(int number) => number switch
    {
        < 1 => "",
        < 100 => $"{number}",
        _ => $"{ToText(number / 100)}.{number % 100}",
    };
}
