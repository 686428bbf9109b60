/*
 * Reads the guidetalks table once, on construction, and answers from memory which portrait and
 * words belong to a step.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>What is said in tutorials, by the step that says it.</summary>
public sealed class GuideLines
{
    private readonly Dictionary<string, (int Portrait, string Words)> lines = [];

    public GuideLines()
    {
        var table = new TabFile(Global.getSettingsData("guidetalks"));
        // Columns are step, portrait and words; of two rows with the same step, the later one
        // wins.
        for (var row = 0; row < table.RowNum; row++)
            lines[table.getString(row, 0)] = (table.getInteger(row, 1), table.getString(row, 2));
    }

    public (int Portrait, string Words) Of(string step)
    {
        if (lines.TryGetValue(step, out var line))
            return line;
        // An unknown step is logged and yields portrait 0 with empty words instead of an
        // exception.
        Log.Error($"Nobody says anything in {step}.");
        return (0, "");
    }
}
