/*
 * Pins the messages about heroes: their lists, their growth and their changed attributes.
 * WithTables makes TestTables.All current before each test, for the rows that records look up.
 * Golden.Unit supplies the bytes of a hero with a given ID, so the texts here show just what
 * surrounds it.
 */
namespace ClientCore.Tests;

[WithTables]
public class CardMessagesTests
{
    /// <summary>
    /// Eight numbers, the four old values before the four new ones, matching Changed below.
    /// </summary>
    private const string Change = "01000000 02000000 03000000 04000000 05000000 06000000 07000000 08000000";

    /// <summary>
    /// Builds a new object at each use, so tests cannot affect each other through it.
    /// </summary>
    private static Card.AttrChangeInfo Changed => new()
    {
        SrcLife = 1,
        SrcAttack = 2,
        SrcPhysicsDefense = 3,
        SrcMagicDefense = 4,
        DstLife = 5,
        DstAttack = 6,
        DstPhysicsDefense = 7,
        DstMagicDefense = 8,
    };

    [Fact]
    public void HeroesComeInPartsUntilThereIsNoList()
    {
        Golden.Reply(S2CProtocol.S2C_GetCards, $"01000000 {Golden.Unit(7)}", "OnGetCards",
            new List<Card> { new() { ID = 7 } });
        Golden.Reply(S2CProtocol.S2C_GetCards, "00000000", "OnGetCards", new List<Card>());
        // A count of -1 gives a null list, which marks the end, while 0 above gives an empty one.
        // The brackets make null a single argument; a bare null would stand for the whole argument
        // array.
        Golden.Reply(S2CProtocol.S2C_GetCards, "ffffffff", "OnGetCards", [null]);
        Golden.Reply(S2CProtocol.S2C_GetCard, $"01 {Golden.Unit(7)}", "OnGetCard", new Card { ID = 7 });
        Golden.Reply(S2CProtocol.S2C_GetCard, "00", "OnGetCard", [null]);
        Golden.Reply(S2CProtocol.S2C_GetCardPushes, $"01 02000000 'ab' {Golden.Unit(7)}", "OnGetCardPushes",
            new OrderedDictionary<string, Card> { ["ab"] = new() { ID = 7 } });
    }

    [Fact]
    public void Growth()
    {
        // The count 02 is parted from its items 9 and 10 by the attribute change, though the event
        // gives the list first.
        Golden.Reply(S2CProtocol.S2C_CardUpgrade, $"00 02 {Change} 09000000 0a000000", "OnCardUpgrade",
            SysError.E_Ok, new List<int> { 9, 10 }, Changed);
        Golden.Reply(S2CProtocol.S2C_CardRefining, $"00 07000000 0000003f 0000403f {Change}", "OnCardRefining",
            SysError.E_Ok, 7, 0.5f, 0.75f, Changed);
        // After an error the body ends early, without the eight numbers, and the event gets null
        // for the change.
        Golden.Reply(S2CProtocol.S2C_CardRefining, "01 07000000 0000003f 0000403f", "OnCardRefining",
            SysError.E_NoEnoughGold, 7, 0.5f, 0.75f, null);
        // The byte ff is 255 here, not -1.
        Golden.Reply(S2CProtocol.S2C_UseExpBottle, "00 02000000 03000000 ff 0000003f 0000403f", "OnUseExpBottle",
            SysError.E_Ok, 2, 3, 255, 0.5f, 0.75f);
    }

    /// <summary>
    /// Three one-byte counts lead, then the attribute pair 1 and 5, then the titles, each behind a
    /// four-byte length. The event takes the attributes last.
    /// </summary>
    [Fact]
    public void ChangedAttributesComeBeforeTheTitles() => Golden.Reply(S2CProtocol.S2C_NotifyCardAttrChanged,
        "01 02 01 01000000 05000000 01000000 'a' 01000000 'b' 02000000 'cd'", "OnNotifyCardAttrChanged",
        new List<string> { "a" }, new List<string> { "b", "cd" },
        new Dictionary<MagicAttribute, int> { [(MagicAttribute)1] = 5 });
}
