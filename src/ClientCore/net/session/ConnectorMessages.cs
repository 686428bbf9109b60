namespace ClientCore;

/// <summary>A frame between client and connector. Its kind stands before it, its body behind the checksum.</summary>
public abstract class ConnectorMessage : IRecord
{
    public int Serial;
    public uint Checksum;

    public void Sync(Wire w)
    {
        w.Int32(ref Serial);
        w.UInt32(ref Checksum);
        SyncBody(w);
    }

    protected virtual void SyncBody(Wire w)
    {
    }
}

/// <summary>Each class is named as its kind in <see cref="CC2SProtocol"/>.</summary>
public abstract class ConnectorRequest : ConnectorMessage;

/// <summary>Each class is named as its kind in <see cref="CS2CProtocol"/>.</summary>
public abstract class ConnectorReply : ConnectorMessage;

/// <summary>The answer to a ping.</summary>
public sealed class CC2S_Ping : ConnectorRequest;

public sealed class CC2S_Login : ConnectorRequest
{
    public AuthType AuthType;
    public int Platform;
    public string IdentifyCode = "";
    public string DevDescription = "";
    public int ServerID;

    protected override void SyncBody(Wire w)
    {
        w.Enum8(ref AuthType);
        w.Byte(ref Platform);
        var identifyCode = w.Length32(IdentifyCode);
        var devDescription = w.Length32(DevDescription);
        w.Int32(ref ServerID);
        w.Text(ref IdentifyCode, identifyCode);
        w.Text(ref DevDescription, devDescription);
    }
}

public sealed class CC2S_ReLogin : ConnectorRequest
{
    public string SessionID = "";
    public string DevDescription = "";
    public int ServerID;

    protected override void SyncBody(Wire w)
    {
        var sessionID = w.Length32(SessionID);
        var devDescription = w.Length32(DevDescription);
        w.Int32(ref ServerID);
        w.Text(ref SessionID, sessionID);
        w.Text(ref DevDescription, devDescription);
    }
}

/// <summary>Carries a request to the game's logic.</summary>
public sealed class CC2S_Proxy : ConnectorRequest
{
    public byte[] Message = [];

    protected override void SyncBody(Wire w) => w.Bytes(ref Message, w.Count32(Message));
}

/// <summary>The server's clock. The first one on a connection is longer, which says that the server listens.</summary>
public sealed class CS2C_Ping : ConnectorReply
{
    private const int GreetingBytes = 4;

    public int Year;
    public int Month;
    public int Day;
    public int Hour;
    public int Minute;
    public int Second;
    public int Dst;
    public bool Greeting;

    protected override void SyncBody(Wire w)
    {
        w.Int16(ref Year);
        w.Byte(ref Month);
        w.Byte(ref Day);
        w.Byte(ref Hour);
        w.Byte(ref Minute);
        w.Byte(ref Second);
        w.Byte(ref Dst);
        if (w.Reading)
            Greeting = w.Left >= GreetingBytes;
        w.Skip(w.Reading ? w.Left : Greeting ? GreetingBytes : 0);
    }
}

public sealed class CS2C_Login : ConnectorReply
{
    public LoginResult Result;
    public string Account = "";
    public string SessionID = "";

    protected override void SyncBody(Wire w)
    {
        w.Enum8(ref Result);
        var account = w.Length32(Account);
        var sessionID = w.Length32(SessionID);
        w.Text(ref SessionID, sessionID);
        w.Text(ref Account, account);
    }
}

/// <summary>Carries a reply or notification of the game's logic.</summary>
public sealed class CS2C_Proxy : ConnectorReply
{
    public byte[] Message = [];

    protected override void SyncBody(Wire w) => w.Bytes(ref Message, w.Count32(Message));
}

public sealed class CS2C_LoginExtraData : ConnectorReply
{
    public string ExtraData = "";

    protected override void SyncBody(Wire w) => w.Text32(ref ExtraData);
}
