/*
 * Pairs the number of a point with a waiting time; DABoss syncs a list of these.
 */
namespace ClientCore;

public partial class Dungeon
{
    /// <summary>One stop of a fleeing boss.</summary>
    public sealed class EscapePoint : IRecord
    {
        public int PointID;
        public float WaitTime;

        public void Sync(Wire w)
        {
            w.Int32(ref PointID);
            w.Float(ref WaitTime);
        }
    }
}
