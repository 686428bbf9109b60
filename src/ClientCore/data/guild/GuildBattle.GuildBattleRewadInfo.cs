/*
 * Carries one points reward of the guild battle: its type, the score it needs, its claim state and
 * its rewards, whose count comes straight before them.
 */
namespace ClientCore;

public static partial class GuildBattle
{
    /// <summary>What a number of points earns.</summary>
    public sealed class GuildBattleRewadInfo : IRecord
    {
        public int Type;
        public int NeedScore;
        public GuildBattleRewardState IsGot;
        public List<Reward> Rewards = [];

        public void Sync(Wire w)
        {
            w.Byte(ref Type);
            w.Int32(ref NeedScore);
            w.Enum8(ref IsGot);
            w.List(Rewards, w.Count8(Rewards), Reward.build);
        }
    }
}
