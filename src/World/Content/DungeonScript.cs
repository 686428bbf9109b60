using ClientCore;

namespace World;

/// <summary>What happens in a dungeon and what it gives, beyond its row in the dungeon table.</summary>
public sealed class DungeonScript
{
    /// <summary>The monsters' level.</summary>
    public int Level = 1;

    public List<Dungeon.StarCondition> Stars = [];
    public List<Dungeon.Action> Script = [];

    /// <summary>What the first victory gives on top.</summary>
    public List<Reward> First = [];

    public List<Drop> Drops = [];

    /// <summary>The ids of all units that the script brings in, each once.</summary>
    public IEnumerable<int> Units => Script.SelectMany(UnitsOf).Distinct();

    /// <summary>Those of them whom the heroes fight.</summary>
    public IEnumerable<int> Enemies => Script
        .Where(static step => step is not (
            Dungeon.DABase { IsEnemy: false } or Dungeon.DATower { IsEnemy: false } or Dungeon.DAFootman { IsEnemy: false } or Dungeon.DAFriendMonster))
        .SelectMany(UnitsOf).Distinct();

    private static IEnumerable<int> UnitsOf(Dungeon.Action step) =>
    [
        .. step is Dungeon.DABoss boss ? [boss.CardID] : Array.Empty<int>(),
        .. step.GetType().GetFields().Select(field => field.GetValue(step)).OfType<List<Dungeon.Monster>>()
            .SelectMany(monsters => monsters).Select(monster => monster.CardID)
    ];
}
