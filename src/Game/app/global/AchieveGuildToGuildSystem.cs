namespace Game;

/// <summary>What the guild window opens when an achievement led there.</summary>
public enum AchieveGuildToGuildSystem
{
    AGTG_None = 0,
    AGTG_GuildDungeon = 1,
    AGTA_GuildDonated = 2,
}
