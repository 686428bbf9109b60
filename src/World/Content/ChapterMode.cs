using ClientCore;

namespace World;

/// <summary>
/// The stages of a chapter in one mode, in the order in which they are won, and what they share. A list of numbers holds one
/// for all stages, those of the first and the last one, or one for each.
/// </summary>
public sealed class ChapterMode
{
    /// <summary>The stage that opens the first one, where that is not the last one before it.</summary>
    public int After;

    /// <summary>The player's level from which on they are open.</summary>
    public List<int> PlayerLevel = [1];

    /// <summary>The monsters' level.</summary>
    public List<int> Level = [1];

    public List<int> Experience = [0];
    public List<int> HeroExperience = [0];
    public List<int> Gold = [0];
    public int Stamina;

    /// <summary>In a day; 0 for as many as one likes.</summary>
    public int Attempts;

    /// <summary>In seconds.</summary>
    public int Time = 240;
    public int Map;
    public List<SharedDrop> Drops = [];

    /// <summary>The boxes for stars, by their number.</summary>
    public Dictionary<int, List<Reward>> StarBoxes = [];

    public List<StageIdea> Stages = [];

    /// <summary>The lists of numbers that fit neither all stages nor each of them.</summary>
    internal IEnumerable<string> WrongLists =>
        from list in new (string Name, List<int> Numbers)[]
        {
            (nameof(PlayerLevel), PlayerLevel), (nameof(Level), Level),
            (nameof(Experience), Experience), (nameof(HeroExperience), HeroExperience), (nameof(Gold), Gold)
        }
        where list.Numbers.Count is not (1 or 2) && list.Numbers.Count != Stages.Count
        select $"{list.Numbers.Count} numbers as {list.Name}";
}
