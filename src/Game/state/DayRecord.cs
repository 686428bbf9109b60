using System.Globalization;
using Engine;

namespace Game;

/// <summary>Remembers for the player who is signed in whether something was done today.</summary>
internal static class DayRecord
{
    private static string Today => Runtime.Current.Clock.Now.ToString("d", CultureInfo.InvariantCulture);

    /// <param name="file">What the record's name ends with, as <see cref="PlayerFile"/> has it.</param>
    public static bool IsToday(string file) => PlayerFile.Read(file) == Today;

    /// <inheritdoc cref="IsToday"/>
    public static void Write(string file) => PlayerFile.Write(file, Today);
}
