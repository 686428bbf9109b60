namespace Game;

/// <summary>What the battle with a guild's boss reports.</summary>
public interface IGuildDungeon
{
    void SyncBossLife(int damage);

    /// <summary>The battle is over.</summary>
    void FinishGuildDungeon();

    /// <summary>The player leaves the battle.</summary>
    void LeaveGuildDungeon();
}
