using System.Collections.Concurrent;

namespace ClientCore;

/// <summary>
/// The skill table. It holds one base row a skill; the row of each level is made from it when it is first asked for.
/// </summary>
/// <remarks>
/// The last two digits of a skill's id are its level, the digits before them name the base row. Levels from 100 on
/// have their hundreds in the millions digit, and so a base row of their own for every hundred.
/// </remarks>
public sealed class SkillTemplateSet() : TableSet<SkillTemplateSet, SkillTemplate>(
    (table, row) => new SkillTemplate(table, row), streaming: true)
{
    private static readonly SkillTemplate mNull = new();

    private readonly ConcurrentDictionary<int, SkillTemplate> mBaseSkills = [];
    private readonly ConcurrentDictionary<int, (string Current, string Next)> mExtraValues = [];
    private readonly ConcurrentDictionary<int, SkillTemplate> mSkills = [];

    /// <summary>The rows that were asked for so far.</summary>
    public IReadOnlyDictionary<int, SkillTemplate> Skills => mSkills;

    /// <summary>Adds the base rows and the texts that single levels have in place of their base row's.</summary>
    public void loadConfig(string skills, string values)
    {
        foreach (var skill in Read(skills))
            mBaseSkills[skill.ID / 100] = skill;
        TabFile table = new(values);
        for (var row = 0; row < table.RowNum; row++)
        {
            var id = table.getInteger(row, 0, -1);
            if (id != -1)
                mExtraValues[id] = (table.getString(row, 1), table.getString(row, 2));
        }
    }

    /// <summary>The skill's row, or an empty one with the id -1.</summary>
    public SkillTemplate getSkillTemplate(int skillID)
    {
        if (mSkills.TryGetValue(skillID, out var known))
            return known;
        if (!mBaseSkills.TryGetValue(skillID / 100, out var basis))
            return mNull;
        var skill = basis with { ID = skillID, Level = LevelOf(skillID) };
        if (mExtraValues.TryGetValue(skillID, out var values))
            skill = skill with { CurrentHurtValue = values.Current, NextHurtValue = values.Next };
        return mSkills.GetOrAdd(skillID, SkillNumbers.Tell(skill));
    }

    protected override void Index(IReadOnlyList<SkillTemplate> rows)
    {
        foreach (var skill in rows)
            mSkills[skill.ID] = skill;
    }

    /// <summary>The level of a skill, which costs less than its row.</summary>
    public static int LevelOf(int skillID) => skillID % 100 + skillID / 1_000_000 % 10 * 100;
}
