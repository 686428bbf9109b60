namespace ClientCore;

public partial class Player
{
    /// <summary>One place in the main team.</summary>
    public sealed class MainTeamSlotInfo : IRecord
    {
        public int SlotIndex;

        /// <summary>The hero there, or -1.</summary>
        public int CardIndex;
        public int OpenLevel;

        public void Sync(Wire w)
        {
            w.Byte(ref SlotIndex);
            w.Int32(ref CardIndex);
            w.Int32(ref OpenLevel);
        }
    }
}
