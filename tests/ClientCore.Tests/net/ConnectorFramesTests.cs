/*
 * Pins the frames exchanged with the connector, in both directions, and the hash and key stream
 * that protect requests. A request is a kind byte, four bytes that are zero here, the hash at
 * offset 5 and the body from offset 9. AssertFrame and AssertReply compare the written bytes and
 * then read them back, so writer and reader are held to the same layout.
 */
namespace ClientCore.Tests;

public class ConnectorFramesTests
{
    private const string Session = "0123456789abcdef";

    [Fact]
    public void HashAndKeyStreamAreThoseOfTheServer()
    {
        Assert.Equal(0xca2e9442u, ConnectorFrames.hashData("a"u8));
        Assert.Equal(0u, ConnectorFrames.hashData([]));

        // Encoding combines the data with the key stream by XOR, so eight zero bytes come out as
        // the key stream itself.
        var stream = new byte[8];
        ConnectorFrames.encode(stream, Session);
        Assert.Equal("84684059FD4EA098", Convert.ToHexString(stream));
    }

    [Fact]
    public void FramesOfTheClient()
    {
        AssertFrame("00 00*4 00*4", new CC2S_Ping());
        AssertFrame("01 00*4 ???????? 01 0b 02000000 01000000 07000000 'ab' 'd'", new CC2S_Login
        {
            AuthType = AuthType.AT_Internal, Platform = 11, IdentifyCode = "ab", DevDescription = "d", ServerID = 7
        });
        // Both text lengths, 2 and 1, stand together ahead of the server number, and the texts
        // follow at the end.
        AssertFrame("02 00*4 ???????? 02000000 01000000 07000000 'ab' 'd'", new CC2S_ReLogin
        {
            SessionID = "ab", DevDescription = "d", ServerID = 7
        });

        var proxy = ConnectorFrames.Write(new CC2S_Proxy { Message = [11, 0] }, Session);
        Assert.Equal("0300000000", Convert.ToHexString(proxy, 0, 5));
        // The body 02000000 0b00 under the key stream 84684059 FD4E gives these bytes, for example
        // 02 ^ 84 = 86 and 0b ^ FD = F6.
        Assert.Equal("86684059F64E", Convert.ToHexString(proxy, 9, 6));
        // Encoding a second time restores the plain body, and the hash in the frame must be that
        // of the plain body, not of the encoded one.
        ConnectorFrames.encode(proxy.AsSpan(9), Session);
        Assert.Equal(ConnectorFrames.hashData(Golden.Bytes("02000000 0b00")), BitConverter.ToUInt32(proxy, 5));
    }

    [Fact]
    public void FramesOfTheServer()
    {
        AssertReply("00 05000000 00*4 ea07 0c 1f 17 3b 3a 01", new CS2C_Ping
        {
            Serial = 5, Year = 2026, Month = 12, Day = 31, Hour = 23, Minute = 59, Second = 58, Dst = 1
        });
        // A greeting is told from an ordinary ping only by four more zero bytes at the end.
        AssertReply("00 01000000 00*4 ea07 0c 1f 17 3b 3a 01 00*4", new CS2C_Ping
        {
            Serial = 1, Year = 2026, Month = 12, Day = 31, Hour = 23, Minute = 59, Second = 58, Dst = 1, Greeting = true
        });
        // The lengths come as account, then session, but the texts in the opposite order: 'sid'
        // before 'me'.
        AssertReply("01 02000000 00*4 01 02000000 03000000 'sid' 'me'", new CS2C_Login
        {
            Serial = 2, Result = LoginResult.LR_Ok, Account = "me", SessionID = "sid"
        });
        AssertReply("02 03000000 00*4 02000000 1500", new CS2C_Proxy { Serial = 3, Message = [21, 0] });
        AssertReply("03 04000000 00*4 02000000 '{}'", new CS2C_LoginExtraData { Serial = 4, ExtraData = "{}" });
    }

    [Fact]
    public void ARequestThatWasChangedOnItsWayIsRefused()
    {
        var frame = ConnectorFrames.Write(new CC2S_Proxy { Message = [11, 0] }, Session);
        // One flipped bit in the encoded body flips the same bit in the decoded one, so the hash
        // no longer matches and Read throws.
        frame[^1] ^= 1;
        Assert.Throws<WireException>(() => ConnectorFrames.Read(frame, Session));
    }

    private static void AssertFrame(string expected, ConnectorRequest request)
    {
        var frame = ConnectorFrames.Write(request, "");
        // The hash is taken from the frame under test, so this comparison covers the layout and
        // the hash's place; its algorithm is pinned by HashAndKeyStreamAreThoseOfTheServer.
        var hash = Convert.ToHexString(BitConverter.GetBytes(ConnectorFrames.hashData(frame.AsSpan(9))));
        Assert.Equal(Convert.ToHexString(Golden.Bytes(expected.Replace("????????", hash))), Convert.ToHexString(frame));
        // Read fills in the checksum, and the strict comparison would fail if the request did not
        // carry it too.
        request.Checksum = BitConverter.ToUInt32(frame, 5);
        Assert.Equivalent(request, ConnectorFrames.Read(frame, ""), strict: true);
    }

    private static void AssertReply(string bytes, ConnectorReply reply)
    {
        Wire writer = new();
        ConnectorFrames.Replies.Write(writer, reply);
        Assert.Equal(Convert.ToHexString(Golden.Bytes(bytes)), Convert.ToHexString(writer.Written));
        Assert.Equivalent(reply, ConnectorFrames.Replies.Read(new Wire(Golden.Bytes(bytes))), strict: true);
    }
}
