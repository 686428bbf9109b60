/*
 * Pins the bytes of achievement and lottery messages to the calls that send them and the events
 * they raise. Golden.Request pairs a client call with a protocol and its body; Golden.Reply pairs
 * a body with an event's name and arguments. The order of the arguments may differ from that of
 * the bytes.
 */
namespace ClientCore.Tests;

public class ActivityMessagesTests
{
    /// <summary>The number of achievements comes first, the achievements last.</summary>
    [Fact]
    public void Achievements() => Golden.Reply(S2CProtocol.S2C_GetAchievements,
        """
        01 01000000 50000000 01000000
        14000000 02000000 01 00
        09000000 01000000 00000000 00000000 04000000 05000000 06000000 01 00 00 'n'
        """,
        "OnGetAchievements", Achievement.MainType.MT_Daily, 80,
        new List<Achievement.DailyActiveReward> { new() { Point = 20, BoxIndex = 2, Status = 1 } },
        new List<Achievement>
        {
            new() { ID = 9, AchiType = (Achievement.Type)4, AchiValue = 5, Level = 6, CanFinish = true, Name = "n" },
        });

    [Fact]
    public void Lotteries()
    {
        List<Reward> none = [];
        // The index is one byte, and ff stands for -1.
        Golden.Request(c => c.battleLotterySelect("ab", -1), C2SProtocol.C2S_BattleLotterySelect, "02 ff 'ab'");
        Golden.Reply(S2CProtocol.S2C_BattleLotterySelect, "00 ff 00", "OnBattleLotterySelect", SysError.E_Ok, -1, none);
        // Just ff is negative here: 80 is 128, where a signed byte would give -128.
        Golden.Reply(S2CProtocol.S2C_BattleLotterySelect, "00 80 00", "OnBattleLotterySelect", SysError.E_Ok, 128,
            none);
        // The text length and both list counts come first, then the text, then the rewards as a
        // type byte and a four-byte amount.
        Golden.Reply(S2CProtocol.S2C_BattleLottery, "02 00 01 'ab' 00 05000000", "OnBattleLottery",
            "ab", none, new List<Reward> { new NReward(AttributeType.AT_Gold, 5) });
        // Here the two counts take four bytes each, and both precede the first reward.
        Golden.Reply(S2CProtocol.S2C_NotifyLotteryRewards, "01000000 02000000 00 05000000 01 06000000 01 07000000",
            "OnNotifyLotteryRewards", new List<Reward> { new NReward(AttributeType.AT_Gold, 5) },
            new List<Reward> { new NReward(AttributeType.AT_Gems, 6), new NReward(AttributeType.AT_Gems, 7) });
    }
}
