namespace World;

/// <summary>What a player has done against the boss of the day.</summary>
public sealed class BossDeeds
{
    public int Score;
    public long Damage;

    /// <summary>The attempts made of those that everybody has, and how many were bought beside.</summary>
    public int Attempts;
    public int Bought;

    /// <summary>The last attack on him, which a sweep repeats while he has the same level.</summary>
    public long LastDamage;
    public int LastScore;
    public int LastLevel;
    public List<int> LastTeam = [];

    /// <summary>The dungeons around him that were won.</summary>
    public List<int> Won = [];

    /// <summary>Until when the secret dungeon can be entered.</summary>
    public DateTimeOffset SecretUntil;

    /// <summary>The contributions and levels whose rewards were claimed.</summary>
    public HashSet<int> Goals = [];
    public HashSet<int> Kills = [];
}
