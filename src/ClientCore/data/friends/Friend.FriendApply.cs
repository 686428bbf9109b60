/*
 * Holds one request for friendship with the applicant's level, battle points, online state and
 * texts. Sync handles the numbers first, then the online flag, then both text lengths and the
 * texts.
 */
namespace ClientCore;

public static partial class Friend
{
    /// <summary>Somebody who wants to be a friend.</summary>
    public sealed class FriendApply : IRecord
    {
        public int Index;
        public int HeadIcon;
        public int Level;
        public int VIPLevel;

        /// <summary>Seconds since the last sign-in.</summary>
        public int LoginTime;
        public int BattlePoint;
        public bool IsOnline;
        public string Name = "";
        public string Sign = "";

        public void Sync(Wire w)
        {
            w.Int32(ref Index);
            w.Int32(ref HeadIcon);
            w.Int32(ref Level);
            w.Int32(ref VIPLevel);
            w.Int32(ref LoginTime);
            w.Int32(ref BattlePoint);
            w.BoolNonZero(ref IsOnline);
            // Both lengths stand before either text, so the sign's length must be kept while the
            // name is handled.
            var name = w.Length8(Name);
            var sign = w.Length8(Sign);
            w.Text(ref Name, name);
            w.Text(ref Sign, sign);
        }
    }
}
