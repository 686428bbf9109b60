namespace Game;

/// <summary>What is done in every physics step, in this order.</summary>
public enum StepTurn
{
    Dungeon,
    Camera,
    Arena,
    Pillage,
    RealTimeBattle,
    Windows,
    Caches,
    EndlessTower,
    GuildDungeon,
}
