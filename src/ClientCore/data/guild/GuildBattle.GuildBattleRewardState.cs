/*
 * Gives the claim state that GuildBattleRewadInfo passes as its IsGot.
 */
namespace ClientCore;

public static partial class GuildBattle
{
    public enum GuildBattleRewardState
    {
        GBMT_UNGET = 0,
        GBMT_GET = 1,
        GBMT_GOT = 2,
    }
}
