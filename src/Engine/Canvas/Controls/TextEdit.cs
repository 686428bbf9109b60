using System.Globalization;

namespace Engine;

/// <summary>
/// A text with a caret and a selection. Positions are counted in UTF-16 units but always lie between two characters
/// as people see them, so that no accent and no emoji is ever torn.
/// </summary>
internal sealed class TextEdit
{
    /// <summary>The text.</summary>
    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The other end of the selection; equal to the caret when nothing is selected.</summary>
    public int Anchor { get; private set; }

    /// <summary>The most UTF-16 units that the text may have; 0 for any number.</summary>
    public int Limit { get; set; }

    public bool AllowsLines { get; set; }

    public int SelectionStart => Math.Min(Caret, Anchor);

    public int SelectionEnd => Math.Max(Caret, Anchor);

    public string Selected => Text[SelectionStart..SelectionEnd];

    /// <summary>Replaces everything, cut to the limit, and puts the caret at the end.</summary>
    public void Reset(string text)
    {
        Text = Cut(Clean(text), Limit > 0 ? Limit : int.MaxValue);
        Caret = Anchor = Text.Length;
    }

    public void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    public void MoveTo(int position, bool selects)
    {
        Caret = Snap(position);
        if (!selects)
            Anchor = Caret;
    }

    /// <summary>Moves by one character, or by a word. A selection without shift is left at its end in that direction.</summary>
    public void Move(int direction, bool selects, bool byWord)
    {
        if (!selects && Caret != Anchor)
            MoveTo(direction < 0 ? SelectionStart : SelectionEnd, false);
        else
            MoveTo(byWord ? WordFrom(Caret, direction) : Next(Caret, direction), selects);
    }

    /// <summary>Types a text in place of the selection, as much of it as the limit allows.</summary>
    public void Insert(string text)
    {
        var room = Limit > 0 ? Limit - (Text.Length - Selected.Length) : int.MaxValue;
        text = Cut(Clean(text), Math.Max(0, room));
        Replace(SelectionStart, SelectionEnd, text);
    }

    /// <summary>Removes the selection, or the character before or behind the caret.</summary>
    public void Erase(int direction, bool byWord)
    {
        if (Caret != Anchor)
        {
            Replace(SelectionStart, SelectionEnd, "");
            return;
        }

        var other = byWord ? WordFrom(Caret, direction) : Next(Caret, direction);
        Replace(Math.Min(Caret, other), Math.Max(Caret, other), "");
    }

    private static string Cut(string text, int length)
    {
        if (text.Length <= length)
            return text;
        var end = 0;
        while (end < text.Length && end + StringInfo.GetNextTextElementLength(text, end) is var next && next <= length)
            end = next;
        return text[..end];
    }

    private string Clean(string text)
    {
        text = text.Replace("\r\n", "\n").Replace('\r', '\n').Replace('\t', ' ');
        if (!AllowsLines)
            text = text.Replace('\n', ' ');
        return text.Any(static c => char.IsControl(c) && c != '\n')
            ? string.Concat(text.Where(static c => !char.IsControl(c) || c == '\n'))
            : text;
    }

    private void Replace(int start, int end, string text)
    {
        Text = string.Concat(Text.AsSpan(0, start), text, Text.AsSpan(end));
        Caret = Anchor = Snap(start + text.Length);
    }

    /// <summary>The nearest place at or before a position that lies between two characters.</summary>
    private int Snap(int position)
    {
        position = Math.Clamp(position, 0, Text.Length);
        var at = 0;
        while (at < position && at + StringInfo.GetNextTextElementLength(Text, at) is var next && next <= position)
            at = next;
        return at;
    }

    private int Next(int position, int direction)
    {
        if (direction < 0)
            return position == 0 ? 0 : Snap(position - 1);
        return position == Text.Length ? position : position + StringInfo.GetNextTextElementLength(Text, position);
    }

    private int WordFrom(int position, int direction)
    {
        bool IsBlank(int at) => char.IsWhiteSpace(Text[at]);
        if (direction < 0)
        {
            while (position > 0 && IsBlank(position - 1))
                position--;
            while (position > 0 && !IsBlank(position - 1))
                position--;
            return position;
        }

        while (position < Text.Length && !IsBlank(position))
            position++;
        while (position < Text.Length && IsBlank(position))
            position++;
        return position;
    }
}
