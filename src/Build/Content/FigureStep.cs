using System.Collections.Concurrent;
using Engine;

namespace Content;

/// <summary>
/// Puts every figure together from its parts, colours and rig, to see that it can be done. That takes a while, so what
/// was found sound is not looked at again until something changes.
/// </summary>
public sealed class FigureStep(ContentSource source, MadeFiles made, Mistakes mistakes)
{
    private const string Sound = ".sound";

    public void Run()
    {
        var files = source.Files.Where(static f => f.Split('/')[0] is "models" or "rigs").ToList();
        var digest = MadeFiles.Digest(Makers.Pictures + string.Concat(files.AsParallel().AsOrdered().Select(f => f + File.ReadAllText(source.FullPath(f)))));
        if (made.Has(digest, Sound))
            return;
        using var readers = new ThreadLocal<ModelReader>(() => ModelReader.From(source.Folder));
        var figures = files.Where(static f => f.Split('/') is ["models", not ("parts" or "colors.txt"), ..]);
        var wrong = Partitioner.Create(figures, EnumerablePartitionerOptions.NoBuffering).AsParallel()
            .Count(figure => !mistakes.Try(() => readers.Value!.Read(figure["models/".Length..^".txt".Length])));
        if (wrong == 0)
            made.Get(digest, Sound, () => []);
    }
}
