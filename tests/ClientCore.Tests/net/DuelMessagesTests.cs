/*
 * Pins the wire layout of the messages for arena, summit arena, mines, herocraft and guild battle.
 * Golden.Request states the bytes that a client call must send, Golden.Refused a call that must
 * send nothing, and Golden.Reply the event and arguments that received bytes must lead to. In the
 * byte strings, quoted text stands for its characters and 00*62 for 62 zero bytes. Wire order and
 * argument order often differ, so a changed layout has to be checked against both.
 */
namespace ClientCore.Tests;

/// <summary>Fights against stored teams: ladders, plunder and contests.</summary>
[WithTables]
public class DuelMessagesTests
{
    private const string EmptyBattle = "00*73";

    [Fact]
    public void Arena()
    {
        Golden.Request(c => c.arenaAttack(2, []), C2SProtocol.C2S_ArenaAttack, "02 00");
        // Both texts fill fixed fields of 64 bytes, two characters and 62 zeros, and the missing
        // data is sent as the length 0.
        Golden.Request(c => c.arenaFinishAttack(true, 2, "ab", "cd", null), C2SProtocol.C2S_ArenaFinishAttack,
            "01 02 'ab' 00*62 'cd' 00*62 00000000");
        Golden.Reply(S2CProtocol.S2C_ArenaAttack, $"01 02 02000000 'ab' {EmptyBattle}",
            "OnArenaAttack", ClientCore.Arena.AttackResult.AR_Ok, 2, "ab", new PVPBattleData());
        // A refusal ends after the text, and the handler gets null instead of battle data.
        Golden.Reply(S2CProtocol.S2C_ArenaAttack, "03 02 02000000 'ab'",
            "OnArenaAttack", ClientCore.Arena.AttackResult.AR_NotChallenger, 2, "ab", null);
        // The counts 02 and 01 come in the order of the event's two reward lists, but the rewards
        // do not: the single 6 of the second list precedes the 7 and 8 of the first.
        Golden.Reply(S2CProtocol.S2C_ArenaFinishAttack,
            """
            01 02 01 01000000 02000000 03000000 04000000 05000000 02 'ab'
            00 06000000 00 07000000 00 08000000
            """,
            "OnArenaFinishAttack", true, Gold(7, 8), Gold(6), 1, 2, 3, 4, 5, "ab");
    }

    [Fact]
    public void SummitArena()
    {
        // An empty team still takes its place with the count 0, so the position of the other teams
        // is kept.
        Golden.Request(c => c.setSummitArenaTeam([[1, 2], [], [3]]), C2SProtocol.C2S_SetSummitArenaTeam,
            "03 02000000 01000000 02000000 00000000 01000000 03000000");
        // The number of results, 03, stands before the texts, while the results themselves,
        // 010001, come last, behind the two data bytes.
        Golden.Request(c => c.summitArenaFinishAttack(true, [true, false, true], 2, "ab", "cd", [9, 8]),
            C2SProtocol.C2S_SummitArenaFinishAttack,
            "01 02 03 'ab' 00*62 'cd' 00*62 02000000 0908 010001");
        Golden.Reply(S2CProtocol.S2C_SummitArenaAttack, "62 02 02000000 'ab'",
            "OnSummitArenaAttack", SysError.E_NoEnoughSummitArenaPoint, 2, "ab", null);

        // The line breaks are only for reading and must go, because the length sent ahead of the
        // text counts the text without them.
        var place = """
            {"r":1,"l":2,"vl":3,"hi":4,"si":5,"u":"u","n":"Al","sn":"s",
            "t0bp":6,"t0ci":HERO,"t1bp":7,"t1ci":HERO,"t2bp":8,"t2ci":HERO}
            """.ReplaceLineEndings("").Replace("HERO", """{"i":9,"l":1,"s":2,"q":3,"qs":1.5}""");
        var text = $$"""{"Ranking":[{{place}}]}""";
        ClientCore.SummitArena.CardInfo hero = new() { ID = 9, Level = 1, Star = 2, Quality = 3, Qualifications = 1.5f };
        // The length is written as one hex byte and three zero bytes, which works only below 256
        // characters; this text has 227.
        Golden.Reply(S2CProtocol.S2C_GetSummitArenaRankingInfo, $"{text.Length:x2}000000 '{text}'",
            "OnGetSummitArenaRankingInfo", new List<ClientCore.SummitArena.RankingInfo>
            {
                new()
                {
                    Rank = 1,
                    Level = 2,
                    VipLevel = 3,
                    HeadIconID = 4,
                    ServerID = 5,
                    UUID = "u",
                    Name = "Al",
                    ServerName = "s",
                    BattlePoint = [6, 7, 8],
                    TeamCards = [hero, hero, hero],
                },
            });
    }

    [Fact]
    public void MinesAndPillage()
    {
        Golden.Request(c => c.startMining(3, 1, [17, 42]), C2SProtocol.C2S_StartMining, "03 01 02 11000000 2a000000");
        // The status comes first here, but behind the slot in the reply to BuyMineSlot, though
        // both events pass the slot first.
        Golden.Reply(S2CProtocol.S2C_StartMining, "ff 03", "OnStartMining", 3, SysError.E_Unknown);
        Golden.Reply(S2CProtocol.S2C_BuyMineSlot, "03 ff", "OnBuyMineSlot", 3, SysError.E_Unknown);
        Golden.Reply(S2CProtocol.S2C_GetMine, "03 00", "OnGetMine", 3, null);
        Golden.Reply(S2CProtocol.S2C_StartPillage, "00*14 2d 03 00", "OnStartPillage", SysError.E_InvalidTarget, 3, null);

        S2C_StartPillage start = new();
        // Here 02 is the length of 'ab', whose characters stand within the battle data, behind its
        // first two bytes. In the refused reply above, the zero at this place leaves the battle
        // data null.
        start.Sync(new Wire(Golden.Bytes("01*14 00 03 02 ffff 'ab' 00*71")));
        Assert.Equal("ab", start.BattleData!.UUID);
    }

    [Fact]
    public void ProductsThatNoTableKnowsAreLeftOut()
    {
        S2C_GetMineProducts products = new();
        // The leading 02 counts the entries sent, not those kept: both are read, and the unknown
        // one is dropped afterwards, so the list may be shorter than the count.
        products.Sync(new Wire(Golden.Bytes("02 00000000 01000000 00000000 8d230000")));
        Assert.Equal(["sword"], products.Items.Select(item => item.Name));
    }

    [Fact]
    public void Herocraft()
    {
        // The length of 'abc' is sent early, but its characters follow the 64-byte field of 'de'
        // and the length of the data.
        Golden.Request(c => c.finishHerocraftFighting(true, "abc", "de", [7]), C2SProtocol.C2S_FinishHerocraftFighting,
            "01 03 'de' 00*62 01000000 'abc' 07");
        // Missing data is refused here, whereas arenaFinishAttack sends it as the length 0.
        Golden.Refused(static c => c.finishHerocraftFighting(true, "abc", "de", null!));
        Golden.Reply(S2CProtocol.S2C_GetHerocraftInfo, "02", "OnGetHerocraftInfo", 2, null, null, null);
        Golden.Reply(S2CProtocol.S2C_StartHerocraftFighting, $"01 02 'ab' {EmptyBattle}",
            "OnStartHerocraftFighting", 1, "ab", new PVPBattleData());
        // The wire has 7 before 13, and the event passes them the other way round.
        Golden.Reply(S2CProtocol.S2C_GetHerocraftKnockoutMatchGroupInfo, "07 0d",
            "OnGetHerocraftKnockoutMatchGroupInfo", 13, 7, null);
        // Key 1 has no rewards but stays in the dictionary with an empty list.
        Golden.Reply(S2CProtocol.S2C_GetHerocraftKnockoutMatchRewards, "02 01000000 00 02000000 01 00 05000000",
            "OnGetHerocraftKnockoutMatchRewards", new OrderedDictionary<int, List<Reward>> { [1] = [], [2] = Gold(5) });
    }

    [Fact]
    public void GuildBattle()
    {
        Golden.Request(c => c.guildBattleLookPlayerDetailInfo(2, "ab"),
            C2SProtocol.C2S_GuildBattleLookPlayerDetailInfo, "01 02 'ab'");
        // The last two arguments, 3 and 4, are sent as single bytes right behind 1 and 2, ahead of
        // the lengths and texts.
        Golden.Request(c => c.finishGuildBattleFightin(true, 1, 2, "abc", "de", [9], 3, 4),
            C2SProtocol.C2S_FinishGuildBattleFighting, "01 01 02 03 04 03000000 'de' 00*62 01000000 'abc' 09");
        Golden.Refused(static c => c.finishGuildBattleFightin(true, 1, 2, "abc", "de", null!, 3, 4));
        Golden.Reply(S2CProtocol.S2C_StartGuildBattleFighting, $"01 00 02 {EmptyBattle}",
            "OnStartGuildBattleFighting", GuildSystem.Result.R_Ok, 2, new PVPBattleData());
        // After a failure nothing follows the first byte, so the handler gets 0 and null.
        Golden.Reply(S2CProtocol.S2C_StartGuildBattleFighting, "00",
            "OnStartGuildBattleFighting", GuildSystem.Result.R_Failed, 0, null);
        Golden.Reply(S2CProtocol.S2C_GetGuildBattleRank, "01 02 00", "OnGuildBattleRankInfo",
            1, new List<GuildBattle.GuildBattleRankInfo>(), 2);
    }

    [Fact]
    public void NobodyHearsOfAPlayerWhoCannotBeLookedAt()
    {
        Client client = new();
        client.OnGuildBattleLookPlayerDetailInfo += (_, _) => Assert.Fail("There is nothing to look at.");
        // Raise still returns true, so the message counts as dealt with although no handler was
        // called.
        Assert.True(client.Raise(new S2C_GuildBattleLookPlayerDetailInfo()));
    }

    /// <summary>
    /// Rewards keep the order of the amounts, which matters because the replies are compared as
    /// lists.
    /// </summary>
    private static List<Reward> Gold(params int[] amounts) =>
        [.. amounts.Select(amount => new NReward(AttributeType.AT_Gold, amount))];
}
