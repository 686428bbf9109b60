using ClientCore;

namespace World;

/// <summary>The boss whom all players wear down together: when he comes, how much he stands, and what that is worth.</summary>
public sealed class BossRules
{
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

    /// <summary>His life at the first level of the day, and the share by which each further one has more.</summary>
    public int Life;
    public double LifeGrowth;

    /// <summary>What a plain attack on him is worth at the first level, and how much more with each further one.</summary>
    public int Score;
    public int ScoreGrowth;

    /// <summary>The damage of a plain attack, for each point of strength of the three who begin it.</summary>
    public double Damage;

    /// <summary>The same for neighbours, who are many and would leave nothing of him for the players.</summary>
    public double OthersDamage;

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

    public int LifeAt(int level) => (int)(Life * (1 + LifeGrowth * (level - 1)));

    public int ScoreAt(int level) => Score + ScoreGrowth * (level - 1);
}
