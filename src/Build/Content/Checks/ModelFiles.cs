/*
 * Reads in parallel each file under models/ whose first node is a model, by its path without
 * folder and extension.
 */
using Engine;

namespace Content;

/// <summary>Every model can be made, with all its parts, colours and movements.</summary>
public sealed class ModelFiles : IContentRule
{
    public void Check(ContentSource source, Mistakes mistakes)
    {
        var names = source.Files
            .Where(f => f.StartsWith("models/", StringComparison.Ordinal) && source.Read(f) is [{ Kind: "model" }, ..])
            .Select(f => Path.ChangeExtension(f["models/".Length..], null));
        // Each worker makes a reader and hands it on from name to name, so threads don't share
        // one.
        Parallel.ForEach(names, () => ModelReader.From(source.Folder), (name, _, reader) =>
        {
            mistakes.Try(() => reader.Read(name));
            return reader;
        }, static _ => { });
    }
}
