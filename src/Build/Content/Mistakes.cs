using System.Collections.Concurrent;
using Engine;

namespace Content;

/// <summary>Gathers what is wrong with the content, so that one build tells all of it.</summary>
public sealed class Mistakes
{
    private readonly ConcurrentBag<ContentException> found = [];

    public bool Any => !found.IsEmpty;

    /// <summary>One line a mistake, by file and line, each once.</summary>
    public IEnumerable<string> Lines => found
        .OrderBy(m => m.File, StringComparer.Ordinal).ThenBy(m => m.Line).ThenBy(m => m.Reason, StringComparer.Ordinal)
        .Select(m => m.Message).Distinct();

    public void Add(ContentException mistake) => found.Add(mistake);

    public void Add(Node at, string reason) => found.Add(at.Error(reason));

    /// <summary>Runs a step that may meet a mistake; the others go on without it.</summary>
    public bool Try(Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (ContentException mistake)
        {
            found.Add(mistake);
            return false;
        }
    }
}
