using System.Diagnostics;
using System.Globalization;

namespace ClientCore;

/// <summary>A table of text cells, one row a line, cells separated by tabs.</summary>
public sealed class TabFile
{
    private readonly List<string[]> mRows = [];

    /// <summary>An empty table, filled one line at a time.</summary>
    public TabFile()
    {
    }

    /// <summary>A whole table text. Its first line is the header and no row; blank lines are none either.</summary>
    public TabFile(string txt)
    {
        using StringReader reader = new(txt);
        reader.ReadLine();
        while (reader.ReadLine() is { } line)
        {
            if (line.Contains('\t'))
                mRows.Add(line.Split('\t'));
            else if (line.Trim() is { Length: > 0 } cell)
                mRows.Add([cell]);
        }
    }

    public int RowNum => mRows.Count;

    /// <summary>Reads the next line that is not empty into row 0; false at the end of the text.</summary>
    public bool processOneLineEx(TextReader reader)
    {
        string? line;
        do
            line = reader.ReadLine();
        while (line is "");
        if (line is null)
            return false;
        SetCurrentRow(line.Split('\t'));
        return true;
    }

    /// <summary>
    /// Reads the next record of the binary form into row 0: a count of cells, then each cell's length and text.
    /// False at the end and at a damaged record.
    /// </summary>
    public bool processOneLineEx(Wire reader)
    {
        if (reader.AtEnd)
            return false;
        List<string> cells = [];
        try
        {
            reader.List(cells, reader.Count32(cells), static (w, ref cell) =>
            {
                cell = "";
                w.Text32(ref cell);
            });
        }
        catch (WireException e)
        {
            Trace.TraceError($"The table ends with a damaged record: {e.Message}");
            return false;
        }
        SetCurrentRow([.. cells]);
        return true;
    }

    /// <summary>Appends the next line as a row unless it is empty; false at the end of the text.</summary>
    public bool processOneLine(TextReader reader)
    {
        if (reader.ReadLine() is not { } line)
            return false;
        if (line != "")
            mRows.Add(line.Split('\t'));
        return true;
    }

    public int getInteger(int row, int col, int defaultValue = 0) =>
        int.TryParse(Cell(row, col), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value)
            ? value
            : defaultValue;

    public float getFloat(int row, int col, float defaultValue = 0) =>
        float.TryParse(Cell(row, col), NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            ? value
            : defaultValue;

    public string getString(int row, int col, string defaultValue = "") => Cell(row, col) ?? defaultValue;

    private string? Cell(int row, int col) =>
        (uint)row < mRows.Count && (uint)col < mRows[row].Length ? mRows[row][col] : null;

    private void SetCurrentRow(string[] cells)
    {
        if (mRows.Count == 0)
            mRows.Add(cells);
        else
            mRows[0] = cells;
    }
}
