/*
 * Syncs a unit's life and its maximum behind its Index, as three four-byte integers in field
 * order.
 */
namespace ClientCore;

public static partial class BattleGame
{
    public sealed class ActorInfoChanged : IRecord
    {
        public int Index;
        public int Life;
        public int MaxLife;

        public void Sync(Wire w)
        {
            w.Int32(ref Index);
            w.Int32(ref Life);
            w.Int32(ref MaxLife);
        }
    }
}
