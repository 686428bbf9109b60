using ClientCore;

namespace Content;

/// <summary>The package of the game tables travels in a frame of its own; all others are plain ZIP files.</summary>
public static class SettingsFrame
{
    private const string Settings = "settings";

    public static byte[] Around(string name, byte[] package) => name == Settings ? SettingsPackage.Wrap(package) : package;
}
