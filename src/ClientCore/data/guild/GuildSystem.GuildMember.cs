/*
 * Describes one member of a guild: level, rank, rights, contributions and online state. Sync
 * passes the numbers and the flag, then both lengths, then both texts. PostionName is worked out
 * from Postion on each read and is not part of the message.
 */
namespace ClientCore;

public static partial class GuildSystem
{
    public sealed class GuildMember : IRecord
    {
        public int Level;
        public int HeadID;
        public GuildPrivilege Privilege;
        /// <summary>
        /// Starts as 0, which is no named GuildPosition, so PostionName is null until a rank is
        /// set.
        /// </summary>
        public GuildPosition Postion;
        public int CurContribution;
        public int TodayContribution;
        public int LastDonationTime;

        /// <summary>Seconds since the last sign-in.</summary>
        public int LastLoginTime;
        public bool IsOnline;
        public string UUID = "";
        public string Name = "";

        /// <summary>The rank's name, or null when there is no such rank.</summary>
        public string? PostionName => Postion switch
        {
            GuildPosition.G_Posi_President => "Leader",
            GuildPosition.G_Posi_VicePresident => "Vice Leader",
            GuildPosition.G_Posi_Officer => "Official",
            GuildPosition.G_Posi_Member => "Member",
            _ => null,
        };

        public void Sync(Wire w)
        {
            w.Int16(ref Level);
            w.Int32(ref HeadID);
            // The rights need more than a byte, as the president's value is 1023; the rank after
            // them fits in one.
            w.Enum32(ref Privilege);
            w.Enum8(ref Postion);
            w.Int32(ref CurContribution);
            w.Int32(ref TodayContribution);
            w.Int32(ref LastDonationTime);
            w.Int32(ref LastLoginTime);
            w.BoolNonZero(ref IsOnline);
            var uuid = w.Length8(UUID);
            var name = w.Length8(Name);
            w.Text(ref UUID, uuid);
            w.Text(ref Name, name);
        }
    }
}
