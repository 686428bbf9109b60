/*
 * Groups entries into packages and writes only those whose digest differs from the one noted in
 * the state file, or whose own file is gone. Packages that no longer have entries are deleted. The
 * state file is written last, so a run that breaks off before then leaves the old notes, and the
 * next run writes the changed packages again.
 */
using System.IO.Compression;
using System.Text;

namespace Content;

/// <summary>Writes packages, leaving alone those that stayed the same.</summary>
public sealed class Packer(string folder)
{
    public const string Extension = ".pack";

    // Every entry carries this time, so that the same content gives the same file.
    private static readonly DateTimeOffset Time = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    // What the packages were written from; it lies beside them, so that both go together.
    private readonly string stateFile = Path.Combine(folder, "packages.txt");

    public void Write(IEnumerable<PackEntry> entries)
    {
        var before = File.Exists(stateFile)
            ? File.ReadLines(stateFile).Select(l => l.Split('\t')).ToDictionary(l => l[0], l => l[1])
            : [];
        var packages = entries.GroupBy(e => e.Package).Select(package =>
        {
            var sorted = package.OrderBy(e => e.Path, StringComparer.Ordinal).ToList();
            // The digest rests on paths and keys, so the bytes of an unchanged package are never
            // read. Sorting first keeps the order in which entries arrive from changing it.
            return (Name: package.Key, Entries: sorted, Digest: MadeFiles.Digest(string.Join('\n', sorted.Select(e => $"{e.Path} {e.Key}"))));
        }).OrderBy(p => p.Name, StringComparer.Ordinal).ToList();

        Parallel.ForEach(packages, package =>
        {
            var file = FileOf(package.Name);
            if (before.GetValueOrDefault(package.Name) != package.Digest || !File.Exists(file))
                MadeFiles.WriteWhole(file, SettingsFrame.Around(package.Name, Zip(package.Entries)));
        });
        foreach (var name in before.Keys.Except(packages.Select(p => p.Name)))
            File.Delete(FileOf(name));
        MadeFiles.WriteWhole(stateFile, Encoding.UTF8.GetBytes(string.Concat(packages.Select(p => $"{p.Name}\t{p.Digest}\n"))));
    }

    private string FileOf(string package) => Path.Combine(folder, package + Extension);

    private static byte[] Zip(List<PackEntry> entries)
    {
        using var stream = new MemoryStream();
        // The archive writes its directory when it is disposed, so that must happen before the
        // stream is copied. The last argument keeps the stream open for it.
        using (var zip = new ZipArchive(stream, ZipArchiveMode.Create, true))
        {
            foreach (var entry in entries)
            {
                // These formats are compressed already; packing them again would cost time for
                // next to nothing.
                var isDense = Path.GetExtension(entry.Path) is ".png" or ".qoa";
                var file = zip.CreateEntry(entry.Path, isDense ? CompressionLevel.NoCompression : CompressionLevel.Optimal);
                file.LastWriteTime = Time;
                using var body = file.Open();
                body.Write(entry.Read());
            }
        }

        return stream.ToArray();
    }
}
