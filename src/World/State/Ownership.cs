namespace World;

/// <summary>Two programs that kept things in the same place would undo what the other one keeps.</summary>
public static class Ownership
{
    /// <summary>Keeps others from using a file or folder until the result is disposed or the program has ended.</summary>
    /// <param name="path">Something beside it bears its name; the folder around it is made when missing.</param>
    /// <exception cref="WorldException">Another program has it, or nothing can be kept there.</exception>
    public static IDisposable Take(string path)
    {
        var folder = Path.GetDirectoryName(Path.GetFullPath(path))!;
        try
        {
            Directory.CreateDirectory(folder);

            // On Windows, others may look into it meanwhile, as those do that look for viruses.
            var share = OperatingSystem.IsWindows() ? FileShare.Read : FileShare.None;
            return new FileStream(path + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, share);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new WorldException($"A game that is running already uses {folder}, or nothing can be kept there. "
                + $"Close that game, or choose another folder with --data. ({e.Message})");
        }
    }
}
