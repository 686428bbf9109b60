/*
 * Syncs five four-byte integers in field order. CampInfo.For creates this record for GT_Solo as
 * well as GT_Tower, so a change touches both.
 */
namespace ClientCore;

public static partial class BattleGame
{
    public sealed class CampInfo_Tower : CampInfo
    {
        public int CampID;
        public int Level;
        public int CurExperience;
        public int MaxExperience;
        public int Kills;

        public override void Sync(Wire w)
        {
            w.Int32(ref CampID);
            w.Int32(ref Level);
            w.Int32(ref CurExperience);
            w.Int32(ref MaxExperience);
            w.Int32(ref Kills);
        }
    }
}
