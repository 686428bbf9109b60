using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>
/// The folder for everything that the game keeps on this machine. A file is written whole or not at all: whoever
/// reads it, also after a crash, finds the old or the new contents.
/// </summary>
public sealed class DataFolder : IDisposable
{
    private const int LongestName = 120;

    private static readonly HashSet<string> reserved = new(StringComparer.OrdinalIgnoreCase)
    {
        "con", "prn", "aux", "nul", "com1", "com2", "com3", "com4", "com5", "com6", "com7", "com8", "com9",
        "lpt1", "lpt2", "lpt3", "lpt4", "lpt5", "lpt6", "lpt7", "lpt8", "lpt9",
    };

    private readonly bool isPassing;

    public DataFolder()
    {
        isPassing = Runtime.Current.Options.DataFolder is null;
        Root = Path.TrimEndingDirectorySeparator(
            Path.GetFullPath(Runtime.Current.Options.DataFolder ?? Directory.CreateTempSubdirectory("game").FullName));
    }

    /// <summary>Where the folder is.</summary>
    public string Root { get; }

    /// <summary>The contents of a file, or none where there is no such file.</summary>
    public byte[]? Read(string file)
    {
        try
        {
            return BusyFiles.Read(PathOf(file));
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
    }

    /// <inheritdoc cref="Read"/>
    public string? ReadText(string file) => Read(file) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    /// <summary>The JSON object in a file; an empty one where there is no such file.</summary>
    /// <exception cref="IOException">It is damaged, or can't be read now. Whoever writes the file then ends what it holds.</exception>
    public Json ReadObject(string file) =>
        ReadText(file) is not { } text ? Json.Object()
        : Json.Parse(text) is { IsObject: true } read ? read
        : throw new IOException($"{PathOf(file)} is damaged.");

    /// <summary>Puts a file in place of the one of that name, with all folders above it.</summary>
    public void Write(string file, ReadOnlySpan<byte> contents) => WriteWhole(PathOf(file), contents);

    /// <inheritdoc cref="Write(string, ReadOnlySpan{byte})"/>
    public void Write(string file, string text) => Write(file, Encoding.UTF8.GetBytes(text));

    public bool Has(string file) => File.Exists(PathOf(file));

    /// <summary>Removes a file if it is there.</summary>
    public void Delete(string file)
    {
        if (Has(file))
            BusyFiles.Delete(PathOf(file));
    }

    /// <summary>Where a file of this folder is.</summary>
    /// <exception cref="ArgumentException">The name leads out of the folder.</exception>
    public string PathOf(string file)
    {
        var path = Path.GetFullPath(Path.Combine(Root, file));
        return path.StartsWith(Root + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? path
            : throw new ArgumentException($"\"{file}\" leads out of the data folder.");
    }

    /// <summary>
    /// A file name for any text that a player typed or a server sent, the same one each time. Letters, digits,
    /// "-", "_", ".", "&amp;" and spaces stay as they are.
    /// </summary>
    public static string NameFor(string text)
    {
        var name = new StringBuilder();
        foreach (var unit in Encoding.UTF8.GetBytes(text))
        {
            if (char.IsAsciiLetterOrDigit((char)unit) || unit is (byte)'-' or (byte)'_' or (byte)'.' or (byte)'&' or (byte)' ')
                name.Append((char)unit);
            else
                name.Append(CultureInfo.InvariantCulture, $"%{unit:X2}");
        }

        if (name.Length > LongestName)
            name.Remove(LongestName, name.Length - LongestName).Append('%').Append(Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..16]);
        if (name.Length == 0)
            return "%";

        // A dot or a space at either end and the names of devices mean something to some systems.
        var isSpecial = name[0] is '.' or ' ' || reserved.Contains(name.ToString().Split('.')[0]);
        if (name[^1] is var end and ('.' or ' '))
        {
            name.Length--;
            name.Append(CultureInfo.InvariantCulture, $"%{(int)end:X2}");
        }

        return isSpecial ? "%" + name : name.ToString();
    }

    /// <summary>Writes a file anywhere in the same way.</summary>
    /// <param name="mode">Who may do what with it, where the system knows that.</param>
    public static void WriteWhole(string path, ReadOnlySpan<byte> contents, UnixFileMode? mode = null)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var partial = $"{path}.{Guid.NewGuid():N}.part";
        try
        {
            var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
            if (mode is not null && !OperatingSystem.IsWindows())
                options.UnixCreateMode = mode;
            using (var stream = new FileStream(partial, options))
            {
                stream.Write(contents);
                stream.Flush(flushToDisk: true);
            }

            BusyFiles.Move(partial, path);
        }
        catch
        {
            File.Delete(partial);
            throw;
        }
    }

    /// <summary>Removes the folder when it was made for this runtime alone.</summary>
    public void Dispose()
    {
        if (isPassing && Directory.Exists(Root))
            Directory.Delete(Root, true);
    }
}
