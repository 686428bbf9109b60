using System.Globalization;
using System.Text;

namespace Game;

/// <summary>A number that is remembered together with the version of the game that it was written by.</summary>
internal sealed record InstalledVersion(int Number, string Client)
{
    /// <returns>None when there is no such file.</returns>
    public static InstalledVersion? Read(string file)
    {
        if (!File.Exists(file))
            return null;
        return Encoding.UTF8.GetString(Utils.ReadFile(file)).Split('|') is [var text, var client]
            && int.TryParse(text, CultureInfo.InvariantCulture, out var number)
            ? new InstalledVersion(number, client)
            : new InstalledVersion(0, "");
    }

    public void Write(string file) => Utils.WriteFile(file, Encoding.UTF8.GetBytes($"{Number}|{Client}"));
}
