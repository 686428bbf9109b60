using System.Globalization;
using Engine;
using static Game.AIDefine;

namespace Game;

/// <summary>
/// Reads rules of behaviour: below a heading one rule a line, in the order of their importance, as numbers between tabs.
/// Whom to look at, how far, the action, its skill, the number of conditions, then three numbers for each of those.
/// </summary>
public sealed class AIConfigsSet
{
    private const int Sight = 200;
    private const int FirstCondition = 5;

    public static AIConfigsSet Instance { get; } = new();

    /// <summary>
    /// The rules of a text. A line that is none costs only itself; where nothing but such lines stands, the rules are
    /// those of units without a file.
    /// </summary>
    public List<AIConditionRecord> GetAIRecord(string text)
    {
        var rules = new List<AIConditionRecord>();
        var mistakes = 0;
        foreach (var line in text.Split('\n').Skip(1))
        {
            if (string.IsNullOrWhiteSpace(line))
                continue;
            if (Read(line) is { } rule)
            {
                rules.Add(rule);
                continue;
            }

            mistakes++;
            Log.Error($"This is no rule of behaviour: {line.Trim()}");
        }

        return rules.Count == 0 && mistakes > 0 ? GetDefaultAI() : rules;
    }

    /// <summary>Casts what is ready and attacks who is nearest.</summary>
    public List<AIConditionRecord> GetDefaultAI() =>
    [
        new() { mDistance = Sight, mActionElement = AIActionElement.AISE_CAST_SKILL, mSkillID = 3 },
        new() { mDistance = Sight, mActionElement = AIActionElement.AISE_CAST_SKILL, mSkillID = 10 },
        new() { mDistance = Sight, mActionElement = AIActionElement.AISE_TOWARD },
    ];

    /// <summary>The rule of one line, or none.</summary>
    public static AIConditionRecord? Read(string line)
    {
        var cells = line.Split('\t');
        if (!Numbers(cells, 0, FirstCondition, out var rule) || rule[4] > AIConditionRecord.ConditionElementCount ||
            !Numbers(cells, FirstCondition, 3 * Math.Max(0, rule[4]), out var conditions))
            return null;
        var record = new AIConditionRecord
        {
            mTargetType = (AIConditionTeamFlag)rule[0],
            mDistance = rule[1],
            mActionElement = (AIActionElement)rule[2],
            mSkillID = rule[3],
        };
        for (var i = 0; i < conditions.Length; i += 3)
            record.mAIConditionElement[i / 3] = new((AIConditionElementType)conditions[i], conditions[i + 1], conditions[i + 2]);
        return record;
    }

    private static bool Numbers(string[] cells, int first, int count, out int[] numbers)
    {
        numbers = new int[count];
        if (cells.Length < first + count)
            return false;
        for (var i = 0; i < count; i++)
        {
            if (!int.TryParse(cells[first + i], CultureInfo.InvariantCulture, out numbers[i]))
                return false;
        }

        return true;
    }
}
