using System.Diagnostics;

namespace ClientCore;

/// <summary>
/// The battle server's client. It sends the player's inputs and raises an event for each thing that happens in a
/// real-time battle. All calls and events belong to one thread, which calls <see cref="update"/> every physics step.
/// </summary>
/// <remarks>Messages, senders, events and handlers are added as those of <see cref="Client"/> are.</remarks>
public partial class BattleClient : Announcer
{
    private static readonly TimeSpan LongestPing = TimeSpan.FromSeconds(11);
    private static readonly TimeSpan LongestConnecting = TimeSpan.FromSeconds(4);

    private readonly NetClient mClient;
    private readonly TimeProvider time;
    private long mPingTime;
    private bool mIsLongPing;

    /// <summary>A client that starts to connect at once.</summary>
    public BattleClient(string hostname, int hostport, TimeProvider? time = null)
        : this(new NetClient(hostname, hostport), time)
    {
    }

    /// <summary>A client without a server until <see cref="reconnectToOther"/>.</summary>
    public BattleClient() : this(new NetClient(), null)
    {
    }

    private BattleClient(NetClient transport, TimeProvider? time)
    {
        this.time = time ?? TimeProvider.System;
        mPingTime = this.time.GetTimestamp();
        mClient = transport;
    }

    /// <summary>Whether there is no connection, or the server has been silent for too long.</summary>
    public bool isOffline() => !mClient.Connected || mIsLongPing;

    public bool isConnecting() => mClient.Connecting;

    /// <summary>Handles everything that has arrived; starts anew when connecting takes too long.</summary>
    public void update()
    {
        if (mClient.Connected)
        {
            while (mClient.recvData() is { } message)
                Receive(message);
            mIsLongPing = time.GetElapsedTime(mPingTime) >= LongestPing;
        }
        else if (mClient.Connecting && time.GetElapsedTime(mPingTime) >= LongestConnecting)
        {
            reconnect();
        }
    }

    public void reconnect()
    {
        ResetPing();
        mClient.reconnect();
    }

    public void reconnectToOther(string hostname, int hostport)
    {
        ResetPing();
        mClient.reconnectToOther(hostname, hostport);
    }

    public void close() => mClient.close();

    /// <summary>Raises the message's event; false when nothing handles it.</summary>
    public bool Raise(BattleReply message) => Handlers<BattleClient, BattleReply>.Handle(this, message);

    /// <summary>Hands a request over; false when it does not fit its layout. Without a connection it is lost.</summary>
    protected virtual bool Send(BattleRequest request)
    {
        Wire writer = new();
        try
        {
            BattleMessages.Requests.Write(writer, request);
        }
        catch (WireException e)
        {
            Trace.TraceWarning($"{request.GetType().Name}: {e.Message}");
            return false;
        }
        mClient.sendData(writer.Written.ToArray());
        return true;
    }

    private void ResetPing()
    {
        mPingTime = time.GetTimestamp();
        mIsLongPing = false;
    }

    /// <summary>Whatever is wrong with one message, the others are handled.</summary>
    private void Receive(byte[] message)
    {
        try
        {
            if (BattleMessages.Replies.Read(new Wire(message)) is { } reply)
                Raise(reply);
        }
        catch (Exception e)
        {
            Fail(new InvalidDataException($"Battle server, {(BS2CProtocol)message[0]}", e));
        }
    }

    private void onPing(S2C_Ping m)
    {
        mPingTime = time.GetTimestamp();
        Send(new C2S_Ping());
    }
}
