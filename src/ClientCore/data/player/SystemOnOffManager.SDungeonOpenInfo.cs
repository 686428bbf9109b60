namespace ClientCore;

public static partial class SystemOnOffManager
{
    /// <summary>A function that a cleared dungeon opens.</summary>
    public sealed class SDungeonOpenInfo : IRecord
    {
        public ESystemOnOffDungeonType TypeID;
        public int DungeonID;

        /// <summary>The dungeon's name, for notices.</summary>
        public string Description = "";

        public void Sync(Wire w)
        {
            w.Enum32(ref TypeID);
            w.Int32(ref DungeonID);
            w.Text8(ref Description);
        }
    }
}
