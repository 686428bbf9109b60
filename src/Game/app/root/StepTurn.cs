namespace Game;

/// <summary>What is done in every physics step, in this order.</summary>
public enum StepTurn
{
    Dungeon,
    Camera,
    Arena,
    Pillage,
    RealTimeBattle,
    Caches,
    EndlessTower,
    GuildDungeon,
}
