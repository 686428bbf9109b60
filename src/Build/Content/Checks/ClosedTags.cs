/*
 * Walks the nodes under ui/ with their children and matches the color and size tags in their
 * values by a stack, so tags must nest: the last one opened has to end first.
 */
using System.Text.RegularExpressions;
using Engine;

namespace Content;

/// <summary>Every colour and size that begins in the words of a window also ends there.</summary>
public sealed partial class ClosedTags : IContentRule
{
    public void Check(ContentSource source, Mistakes mistakes)
    {
        foreach (var root in source.Below("ui"))
            Check(root, mistakes);
    }

    private static void Check(Node line, Mistakes mistakes)
    {
        foreach (var words in line.Values.Skip(1))
        {
            // Each value has its own stack, so a tag can't begin in one and end in another.
            var open = new Stack<string>();
            foreach (var tag in Tags().EnumerateMatches(words))
            {
                // "<color" and "</color" both become "color"; the character after "<" tells them
                // apart.
                var name = words.AsSpan(tag.Index, tag.Length).Trim("</").ToString();
                if (words[tag.Index + 1] != '/')
                    open.Push(name);
                else if (!open.TryPop(out var last) || last != name)
                    mistakes.Add(line, $"</{name}> ends nothing");
            }

            foreach (var name in open)
                mistakes.Add(line, $"<{name}> does not end");
        }

        foreach (var child in line.Children)
            Check(child, mistakes);
    }

    [GeneratedRegex("</?(color|size)")]
    private static partial Regex Tags();
}
