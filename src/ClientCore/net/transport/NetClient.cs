using System.Net.Sockets;

namespace ClientCore;

/// <summary>
/// The link to a server, over one connection after the other. It never reports a failure by itself: the owner looks
/// at <see cref="Connected"/> and <see cref="Connecting"/> and decides. All calls and events belong to one thread.
/// </summary>
public sealed class NetClient
{
    private const string AddressMarker = "&&";

    private Connection? connection;
    private string mHostname = "";
    private int mHostport;
    private bool mFirstConnecting = true;

    /// <summary>A link that connects to nothing until <see cref="reconnectToOther"/>.</summary>
    public NetClient()
    {
    }

    /// <summary>A link that starts to connect at once, over IPv4 or, when the name ends in "&amp;&amp;ipv6", over IPv6.</summary>
    public NetClient(string hostname, int hostport) => reconnectToOther(hostname, hostport);

    public delegate void PSent(byte[] data);

    /// <summary>A payload has left; raised by <see cref="recvData"/> or at the latest when its connection is replaced.</summary>
    public event PSent? OnSent;

    public bool Connected => connection is { Connected: true };

    public bool Connecting => connection is { Connecting: true };

    /// <summary>Replaces the connection by a new one to the same host and starts to connect.</summary>
    public bool reconnect()
    {
        close();
        var parts = mHostname.Split(AddressMarker);
        var v6 = parts.Length > 1 && parts[1] == "ipv6";
        connection = new Connection(parts[0], mHostport,
            v6 ? AddressFamily.InterNetworkV6 : AddressFamily.InterNetwork,
            tryAgain: () => Interlocked.Exchange(ref mFirstConnecting, false));
        return true;
    }

    public bool reconnectToOther(string hostname, int hostport)
    {
        mHostname = hostname;
        mHostport = hostport;
        return reconnect();
    }

    /// <summary>Ends the connection. Messages that were not fetched are lost.</summary>
    public void close()
    {
        if (connection is null)
            return;
        connection.Dispose();
        while (connection.TryTake(out var payload, out var sent))
        {
            if (sent)
                OnSent?.Invoke(payload);
        }
        connection = null;
    }

    /// <summary>Hands over a payload of 1 to 65,532 bytes; false when it is refused or there is no connection.</summary>
    public bool sendData(byte[] data) => connection is not null && connection.Send(data);

    /// <summary>The oldest message that has arrived, or null. A lost connection delivers no more messages.</summary>
    public byte[]? recvData()
    {
        while (connection is { Connected: true } && connection.TryTake(out var payload, out var sent))
        {
            if (!sent)
                return payload;
            OnSent?.Invoke(payload);
        }
        return null;
    }
}
