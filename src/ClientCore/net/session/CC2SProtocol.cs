namespace ClientCore;

/// <summary>Kinds of frames that the client sends to the connector.</summary>
public enum CC2SProtocol : byte
{
    CC2S_Ping = 0,
    CC2S_Login = 1,
    CC2S_ReLogin = 2,
    CC2S_Proxy = 3,
    CC2S_Count = 4
}
