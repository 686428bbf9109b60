using System.Text;
using Engine;

namespace Game;

/// <summary>Small texts that the game keeps on this machine for one account on one server.</summary>
public static class PlayerFile
{
    /// <summary>The text, or none where nothing was kept or nobody is signed in.</summary>
    /// <param name="name">What the file's name ends with, such as "_GuideData.txt".</param>
    public static string? Read(string name) => PathOf(name) is { } path ? ReadAt(path) : null;

    /// <inheritdoc cref="Read"/>
    public static void Write(string name, string text)
    {
        if (PathOf(name) is { } path)
            WriteAt(path, text);
    }

    /// <summary>Deletes all that was kept for the account on the server.</summary>
    public static void ForgetAll()
    {
        if (PathOf("_") is not { } start || !Directory.Exists(Utils.GetDocumentPath()))
            return;
        try
        {
            foreach (var file in Directory.GetFiles(Utils.GetDocumentPath(), Path.GetFileName(start) + "*"))
                BusyFiles.Delete(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"What {start} begins could not be deleted: {e.Message}");
        }
    }

    /// <summary>The text of a file that is named in its own way, or none where there is no such file.</summary>
    internal static string? ReadAt(string path)
    {
        if (!File.Exists(path))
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

    /// <summary>Keeps a text in a file that is named in its own way.</summary>
    internal static void WriteAt(string path, string text)
    {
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
