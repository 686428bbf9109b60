/*
 * Names a possible drop by item kind and id, without an amount or a chance.
 */
namespace ClientCore;

public partial class Dungeon
{
    /// <summary>An item that may drop.</summary>
    public sealed class Loot : IRecord
    {
        public Item.Type Type;
        public int ID;

        public void Sync(Wire w)
        {
            w.Enum32(ref Type);
            w.Int32(ref ID);
        }
    }
}
