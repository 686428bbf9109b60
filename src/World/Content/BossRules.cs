using ClientCore;

namespace World;

/// <summary>The boss whom all players wear down together: when he comes, how much he stands, and what that is worth.</summary>
public sealed class BossRules
{
    private const int Fighters = 3;

    /// <summary>His row in the table of heroes, and that of the fight with him in the table of dungeons.</summary>
    public int Boss;
    public int Fight;

    /// <summary>The first day of the week on which another camp is called for, from 0 for Monday.</summary>
    public int Begins;

    /// <summary>When he can be fought each day, in minutes after midnight.</summary>
    public int Opens;
    public int Closes;

    /// <summary>The attempts that everybody has each day.</summary>
    public int Attempts;

    /// <summary>What one more of them costs, by how many were bought that day.</summary>
    public List<int> Prices = [];

    /// <summary>How many levels above the best player neighbours may be who come to him: he is hurt by equals.</summary>
    public int Ahead;

    /// <summary>How often he falls on a day by them alone. His life follows from that; it has at least this much, and each level has more by this share.</summary>
    public int Falls;
    public int Life;
    public double LifeGrowth;

    /// <summary>What a plain attack on him is worth at the first level, and how much more with each further one.</summary>
    public int Score;
    public int ScoreGrowth;

    /// <summary>What a hero does to him in a plain attack, times the hero's strength to the power of 1.5: heroes who fight by themselves, measured.</summary>
    public double Damage;

    /// <summary>The dungeons around him, each open for whoever has won the one before, and what a victory there is worth.</summary>
    public List<int> Stages = [];
    public int StageScore;

    /// <summary>The dungeon that whoever wins there may find: how likely, of 100, and for how many minutes.</summary>
    public int Secret;
    public int SecretChance;
    public int SecretMinutes;

    /// <summary>What a day's contribution brings, and what it brings that a boss of some level has fallen.</summary>
    public List<Prize> Goals = [];
    public List<Prize> Kills = [];

    /// <summary>What the day's places in the rankings bring, from the first on.</summary>
    public List<List<Reward>> ScorePlaces = [];
    public List<List<Reward>> DamagePlaces = [];

    /// <param name="first">His life at the first level.</param>
    public int LifeAt(int level, int first) => (int)(first * (1 + LifeGrowth * (level - 1)));

    /// <summary>His life at the first level of a day on which neighbours do so much to him.</summary>
    public int LifeFor(double damage) => (int)Math.Max(Life, damage / (Falls * (1 + LifeGrowth * (Falls - 1) / 2)));

    /// <summary>The damage of a plain attack by the three who begin it.</summary>
    public double DamageOf(IEnumerable<Card> team) => Math.Max(1, Damage * team.Take(Fighters).Sum(static hero => Math.Pow(hero.BattlePoint, 1.5)));

    public int ScoreAt(int level) => Score + ScoreGrowth * (level - 1);
}
