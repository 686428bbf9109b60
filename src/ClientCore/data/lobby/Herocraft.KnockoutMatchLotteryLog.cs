/*
 * Carries one bet from the player's log: its kind, group, time and state, and the player it names.
 */
namespace ClientCore;

public static partial class Herocraft
{
    /// <summary>A bet of the player.</summary>
    public sealed class KnockoutMatchLotteryLog : IRecord
    {
        public enumChallengeState ChallengeState;
        public int Type;
        public int GroupID;
        public int LogTime;
        public int Level;
        public int HeadID;
        public string UUID = "";
        public string Name = "";

        public void Sync(Wire w)
        {
            var uuid = w.Length8(UUID);
            var name = w.Length8(Name);
            w.Enum8(ref ChallengeState);
            // Type and GroupID are int fields but go through the byte call, so only 0 to 255 fits;
            // GuessingConfig sends its own Type as an Int32.
            w.Byte(ref Type);
            w.Byte(ref GroupID);
            w.Int32(ref LogTime);
            w.Int32(ref Level);
            w.Int32(ref HeadID);
            w.Text(ref UUID, uuid);
            w.Text(ref Name, name);
        }
    }
}
