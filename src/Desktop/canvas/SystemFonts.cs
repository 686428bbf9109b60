/*
 * Searches the machine's font folders and draws a letter from the first listed typeface that
 * yields a shape. Nothing is searched or opened until a letter is asked for: Draw goes through the
 * typefaces already open, then has OpenNext add one more at a time. Opened files stay in memory,
 * so later letters try them first, in the same order.
 */
using System.Text;
using Engine;

namespace Desktop;

/// <summary>Finds letters that the game's own typeface lacks among those of the machine.</summary>
internal sealed class SystemFonts
{
    // Typefaces for many scripts, the best looking first.
    private static readonly string[] wanted =
    [
        "NotoSansCJK-Regular", "NotoSansSC", "NotoSansCJKsc-Regular", "SourceHanSans", "PingFang", "msyh", "YuGothM", "malgun",
        "Hiragino Sans GB", "STHeiti", "simsun", "wqy-microhei", "wqy-zenhei", "DroidSansFallback", "DroidSansFallbackFull", "NotoSans-Regular",
        "NotoSansSymbols2", "seguisym", "Apple Symbols", "DejaVuSans", "Arial Unicode",
    ];

    private readonly Lazy<List<string>> files = new(FindFiles);
    private readonly List<FontFile> open = [];
    private int next;

    /// <summary>Draws a letter with the first typeface that has it.</summary>
    public GlyphShape? Draw(Rune rune, float fontSize, out FontFile? font)
    {
        // OpenNext appends one typeface whenever it returns true, so open[i] exists in either
        // case.
        for (var i = 0; i < open.Count || OpenNext(); i++)
        {
            font = open[i];
            if (font.Draw(rune, (int)MathF.Round(fontSize * font.HeightPerEm)) is { } shape)
                return shape;
        }

        font = null;
        return null;
    }

    private bool OpenNext()
    {
        while (next < files.Value.Count)
        {
            // Moves on before opening, so a file that fails is not tried again for the next
            // letter.
            var file = files.Value[next++];
            // A damaged file can send FontFile's reads past its end, which arrives as an
            // ArgumentException.
            try
            {
                open.Add(new FontFile(file));
                return true;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException or ArgumentException)
            {
                Log.Warning($"{file} can't be used: {e.Message}");
            }
        }

        return false;
    }

    private static List<string> FindFiles()
    {
        string[] folders =
        [
            Environment.GetFolderPath(Environment.SpecialFolder.Fonts), "/usr/share/fonts", "/usr/local/share/fonts",
            "/System/Library/Fonts", "/Library/Fonts",
        ];
        var options = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        var found = folders.Where(Directory.Exists)
            .SelectMany(f => Directory.EnumerateFiles(f, "*.*", options))
            .Where(static f => Path.GetExtension(f).ToLowerInvariant() is ".ttf" or ".ttc" or ".otf")
            .ToLookup(static f => Path.GetFileNameWithoutExtension(f), StringComparer.OrdinalIgnoreCase);
        // The order comes from the wanted names, not the folders; an absent name adds nothing, and
        // of several files with one name only the first found counts.
        return [.. wanted.SelectMany(name => found[name].Take(1))];
    }
}
