namespace ClientCore;

public static partial class GuildBattle
{
    /// <summary>What waits for the player in the guild battle, one bit each.</summary>
    [Flags]
    public enum GuildBattleMarkType
    {
        GBMT_ATTACK = 1 << 0,
        GBMT_PersonReward = 1 << 1,
        GBMT_GuildReward = 1 << 2,
        GBMT_GuildRewardRank = 1 << 3,
    }
}
