namespace ClientCore;

public static partial class Herocraft
{
    /// <summary>The knockout match as the player sees it.</summary>
    public sealed class MsgKnockmatchBaseInfo : IRecord
    {
        /// <summary>Whether the player takes part.</summary>
        public bool IsPlayer;
        public HerocraftPeriod Period;
        public int OffsetTime;
        public List<int> MarkList = [];

        public void Sync(Wire w)
        {
            w.Bool(ref IsPlayer);
            w.Enum8(ref Period);
            w.Int32(ref OffsetTime);
            w.List(MarkList, w.Count8(MarkList), static (w, ref value) => w.Byte(ref value));
        }
    }
}
