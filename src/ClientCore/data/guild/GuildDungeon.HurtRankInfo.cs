/*
 * Carries one row of a damage ranking. Its only string comes last and goes through a single Text8
 * call, with no separate length to keep.
 */
namespace ClientCore;

public static partial class GuildDungeon
{
    /// <summary>A member's place in a ranking of damage.</summary>
    public sealed class HurtRankInfo : IRecord
    {
        public int Ranking;
        public int Hurt;
        public int HeadIcon;
        public string Name = "";

        public void Sync(Wire w)
        {
            w.Int32(ref Ranking);
            w.Int32(ref Hurt);
            w.Int32(ref HeadIcon);
            w.Text8(ref Name);
        }
    }
}
