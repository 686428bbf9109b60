using Engine;

namespace Content;

/// <summary>Names are looked up without regard to case, so two files must not differ by case alone.</summary>
public sealed class DistinctFileNames : IContentRule
{
    public void Check(ContentSource source, Mistakes mistakes)
    {
        foreach (var same in source.Files.GroupBy(f => f, StringComparer.OrdinalIgnoreCase).Where(g => g.Count() > 1))
        {
            var names = same.Order(StringComparer.Ordinal).ToList();
            mistakes.Add(new ContentException($"differs from {names[0]} only by case", source.FullPath(names[1]), 1));
        }
    }
}
