/*
 * Turns a text with tags into a flat list of letters, each with its own size, boldness, colour and
 * index. Read walks the text once and, if the style has tags, offers each "<" to ReadTag, which
 * either updates the open styles and returns the length to skip, or returns 0 so that the
 * character becomes a letter. Both methods share the open styles as fields, so an instance serves
 * one Read at a time.
 */
using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>
/// Reads the tags <c>&lt;color=…&gt;</c>, <c>&lt;size=…&gt;</c> and <c>&lt;b&gt;</c> out of a text. A tag without its
/// partner does no harm, and what is no tag stays text.
/// </summary>
internal sealed class Markup
{
    /// <summary>
    /// Counts both brackets, and so also bounds the stackalloc in ReadTag.
    /// </summary>
    private const int LongestTag = 40;
    private const float LargestSize = 200;

    private readonly Stack<Color?> colors = new();
    private readonly Stack<float> sizes = new();
    private int boldDepth;

    public void Read(string text, in TextStyle style, List<Letter> letters)
    {
        // Tags left open by the previous text would otherwise style this one.
        colors.Clear();
        sizes.Clear();
        boldDepth = 0;
        for (var at = 0; at < text.Length;)
        {
            if (style.HasTags && text[at] == '<' && ReadTag(text.AsSpan(at), style) is > 0 and var length)
            {
                at += length;
                continue;
            }

            if (Rune.DecodeFromUtf16(text.AsSpan(at), out var rune, out var used) != System.Buffers.OperationStatus.Done)
                rune = Rune.ReplacementChar;
            // Dropping it makes "\r\n" a single line break; the index still counts it.
            if (rune.Value != '\r')
            {
                letters.Add(new Letter(
                    rune,
                    sizes.Count > 0 ? sizes.Peek() : style.Size,
                    style.IsBold || boldDepth > 0,
                    colors.Count > 0 ? colors.Peek() : null,
                    at));
            }

            at += Math.Max(used, 1);
        }
    }

    /// <summary>Takes a tag at the start of the text.</summary>
    /// <returns>Its length, or 0 when there is none.</returns>
    private int ReadTag(ReadOnlySpan<char> text, in TextStyle style)
    {
        var end = text[..Math.Min(text.Length, LongestTag)].IndexOf('>');
        if (end < 2)
            return 0;
        var tag = text[1..end];
        var value = ReadOnlySpan<char>.Empty;
        if (tag.IndexOf('=') is > 0 and var equals)
        {
            value = tag[(equals + 1)..].Trim().Trim('"');
            tag = tag[..equals];
        }

        Span<char> name = stackalloc char[tag.Length];
        tag.ToLowerInvariant(name);
        switch (name)
        {
            case "color":
                // An unreadable value pushes the colour in force, so that its closing tag pops
                // this entry and not an outer one.
                colors.Push(Color.TryParse(value, out var color) ? color : colors.Count > 0 ? colors.Peek() : null);
                break;
            case "/color":
                colors.TryPop(out _);
                break;
            case "size":
                sizes.Push(float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var size) && size > 0
                    ? Math.Min(size, LargestSize)
                    : sizes.Count > 0 ? sizes.Peek() : style.Size);
                break;
            case "/size":
                sizes.TryPop(out _);
                break;
            case "b":
                boldDepth++;
                break;
            case "/b":
                boldDepth = Math.Max(0, boldDepth - 1);
                break;
            default:
                // Label.Plain relies on this: the name behind its first bracket begins with
                // another bracket and matches nothing, so the first stays a letter and the empty
                // bold pair vanishes.
                return 0;
        }

        return end + 1;
    }
}
