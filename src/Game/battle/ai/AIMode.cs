using ClientCore;

namespace Game;

/// <summary>A way to behave, known by a name that battles and the table of heroes' own ways use. There are no others.</summary>
/// <param name="Rules">The file with its rules; none for those of units without a file.</param>
public sealed record AIMode(string Name, string? Rules = null)
{
    private const string Boss = "dungeon_boss_dufault";

    private static readonly Dictionary<string, AIMode> modes = new AIMode[]
    {
        new("AIHeroArena", "arena_hero_dufault"),
        new("AIHeroBattle", "battle_hero_dufault"),
        new("AIHeroDungeon", "dungeon_hero_dufault"),
        new("AIHeroMoveAlongTheRoadDungeon", "dungeon_hero_along_the_road") { ObeysPlayer = false, Idleness = 0.5f },
        new("AIHeroTowerDefense", "td_hero_dufault"),
        new("AIMirrorActor", "AIMirrorActor"),
        new("AIMirrorActor_NOPlayerControl", "AIWorldBossMovieActor") { ObeysPlayer = false },
        new("AIWorldBossMovieActor", "arena_hero_dufault"),
        new("AIMonsterBattle", "battle_footman_ai") { RulesOfGreat = "battle_hero_dufault", ObeysPlayer = false },
        new("AIMonsterDungeon", "dungeon_monster") { RulesOfGreat = Boss, RulesOnWish = "dungeon_only_escape", ObeysPlayer = false },
        new("AIMonsterDungeonEscape", "dungeon_unit_escape") { Make = static () => new AIMonsterDungeonEscape() },
        new("AIMonsterPatrol", "dungeon_monster") { RulesOfGreat = Boss, Make = static () => new AIMonsterPatrol() },
        new("AIMonsterTowerDefense", "td_dufault_monster_ai")
        {
            RulesOfGreat = "td_boss_dufault", MoreRules = [AIMonsterTowerDefense.MarchRules], Make = static () => new AIMonsterTowerDefense(),
        },
        new("AIMonsterTDOnlyAttackTower"),
        new("AINeutralMonsterDungeon", "dungeon_neutral_monster"),
        new("AIEscapeBoss", Boss) { Make = static () => new AIEscapeBoss() },
        new("CustomAI"),
    }.ToDictionary(static mode => mode.Name);

    /// <summary>What an AI follows that nobody gave a mode.</summary>
    public static AIMode Plain { get; } = modes["CustomAI"];

    public static IReadOnlyCollection<AIMode> All => modes.Values;

    /// <summary>The file for heroes and bosses, where they have one of their own.</summary>
    public string? RulesOfGreat { get; init; }

    /// <summary>The file for units whose own sheet asks for it by its name.</summary>
    public string? RulesOnWish { get; init; }

    /// <summary>The player's friends follow the player's orders.</summary>
    public bool ObeysPlayer { get; init; } = true;

    /// <summary>How long it looks away, in seconds, while no unit may act by itself.</summary>
    public float Idleness { get; init; }

    /// <summary>All files that units of this kind may need.</summary>
    public IEnumerable<string> Files => new[] { Rules, RulesOfGreat, RulesOnWish }.OfType<string>().Concat(MoreRules);

    /// <summary>What its AI reads besides.</summary>
    private string[] MoreRules { get; init; } = [];

    private Func<AIOnCharacter> Make { get; init; } = static () => new AIOnCharacter();

    public static AIMode? Find(string name) => modes.GetValueOrDefault(name);

    public AIOnCharacter MakeAI()
    {
        var ai = Make();
        ai.Mode = this;
        return ai;
    }

    public string? RulesFor(ActorInfo unit)
    {
        var row = CardTemplateSet.Instance.getCardTemplate(unit.ID);
        return RulesOfGreat is not null && (row.IsHero || row.IsBoss) ? RulesOfGreat
            : RulesOnWish is not null && unit.AIPath == RulesOnWish ? RulesOnWish
            : Rules;
    }
}
