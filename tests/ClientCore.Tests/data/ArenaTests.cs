/*
 * Pins the byte layouts and table parsing behind the arena and summit arena. Where a whole record
 * is given, Golden.Record writes it and compares the bytes, then reads the bytes back and compares
 * the values, so a layout change has to be made in the typed bytes and the expected object alike.
 * The remaining tests go one way only: they read bytes or tab-separated text and look at what was
 * kept.
 */
namespace ClientCore.Tests;

[WithTables]
public class ArenaTests
{
    /// <summary>
    /// The last line is one entry for both dictionaries: key 2, one reward (type 0, amount 5), then
    /// a count of 0 for the big rewards. That is why BigRewards needs key 2 with an empty list.
    /// </summary>
    [Fact]
    public void TheArenaTellsItsRewardsLast() => Golden.Record(
        """
        01 01000000 02000000 03000000 04000000 05000000 06000000 01 01 01
        07000000 00 01 00000000 00000000 00000000 00000000 02000000 00 'Al'
        01 00 00000000 00000000 00000000 00000000 00000000 00000000 00000000 02 'Bo'
        02000000 01 00 05000000 00
        """,
        new Arena.Info
        {
            Opened = true,
            ArenaPoint = 1,
            Rank = 2,
            MaxRank = 3,
            Colddown = 4,
            ClearColddownPrice = 5,
            WinCount = 6,
            Teams = [new() { Rank = 7, CanChallenge = true, Name = "Al" }],
            Records = [new() { Win = true, Name = "Bo" }],
            Rewards = new() { [2] = [new NReward(AttributeType.AT_Gold, 5)] },
            BigRewards = new() { [2] = [] },
        });

    [Fact]
    public void TheSummitArenaTellsItsPlayersInJson()
    {
        var team = """{\u0022n\u0022:\u0022T\u0022,\u0022l\u0022:1,\u0022m\u0022:[]}""";
        var player = Text(
            $$"""{"n":"Al","u":"a","sn":"s","si":1,"l":2,"vl":3,"hi":4,"r":5,"t0":"{{team}}","t1":"{{team}}","t2":"{{team}}"}""");
        Team stored = new() { Name = "T", Level = 1 };

        // The fights stand on the wire in the opposite order to Records: Bo comes first here but
        // last in the list.
        Golden.Record(
            $"""
            01 01000000 02000000 ffffffff 03000000 04000000 05000000 06000000 01 01 00 02
            {player} 00 07000000
            {FightText("Bo")} {FightText("Cy")}
            """,
            new SummitArena.Info
            {
                Opened = true,
                Point = 1,
                MaxPoint = 2,
                Rank = -1,
                MaxRank = 3,
                Colddown = 4,
                ClearColddownPrice = 5,
                WinCount = 6,
                Challengers =
                [
                    new()
                    {
                        Name = "Al",
                        UUID = "a",
                        ServerName = "s",
                        ServerID = 1,
                        Level = 2,
                        VipLevel = 3,
                        HeadIconID = 4,
                        Rank = 5,
                        mTeams = [stored, stored, stored],
                    },
                ],
                HourlyRewards = [new NReward(AttributeType.AT_Gold, 7)],
                Records = [Fight("Cy"), Fight("Bo")],
            });

        // Gives the length as four bytes, low byte first, so 300 characters become 2c 01 00 00. It
        // counts characters, which equals the UTF-8 bytes only for ASCII, and an apostrophe in the
        // JSON would end the quoted text early.
        static string Text(string json) => $"{json.Length & 0xff:x2} {json.Length >> 8:x2} 0000 '{json}'";

        static string FightText(string name) => Text(
            $$"""{"w":true,"a":false,"r":1,"lr":2,"bt":3,"l":4,"hi":5,"si":6,"sn":"s","n":"{{name}}","u":"u","ma":[]}""");

        // Must agree with FightText value by value; its "a" and "ma" match what is left at the
        // default here.
        static SummitArena.BattleRecord Fight(string name) => new()
        {
            Win = true,
            Rank = 1,
            LastRank = 2,
            BattleTime = 3,
            Level = 4,
            HeadIconID = 5,
            ServerID = 6,
            ServerName = "s",
            Name = name,
            UUID = "u",
        };
    }

    [Fact]
    public void AChallengerWithoutTextIsNone()
    {
        SummitArena.Info info = new();
        // Two challengers are announced, one with text length 0 and one with -1; both are read
        // past and neither is added.
        info.Sync(new Wire(Golden.Bytes("00*29 02 00 00 00 00000000 ffffffff")));
        Assert.Empty(info.Challengers);
    }

    /// <summary>
    /// The pair's counts, 0 and 2, precede the units, so 7 and 8 are both defenders. Units and
    /// skills carry their id once, and it becomes the dictionary key. The single run 3, 5, 6 fills
    /// both camp dictionaries under key 3.
    /// </summary>
    [Fact]
    public void ASummitFightInMatches() => Golden.Record(
        $"""
        'battle' 00*59 01 01 01000000 01 03000000 05000000 06000000
        00000000 02000000 {Golden.Unit(7)} {Golden.Unit(8)} {Golden.Unit(9)} {Golden.Skill(10)}
        """,
        new SummitArena.BattleData
        {
            UUID = "battle",
            TeamPairs = [new() { Defender = [new() { ID = 7 }, new() { ID = 8 }] }],
            Summoned = new() { [9] = new() { ID = 9 } },
            Skills = new() { [10] = new() { ID = 10 } },
            CampDamageAmplify = new() { [3] = 5 },
            CampDamageResist = new() { [3] = 6 },
        });

    [Fact]
    public void RankBandsListTheirRewards()
    {
        SummitArenaDisplaySet set = new();
        // Of the six pieces, the empty one, the one with "x" and the three-number one are dropped
        // without an error; the second band has no rewards column at all.
        set.loadDailyConfig("rank\trewards\n1st\t0,100;;8,5,1005,2;x,1;8,5,1005;1,20;\n2nd\n");
        set.loadDefenseConfig("rewards\n0,1\n0,2\n");

        Assert.Equal(["1st", "2nd"], set.GetSummitArenaDailyRankDisplay().Select(band => band.RankDesc));
        Assert.Equal([[0, 100], [8, 5, 1005, 2], [1, 20]],
            set.GetSummitArenaDailyRankDisplay()[0].Rewards.Select(reward => reward.ToJson()));
        Assert.Empty(set.GetSummitArenaDailyRankDisplay()[1].Rewards);
        Assert.Equal([[0, 1], [0, 2]], set.mSummitArenaDefenseRewards.Select(reward => reward.ToJson()));
    }
}
