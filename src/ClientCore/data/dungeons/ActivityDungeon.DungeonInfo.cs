/*
 * Carries a dungeon's ID, level limit and name; Sync fixes their order, which both ends of the
 * wire must share.
 */
namespace ClientCore;

public static partial class ActivityDungeon
{
    public sealed class DungeonInfo : IRecord
    {
        public int DungeonID;
        public int LevelLimitation;
        public string Name = "";

        public void Sync(Wire w)
        {
            w.Int32(ref DungeonID);
            w.Int32(ref LevelLimitation);
            w.Text32(ref Name);
        }

        public override string ToString() => Name;
    }
}
