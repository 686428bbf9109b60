/*
 * Syncs how a siege stands as five integers and a float of four bytes each. CampInfo.For creates
 * it empty for GT_Siege, and Sync then fills it in the fixed order of its calls.
 */
namespace ClientCore;

public static partial class BattleGame
{
    public sealed class CampInfo_Siege : CampInfo
    {
        public int CurPoint;
        public int CurRound;
        public int MaxRound;

        /// <summary>The points that reach the next stage of rewards.</summary>
        public int NextStagePoint;
        public int NextWaveTime;
        public float SiegeRate;

        public override void Sync(Wire w)
        {
            w.Int32(ref CurPoint);
            w.Int32(ref CurRound);
            w.Int32(ref MaxRound);
            w.Int32(ref NextStagePoint);
            w.Int32(ref NextWaveTime);
            w.Float(ref SiegeRate);
        }
    }
}
