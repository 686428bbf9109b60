/*
 * Checks the bytes of challenge and event dungeons and the text form of times. Both dungeon
 * records put text lengths and list counts ahead of the contents, so the expected bytes have to be
 * read with the fixed part first.
 */
namespace ClientCore.Tests;

public class ModeTests
{
    /// <summary>
    /// A time takes eight bytes: e107 is the year 2017, and the last byte is DST. The pass rewards
    /// are keyed by dungeon id, yet 1001 (e9030000) is in the bytes only once, so the key must
    /// equal DungeonID. The open days come last, after the texts.
    /// </summary>
    [Fact]
    public void AGroupOfChallengeDungeons() => Golden.Record(
        """
        01000000 0000 0100 0100 e107 03 05 0d 07 00 01 e107 03 06 00 00 00 00 0100 0200 0300 00 01 02 01
        02 e9030000 01000000 00 05000000
        29230000 14000000
        'a' 'bc' 'def' 00 06
        """,
        new ChallengeDungeon.Group
        {
            GroupID = 1,
            BeginTime = new() { Year = 2017, Month = 3, Day = 5, Hour = 13, Minute = 7, DST = 1 },
            EndTime = new() { Year = 2017, Month = 3, Day = 6 },
            Opened = true,
            Flag = 1,
            PassRewards = new()
            {
                [1001] = new() { DungeonID = 1001, Claimed = true, Rewards = [new NReward(AttributeType.AT_Gold, 5)] },
            },
            BonusCards = [new() { CardID = TestTables.Hero, Percent = 20 }],
            GroupName = "a",
            GroupImageUrl = "bc",
            GroupBackgroundImageUrl = "def",
            OpenDays = [0, 6],
        });

    /// <summary>
    /// Hour and minute travel as one number of minutes since midnight: 9 * 60 + 30 = 570, which is
    /// 3a020000. The text lengths 1, 2 and 1 come before the open day 06 and the texts.
    /// </summary>
    [Fact]
    public void AnEventDungeonAndItsHours() => Golden.Record(
        """
        01000000 03000000 1f 02000000 03000000 01000000 3a020000 ffffffff 04000000 05000000
        01000000 02000000 01000000 01000000 06 'a' 'bc' 'd' 05000000 07000000
        """,
        new ActivityDungeon.Info
        {
            ID = 1,
            Type = ActivityDungeon.Type.T_IntellectOnly,
            Open = SysError.E_Cooldown,
            ChallengeNum = 2,
            MaxChallengeNum = 3,
            OpenHour = 9,
            OpenMinute = 30,
            LevelLimitation = 4,
            Colddown = 5,
            OpenDays = [6],
            Name = "a",
            Description = "bc",
            Icon = "d",
            Items = [new() { Type = Item.Type.T_Material, ID = 7 }],
        });

    /// <summary>
    /// Covers the edges of the twelve-hour clock: hour 0 is 12 AM, hour 12 is 12 PM and 13 is 01
    /// PM. DST chooses between PST and PDT, and the zone is left out unless asked for.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 0, false, "03/05/2017 12:05 AM")]
    [InlineData(12, 30, 0, true, "03/05/2017 12:30 PM, PST")]
    [InlineData(13, 7, 1, true, "03/05/2017 01:07 PM, PDT")]
    public void Times(int hour, int minute, int dst, bool zone, string text) => Assert.Equal(text,
        new TimeInfo { Year = 2017, Month = 3, Day = 5, Hour = hour, Minute = minute, DST = dst }
            .getFormatedTimeString(zone));
}
