/*
 * Holds one friend with level, battle points, guild and online state, and the stamina gifts in
 * both directions. Its Sync resembles that of FriendApply but adds the gift count before the
 * battle points, two more flags and a UUID, so the two layouts are not interchangeable.
 */
namespace ClientCore;

public static partial class Friend
{
    /// <summary>A friend.</summary>
    public sealed class FriendDetail : IRecord
    {
        public int Index;
        public int HeadIcon;
        public int Level;
        public int VIPLevel;

        /// <summary>Seconds since the last sign-in.</summary>
        public int LoginTime;

        /// <summary>Gifts of stamina that wait to be received.</summary>
        public int GiveMeVitalityNum;
        public int BattlePoint;
        public bool HasGuild;
        public bool IsOnline;

        /// <summary>Whether the player has given this friend stamina today.</summary>
        public bool IsGiveSomeoneVitality;
        public string UUID = "";
        public string Name = "";
        public string Sign = "";

        public void Sync(Wire w)
        {
            w.Int32(ref Index);
            w.Int32(ref HeadIcon);
            w.Int32(ref Level);
            w.Int32(ref VIPLevel);
            w.Int32(ref LoginTime);
            w.Int32(ref GiveMeVitalityNum);
            w.Int32(ref BattlePoint);
            // The flags go through BoolNonZero, as in FriendApply, while the HallOfFame records
            // use Bool.
            w.BoolNonZero(ref HasGuild);
            w.BoolNonZero(ref IsOnline);
            w.BoolNonZero(ref IsGiveSomeoneVitality);
            // All three lengths come first, and the texts follow in the same order.
            var uuid = w.Length8(UUID);
            var name = w.Length8(Name);
            var sign = w.Length8(Sign);
            w.Text(ref UUID, uuid);
            w.Text(ref Name, name);
            w.Text(ref Sign, sign);
        }
    }
}
