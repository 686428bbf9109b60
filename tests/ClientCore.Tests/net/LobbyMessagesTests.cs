/*
 * Pins the byte layout of the lobby messages. Golden.Reply takes a message's bytes, the name of
 * the handler and the arguments it must get; Golden.Request takes a call and the bytes it must
 * send. In the byte strings, numbers are little-endian hex, quoted text stands for its characters
 * and 00*12 for twelve zero bytes. Field values mostly count upwards, so that two swapped fields
 * show up.
 */
namespace ClientCore.Tests;

public class LobbyMessagesTests
{
    /// <summary>
    /// On the wire this is 00 05000000: one byte for the attribute, then the amount in four.
    /// </summary>
    private static readonly List<Reward> Gold = [new NReward(AttributeType.AT_Gold, 5)];
    private static readonly List<Reward> Gems = [new NReward(AttributeType.AT_Gems, 6)];

    [Fact]
    public void Games() => Golden.Reply(S2CProtocol.S2C_FG_GetGames,
        """
        01 01000000 01000000
        01000000 02000000 03000000 04000000 05000000
        07000000 08000000 09000000 0a000000 0b000000 0c000000 05 02 03 04 01 00 05000000
        0d000000 0e000000
        """,
        "OnFGGetGames", true,
        new FightGame.PersonInfo
        {
            PvPSeasonPoint = 1,
            PvPSeasonTitle = 2,
            PointToNextGroup = 3,
            CurSeason = 4,
            CurSeasonLeftTime = 5,
        },
        new List<FightGame.OpenTime> { new() { StartTime = 13, EndTime = 14 } },
        new List<FightGame.GameInfo>
        {
            new()
            {
                GameID = 7,
                MapID = 8,
                LevelLimitation = 9,
                PvPPointCost = 10,
                PvPPoint = 11,
                MaxPvPPoint = 12,
                GameType = BattleGame.GameType.GT_Siege,
                MaxFighterPerSide = 2,
                MaxHeroPerFighter = 3,
                MaxSide = 4,
                Rewards = Gold,
            },
        });

    [Fact]
    public void Rooms()
    {
        FightGame.TeamInfo room = new()
        {
            TeamIndex = 1,
            GameID = 2,
            MapID = 3,
            Hostport = 4,
            GameIndex = 5,
            MaxFighterPerSide = 6,
            MaxHeroPerFigther = 7,
            MasterUUID = "ab",
            Hostname = "host",
            SiegeRateList = [0.5f],
        };
        // The fighter goes in through addFighter, and the removals at the end work on the same
        // room.
        room.addFighter(new()
        {
            UUID = "ab",
            Name = "Bob",
            Level = 8,
            BattlePoint = 9,
            Cards = [new() { Quality = 10 }],
        });
        // Text lengths stand ahead of the texts: 02 and 04 belong to 'ab' and 'host', 02 and 03 to
        // 'ab' and 'Bob'. The level takes two bytes (0800). The card starts with ffffffff although
        // the expected one sets no CardID, so an unset id is -1. The rate 0000003f, which is 0.5,
        // comes after the fighters.
        Golden.Reply(S2CProtocol.S2C_FG_GetCurTeam,
            """
            01 01000000 02000000 03000000 04000000 05000000 06 07 01 02 04 01 'ab' 'host'
            02 03 0800 09000000 01 'ab' 'Bob' ffffffff 0a000000 00*12
            0000003f
            """,
            "OnFGGetCurTeam", room);
        // A first byte of 0 means that there is no room. The brackets make null the one argument
        // expected, not a missing argument list.
        Golden.Reply(S2CProtocol.S2C_FG_GetTeam, "00", "OnFGGetTeam", [null]);

        // Removing somebody who isn't in the room changes nothing.
        room.removeFighter("nobody");
        Assert.Single(room.Fighters);
        room.removeFighter("ab");
        Assert.Empty(room.Fighters);
    }

    [Fact]
    public void Notices()
    {
        Golden.Reply(S2CProtocol.S2C_FG_NotifyCardChanged, "02 03 'ab' 01000000 02000000 03000000 04000000 05000000",
            "OnFGNotifyCardChanged", "ab", 3,
            new FightGame.CardInfo { CardID = 1, Quality = 2, Star = 3, Level = 4, BattlePoint = 5 });
        // The first number on the wire, 1, is the last argument of the handler.
        Golden.Reply(S2CProtocol.S2C_FG_NotifyQueuingFinished, "01 04 01000000 02000000 'host'",
            "OnFGNotifyQueuingFinished", true, 2, "host", 1);
        Golden.Reply(S2CProtocol.S2C_FG_GetRankInfo,
            "05000000 01000000 00*4 02000000 01000000 02000000 03000000 04000000 'Al'", "OnFGGetRankInfo", 5, 1,
            new List<FightGame.RankInfo> { new() { Name = "Al", Rank = 1, Point = 2, WinCount = 3, PlayCount = 4 } });
        // 258 is 0x0102, so its lowest byte 02 goes first; the first argument takes a single byte.
        Golden.Request(c => c.fgSetCard(1, 258), C2SProtocol.C2S_FG_SetCard, "01 02010000");
    }

    /// <summary>The rewards are counted before the players and listed after them.</summary>
    [Fact]
    public void TheEndOfAGame() => Golden.Reply(S2CProtocol.S2C_FG_NotifyGameFinished,
        "01 01 01 01000000 02000000 03000000 04000000 05000000 06000000 07000000 00*4 02 'ab' 00 05000000",
        "OnFGNotifyGameFinished", new FightGame.GameResult
        {
            Win = true,
            CurSeasonPoint = 1,
            CurSeasonPointChange = 2,
            CurGroup = 3,
            PointToNextGroup = 4,
            PlayerRecords = [new() { CampID = 5, Kills = 6, Death = 7, UUID = "ab" }],
            Rewards = Gold,
        });

    /// <summary>The rewards of the losers are counted first and listed second.</summary>
    [Fact]
    public void RewardsOfAGame() => Golden.Reply(S2CProtocol.S2C_FG_GetGameRewards,
        """
        07000000 00000000 01000000 01000000 01000000 00 05000000
        64000000 01000000 01 06000000
        03000000 00000000
        """,
        "OnFGGetGameRewards", 7, Gold, new List<Reward>(),
        new OrderedDictionary<int, List<Reward>> { [100] = Gems },
        new OrderedDictionary<int, List<Reward>> { [3] = [] });
}
