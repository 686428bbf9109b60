/*
 * Pins the messages of event dungeons, the endless tower, crusades and guild dungeons, again as
 * bytes against client calls and events. Most of what can go wrong lies in the optional parts: a
 * status or flag decides whether more bytes follow, and the events then pass zeros, null or empty
 * lists in their place. ARefusedListHoldsNoDungeons reads its message directly, because it must
 * also see that no bytes are left over.
 */
namespace ClientCore.Tests;

[WithTables]
public class DungeonMessagesTests
{
    [Fact]
    public void EventDungeons()
    {
        Golden.Reply(S2CProtocol.S2C_GetActivityDungeons, "05000000 06000000 07000000 08000000 00",
            "OnGetActivityDungeons", 5, 6, 7, 8, new List<ActivityDungeon.DungeonInfo>());
        // Both counts are two bytes wide, 0 groups and 3 characters, and come before the text.
        Golden.Reply(S2CProtocol.S2C_GetChallengeDungeons, "0000 0300 'url'", "OnGetChallengeDungeons",
            "url", new List<ChallengeDungeon.Group>());
        Golden.Reply(S2CProtocol.S2C_GetChallengeDungeonGroup, "00", "OnGetChallengeDungeonGroup", [null]);
    }

    /// <summary>A won floor reports no hero above its full life.</summary>
    [Fact]
    public void LifeLeftInTheTower()
    {
        List<Card> team = [new() { ID = 7, CurLife = 1200, Life = 1000 }, new() { ID = 8, CurLife = 5, Life = 1000 }];
        // The first hero has 1200 of 1000 life and is sent as e8030000, which is 1000.
        Golden.Request(c => c.finishEndlessTowerDungeon(true, false, "battle", 95, team),
            C2SProtocol.C2S_FinishEndlessTowerDungeon,
            "01 00 'battle' 00*58 5f000000 02 07000000 e8030000 08000000 05000000");
        // The same hero goes out here as b0040000, the full 1200: this call does not cap the life.
        Golden.Request(c => c.sendEndlessTowerHeroLife("battle", team), C2SProtocol.C2S_SendEndlessTowerHeroLife,
            "'battle' 00*58 02 07000000 b0040000 08000000 05000000");
        // The text has a field of 64 bytes ('battle' and 58 zeros), so 65 characters cannot fit.
        Golden.Refused(c => c.sendEndlessTowerHeroLife(new string('a', 65), team));
    }

    [Fact]
    public void FloorsOfTheTower()
    {
        Golden.Reply(S2CProtocol.S2C_StartEndlessTowerDungeon, "ff", "OnStartEndlessTowerDungeon",
            SysError.E_Unknown, 0, 0, 0, 0, null);
        // The flag after the 5 is 0, so the message ends there and the event gets false, 0, 0 and
        // an empty list. With the flag 1, as in the next reply, two numbers and a reward count
        // follow.
        Golden.Reply(S2CProtocol.S2C_FinishEndlessTowerDungeon, "00 01 05000000 00", "OnFinishEndlessTowerDungeon",
            SysError.E_Ok, true, 5, false, 0, 0, new List<Reward>());
        Golden.Reply(S2CProtocol.S2C_FinishEndlessTowerDungeon, "00 01 05000000 01 06000000 07000000 00000000",
            "OnFinishEndlessTowerDungeon", SysError.E_Ok, true, 5, true, 6, 7, new List<Reward>());
        // Both counts precede the units and skills, and the skills are handed on keyed by their
        // ID.
        Golden.Reply(S2CProtocol.S2C_EndlessTowerChangeMember,
            $"00 01000000 01000000 {Golden.Unit(7)} {Golden.Skill(9)}", "OnEndlessTowerChangeMember",
            SysError.E_Ok, new List<Card> { new() { ID = 7 } },
            new OrderedDictionary<int, Skill> { [9] = new() { ID = 9 } });
        // The byte ff arrives as the signed number -1 here, not as a SysError.
        Golden.Reply(S2CProtocol.S2C_EndlessTowerReconnect, "ff", "OnEndlessTowerReconnect", -1);
        Golden.Reply(S2CProtocol.S2C_SendEndlessTowerHeroLife, "", "OnSendEndlessTowerHeroLife", true);
    }

    [Fact]
    public void Crusades()
    {
        // The argument 1234 does not appear on the wire; the body is empty.
        Golden.Request(c => c.raidsOstrevandCrusade(1234), C2SProtocol.C2S_RaidsOstrevandCrusade, "");
        Golden.Request(c => c.startOstrevandCrusadeBattle([2, 5], ""), C2SProtocol.C2S_StartOstrevandCrusadeBattle,
            "02 00 02000000 05000000");
    }

    [Fact]
    public void GuildDungeons()
    {
        // Both lengths, 2 and 3, come before the text and the data.
        Golden.Request(c => c.finishGuildDungeon(5, "ab", [7, 8, 9]), C2SProtocol.C2S_FinishGuildDungeon,
            "05000000 02000000 03000000 'ab' 07 08 09");
        Golden.Reply(S2CProtocol.S2C_GetGuildDungeons, "01 03000000 07000000 01 01 02 00000000 'i' 'na'",
            "OnGetGuildDungeons", GuildSystem.Result.R_Ok, 7, "i", "na", 3, true,
            new List<GuildDungeon.GuildDungeonPreviewInfo>());
        Golden.Reply(S2CProtocol.S2C_ClaimGroupPassReward, "23", "OnClaimGroupPassReward",
            GuildSystem.Result.R_PassBoxClaimed, null);
        Golden.Reply(S2CProtocol.S2C_GetGroupPassReward, "01 02 01 01000000 05000000 01 00 06000000",
            "OnGetGroupPassReward", GuildSystem.Result.R_Ok, 2, new List<GuildDungeon.GroupPassRewardDetail>
            {
                new() { ID = 5, IsCanCliam = true, RewardInfo = new NReward(AttributeType.AT_Gold, 6) },
            });
    }

    /// <summary>A refused list still tells how long it would be.</summary>
    [Fact]
    public void ARefusedListHoldsNoDungeons()
    {
        S2C_GetGuildDungeons refused = new();
        // The count says 5, but no dungeon follows, so the reader may go by the count only when
        // the result is a success; otherwise it would run past the end. The flag byte is 02 and
        // still reads as true.
        Wire wire = new(Golden.Bytes("00 03000000 07000000 02 01 02 05000000 'i' 'na'"));
        refused.Sync(wire);
        Assert.True(wire.AtEnd);
        Assert.Equal(("i", "na", true, 0), (refused.GroupImage, refused.GroupName, refused.HasReward,
            refused.Dungeons.Count));
    }
}
