namespace ClientCore;

public static partial class FightGame
{
    /// <summary>A period in which the lobby is open.</summary>
    public sealed class OpenTime : IRecord
    {
        public int StartTime;
        public int EndTime;

        public void Sync(Wire w)
        {
            w.Int32(ref StartTime);
            w.Int32(ref EndTime);
        }
    }
}
