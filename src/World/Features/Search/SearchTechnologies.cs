/*
 * Lists the technologies of the city search, tells the player which they have learned, and raises
 * them step by step. The rules come from CitySearch; the player's own progress is one number in
 * State.Technologies for each pair of kind and grade. Mine joins the two, and CanUpgrade, GetMine
 * and Upgrade all read it, while Effects sums the levels themselves. IdOf packs kind, grade and
 * level into one ID, and dividing that by 10 gives the key of the stored level.
 */
using ClientCore;
using static ClientCore.VesmarSearch;

namespace World;

/// <summary>What heroes have learned for good about battles in the city.</summary>
public sealed class SearchTechnologies(Resident player) : Feature(player)
{
    /// <summary>
    /// Indexed by the grade counted from 0, so rules with a fifth grade would need a fifth numeral
    /// here.
    /// </summary>
    private static readonly string[] numerals = ["I", "II", "III", "IV"];

    /// <summary>What all of it adds up to, by kind, in hundredths of a percent.</summary>
    internal OrderedDictionary<TechnologyType, int> Effects => new(Rules.Technologies.Select(subject => KeyValuePair.Create(
        subject.Type, subject.Value * Enumerable.Range(0, Rules.Grades.Count).Sum(grade => LevelOf(subject, grade)))).Where(static effect => effect.Value > 0));

    internal bool CanUpgrade => Mine.Any(static technology => technology.CanUpgrade);

    /// <summary>
    /// Null as long as CitySearch has no rules, so GetAll and GetMine test for that before they
    /// come here.
    /// </summary>
    private SearchRules Rules => Player.Feature<CitySearch>().Rules!;

    private IEnumerable<PlayerTechnologyInfo> Mine =>
        Rules.Technologies.SelectMany(subject => Rules.Grades.Select((costs, grade) =>
        {
            var (level, most) = (LevelOf(subject, grade), costs.Count);
            // The first grade is never locked; a later one opens when the grade before it has
            // reached its last step.
            var isLocked = grade > 0 && LevelOf(subject, grade - 1) < Rules.Grades[grade - 1].Count;
            // Levels count from 1 and the list from 0, so costs[level] is the price of the next
            // step. At the top there is none.
            var cost = level < most ? costs[level] : 0;
            return new PlayerTechnologyInfo
            {
                ID = IdOf(subject, grade, Math.Max(1, level)),
                Learned = level > 0,
                Locked = isLocked,
                CanUpgrade = !isLocked && level < most && State.Player.VesmarSearchTechnologyPoint >= cost,
                IsMaxLevel = level == most,
                CurLevel = level,
                MaxLevel = most,
                PrevID = level > 1 ? IdOf(subject, grade, level - 1) : 0,
                NextID = level < most ? IdOf(subject, grade, level + 1) : 0,
                TechnologyPoint = cost
            };
        }));

    /// <summary>
    /// The whole tree, the same for each player. A step's Value is the total up to it: a subject
    /// worth 50 shows 50, 100, 150.
    /// </summary>
    private S2C_GetVesmarSearchTechnologies GetAll(C2S_GetVesmarSearchTechnologies request) => new()
    {
        Technologies = Player.Feature<CitySearch>().Rules is null ? [] :
        [
            .. Rules.Technologies.SelectMany(subject => Rules.Grades.SelectMany((costs, grade) => costs.Select((cost, step) => new Technology
            {
                ID = IdOf(subject, grade, step + 1),
                Level = step + 1,
                PrevID = step > 0 ? IdOf(subject, grade, step) : 0,
                NextID = step + 1 < costs.Count ? IdOf(subject, grade, step + 2) : 0,
                TechnologyPoint = cost,
                Type = subject.Type,
                Value = subject.Value * (step + 1),
                Name = $"{subject.Name} {numerals[grade]}",
                Description = subject.Text,
                Icon = subject.Icon
            })))
        ]
    };

    private S2C_GetPlayerVesmarSearchTechnologies GetMine(C2S_GetPlayerVesmarSearchTechnologies request) =>
        new() { SearchPoint = State.Player.VesmarSearchPoint, Technologies = Player.Feature<CitySearch>().Rules is null ? [] : [.. Mine] };

    private S2C_UpgradeVesmarSearchTechnology Upgrade(C2S_UpgradeVesmarSearchTechnology request)
    {
        // Only the ID that Mine gives for the current level is found, so a request with an
        // outdated level is refused and can't buy twice.
        var known = Player.Feature<CitySearch>().IsOpen ? Mine.FirstOrDefault(technology => technology.ID == request.TechID) : null;
        var result = known is null ? SysError.E_InvalidTechnology
            : known.IsMaxLevel ? SysError.E_MaxLevel
            : known.Locked ? SysError.E_Cannot
            : !Player.Spend(AttributeType.AT_VesmarSearchTechnologyPoint, known.TechnologyPoint) ? SysError.E_NoEnoughVesmarSearchTechnologyPoint
            : SysError.E_Ok;
        if (result != SysError.E_Ok)
            return new S2C_UpgradeVesmarSearchTechnology { Result = result, TechID = request.TechID };
        // The points are spent by now. Dividing by 10 cuts off the level, so 312 is stored under
        // 31.
        State.Technologies[known!.ID / 10] = known.CurLevel + 1;
        // An unlearned technology was listed with the ID of level 1 already, which is the level
        // just reached; otherwise it is the next ID.
        return new S2C_UpgradeVesmarSearchTechnology { Result = SysError.E_Ok, TechID = known.Learned ? known.NextID : known.ID };
    }

    /// <summary>The kind, the grade from 1, and the level, a digit each behind it.</summary>
    private static int IdOf(SearchRules.Subject subject, int grade, int level) => ((int)subject.Type * 10 + grade + 1) * 10 + level;

    /// <summary>
    /// What has never been upgraded isn't stored and counts as level 0.
    /// </summary>
    private int LevelOf(SearchRules.Subject subject, int grade) => State.Technologies.GetValueOrDefault(IdOf(subject, grade, 0) / 10);
}
