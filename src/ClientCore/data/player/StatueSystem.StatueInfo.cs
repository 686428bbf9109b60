namespace ClientCore;

public static partial class StatueSystem
{
    /// <summary>A player of high rank, to be worshipped.</summary>
    public sealed class StatueInfo : IRecord
    {
        public int Ranking;

        /// <summary>The hero that the statue shows.</summary>
        public int CardID;
        public int Popularity;
        public string Name = "";
        public string Sign = "";

        public void Sync(Wire w)
        {
            w.Int32(ref Ranking);
            w.Int32(ref CardID);
            w.Int32(ref Popularity);
            var name = w.Length16(Name);
            var sign = w.Length16(Sign);
            w.Text(ref Name, name);
            w.Text(ref Sign, sign);
        }
    }
}
