/*
 * Maps one logged fight and its matches to JSON. SummitArena.Info turns each record into a text
 * with JsonWire.Write and back with JsonWire.Read, and reverses the list on the way, so the wire
 * holds the oldest fight first while the list in memory starts with the latest.
 */
namespace ClientCore;

public static partial class SummitArena
{
    /// <summary>A fight, as the log tells it.</summary>
    public sealed class BattleRecord : IJsonRecord
    {
        public bool Win;

        /// <summary>False when the player defended.</summary>
        public bool Attack;
        public int Rank;
        public int LastRank;

        /// <summary>Seconds since the fight.</summary>
        public int BattleTime;
        public int Level;
        public int HeadIconID;
        public int ServerID;
        public string ServerName = "";
        public string Name = "";
        public string UUID = "";
        public List<BattleOneMatch> Matches = [];

        public void Sync(JsonWire w)
        {
            // Keys count only within their own object: "a" is Attack here but the attacker's cards
            // in BattleOneMatch.
            w.Bool("w", ref Win);
            w.Bool("a", ref Attack);
            w.Int("r", ref Rank);
            w.Int("lr", ref LastRank);
            w.Int("bt", ref BattleTime);
            w.Int("l", ref Level);
            w.Int("hi", ref HeadIconID);
            w.Int("si", ref ServerID);
            w.Text("sn", ref ServerName);
            w.Text("n", ref Name);
            w.Text("u", ref UUID);
            w.List("ma", ref Matches);
        }
    }
}
