/*
 * Pins the byte layout of guild and friend messages through the Golden helpers. Many of these
 * replies begin with a result that decides which fields follow, so the same message is tried with
 * success, with a time limit and with another failure. A reader that takes a field the result
 * doesn't promise would run past the end of the bytes.
 */
namespace ClientCore.Tests;

public class SocialMessagesTests
{
    /// <summary>
    /// A guild whose fields are all zero or empty takes 31 bytes and must read as a new GuildInfo.
    /// </summary>
    private const string EmptyGuild = "00*31";

    [Fact]
    public void Membership()
    {
        // The first argument takes two bytes and the second one.
        Golden.Request(c => c.getGuildList(1, 1), C2SProtocol.C2S_GetGuildList, "0100 01");
        Golden.Request(c => c.createGuild(1, 2, GuildSystem.GuildJoinType.GT_Apply, "ab"), C2SProtocol.C2S_CreateGuild,
            "01000000 02000000 02 02 'ab'");
        Golden.Reply(S2CProtocol.S2C_GetGuildAllReqList, "0100 0200 01 000000 03000000 0400 01 01 'u' 'A'",
            "OnGetGuildAllReqList",
            new List<GuildSystem.GuildRequestInfo> { new() { HeadID = 3, Level = 4, UUID = "u", Name = "A" } }, 1, 2);
        // The wire has 'u' first, while the handler gets "ab" first.
        Golden.Reply(S2CProtocol.S2C_NotifyUserHaveGuild, "01 02 'u' 'ab'", "OnNotifyUserHaveGuild", "ab", "u");
    }

    [Fact]
    public void TheResultDecidesWhatAGuildReplyHolds()
    {
        // Result 01 is followed by the guild, 26 by a number (100e0000 is 0x0e10, or 3600) and 06
        // by nothing. What isn't there reaches the handler as 0 or null.
        Golden.Reply(S2CProtocol.S2C_CreateGuild, $"01 {EmptyGuild}",
            "OnCreateGuild", GuildSystem.Result.R_Ok, 0, new GuildSystem.GuildInfo());
        Golden.Reply(S2CProtocol.S2C_CreateGuild, "26 100e0000",
            "OnCreateGuild", GuildSystem.Result.R_JoinTimeLimit, 3600, null);
        Golden.Reply(S2CProtocol.S2C_CreateGuild, "06", "OnCreateGuild", GuildSystem.Result.R_NameRepeat, 0, null);
        // Type and user come before the time here, and the handler gets the time ahead of the
        // user.
        Golden.Reply(S2CProtocol.S2C_JoinGuild, "26 01 01 'u' 100e0000",
            "OnJoinGuild", GuildSystem.Result.R_JoinTimeLimit, GuildSystem.GuildJoinType.GT_Nomal, 3600, "u");
        Golden.Reply(S2CProtocol.S2C_JoinGuildFromInvitation, "01 01 02 'u' 'ab'",
            "OnJoinGuildFromInvitation", GuildSystem.Result.R_Ok, 0, "u", "ab");
        // Even with the time limit the two text lengths are there, both 0, and stand before the
        // number.
        Golden.Reply(S2CProtocol.S2C_JoinGuildFromInvitation, "26 00 00 100e0000",
            "OnJoinGuildFromInvitation", GuildSystem.Result.R_JoinTimeLimit, 3600, "", "");
        // The count is sent on failure as well, so the handler gets an empty list and not null.
        Golden.Reply(S2CProtocol.S2C_SearchGuild, "0b 0000",
            "OnSearchGuild", GuildSystem.Result.R_NoPrivilege, new List<GuildSystem.GuildSimpleInfo>());
    }

    [Fact]
    public void Friends()
    {
        Golden.Request(c => c.addFriendByIndex(Friend.addFrom.AF_AgreeAdd, 7), C2SProtocol.C2S_AddFriendByIndex,
            "02 07000000");
        // The 02 after the two numbers is the length of 'hi', which comes at the very end, after
        // the empty list's count, the flags and the last two numbers.
        Golden.Reply(S2CProtocol.S2C_GetFriendsInfo, "0100 0200 02 0000 01 00 03 04 'hi'",
            "OnGetFriendsInfo", 1, 2, "hi", new List<Friend.FriendDetail>(), true, false, 3, 4);
        // Seven numbers of four bytes, three flags of which the middle one is unset, three text
        // lengths, then the three texts without gaps.
        Golden.Record("01000000 02000000 03000000 04000000 05000000 06000000 07000000 01 00 01 01 02 03 'u' 'ab' 'hi!'", new Friend.FriendDetail
        {
            Index = 1, HeadIcon = 2, Level = 3, VIPLevel = 4, LoginTime = 5, GiveMeVitalityNum = 6, BattlePoint = 7,
            HasGuild = true, IsGiveSomeoneVitality = true, UUID = "u", Name = "ab", Sign = "hi!",
        });
        Golden.Reply(S2CProtocol.S2C_GetApplyListInfos, "01 0200 03000000 0000",
            "OnGetApplyFriends", 2, 3, 1, new List<Friend.FriendApply>());
        // Success is 01 here, not 00 as with SysError, and only success has a reward after the
        // index.
        Golden.Reply(S2CProtocol.S2C_ReceiveVitality, "01 02000000 00 05000000",
            "OnReceiveVitality", Friend.Result.R_Ok, 2, new NReward(AttributeType.AT_Gold, 5));
        Golden.Reply(S2CProtocol.S2C_ReceiveVitality, "0c 02000000",
            "OnReceiveVitality", Friend.Result.R_ReceiveVatalityFailed, 2, null);
    }
}
