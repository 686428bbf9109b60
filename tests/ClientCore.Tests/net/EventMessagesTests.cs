/*
 * Pins the messages of the world boss, Holloks expulsion and Vesmar search, giving the exact bytes
 * for client calls and the event arguments for replies. Several replies put the counts of their
 * lists in front and the entries far behind them, so a field read at the wrong width shifts what
 * follows. The tests without exact bytes check what must not pass: battle data that cannot be read
 * to its end, and UUIDs that are too long.
 */
namespace ClientCore.Tests;

public class EventMessagesTests
{
    private const string EmptyBattle = "00*95";

    [Fact]
    public void WorldBoss()
    {
        // Missing data is allowed here and sent as the length 0.
        Golden.Request(c => c.finishWorldBossFighting(1, "ab", null), C2SProtocol.C2S_FinishWorldBossFighting,
            "01000000 02000000 00000000 'ab'");
        // The robot count 01 stands before the battle data and the robots behind it, so a robot is
        // found only once the battle has been read to its last byte.
        Golden.Reply(S2CProtocol.S2C_StartWorldBossFighting,
            $"00 01000000 02000000 03000000 01 {EmptyBattle} 02 00 00000000 'Al'",
            "OnStartWorldBossFighting", WorldBossSystem.Result.R_Ok, 1, 2, 3, new BattleData(),
            new List<WorldBossSystem.WorldBossRobotData> { new() { Name = "Al" } });
        // An inactive event brings no battle, which gives null, but the robot list is empty rather
        // than null.
        Golden.Reply(S2CProtocol.S2C_StartWorldBossFighting, "07 01000000 02000000 03000000 00",
            "OnStartWorldBossFighting", WorldBossSystem.Result.R_ActivityInactive, 1, 2, 3, null,
            new List<WorldBossSystem.WorldBossRobotData>());
    }

    [Fact]
    public void RobotsBehindAnUnknownActionAreNotGuessed() => Assert.Throws<WireException>(
        () => new S2C_StartWorldBossFighting().Sync(new Wire(Golden.Bytes("00*13 01 00*90 01000000 00 11 00*20"))));

    [Fact]
    public void HolloksExpulsion()
    {
        // The value 1L << 32 has only its upper half set, so a field cut to four bytes would show
        // up as zero.
        Golden.Request(c => c.finishHolloksExpulsionBattle(true, 1L << 32, "ab", [9]),
            C2SProtocol.C2S_FinishHolloksExpulsionBattle, "01 02 0000000001000000 01000000 'ab' 09");
        Golden.Reply(S2CProtocol.S2C_FinishHolloksExpulsionBattle, "01 01 02 03000000 04000000 'ab'",
            "OnFinishHolloksExpulsionBattle", true, true, 3, 4, "ab");
        // The wire order is 1, 30, 500 and the event order is the reverse; only the first of them
        // is eight bytes wide.
        Golden.Reply(S2CProtocol.S2C_HolloksExpulsionRaidsBoss, "00 0100000000000000 1e000000 f4010000 00",
            "OnHolloksExpulsionRaidsBoss", SysError.E_Ok, 500, 30, 1L, new List<Card>());
        Golden.Reply(S2CProtocol.S2C_GetHolloksExpulsionRankingInfo, "02 00 01000000 0200000000000000",
            "OnGetHolloksExpulsionRankingInfo", ClientCore.HolloksExpulsion.RankType.RT_Score, 1, 2L,
            new List<ClientCore.HolloksExpulsion.RankInfo>());
        // A single entry with the key 100 fills both dictionaries: its flag goes to the first and
        // its rewards to the second.
        Golden.Reply(S2CProtocol.S2C_GetHolloksExpulsionScoreRewardsInfo, "01000000 01 64000000 01 01 00 05000000",
            "OnGetHolloksExpulsionScoreRewardsInfo", 1, new OrderedDictionary<int, bool> { [100] = true },
            new OrderedDictionary<int, List<Reward>> { [100] = [new NReward(AttributeType.AT_Gold, 5)] });
    }

    [Fact]
    public void VesmarSearch()
    {
        // The counts of the IDs and of the data bytes stand side by side, ahead of both contents.
        Golden.Request(c => c.finishVesmarSearchDungeon(true, 5, [7], "ab", [9]),
            C2SProtocol.C2S_FinishVesmarSearchDungeon, "01 05000000 'ab' 00*62 01000000 01000000 07000000 09");
        // The two counts 01 01 come first, then the condition with the value 30, then the
        // technology 08 with the value 3.
        Golden.Reply(S2CProtocol.S2C_StartVesmarSearchDungeon,
            "02 01000000 02000000 01 01 05000000 1e000000 08 03000000",
            "OnStartVesmarSearchDungeon", Dungeon.StartResult.SR_NoEnoughChallgenNum, 1, 2,
            new List<Dungeon.StarCondition> { new() { Type = Dungeon.StarConditionType.SCT_TimeLimitation, Value = 30 } },
            new OrderedDictionary<VesmarSearch.TechnologyType, int>
            {
                [ClientCore.VesmarSearch.TechnologyType.TT_CampType_0_Resist] = 3,
            },
            null);
        Golden.Reply(S2CProtocol.S2C_GetVesmarSearchLevelInfo,
            "01000000 02000000 03000000 01 0000003f 01000000 04000000 05000000 00 00 00000000",
            "OnGetVesmarSearchLevelInfo", 1, 2, 3, new List<int> { 4 }, 0.5f,
            new List<VesmarSearch.LevelReward> { new() { Level = 5 } });
        // The search base is the event's second argument, but its 38 bytes come last, behind both
        // dictionaries and the list.
        Golden.Reply(S2CProtocol.S2C_GetVesmarSearchBaseInfo, "01 01 01 0100 02 03000000 04 05000000 06000000 00*38",
            "OnGetVesmarSearchBaseInfo", true, new VesmarSearch.SearchBase(), new OrderedDictionary<int, int> { [2] = 3 },
            new OrderedDictionary<int, int> { [4] = 5 }, new List<int> { 6 });
        Golden.Reply(S2CProtocol.S2C_GetVesmarSearchTechnologies, "00",
            "OnGetVesmarSearchTechnologies", new List<VesmarSearch.Technology>());
    }

    [Theory]
    [InlineData(63, true)]
    [InlineData(64, false)]
    public void TooLongUUIDsAreNotSent(int length, bool sent)
    {
        // The limit of 63 holds for both calls, although only the Vesmar message has a fixed field
        // of 64 bytes; the Holloks one sends the length with the text.
        string uuid = new('a', length);
        Assert.Equal((sent, sent), (Golden.Sends(c => c.finishHolloksExpulsionBattle(true, 1, uuid, null)),
            Golden.Sends(c => c.finishVesmarSearchDungeon(true, 0, [], uuid, null))));
    }
}
