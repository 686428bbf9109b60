/*
 * Syncs the round, the status as one byte, and the players behind a one-byte count. Each player's
 * part is left to PlayerInfo.Sync, which also rebuilds the lists of dead and resting units.
 */
namespace ClientCore;

public static partial class BattleGame
{
    public sealed partial class CampInfo_DeathMatch : CampInfo
    {
        public int Round;
        public DeathMatchStatus Status;
        public List<PlayerInfo> Players = [];

        public override void Sync(Wire w)
        {
            w.Int32(ref Round);
            w.Enum8(ref Status);
            w.List(Players, w.Count8(Players));
        }

        public enum DeathMatchStatus
        {
            S_Choosing = 0,
            S_Playing = 1,
            S_WaitNextRound = 2,
            S_WaitForResult = 3,
            S_Finished = 4,
        }
    }
}
