/*
 * Indexes a ZIP archive by lower-case path, then unpacks a whole entry per read; reads and closing
 * take turns on one lock.
 */
using System.IO.Compression;

namespace Engine;

/// <summary>A package that was built: one ZIP file.</summary>
internal sealed class ZippedFiles : PackageFiles
{
    private readonly ZipArchive archive;
    private readonly Dictionary<string, ZipArchiveEntry> entries = [];
    private bool isClosed;

    /// <param name="stream">Is closed with these files.</param>
    public ZippedFiles(Stream stream)
    {
        try
        {
            archive = new ZipArchive(stream);
        }
        catch
        {
            // Without an archive to own the stream, nobody else would close it.
            stream.Dispose();
            throw;
        }

        // Of "A.txt" and "a.txt", the first in the archive wins.
        foreach (var entry in archive.Entries)
            entries.TryAdd(entry.FullName.ToLowerInvariant(), entry);
    }

    public override IEnumerable<string> Paths => entries.Keys;

    public override byte[]? Read(string path)
    {
        if (!entries.TryGetValue(path, out var entry))
            return null;
        // Entries share one stream and its position, so simultaneous reads would disturb each
        // other.
        lock (archive)
        {
            // A read after closing gives none instead of throwing.
            if (isClosed)
                return null;
            using var stream = entry.Open();
            var bytes = new byte[entry.Length];
            stream.ReadExactly(bytes);
            return bytes;
        }
    }

    public override void Dispose()
    {
        lock (archive)
        {
            isClosed = true;
            archive.Dispose();
        }
    }
}
