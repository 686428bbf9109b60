/*
 * Pins the byte layout of messages about the player: changed attributes, bag, teams, profiles,
 * statues and opened features. Golden.Reply feeds bytes to the client and compares the handler's
 * name and arguments, Golden.Request compares what a call sends, and Golden.Refused expects that
 * the call sends nothing.
 */
namespace ClientCore.Tests;

[WithTables]
public class PlayerMessagesTests
{
    [Fact]
    public void Changes()
    {
        Golden.Reply(S2CProtocol.S2C_NotifyModified, "0900 ffffffff 05000000", "OnNotifyModified",
            ModifiedAttributeType.MAT_Level, -1, 5);
        // The count 2 comes first. A byte of 00 opens the gold reward, with only an amount after
        // it; 08 opens the item reward, with type 5, id 3, number 2 and the number owned, 7.
        Golden.Reply(S2CProtocol.S2C_NotifyGotRewards, "02000000 00 05000000 08 05000000 03000000 02000000 07000000",
            "OnNotifyGotRewards", new List<Reward>
            {
                new NReward(AttributeType.AT_Gold, 5),
                new IReward { ItemType = Item.Type.T_Material, ItemID = 3, ItemNum = 2, ItemNumOwned = 7 },
            });
    }

    [Fact]
    public void TheBagEndsWithoutAList()
    {
        // A count of 0 gives null for the bag but an empty list for the temporary bag, so a
        // handler has to deal with both.
        Golden.Reply(S2CProtocol.S2C_GetBag, "00000000", "OnGetBag", [null]);
        Golden.Reply(S2CProtocol.S2C_GetTempBag, "00000000", "OnGetTempBag", new List<Item>());
    }

    [Fact]
    public void OnlySuccessBringsAReward()
    {
        // The reward is on the wire only after result 00. After any other result reading has to
        // stop, as no bytes follow, and the handler gets null.
        Golden.Reply(S2CProtocol.S2C_ItemCombine, "00 00 05000000", "OnItemCombine",
            SysError.E_Ok, new NReward(AttributeType.AT_Gold, 5));
        Golden.Reply(S2CProtocol.S2C_ItemCombine, "ff", "OnItemCombine", SysError.E_Unknown, null);
    }

    [Fact]
    public void TeamsAndProfiles()
    {
        // The slot index takes one byte, while the card index and the level take four; ffffffff is
        // -1, a slot without a card.
        Golden.Reply(S2CProtocol.S2C_GetMainTeam, "01 05 ffffffff 0a000000 02 03", "OnGetMainTeam",
            new List<Player.MainTeamSlotInfo> { new() { SlotIndex = 5, CardIndex = -1, OpenLevel = 10 } }, 2, 3);
        // The length of the name and the number of cards come first, then the name, then the key 4
        // ahead of its card.
        Golden.Reply(S2CProtocol.S2C_ViewPlayer, $"02 01 'ab' 04000000 {Golden.Unit(7)}", "OnViewPlayer",
            "ab", new OrderedDictionary<int, Card> { [4] = new() { ID = 7 } });
        Golden.Reply(S2CProtocol.S2C_GetStatueInfo,
            "01 02000000 03000000 01 01 01000000 07000000 09000000 0100 0000 'a' 02 00000000 00000000",
            "OnGetStatueInfo", StatueSystem.StatueType.ST_BattlePoint, 2, 3,
            new List<StatueSystem.StatueInfo> { new() { Ranking = 1, CardID = 7, Popularity = 9, Name = "a" } },
            new List<StatueSystem.WorshipInfo> { new() { Type = StatueSystem.WorshipType.WT_Gem } });
        // The length counts UTF-8 bytes, not characters: é is one character but two bytes, c3 a9.
        Golden.Request(c => c.viewPlayer("é"), C2SProtocol.C2S_ViewPlayer, "02 c3a9");
        // The length has a single byte, so 255 is the most it can tell and 256 is refused.
        Golden.Refused(c => c.viewPlayer(new string('u', 256)));
        Golden.Refused(c => c.rename(""));
    }

    [Fact]
    public void OpenedFeatures()
    {
        // Three counts, 1, 0 and 1, stand ahead of the entries of all three lists, so the empty
        // middle list leaves no other trace.
        Golden.Reply(S2CProtocol.S2C_SystemOnOffInfo,
            "01000000 00000000 01000000 02000000 05000000 00000000 04000000 01 'a'",
            "OnGetSystemOnOffInfo", new List<SystemOnOffManager.SOnOffInfo>
            {
                new() { TypeID = (SystemOnOffManager.ESystemOnOffType)2, OpenLevel = 5 },
            },
            new List<SystemOnOffManager.SOnOffInfo>(),
            new List<SystemOnOffManager.SDungeonOpenInfo> { new() { DungeonID = 4, Description = "a" } });
        // Here each text has its length right in front of it.
        Golden.Reply(S2CProtocol.S2C_NotifyNewModuleOpened, "02 01 'a' 02 'bc'", "OnNotifyNewMoudleOpened",
            new List<string> { "a", "bc" });
    }
}
