namespace Engine;

/// <summary>
/// What Windows refuses to do with a file while another program looks into it. Those that look for viruses open each new
/// file at once, and are soon done with it.
/// </summary>
public static class BusyFiles
{
    private const int MostTries = 20;

    private static readonly TimeSpan pause = TimeSpan.FromSeconds(0.025);

    public static byte[] Read(string path)
    {
        byte[] contents = [];
        Insist(() => contents = File.ReadAllBytes(path));
        return contents;
    }

    /// <summary>Puts a file in place of the one of that name.</summary>
    public static void Move(string from, string to) => Insist(() => File.Move(from, to, overwrite: true));

    public static void Delete(string path) => Insist(() => File.Delete(path));

    /// <summary>Tries again as long as somebody else may be the reason why it fails.</summary>
    public static void Insist(Action work, int tries, TimeSpan pause)
    {
        for (var left = tries; ; left--)
        {
            try
            {
                work();
                return;
            }
            catch (Exception e) when (left > 1 && MayPass(e))
            {
                Thread.Sleep(pause);
            }
        }
    }

    /// <summary>What is missing doesn't come by waiting.</summary>
    private static bool MayPass(Exception e) => e is UnauthorizedAccessException or (IOException and not (FileNotFoundException or DirectoryNotFoundException));

    private static void Insist(Action work) => Insist(work, OperatingSystem.IsWindows() ? MostTries : 1, pause);
}
