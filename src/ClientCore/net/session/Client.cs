using System.Diagnostics;

namespace ClientCore;

/// <summary>
/// The game server's client. It signs in, keeps the session over lost connections, sends requests and raises an event
/// for each reply. All calls and events belong to one thread, which calls <see cref="update"/> once a frame.
/// </summary>
/// <remarks>
/// Each family of messages adds its senders, its events, and one handler a reply that raises the event;
/// <see cref="Handlers{TOwner,TMessage}"/> finds the handlers by their parameter.
/// </remarks>
public partial class Client : Announcer
{
    /// <summary>
    /// Names the text message by which a resumed session tells the serial of the last frame that it had before, and how many
    /// questions it asks again. The server says again what was lost behind that frame, in place of doing anything twice.
    /// </summary>
    public const string Heard = "C2S_Heard";

    private static readonly TimeSpan LongestPing = TimeSpan.FromSeconds(11);

    private readonly NetClient mClient;
    private readonly TimeProvider time;
    private readonly OpenRequests openRequests = new();
    private string mSessionID = "";
    private int mClientProtocolSerial;
    private int mServerProtocolSerial = 1;
    private int heard;
    private long mPingTime;
    private bool mIsLongPing;
    private bool mRealConnected;
    private bool resumes;
    private bool isHandling;

    /// <summary>A client that starts to connect at once.</summary>
    public Client(string hostname, int hostport, TimeProvider? time = null) : this(new NetClient(hostname, hostport), time)
    {
    }

    /// <summary>A client without a server.</summary>
    public Client() : this(new NetClient(), null)
    {
    }

    private Client(NetClient transport, TimeProvider? time)
    {
        this.time = time ?? TimeProvider.System;
        mPingTime = this.time.GetTimestamp();
        mClient = transport;
        mClient.OnSent += onSent;
    }

    public delegate void PServerTime(int year, int month, int day, int hour, int minute, int second, int dst);
    public delegate void PLoginToConnector(LoginResult result, string account, string sessionID);
    public delegate void PLoginExtraData(string extraData);
    public delegate void PSendProtocol(CC2SProtocol protocol, byte[] data, C2SProtocol? request);
    public delegate void PSendProtocolSuccess(CC2SProtocol protocol, C2SProtocol? request);
    public delegate void PRecvProtocol(CS2CProtocol protocol, byte[] data);
    public delegate void PQuestion(Request question);

    public event PServerTime? OnServerTime;
    public event PLoginToConnector? OnLoginToConnector;
    public event PLoginExtraData? OnLoginExtraData;

    /// <summary>A frame was handed over. A frame for the game's logic names the request that it carries.</summary>
    public event PSendProtocol? OnSendProtocol;

    /// <summary>A frame has left.</summary>
    public event PSendProtocolSuccess? OnSendProtocolSuccess;

    public event PRecvProtocol? OnRecvProtocol;

    /// <summary>Something was asked, even if it can only leave once the session is resumed; then it is told again.</summary>
    public event PQuestion? OnAsked;

    /// <summary>The whole answer has come, and everybody has heard it.</summary>
    public event PQuestion? OnAnswered;

    /// <summary>This request gets no answer any more, since the player has signed in anew. Whether the server has done what was asked is unknown.</summary>
    public event PQuestion? OnUnanswered;

    /// <summary>Somebody is about to hear a reply or notification.</summary>
    public event Action<object>? OnHeard;

    /// <summary>Everybody has heard it.</summary>
    public event Action<Reply>? OnHandled;

    /// <summary>The request whose answer is being handled; none while a notice is.</summary>
    public Request? Question { get; private set; }

    public bool isOffline() => !mClient.Connected;

    public bool isConnecting() => mClient.Connecting;

    /// <summary>Whether the server has greeted this connection, so that it is time to sign in.</summary>
    public bool isOk() => mRealConnected;

    /// <summary>Whether the server has been silent for too long.</summary>
    public bool isLongPing() => mIsLongPing;

    /// <summary>Handles everything that has arrived.</summary>
    public void update()
    {
        if (!mClient.Connected)
            return;
        while (mClient.recvData() is { } frame)
            Receive(frame);
        mIsLongPing = time.GetElapsedTime(mPingTime) >= LongestPing;
    }

    public void close() => mClient.close();

    /// <summary>
    /// Starts a new connection to the same server. Requests wait until the server has accepted the session again.
    /// </summary>
    public bool reconnect()
    {
        mPingTime = time.GetTimestamp();
        mIsLongPing = false;
        mRealConnected = false;
        var started = mClient.reconnect();
        if (!resumes)
            heard = mServerProtocolSerial - 1;
        mClientProtocolSerial = 0;
        mServerProtocolSerial = 1;
        resumes = true;
        return started;
    }

    /// <summary>Lets a missing ping be noticed one second after <paramref name="deltaTime"/> seconds.</summary>
    public void setPingTimeForQuickReconnect(float deltaTime) =>
        mPingTime = time.GetTimestamp() + (long)((deltaTime - 10) * time.TimestampFrequency);

    /// <summary>Signs in anew; requests of an earlier session are forgotten.</summary>
    public bool login(string identifyCode, AuthType authType, int serverID, string devDescription)
    {
        if (identifyCode == "")
            return false;
        TellUnanswered(openRequests.TakeAll());
        return SendSignIn(new CC2S_Login
        {
            AuthType = authType,
            Platform = OperatingSystem.IsWindows() ? 2 : OperatingSystem.IsMacOS() ? 1 : 13,
            IdentifyCode = identifyCode,
            DevDescription = devDescription,
            ServerID = serverID
        });
    }

    /// <summary>Resumes a session on a new connection.</summary>
    public bool relogin(string sessionID, int serverID, string devDescription) =>
        sessionID != "" && SendSignIn(new CC2S_ReLogin
        {
            SessionID = sessionID,
            DevDescription = devDescription,
            ServerID = serverID
        });

    protected override void Reaches(Delegate subscriber)
    {
        if (isHandling && subscriber.Target is { } listener)
            OnHeard?.Invoke(listener);
    }

    /// <summary>Raises the reply's event, as the answer to the oldest open request that it can answer; false when nothing handles it.</summary>
    public bool Raise(Reply reply)
    {
        Question = openRequests.Answered(reply);
        isHandling = true;
        try
        {
            return Handlers<Client, Reply>.Handle(this, reply);
        }
        finally
        {
            isHandling = false;
            Tell(OnHandled, on => on(reply));
            if (Question is { } question && !reply.HasMore)
                Tell(OnAnswered, on => on(question));
            Question = null;
        }
    }

    /// <summary>Sends a request that is its id and its body already.</summary>
    /// <inheritdoc cref="Send"/>
    public bool sendDataToLogic(byte[] protocol) => Deliver(protocol, null);

    /// <summary>
    /// Sends a request of any family. When the connection is down it returns false, and the request goes out once the
    /// session is resumed.
    /// </summary>
    public virtual bool Send(Request request)
    {
        Wire writer = new();
        try
        {
            Messages.Requests.Write(writer, request);
        }
        catch (WireException e)
        {
            Trace.TraceWarning($"{request.GetType().Name}: {e.Message}");
            return false;
        }
        return Deliver(writer.Written.ToArray(), request);
    }

    private bool Deliver(byte[] message, Request? question)
    {
        if (message.Length < sizeof(C2SProtocol) || Build(new CC2S_Proxy { Message = message }) is not { } frame)
            return false;
        openRequests.Add(message, question, resumes ? null : frame);
        if (question is not null)
            Tell(OnAsked, on => on(question));
        return !resumes && sendDataToConnector(frame, (C2SProtocol)BitConverter.ToUInt16(message));
    }

    private bool SendSignIn(ConnectorRequest request)
    {
        if (Build(request) is not { } frame)
            return false;
        sendDataToConnector(frame, null);
        return true;
    }

    private byte[]? Build(ConnectorRequest request)
    {
        try
        {
            return ConnectorFrames.Write(request, mSessionID);
        }
        catch (WireException e)
        {
            Trace.TraceWarning($"{request.GetType().Name}: {e.Message}");
            return null;
        }
    }

    private bool sendDataToConnector(byte[] frame, C2SProtocol? request)
    {
        ConnectorFrames.SetSerial(frame, mClientProtocolSerial++);
        var sent = mClient.sendData(frame);
        Tell(OnSendProtocol, on => on((CC2SProtocol)frame[0], frame, request));
        return sent;
    }

    private void onSent(byte[] frame)
    {
        var request = openRequests.Sent(frame);
        Tell(OnSendProtocolSuccess, on => on((CC2SProtocol)frame[0], request));
    }

    private void Receive(byte[] frame)
    {
        var kind = (CS2CProtocol)frame[0];
        try
        {
            Receive(ConnectorFrames.Replies.Read(new Wire(frame)));
            Tell(OnRecvProtocol, on => on(kind, frame));
        }
        catch (WireException e)
        {
            Trace.TraceError($"{kind}: {e.Message}");
            mClient.close();
        }
        catch (Exception e)
        {
            Fail(e);
        }
    }

    private void Receive(ConnectorReply? message)
    {
        if (message is null)
            return;
        if (message.Serial != mServerProtocolSerial)
        {
            Trace.TraceWarning($"Server orderSerial: {message.Serial}/{mServerProtocolSerial}");
            mClient.close();
            return;
        }
        mServerProtocolSerial++;
        Handlers<Client, ConnectorReply>.Handle(this, message);
    }

    private void onPing(CS2C_Ping m)
    {
        mPingTime = time.GetTimestamp();
        mRealConnected |= m.Greeting;
        if (Build(new CC2S_Ping()) is { } answer)
            sendDataToConnector(answer, null);
        Tell(OnServerTime, on => on(m.Year, m.Month, m.Day, m.Hour, m.Minute, m.Second, m.Dst));
    }

    private void onLoginToConnector(CS2C_Login m)
    {
        if (m.SessionID != "")
            mSessionID = m.SessionID;
        Tell(OnLoginToConnector, on => on(m.Result, m.Account, m.SessionID));
    }

    private void onLoginExtraData(CS2C_LoginExtraData m) => Tell(OnLoginExtraData, on => on(m.ExtraData));

    /// <summary>Whatever is wrong with one message of the game's logic, the others are handled.</summary>
    private void onProxy(CS2C_Proxy m)
    {
        if (m.Message.Length == 0)
            return;
        try
        {
            if (Messages.Replies.Read(new Wire(m.Message)) is not { } reply)
                return;
            Raise(reply);
        }
        catch (Exception e)
        {
            Fail(new InvalidDataException($"Message {Convert.ToHexString(m.Message.AsSpan(0, Math.Min(2, m.Message.Length)))}", e));
        }
    }

    private void onLogin(S2C_Login m)
    {
        var isBack = resumes && m.Result == LoginResult.LR_Ok;
        var open = isBack ? openRequests.TakeAll() : [];
        resumes &= !isBack;
        var waiting = open.FindAll(static request => request.Waits);
        if (isBack)
        {
            TextProtocol word = new(Heard);
            word.push(heard);
            word.push(waiting.Count);
            sendTextProtocol(word);
        }
        waiting.ForEach(request => Deliver(request.Message, request.Question));
        Tell(OnLogin, on => on(m.Result, m.Created, m.CurLevel, m.FullPatchLevel));
        TellUnanswered(open.Where(request => !request.Waits));
    }

    private void TellUnanswered(IEnumerable<OpenRequests.Entry> lost)
    {
        foreach (var question in lost.Select(request => request.Question).OfType<Request>())
            Tell(OnUnanswered, on => on(question));
    }
}
