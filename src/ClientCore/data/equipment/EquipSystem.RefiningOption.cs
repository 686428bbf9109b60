namespace ClientCore;

public static partial class EquipSystem
{
    /// <summary>An item that can be fed to a piece.</summary>
    public sealed class RefiningOption : IRecord
    {
        public Item.Type ItemType;
        public int ItemID;
        public int Experience;

        public void Sync(Wire w)
        {
            w.Enum32(ref ItemType);
            w.Int32(ref ItemID);
            w.Int32(ref Experience);
        }
    }
}
