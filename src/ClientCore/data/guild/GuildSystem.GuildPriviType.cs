/*
 * Defines the single rights that GuildPrivilege combines by rank: the ten bits together make 1023,
 * and 7 is chat, donation and approval.
 */
namespace ClientCore;

public static partial class GuildSystem
{
    /// <summary>What a member may do, one bit each.</summary>
    [Flags]
    public enum GuildPriviType
    {
        GPT_Chat = 1 << 0,
        GPT_Donation = 1 << 1,
        GPT_Approval = 1 << 2,
        GPT_Kick = 1 << 3,
        GPT_Notice = 1 << 4,
        GPT_Dungeon = 1 << 5,
        GPT_Appointment = 1 << 6,
        GPT_DisMiss = 1 << 7,
        GPT_HeadPortrait = 1 << 8,
        GPT_Invatation = 1 << 9,
    }
}
