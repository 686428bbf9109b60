/*
 * Describes one level of a technology, linked to its neighbours by PrevID and NextID. Sync sends
 * the numbers, then three text lengths, then the texts.
 */
namespace ClientCore;

public static partial class VesmarSearch
{
    /// <summary>One level of a technology.</summary>
    public sealed class Technology : IRecord
    {
        public int ID;
        public int Level;

        /// <summary>The level below.</summary>
        public int PrevID;

        /// <summary>The level above.</summary>
        public int NextID;

        /// <summary>What the level costs.</summary>
        public int TechnologyPoint;
        public TechnologyType Type;
        public int Value;
        public string Name = "";
        public string Description = "";
        public string Icon = "";

        public void Sync(Wire w)
        {
            w.Int32(ref ID);
            w.Int32(ref Level);
            w.Int32(ref PrevID);
            w.Int32(ref NextID);
            w.Int32(ref TechnologyPoint);
            w.Enum8(ref Type);
            w.Int32(ref Value);
            // Lengths go in the order icon, name, description, but the texts go name, description,
            // icon. Each local must stay with its own text, and neither order can be tidied alone.
            var icon = w.Length8(Icon);
            var name = w.Length8(Name);
            // The description has a 16-bit length, the other two texts an 8-bit one.
            var description = w.Length16(Description);
            w.Text(ref Name, name);
            w.Text(ref Description, description);
            w.Text(ref Icon, icon);
        }
    }
}
