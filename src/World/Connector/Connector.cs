using System.Diagnostics;
using System.Security.Cryptography;
using ClientCore;

namespace World;

/// <summary>
/// The gate of the game server: it accepts connections, signs players in, keeps their sessions and hands on their
/// requests. Everything but the transport happens inside <see cref="Pump"/>, on the thread that calls it.
/// </summary>
public sealed class Connector : Announcer, IDisposable
{
    private static readonly TimeSpan PingInterval = TimeSpan.FromSeconds(3);

    /// <summary>Clients answer every ping; who leaves a minute of them open is gone.</summary>
    private const int MostOpenPings = 20;

    /// <summary>How many requests of a player are handled before others have their turn.</summary>
    private const int MostRequests = 10;

    private readonly Func<string, string?> accountOf;
    private readonly TimeProvider time;
    private readonly Gate gate;
    private readonly List<Link> links = [];
    private readonly Dictionary<string, Session> sessions = [];

    /// <param name="accountOf">The account that an identity code belongs to, or null when it is refused.</param>
    /// <param name="port">The port on this machine; 0 takes a free one.</param>
    /// <param name="time">The server's clock.</param>
    public Connector(Func<string, string?> accountOf, int port = 0, TimeProvider? time = null)
    {
        this.accountOf = accountOf;
        this.time = time ?? TimeProvider.System;
        gate = new Gate(port);
    }

    public delegate void SignedIn(Session session, bool resumed);
    public delegate void Requested(Session session, Request request);

    /// <summary>A player has signed in or resumed a session, and waits for <see cref="S2C_Login"/>.</summary>
    public event SignedIn? OnSignedIn;

    public event Requested? OnRequest;

    public int Port => gate.Port;

    /// <summary>Whether clients hear that the server lives; without that they reconnect after a while.</summary>
    public bool SendsPings { get; set; } = true;

    /// <summary>
    /// Waits until something arrives, at most as long as given, and handles it. Whoever has sent much is heard again with
    /// the next call, so that others' answers can leave in between.
    /// </summary>
    /// <param name="wait">The longest time to wait.</param>
    /// <param name="settle">Asked afterwards whether the answers may leave; if not, they wait.</param>
    /// <returns>Whether they have left.</returns>
    public bool Pump(TimeSpan wait = default, Func<bool>? settle = null)
    {
        gate.Wait(wait);
        links.AddRange(gate.Welcome().Select(connection => Greet(new Link(connection))));
        links.RemoveAll(link => !Serve(link));
        if (settle is not null && !settle())
            return false;
        links.ForEach(link => link.Flush());
        return true;
    }

    /// <summary>Tells everybody who is connected something that waits for nothing.</summary>
    public void TellAll(Reply message)
    {
        Wire writer = new();
        Messages.Replies.Write(writer, message);
        links.ForEach(link => link.SendNow(new CS2C_Proxy { Message = writer.Written.ToArray() }));
    }

    /// <summary>Ends a wait of <see cref="Pump"/>. Any thread may call it.</summary>
    public void Wake() => gate.Wake();

    public void Dispose()
    {
        gate.Dispose();
        Task.WaitAll(links.Select(static link => link.End()));
    }

    /// <summary>Handles some of what has arrived on a connection; false when it is over.</summary>
    private bool Serve(Link link)
    {
        // What has arrived before the end still counts.
        var connected = link.Connected;
        try
        {
            var heard = 0;
            for (; heard < MostRequests && link.Take() is { } request; heard++)
                Handle(link, request);
            if (heard < MostRequests)
                return connected && KeepAlive(link);
            Wake();
            return true;
        }
        catch (WireException e)
        {
            Trace.TraceError($"Connector: {e.Message}");
            link.End();
            return false;
        }
    }

    /// <summary>Has the client say something now and then; false when it doesn't.</summary>
    private bool KeepAlive(Link link)
    {
        if (!SendsPings || time.GetElapsedTime(link.PingTime) < PingInterval)
            return true;
        if (link.OpenPings == MostOpenPings)
        {
            link.End();
            return false;
        }
        Ping(link);
        return true;
    }

    private Link Greet(Link link)
    {
        Ping(link, isGreeting: true);
        return link;
    }

    private void Ping(Link link, bool isGreeting = false)
    {
        var now = time.GetLocalNow();
        link.SendNow(new CS2C_Ping
        {
            Year = now.Year,
            Month = now.Month,
            Day = now.Day,
            Hour = now.Hour,
            Minute = now.Minute,
            Second = now.Second,
            Dst = time.LocalTimeZone.IsDaylightSavingTime(now) ? 1 : 0,
            Greeting = isGreeting
        });
        link.PingTime = time.GetTimestamp();
        link.OpenPings++;
    }

    private void Handle(Link link, ConnectorRequest request)
    {
        switch (request)
        {
            case CC2S_Login login:
                SignIn(link, accountOf(login.IdentifyCode));
                break;
            case CC2S_ReLogin relogin:
                Resume(link, relogin.SessionID);
                break;
            case CC2S_Proxy proxy when link.Session is { } session && session.Link == link:
                Handle(session, proxy.Message);
                break;
        }
    }

    private void SignIn(Link link, string? account)
    {
        if (account is null)
        {
            link.Send(new CS2C_Login { Result = LoginResult.LR_Failed });
            return;
        }
        foreach (var other in sessions.Values.Where(session => session.Account == account).ToList())
        {
            if (other.Link != link)
                other.Push(new S2C_Kick { Reason = KickReason.KR_KickByOtherUser });
            other.Link = null;
            sessions.Remove(other.ID);
        }
        Session session = new(account, RandomNumberGenerator.GetHexString(32, lowercase: true));
        sessions.Add(session.ID, session);
        Accept(link, session, resumed: false);
    }

    /// <summary>The client keeps whatever session ID the answer bears, so even a refusal returns the one it came with.</summary>
    private void Resume(Link link, string sessionID)
    {
        if (sessions.TryGetValue(sessionID, out var session))
            Accept(link, session, resumed: true);
        else
            link.Send(new CS2C_Login { Result = LoginResult.LR_Failed, SessionID = sessionID });
    }

    private void Accept(Link link, Session session, bool resumed)
    {
        if (session.Link != link)
            session.Link?.End();
        session.Link = link;
        link.Session = session;
        gate.Know(link.Connection);
        link.Send(new CS2C_Login { Result = LoginResult.LR_Ok, Account = session.Account, SessionID = session.ID });
        Tell(OnSignedIn, on => on(session, resumed));
    }

    private void Handle(Session session, byte[] message)
    {
        if (Messages.Requests.Read(new Wire(message)) is not { } request)
            Trace.TraceError($"Connector: there is no request {BitConverter.ToUInt16(message)}.");
        else if (request is C2S_TextProtocol { Data: { Name: Client.Heard, DataList: [{ mValue: int serial }, { mValue: int questions }] } })
            session.Resume(serial, questions);
        else
            session.Answer(request, message, () => Tell(OnRequest, on => on(session, request)));
    }
}
