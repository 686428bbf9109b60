using System.Text;
using Engine;

namespace Game;

/// <summary>Small texts that the game keeps on this machine for one account on one server.</summary>
public static class PlayerFile
{
    /// <summary>The text, or none where nothing was kept or nobody is signed in.</summary>
    /// <param name="name">What the file's name ends with, such as "_GuideData.txt".</param>
    public static string? Read(string name)
    {
        if (PathOf(name) is not { } path || !File.Exists(path))
            return null;
        try
        {
            return Encoding.UTF8.GetString(Utils.ReadFile(path));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} could not be read: {e.Message}");
            return null;
        }
    }

    /// <inheritdoc cref="Read"/>
    public static void Write(string name, string text)
    {
        if (PathOf(name) is not { } path)
            return;
        try
        {
            Utils.WriteFile(path, Encoding.UTF8.GetBytes(text));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} could not be written: {e.Message}");
        }
    }

    private static string? PathOf(string name) => Global.GuideKey.Length == 0 ? null : Utils.GetDocumentPath() + DataFolder.NameFor(Global.GuideKey) + name;
}
