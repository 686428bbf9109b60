/*
 * Holds the outcome of a finished game: who scored what, what was earned and where the player now
 * stands in the season. Sync fixes the wire layout by the order of its calls.
 */
namespace ClientCore;

public static partial class FightGame
{
    public sealed class GameResult : IRecord
    {
        public bool Win;
        public List<PlayerRecord> PlayerRecords = [];
        public List<Reward> Rewards = [];
        public int CurSeasonPoint;
        public int CurSeasonPointChange;
        public int CurGroup;
        public int PointToNextGroup;

        public void Sync(Wire w)
        {
            w.Bool(ref Win);
            // Both counts come before the numbers, rewards first, yet the lists follow in the
            // opposite order.
            var rewards = w.Count8(Rewards);
            var playerRecords = w.Count8(PlayerRecords);
            w.Int32(ref CurSeasonPoint);
            w.Int32(ref CurSeasonPointChange);
            w.Int32(ref CurGroup);
            w.Int32(ref PointToNextGroup);
            w.List(PlayerRecords, playerRecords);
            w.List(Rewards, rewards, Reward.build);
        }
    }
}
