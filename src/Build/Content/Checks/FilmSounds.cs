/*
 * Collects the kind and name of each node under sounds/, then walks the films with their children
 * and tells which music or sound isn't among them.
 */
using Engine;

namespace Content;

/// <summary>The music and the sounds that films name are there.</summary>
public sealed class FilmSounds : IContentRule
{
    public void Check(ContentSource source, Mistakes mistakes)
    {
        var known = source.Below("sounds").Select(static line => (line.Kind, line.Name)).ToHashSet();
        foreach (var film in source.Below("films"))
            Check(film);

        void Check(Node line)
        {
            // The "plays" attribute goes before the line's own name. A film without music gives
            // null and passes.
            var (kind, name) = line.Kind == "film" ? ("music", line["music"]) : (line.Kind, line["plays"] ?? line.Name);
            if (kind is "music" or "sound" && name is not null && !known.Contains((kind, name)))
                mistakes.Add(line, $"there is no {kind} \"{name}\"");
            line.Children.ForEach(Check);
        }
    }
}
