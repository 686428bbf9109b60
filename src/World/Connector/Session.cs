using ClientCore;

namespace World;

/// <summary>A signed-in player. The session outlives its connections.</summary>
public sealed class Session
{
    internal Session(string account, string id)
    {
        Account = account;
        ID = id;
    }

    public string Account { get; }

    public string ID { get; }

    /// <summary>The connection that speaks for this session now.</summary>
    internal Link? Link { get; set; }

    public bool IsConnected => Link is { Connected: true };

    /// <summary>Ends the connection, as a bad network does. The session remains.</summary>
    public void Drop() => Link?.End();

    /// <summary>Sends a reply or notification. It is lost when the player is not connected.</summary>
    /// <exception cref="WireException">It does not fit its layout or a frame.</exception>
    public void Push(Reply message)
    {
        Wire writer = new();
        Messages.Replies.Write(writer, message);
        if (IsConnected)
            Link!.Send(new CS2C_Proxy { Message = writer.Written.ToArray() });
    }
}
