/*
 * Pins the requests and replies around dungeons: listing them, starting and finishing a battle,
 * and star rewards. Golden.Request checks the bytes of a client call, Golden.Refused a call that
 * must not be sent, and Golden.Reply the event that a body raises.
 */
namespace ClientCore.Tests;

public class CampaignMessagesTests
{
    /// <summary>One byte asks for the dungeons of a type or, negated, of a chapter; the answer repeats it.</summary>
    [Fact]
    public void DungeonsOfATypeOrOfAChapter()
    {
        List<Dungeon.MetaData> none = [];
        // Chapter 3 is sent as -3, which is fd. A signed byte reaches down to -128, so chapters
        // run from 1 to 128; 0 has no negative to tell it from a type, and 129 does not fit.
        Golden.Request(c => c.getDungeonsByGroupID(3), C2SProtocol.C2S_GetDungeons, "fd");
        Golden.Request(c => c.getDungeonsByGroupID(128), C2SProtocol.C2S_GetDungeons, "80");
        Golden.Request(c => c.getDungeonsByType(Dungeon.Type.T_OstrevandCrusade), C2SProtocol.C2S_GetDungeons, "06");
        Golden.Refused(c => c.getDungeonsByGroupID(0));
        Golden.Refused(c => c.getDungeonsByGroupID(129));
        // The sign also picks the event: 80 is -128 and goes to the chapter's event, 06 to the
        // type's.
        Golden.Reply(S2CProtocol.S2C_GetDungeons, "80 00000000", "OnGetDungeonsByGroupID", 128, none);
        Golden.Reply(S2CProtocol.S2C_GetDungeons, "06 00000000", "OnGetDungeonsByType",
            Dungeon.Type.T_OstrevandCrusade, none);
    }

    [Fact]
    public void StartingABattle()
    {
        // Both counts come before the contents: two heroes, and two bytes of text.
        Golden.Request(c => c.startDungeon(7, [3, 4], "ab"), C2SProtocol.C2S_StartDungeon,
            "07000000 02 02 03000000 04000000 'ab'");
        Golden.Reply(S2CProtocol.S2C_StartDungeon, "02 07000000 3c000000 01 05000000 78000000", "OnStartDungeon",
            Dungeon.StartResult.SR_NoEnoughChallgenNum, 7, 60,
            new List<Dungeon.StarCondition> { new() { Type = (Dungeon.StarConditionType)5, Value = 120 } }, null);
    }

    [Fact]
    public void FinishingABattle()
    {
        // The battle's name fills a field of 64 bytes: 6 letters and 58 zeros. The counts of
        // heroes and data bytes follow, then the contents.
        Golden.Request(c => c.finishDungeon(true, 5, [8], "battle", [1, 2]), C2SProtocol.C2S_FinishDungeon,
            "01 05000000 'battle' 00*58 01000000 02000000 08000000 01 02");
        // A name of 63 bytes leaves one closing zero, and 64 would leave none, so that is refused.
        // Null data is sent as a count of zero.
        Golden.Request(c => c.finishDungeon(false, 0, [], new string('a', 63), null), C2SProtocol.C2S_FinishDungeon,
            "00 00000000 61*63 00 00000000 00000000");
        Golden.Refused(c => c.finishDungeon(true, 5, [], new string('a', 64), null));
        Golden.Reply(S2CProtocol.S2C_FinishDungeon, "00 01 02 'ab'", "OnFinishDungeon", false, true, "ab", null);
    }

    /// <summary>
    /// The error ff is the signed -1. It comes late on the wire but first in the event.
    /// </summary>
    [Fact]
    public void StarRewards() => Golden.Reply(S2CProtocol.S2C_GetDungeonStarReward,
        "01 02000000 0f000000 ff 00000000", "OnGetDungeonStarReward",
        SysError.E_Unknown, Dungeon.Type.T_Hero, 2, 15, new List<Reward>());
}
