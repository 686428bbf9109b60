/*
 * Carries one entry of the raid log: when, whether it was won, over which item, and a name.
 */
namespace ClientCore;

public static partial class PillageSystem
{
    /// <summary>A raid, as the log tells it.</summary>
    public sealed class Record : IRecord
    {
        public int Time;
        public bool Win;
        public Item.Type ItemType;
        public int ItemID;
        public string Name = "";

        public void Sync(Wire w)
        {
            // Taken first but used last, after all the fixed fields.
            var name = w.Length32(Name);
            w.Int32(ref Time);
            w.Bool(ref Win);
            w.Enum32(ref ItemType);
            w.Int32(ref ItemID);
            w.Text(ref Name, name);
        }
    }
}
