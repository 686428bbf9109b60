namespace World;

/// <summary>What each level asks for and gives; the first row is level 1.</summary>
public sealed class LevelTable
{
    public List<int> Player = [];
    public List<int> Hero = [];

    public int MaxLevel => Player.Count;

    public int PlayerExperience(int level) => At(Player, level);

    public int HeroExperience(int level) => At(Hero, level);

    private static int At(List<int> rows, int level) => rows[Math.Clamp(level, 1, rows.Count) - 1];
}
