/*
 * Puts a Connector on a real local socket and drives it with game clients and raw sockets, to
 * check how sessions, refusals, pings, greedy senders and silent peers are treated. Until pumps
 * the connector and updates the clients, round by round, until a condition holds. Connector and
 * clients share a manual clock that moves only when a test advances it, while Until itself gives
 * up after 60 real seconds. The constructor's handlers play the game's part: they answer a sign-in
 * and two kinds of request, and record every request for the tests.
 */
using System.Net.Sockets;
using ClientCore;
using ClientCore.Tests;

namespace World.Tests;

public sealed class ConnectorTests : IDisposable
{
    private readonly ManualTime time = new();
    private readonly Connector connector;
    private readonly List<Client> clients = [];
    private readonly List<Request> requests = [];
    private readonly List<bool> signedIn = [];

    public ConnectorTests()
    {
        // A null instead of an account is a refusal. The same code gives the same account, on
        // which the test of two sign-ins relies.
        connector = new Connector(code => code == "refused" ? null : $"account of {code}", time: time);
        connector.OnSignedIn += (session, resumed) =>
        {
            signedIn.Add(resumed);
            // SignIn and Resume wait for this message, and without it neither would return.
            session.Push(new S2C_Login { Result = LoginResult.LR_Ok, Created = true });
        };
        connector.OnRequest += (session, request) =>
        {
            requests.Add(request);
            if (request is C2S_GetMailList)
                session.Push(new S2C_GetMailList { UnreadNum = requests.Count });
            if (request is C2S_JoinGuild { GuildUUID: var guild })
                session.Push(new S2C_JoinGuild { GuildUUID = guild });
        };
    }

    public void Dispose()
    {
        clients.ForEach(client => client.close());
        connector.Dispose();
    }

    /// <summary>However often the line is lost, and wherever: whatever was asked happens once, and is answered once.</summary>
    [Fact]
    public void ASessionOutlivesItsConnections()
    {
        (var client, var session) = SignIn("me");
        List<string> told = [];
        client.OnJoinGuild += (_, _, _, guild) => told.Add(guild);
        void Join(params string[] guilds) => Array.ForEach(guilds, guild => client.joinGuild(guild));

        // The same is asked again and again: one was heard, one has arrived only, and one not even that.
        Join("a");
        Until(() => told.Count == 1);
        Join("a", "b");
        // The answers stay unheard, so the line is cut after both requests have arrived and before
        // the client knows it.
        Until(() => requests.Count == 3, isHeard: false);
        client.close();
        // Asked while the line is down, so the client has to send them once it is back.
        Join("a", "c");
        Resume();
        Until(() => requests.Count == 5, isHeard: false);
        client.close();
        Join("a");
        Resume();
        Until(() => told.Count == 6);
        Assert.Equal(["a", "a", "b", "a", "c", "a"], told);
        // The connector has passed on each request as often as it was asked, so nothing was lost
        // and nothing that was sent again was carried out twice.
        Assert.Equal(told, requests.OfType<C2S_JoinGuild>().Select(static request => request.GuildUUID));
        Assert.Equal([false, true, true], signedIn);

        Join("a");
        Until(() => told.Count == 7);
        Assert.Equal(7, requests.Count);

        void Resume()
        {
            client.reconnect();
            Until(client.isOk);
            var isBack = false;
            client.OnLogin += (_, _, _, _) => isBack = true;
            client.relogin(session, 1, "");
            Until(() => isBack);
        }
    }

    [Fact]
    public void ARefusalReturnsTheSessionItWasAskedFor()
    {
        var client = Connect();
        List<(LoginResult, string)> answers = [];
        client.OnLoginToConnector += (result, _, sessionID) => answers.Add((result, sessionID));
        client.relogin("unknown", 1, "");
        client.login("refused", AuthType.AT_Internal, 1, "");
        Until(() => answers.Count == 2);
        Assert.Equal([(LoginResult.LR_Failed, "unknown"), (LoginResult.LR_Failed, "")], answers);
    }

    [Fact]
    public void ASecondSignInEndsTheFirst()
    {
        (var first, var session) = SignIn("me");
        KickReason? reason = null;
        first.OnKick += r => reason = r;
        (var second, _) = SignIn("me");
        Until(() => reason == KickReason.KR_KickByOtherUser);

        first.removeMail("too late");
        second.removeMail("in time");
        Until(() => requests.Count > 0);
        Until(() => !first.isOffline());
        // Single also proves that the request the first client made after its kick was not passed
        // on.
        Assert.Equal("in time", Assert.IsType<C2S_RemoveMail>(Assert.Single(requests)).MailUUID);

        first.reconnect();
        Until(first.isOk);
        LoginResult? result = null;
        first.OnLoginToConnector += (r, _, _) => result = r;
        first.relogin(session, 1, "");
        Until(() => result == LoginResult.LR_Failed);
    }

    [Fact]
    public void PingsKeepTheConnectionAlive()
    {
        var client = Connect();
        List<int> seconds = [];
        client.OnServerTime += (_, _, _, _, _, second, _) => seconds.Add(second);
        for (var i = 0; i < 5; i++)
        {
            time.Advance(3);
            Until(() => seconds.Count > i);
            Assert.False(client.isLongPing());
        }
        // The manual clock starts at second 50, so the fourth ping comes at 62, which reads 2.
        Assert.Equal([53, 56, 59, 2, 5], seconds);
    }

    [Fact]
    public void WhoeverNeverAnswersIsSentAway()
    {
        var client = Connect();
        using Socket silent = new(SocketType.Stream, ProtocolType.Tcp);
        silent.Connect("127.0.0.1", connector.Port);
        var pings = 0;
        client.OnServerTime += (_, _, _, _, _, _, _) => pings++;
        // 25 times 3 seconds make 75. Waiting for each ping lets the client answer in time, while
        // the silent socket lets them all go by.
        for (var i = 1; i <= 25; i++)
        {
            time.Advance(3);
            Until(() => pings == i);
        }
        UntilClosed(silent);
        Assert.False(client.isOffline());
    }

    [Fact]
    public void HoweverManySayNothingOthersComeInAndStay()
    {
        (var known, _) = SignIn("known");
        var silent = Enumerable.Range(0, 600).Select(_ =>
        {
            Socket stranger = new(SocketType.Stream, ProtocolType.Tcp);
            stranger.Connect("127.0.0.1", connector.Port);
            return stranger;
        }).ToList();
        SignIn("newcomer");
        // The clock has not moved, so it is the crowd and not a time limit that costs the first
        // stranger his place.
        UntilClosed(silent[0]);
        Assert.False(known.isOffline());
        silent.ForEach(static stranger => stranger.Dispose());
    }

    [Fact]
    public void WhoeverAsksWithoutAPauseLetsOthersHaveTheirTurn()
    {
        const int many = 1000;
        (var greedy, _) = SignIn("greedy");
        (var other, _) = SignIn("other");
        var sent = 0;
        greedy.OnSendProtocolSuccess += (_, _) => sent++;
        for (var i = 0; i < many; i++)
            greedy.removeMail("");
        // Only the client runs here and the connector is not pumped, so all 1000 requests are sent
        // before the rounds are counted.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            greedy.update();
            return sent == many;
        }, TimeSpan.FromSeconds(60)));

        var isAnswered = false;
        other.OnGetMailList += (_, _) => isAnswered = true;
        other.getMailList();
        (var handled, var longestWait) = (0, 0);
        Until(() =>
        {
            // Holds the most requests that came through in one round. At 20 a round at most, the
            // 1001 take at least 51 rounds.
            longestWait = Math.Max(longestWait, requests.Count - handled);
            handled = requests.Count;
            return isAnswered && handled == many + 1;
        });
        Assert.InRange(longestWait, 1, 20);
    }

    [Fact]
    public void NobodyWaitsForSomebodyWhoDoesNotReadAndComesAgain()
    {
        (var other, _) = SignIn("other");
        Session? session = null;
        connector.OnSignedIn += (who, _) => session = who;
        using var deaf = Say(new CC2S_Login { IdentifyCode = "deaf" });
        Until(() => session is not null);
        const int many = 300;
        var text = new byte[20_000];
        new Random(1).NextBytes(text);
        // 20,000 bytes become 26,668 characters, about 8 million in all, far more than the 65,536
        // bytes of the receiving buffer, so the connector cannot get rid of them at once.
        for (var i = 0; i < many; i++)
            session!.Push(new S2C_Chat { Message = Convert.ToBase64String(text) });
        connector.Pump();
        using var again = Say(new CC2S_ReLogin { SessionID = session!.ID });
        Until(() => signedIn.Contains(true));

        for (var i = 0; i < 5; i++)
        {
            var isAnswered = false;
            other.OnGetMailList += (_, _) => isAnswered = true;
            other.getMailList();
            Until(() => isAnswered);
        }
        // His old connection still lives: its last words have some time to leave.
        using NetworkStream stream = new(deaf);
        using BinaryReader reader = new(stream);
        // The length in front counts its own two bytes. Nobody pumps while this blocks, so the
        // connector has to go on sending by itself.
        for (var i = 0; i < many; i++)
            reader.ReadBytes(reader.ReadUInt16() - sizeof(ushort));
    }

    /// <summary>His answers would fill the memory of all.</summary>
    [Fact]
    public void WhoeverNeverReadsIsNotToldForEver()
    {
        Session? session = null;
        connector.OnSignedIn += (who, _) => session = who;
        using var deaf = Say(new CC2S_Login { IdentifyCode = "deaf" });
        Until(() => session is not null);
        var text = new byte[30_000];
        new Random(1).NextBytes(text);
        var told = 0;
        // The bound of 64 MiB ends the loop if the connector never hangs up; it is expected to do
        // so after 8 to 32 MiB.
        for (; session!.IsConnected && told < 1 << 26; told += text.Length)
        {
            session.Push(new S2C_DataTypeEncodeMsg { Data = text });
            connector.Pump();
        }
        Assert.InRange(told, 1 << 23, 1 << 25);

        // Some of it is still on its way; how much depends on the machine.
        deaf.ReceiveTimeout = 60_000;
        while (deaf.Receive(text) > 0)
        {
        }
    }

    /// <summary>
    /// The first two bytes are the length, lowest byte first, and count themselves. 0b00 is 11 and
    /// 0300 is 3, which fit what follows, so there the content is at fault; 0100 is 1, less than
    /// the length itself takes.
    /// </summary>
    [Theory]
    [InlineData("0b00 00 01000000 00000000")]
    [InlineData("0b00 03 00000000 00000000")]
    [InlineData("0300 07")]
    [InlineData("0100")]
    public void AnythingElseEndsTheConnection(string bytes)
    {
        using Socket socket = new(SocketType.Stream, ProtocolType.Tcp);
        socket.Connect("127.0.0.1", connector.Port);
        socket.Send(Convert.FromHexString(bytes.Replace(" ", "")));
        UntilClosed(socket);
    }

    /// <summary>A connection whose first words are these, and which reads nothing by itself.</summary>
    private Socket Say(ConnectorRequest request)
    {
        Socket socket = new(SocketType.Stream, ProtocolType.Tcp) { ReceiveBufferSize = 65_536 };
        socket.Connect("127.0.0.1", connector.Port);
        var frame = ConnectorFrames.Write(request, "");
        socket.Send([.. BitConverter.GetBytes((ushort)(frame.Length + sizeof(ushort))), .. frame]);
        return socket;
    }

    private void UntilClosed(Socket socket)
    {
        var buffer = new byte[100];
        socket.Blocking = false;
        // Receive would throw on this socket if nothing were there, so Poll comes first. Whatever
        // still arrives is read and dropped until 0 bytes mean the end.
        Until(() => socket.Poll(0, SelectMode.SelectRead) && socket.Receive(buffer) == 0);
    }

    private Client Connect()
    {
        Client client = new("127.0.0.1", connector.Port, time);
        // Listed before the wait, since Until updates only listed clients.
        clients.Add(client);
        Until(client.isOk);
        return client;
    }

    private (Client Client, string SessionID) SignIn(string code)
    {
        var client = Connect();
        var session = "";
        var accepted = false;
        client.OnLoginToConnector += (_, _, sessionID) => session = sessionID;
        client.OnLogin += (_, _, _, _) => accepted = true;
        client.login(code, AuthType.AT_Internal, 1, "");
        // The session ID comes with the connector's answer and the acceptance with the S2C_Login
        // from the constructor. The wait is for the latter, so the ID must have come by then.
        Until(() => accepted);
        return (client, session);
    }

    /// <summary>
    /// The condition is asked at the end of each round, after at least one has run. With isHeard
    /// false the clients are not updated: requests arrive, but their answers stay unread. Clients
    /// that are offline are passed over.
    /// </summary>
    private void Until(Func<bool> happened, bool isHeard = true)
    {
        Assert.True(SpinWait.SpinUntil(() =>
        {
            connector.Pump();
            foreach (var client in clients.Where(client => isHeard && !client.isOffline()))
                client.update();
            return happened();
        }, TimeSpan.FromSeconds(60)));
    }
}
