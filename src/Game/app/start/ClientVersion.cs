using System.Globalization;

namespace Game;

/// <summary>Versions as the web interface counts them: two digits a part, so that 10203 is 1.2.3.</summary>
public static class ClientVersion
{
    public static int ToNumber(string version)
    {
        var number = 0;
        foreach (var part in version.Split('.'))
            number = number * 100 + int.Parse(part, CultureInfo.InvariantCulture);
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
