/*
 * Syncs the round, the status and a table of scores. Unlike the death match's status, this one
 * takes four bytes.
 */
namespace ClientCore;

public static partial class BattleGame
{
    public sealed class CampInfo_Herocraft : CampInfo
    {
        public int Round;
        public EStatus Status;
        public Dictionary<int, int> Scores = [];

        public override void Sync(Wire w)
        {
            w.Int32(ref Round);
            w.Enum32(ref Status);
            // The count is an argument, so it's handled before the first pair of key and score.
            w.Pairs(Scores, w.Count8(Scores),
                static (w, ref key) => w.Int32(ref key), static (w, ref score) => w.Int32(ref score));
        }

        public enum EStatus
        {
            S_RoundEnd = 0,
            S_Wait = 1,
            S_Playing = 2,
            S_Finished = 3,
        }
    }
}
