/*
 * Turns the text of a content file into trees of nodes, using the indent of each line to find its
 * parent. Read goes through the lines once and keeps a stack of the lines that can still take
 * children. ReadLine splits one line into kind, plain values and attributes, with ReadKey and
 * ReadValue moving a shared position forward. Any mistake ends the reading with a ContentException
 * that names the file and line.
 */
using System.Text;

namespace Engine;

/// <summary>Reads content files into <see cref="Node"/>s.</summary>
public static class NodeReader
{
    /// <summary>Reads a whole file.</summary>
    /// <returns>Its unindented nodes.</returns>
    public static List<Node> Read(string text, string file)
    {
        var roots = new List<Node>();
        var open = new Stack<(int Indent, Node Node)>();
        var lineNumber = 0;
        foreach (var line in text.Split('\n'))
        {
            lineNumber++;
            // This also removes the carriage return that Split leaves on lines ending in CR LF.
            var content = line.TrimEnd();
            var indent = content.Length - content.TrimStart(' ').Length;
            // Empty lines and remarks leave the stack alone, so their indent does not matter.
            if (content.Length == indent || content[indent] == '#')
                continue;
            if (content[indent] == '\t')
                throw new ContentException("indent with blanks, not tabs", file, lineNumber);

            var node = ReadLine(content, indent, file, lineNumber);
            // Drops siblings and deeper lines, so the top is the nearest line with a smaller
            // indent. With indents 0, 4, 2 the third line drops the 4 and becomes a child of the
            // first.
            while (open.Count > 0 && open.Peek().Indent >= indent)
                open.Pop();
            if (open.Count > 0)
                open.Peek().Node.Children.Add(node);
            else if (indent == 0)
                roots.Add(node);
            else
                throw new ContentException("this line is indented below nothing", file, lineNumber);
            open.Push((indent, node));
        }

        return roots;
    }

    private static Node ReadLine(string line, int start, string file, int lineNumber)
    {
        Node? node = null;
        var at = start;
        while (at < line.Length)
        {
            if (line[at] == ' ')
            {
                at++;
                continue;
            }

            // Only a "#" at the start of a word begins a remark; in a#b or key=#b it belongs to
            // the text.
            if (line[at] == '#')
                break;
            var key = line[at] == '"' ? null : ReadKey(line, ref at);
            // ReadKey has moved past the "=" if there was one, so the character before the
            // position tells an attribute from a plain word. In "size=" the value is empty, not
            // null.
            var value = key is not null && line[at - 1] != '='
                ? null
                : ReadValue(line, ref at, file, lineNumber);
            if (node is null)
            {
                if (key is null || value is not null)
                    throw new ContentException("a line begins with the kind of its node", file, lineNumber);
                node = new Node(key, file, lineNumber);
            }
            else if (key is null)
            {
                node.Values.Add(value!);
            }
            else if (value is null)
            {
                node.Values.Add(key);
            }
            else if (!node.TryAdd(key, value))
            {
                throw new ContentException($"{key} is given twice", file, lineNumber);
            }
        }

        // Not null here: Read starts at a character that is neither a blank nor "#", so the first
        // pass makes the node or throws.
        return node!;
    }

    /// <summary>Reads up to a blank, or up to and with the "=" after an attribute's name.</summary>
    private static string ReadKey(string line, ref int at)
    {
        var start = at;
        while (at < line.Length && line[at] != ' ')
        {
            if (line[at++] == '=')
                return line[start..(at - 1)];
        }

        return line[start..at];
    }

    private static string ReadValue(string line, ref int at, string file, int lineNumber)
    {
        if (at == line.Length || line[at] != '"')
        {
            var start = at;
            while (at < line.Length && line[at] != ' ')
                at++;
            return line[start..at];
        }

        var value = new StringBuilder();
        for (at++; at < line.Length; at++)
        {
            switch (line[at])
            {
                case '"':
                    at++;
                    return value.ToString();
                // A backslash takes the next character as it is, so \" does not close the quote;
                // only \n becomes a line break.
                case '\\' when at + 1 < line.Length:
                    at++;
                    value.Append(line[at] == 'n' ? '\n' : line[at]);
                    break;
                default:
                    value.Append(line[at]);
                    break;
            }
        }

        throw new ContentException("a quote is not closed", file, lineNumber);
    }
}
