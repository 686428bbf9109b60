namespace Game;

/// <summary>What a guild's boss reports of its wounds.</summary>
public interface IGuildDungeon
{
    void SyncBossLife(int damage);
}
