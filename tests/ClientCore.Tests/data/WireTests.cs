/*
 * Pins down Wire, through which a record is both written and read by a single Sync method.
 * Everything uses the different field forms once, so one golden text covers their widths, order
 * and byte order. The other tests cut, corrupt or overfill the data and expect a WireException
 * instead of a shortened value or a huge allocation.
 */
namespace ClientCore.Tests;

public class WireTests
{
    /// <summary>
    /// The values are picked to expose a wrong width or sign: 200 and 65535 need unsigned reading,
    /// and "é" is one character but two bytes.
    /// </summary>
    private sealed class Everything : IRecord
    {
        public int Int32 = -2;
        public uint UInt32 = 0xfedcba98;
        public long Int64 = -3;
        public float Float = 1.5f;
        public int Int16 = -4;
        public int UInt16 = 65535;
        public int Byte = 200;
        public int SByte = -5;
        public bool Bool = true;
        public bool BoolNonZero = true;
        public SysError Unsigned = SysError.E_Invalid;
        public SysError Signed = SysError.E_Unknown;
        public SysError Wide = SysError.E_Unknown;
        public string Name = "é";
        public string Grouped = "ab";
        public string Fixed = "uuid";
        public Reward.ConvertedInfo? Present = new() { Index = 2, CardID = 1203 };
        public Reward.ConvertedInfo? Missing;
        public List<int> Skills = [1, 2];
        public List<string> Names = ["x", ""];
        /// <summary>
        /// Key 9 stands before 7 on purpose: the map must keep its order of arrival instead of
        /// sorting.
        /// </summary>
        public OrderedDictionary<int, Reward.ConvertedInfo> ByCard = new()
        {
            [9] = new() { CardID = 9 },
            [7] = new() { CardID = 7 },
        };
        public OrderedDictionary<MagicAttribute, int> Attributes = new() { [MagicAttribute.MA_Hit] = 30 };

        public void Sync(Wire w)
        {
            w.Int32(ref Int32);
            w.UInt32(ref UInt32);
            w.Int64(ref Int64);
            w.Float(ref Float);
            w.Int16(ref Int16);
            w.UInt16(ref UInt16);
            w.Byte(ref Byte);
            w.SByte(ref SByte);
            w.Bool(ref Bool);
            w.BoolNonZero(ref BoolNonZero);
            w.Enum8(ref Unsigned);
            w.EnumS8(ref Signed);
            w.Enum32(ref Wide);
            // Lengths, counts and presence flags travel ahead of the contents. Each is kept in a
            // local and handed to the matching call below, so both groups must stay in step.
            var grouped = w.Length16(Grouped);
            var skills = w.Count8(Skills);
            var names = w.Count16(Names);
            var cards = w.Count32(ByCard);
            var attributes = w.Count8(Attributes);
            var present = w.Has(Present);
            var missing = w.Has(Missing);
            w.Text8(ref Name);
            w.Text(ref Grouped, grouped);
            w.FixedText(ref Fixed, 8);
            w.Skip(1);
            w.List(Skills, skills);
            w.List(Names, names, (w, ref name) => w.Text8(ref name));
            // Keys are not sent; on reading, each comes from the record's own CardID.
            w.Map(ByCard, cards, card => card.CardID);
            w.buildAttributes(Attributes, attributes);
            w.Record(ref Present, present);
            w.Record(ref Missing, missing);
        }
    }

    [Fact]
    public void EveryFormTravelsBothWays() => Golden.Record(
        """
        feffffff 98badcfe fdffffffffffffff 0000c03f fcff ffff c8 fb 01 01 60 ff ffffffff
        0200 02 0200 02000000 01 01 00
        02 c3a9 'ab' 'uuid' 00*4 00
        01000000 02000000 01 'x' 00
        00 09000000 00 07000000
        06000000 1e000000
        02 b3040000
        """, new Everything());

    [Fact]
    public void ABodyCutAnywhereIsRefused()
    {
        // Tries each prefix from zero bytes to one short of the whole, so a read that lacks its
        // bounds check shows up wherever it stands.
        var body = Golden.Write(new Everything());
        for (var length = 0; length < body.Length; length++)
            Assert.Throws<WireException>(() => new Everything().Sync(new Wire(body, 0, length)));
    }

    [Fact]
    public void FalseAndUnknownBytesKeepTheirMeaning()
    {
        // The byte 2 is false to Bool but true to BoolNonZero. Enum8 reads 255 unsigned, so it
        // does not become -1.
        Wire w = new([2, 2, 255]);
        bool one = false, nonZero = false;
        SysError error = default;
        w.Bool(ref one);
        w.BoolNonZero(ref nonZero);
        w.Enum8(ref error);
        Assert.Equal((false, true, 255), (one, nonZero, (int)error));
    }

    [Fact]
    public void ListsOfImpossibleSizeAreNotTrusted()
    {
        List<int> items = [1];
        // A count of -1 empties the list, dropping the 1 it held, and is no error. A count larger
        // than the remaining bytes could fill is one.
        new Wire(Golden.Bytes("ffffffff")).List(items, -1);
        Assert.Empty(items);
        Assert.Throws<WireException>(() => new Wire(new byte[8]).List(items, int.MaxValue));

        var text = "";
        Assert.Throws<WireException>(() => new Wire(Golden.Bytes("ffff 'ab'")).Text16(ref text));
    }

    /// <summary>
    /// Each case is just past a limit or contradicts itself. Length16 counts bytes, not characters:
    /// 16384 times "é" is 32768 bytes, one more than a signed 16-bit number holds. The last two
    /// give a length or count that differs from the content.
    /// </summary>
    public static TheoryData<Action<Wire>> TooLarge => new(
        w => { var value = 256; w.Byte(ref value); },
        w => { var value = -1; w.Byte(ref value); },
        w => { var value = 32768; w.Int16(ref value); },
        w => w.Length8(new string('a', 256)),
        w => w.Length16(new string('é', 16384)),
        w => w.Count8(new int[256]),
        w => { string text = new('a', 65); w.FixedText(ref text); },
        w => { var text = "ab"; w.Text(ref text, 3); },
        w => w.List([1, 2], 1));

    [Theory]
    [MemberData(nameof(TooLarge))]
    public void WhatDoesNotFitIsRefusedNotCut(Action<Wire> write) =>
        Assert.Throws<WireException>(() => write(new Wire()));
}
