namespace Game;

/// <summary>What the battle with a guild's boss reports.</summary>
public interface IGuildDungeon
{
    /// <summary>All heroes are there.</summary>
    void Begin(Battle battle);

    void SyncBossLife(int damage);

    /// <summary>The player leaves the battle.</summary>
    void LeaveGuildDungeon();
}
