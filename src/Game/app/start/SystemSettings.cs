using System.Globalization;

namespace Game;

/// <summary>The file with what the player has set: music, sounds, quality and whose damage is shown.</summary>
public static class SystemSettings
{
    private static string File => Utils.GetDocumentPath() + "SystemSettings.txt";

    /// <summary>Takes over what the file says; the rest stays as it is.</summary>
    public static void Load()
    {
        if (PlayerFile.ReadAt(File) is not { } text)
            return;
        var parts = text.Replace("\r", "").TrimEnd('\n').Split('|');
        if (parts.Length > 0)
            Global.isMusicOpen = parts[0] == "1";
        if (parts.Length > 1)
            Global.isAudioOpen = parts[1] == "1";
        if (parts.Length > 2 && int.TryParse(parts[2], CultureInfo.InvariantCulture, out var quality) && Enum.IsDefined((GameQuality)quality))
            Global.gameQuality = (GameQuality)quality;
        if (parts.Length > 3)
            Global.isDamageShowOnlyCurrent = parts[3] == "1";
    }

    public static void Save()
    {
        var settings = $"{Digit(Global.isMusicOpen)}|{Digit(Global.isAudioOpen)}|{(int)Global.gameQuality}|{Digit(Global.isDamageShowOnlyCurrent)}";

        // Each start sets what it has just read, and to write is to wait for the disk.
        if (PlayerFile.ReadAt(File) != settings)
            PlayerFile.WriteAt(File, settings);
    }

    private static int Digit(bool on) => on ? 1 : 0;
}
