using Engine;

namespace Game;

/// <summary>What many parts need for files, small texts and scene objects.</summary>
public static partial class Utils
{
    /// <summary>The folder of everything that the game keeps on this machine, with a slash at its end.</summary>
    public static string GetDocumentPath() => Runtime.Current.Single<DataFolder>().PathOf("Documents") + "/";

    public static byte[] ReadFile(string path) => BusyFiles.Read(path);

    /// <summary>Puts a file in place of the one of that name, whole or not at all.</summary>
    public static void WriteFile(string path, byte[] bytes) => DataFolder.WriteWhole(path, bytes);

    /// <summary>Does nothing where there is no such file.</summary>
    public static void CopyFile(string sourcePath, string destinationPath) =>
        Transfer(sourcePath, () => DataFolder.WriteWhole(destinationPath, ReadFile(sourcePath)));

    /// <inheritdoc cref="CopyFile"/>
    public static void MoveFile(string sourcePath, string destinationPath) => Transfer(sourcePath, () =>
    {
        Directory.CreateDirectory(Path.GetDirectoryName(destinationPath)!);
        BusyFiles.Move(sourcePath, destinationPath);
    });

    private static void Transfer(string sourcePath, Action transfer)
    {
        if (!File.Exists(sourcePath))
            return;
        try
        {
            transfer();
        }
        catch (FileNotFoundException e)
        {
            Log.Error(e.Message);
        }
    }
}
