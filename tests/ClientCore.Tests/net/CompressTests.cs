/*
 * Pins the 12-bit code stream that Compress writes and reads, then sends random and extreme
 * messages through an encoder and a decoder. Both objects keep their dictionary between messages,
 * so a decoder must get its encoder's messages in order and without gaps. AssertTravels does that
 * with the shared pair, while the static Decode can also start from a fresh decoder.
 */
namespace ClientCore.Tests;

public class CompressTests
{
    private readonly Compress encoder = new();
    private readonly Compress decoder = new();
    private byte[] text = [];

    [Fact]
    public void TheDictionaryOutlivesTheMessage()
    {
        // Codes 061 and 062 are 'a' and 'b', 101 is 'ab', 103 is 'aba', used in the very step that
        // defines it, and FFF ends the message. This leaves 104 as 'abab', so the next message
        // needs it just twice.
        Assert.Equal("061062101103062FFF00", Encode("'abababab'"));
        Assert.Equal("104104FFF000", Encode("'abababab'"));

        Assert.Equal("abababab", Decode("061062101103062FFF00"));
        Assert.Equal("abababab", Decode("104104FFF000"));
        Assert.Null(Decode(new Compress(), "104104FFF000"));
    }

    [Theory]
    [InlineData("FFF0", "")]
    [InlineData("041FFF00", "A")]
    [InlineData("041101FFF000", "AAA")]
    [InlineData("041", null)]
    [InlineData("041042", null)]
    [InlineData("", null)]
    [InlineData("101FFF00", null)]
    [InlineData("100FFF00", null)]
    [InlineData("041042103FFF00", null)]
    public void Messages(string bytes, string? expected) => Assert.Equal(expected, Decode(bytes));

    [Fact]
    public void BothSidesAgreeOverManyFullDictionaries()
    {
        Random random = new(3);
        var written = new byte[200_000];
        for (var i = 0; i < 1500; i++)
        {
            var message = new byte[1 + random.Next(i % 50 == 0 ? 40_000 : 400)];
            var letters = 1 << random.Next(9);
            for (var at = 0; at < message.Length; at++)
                message[at] = (byte)random.Next(letters);
            AssertTravels(message, written);
        }
    }

    /// <summary>Only a run of zeros uses every entry of a full dictionary, and then renumbering frees none.</summary>
    [Fact]
    public void BothSidesAgreeWhenEveryEntryIsUsed()
    {
        var written = new byte[10_000];
        // Codes for a run of zeros grow by one zero at a time, so n codes cover n(n+1)/2 bytes:
        // 3840 codes cover 7,374,720, just under this length.
        AssertTravels(new byte[7_400_000], written);
        AssertTravels(Golden.Bytes("'abababab'"), written);
    }

    [Fact]
    public void ATooSmallTargetIsRefused() => Assert.Equal(-1, encoder.compress([1, 2, 3], new byte[6]));

    private void AssertTravels(byte[] message, byte[] written)
    {
        var length = encoder.compress(message, written);
        Assert.Equal(message.Length, decoder.decompress(written.AsSpan(0, length), ref text));
        Assert.True(message.AsSpan().SequenceEqual(text.AsSpan(0, message.Length)));
    }

    private string Encode(string bytes)
    {
        var written = new byte[100];
        return Convert.ToHexString(written, 0, encoder.compress(Golden.Bytes(bytes), written));
    }

    private string? Decode(string bytes) => Decode(decoder, bytes);

    private static string? Decode(Compress decoder, string bytes)
    {
        byte[] text = [];
        // A code is three hex digits, so an odd number of codes ends within a byte: 041 becomes
        // 0410.
        if (bytes.Length % 2 == 1)
            bytes += "0";
        var length = decoder.decompress(Convert.FromHexString(bytes), ref text);
        return length < 0 ? null : System.Text.Encoding.ASCII.GetString(text, 0, length);
    }
}
