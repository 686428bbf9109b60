namespace ClientCore;

public static partial class Arena
{
    /// <summary>A recent fight.</summary>
    public sealed class RecordInfo : IRecord
    {
        public bool Win;

        /// <summary>False when the player defended.</summary>
        public bool Attacker;
        public int Rank;
        public int LastRank;

        /// <summary>The hero that stands for the rival.</summary>
        public int CardID;

        /// <summary>Seconds since the fight.</summary>
        public int BattleTime;
        public int Level;
        public int WinCount;
        public int HeadIconID;
        public string Name = "";

        public void Sync(Wire w)
        {
            w.Bool(ref Win);
            w.Bool(ref Attacker);
            w.Int32(ref Rank);
            w.Int32(ref LastRank);
            w.Int32(ref CardID);
            w.Int32(ref BattleTime);
            w.Int32(ref Level);
            w.Int32(ref WinCount);
            w.Int32(ref HeadIconID);
            w.Text8(ref Name);
        }
    }
}
