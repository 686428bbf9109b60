/*
 * Carries one row of the ranking list as a JSON record: who holds the place, and for each team its
 * battle power and a leading hero. The per-team values sit side by side under numbered keys, such
 * as t0bp and t0ci for the first team.
 */
namespace ClientCore;

public static partial class SummitArena
{
    /// <summary>A place in the ranking.</summary>
    public sealed class RankingInfo : IJsonRecord
    {
        /// <summary>Counted from 0.</summary>
        public int Rank;
        public int Level;
        public int VipLevel;
        public int HeadIconID;
        public int ServerID;
        public string UUID = "";
        public string Name = "";
        public string ServerName = "";

        /// <summary>The battle power of each team.</summary>
        public int[] BattlePoint = new int[MAX_TEAM_NUM];

        /// <summary>The hero that stands for each team.</summary>
        public CardInfo[] TeamCards = [new(), new(), new()];

        public void Sync(JsonWire w)
        {
            w.Int("r", ref Rank);
            w.Int("l", ref Level);
            w.Int("vl", ref VipLevel);
            w.Int("hi", ref HeadIconID);
            w.Int("si", ref ServerID);
            w.Text("u", ref UUID);
            w.Text("n", ref Name);
            w.Text("sn", ref ServerName);
            // Elements are passed by reference, so both arrays need MAX_TEAM_NUM entries
            // beforehand. TeamCards lists its three by hand and must grow along with the constant.
            for (var i = 0; i < MAX_TEAM_NUM; i++)
            {
                w.Int($"t{i}bp", ref BattlePoint[i]);
                w.Record($"t{i}ci", ref TeamCards[i]);
            }
        }
    }
}
