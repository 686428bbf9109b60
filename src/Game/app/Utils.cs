using Engine;

namespace Game;

/// <summary>Files, small texts and scene objects.</summary>
public static class Utils
{
    /// <summary>The folder of all local files, with a slash at its end.</summary>
    public static string GetDocumentPath() => Runtime.Current.Single<DataFolder>().PathOf("Documents") + "/";

    public static byte[] ReadFile(string path) => File.ReadAllBytes(path);

    /// <summary>Puts a file in place of the one of that name, whole or not at all.</summary>
    public static void WriteFile(string path, byte[] bytes) => DataFolder.WriteWhole(path, bytes);
}
