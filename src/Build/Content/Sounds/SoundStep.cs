namespace Content;

/// <summary>Makes the sounds and the music. Each piece of music is a package of its own, since it is large.</summary>
public sealed class SoundStep(SoundBook book, MadeFiles made, Mistakes mistakes)
{
    public List<PackEntry> Run()
    {
        var entries = new List<PackEntry>();
        Parallel.ForEach(book.Pieces.OrderBy(p => p.Kind), piece => mistakes.Try(() =>
        {
            var name = piece.Name.ToLowerInvariant();
            var isMusic = piece.Kind == "music";
            var ending = isMusic ? ".qoa" : ".wav";
            var digest = MadeFiles.Digest(Makers.Sounds + book.DescribeWhole(piece));
            var file = made.Get(digest, ending, () => isMusic ? QoaFile.Write(book.Play(piece)) : WaveFile.Write(book.Play(piece)));
            lock (entries)
                entries.Add(new PackEntry(isMusic ? $"music/{name}" : "sounds", name + ending, digest, () => File.ReadAllBytes(file)));
        }));
        return entries;
    }
}
