using ClientCore;

namespace Game;

/// <summary>One side of a battle over lanes: what it has there, and what it has earned.</summary>
/// <param name="towers">By their ids; 0 is the base.</param>
public sealed class LaneCamp(OrderedDictionary<int, DungeonTower> towers)
{
    private const int LevelStep = 30;
    private const int TopLevel = 25;

    /// <summary>The sheets of the heroes, with what the level has added to their attack. They keep both when they fall and come back.</summary>
    private readonly Dictionary<ActorInfo, int> heroes = [];

    public OrderedDictionary<int, DungeonTower> Towers => towers;

    /// <summary>Who sets out on the lanes, time after time.</summary>
    public IReadOnlyList<Dungeon.Monster> Footmen { get; set; } = [];

    public int Experience { get; private set; }

    public int Level => Math.Min(Experience / LevelStep, TopLevel);

    /// <summary>The heroes of the other side that have fallen.</summary>
    public int Kills { get; set; }

    /// <summary>What the level adds to its heroes' attack, and to their life once they come back, in percent.</summary>
    public int Growth => Level == TopLevel ? 300 : (Level + Math.Max(10, Level)) * 4 + Math.Max(20, Level) * 12 - 280;

    public void Add(ActorInfo hero)
    {
        heroes.TryAdd(hero, 0);
        Grow(hero);
    }

    /// <returns>Whether the camp has risen to another level.</returns>
    public bool Gain(int experience)
    {
        var before = Level;
        Experience += experience;
        if (Level == before)
            return false;
        foreach (var hero in heroes.Keys.ToArray())
            Grow(hero);
        return true;
    }

    /// <summary>Makes a fallen hero whole, and stronger than before.</summary>
    public void Restore(ActorInfo hero) => hero.Life = hero.MaxLife = (int)(hero.RealMaxLife * (100L + Growth) / 100);

    private void Grow(ActorInfo hero)
    {
        var added = (int)((hero.RealDamage - heroes[hero]) * (long)Growth / 100);
        hero.Damage += added - heroes[hero];
        hero.RealDamage += added - heroes[hero];
        heroes[hero] = added;
    }
}
