/*
 * Holds one bonus tied to a score, with its state and the attributes it gives.
 */
namespace ClientCore;

public static partial class HallOfFame
{
    /// <summary>A bonus for the score of all collections together.</summary>
    public sealed class Achievement : IRecord
    {
        public int ID;
        public float Score;
        public bool Actived;
        public bool CanActived;
        public OrderedDictionary<MagicAttribute, int> MagicAttributes = [];

        public void Sync(Wire w)
        {
            w.Int32(ref ID);
            w.Float(ref Score);
            // The count sits between the score and the two flags, ahead of the attributes it
            // belongs to.
            var magicAttributes = w.Count8(MagicAttributes);
            w.Bool(ref Actived);
            w.Bool(ref CanActived);
            w.buildAttributes(MagicAttributes, magicAttributes);
        }
    }
}
