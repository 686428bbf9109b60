namespace ClientCore;

public static partial class Herocraft
{
    /// <summary>The four rounds of the knockout match. They fill up in turn; a round that is not full ends the list.</summary>
    public sealed class KnockMatchPlayerInfos : IRecord
    {
        public List<KnockmatchPlayerInfo> SixteenToEight = [];
        public List<KnockmatchPlayerInfo> EightToFour = [];
        public List<KnockmatchPlayerInfo> FourToTwo = [];
        public List<KnockmatchPlayerInfo> TwoToOne = [];

        public void Sync(Wire w)
        {
            var left = w.Count8((KnockmatchPlayerInfo[])[.. SixteenToEight, .. EightToFour, .. FourToTwo, .. TwoToOne]);
            SyncRound(w, SixteenToEight, 16, ref left);
            SyncRound(w, EightToFour, 8, ref left);
            SyncRound(w, FourToTwo, 4, ref left);
            SyncRound(w, TwoToOne, 2, ref left);
        }

        private static void SyncRound(Wire w, List<KnockmatchPlayerInfo> round, int places, ref int left)
        {
            var taken = Math.Min(places, left);
            w.List(round, taken);
            left -= taken;
        }
    }
}
