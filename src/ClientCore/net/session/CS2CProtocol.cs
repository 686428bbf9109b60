namespace ClientCore;

/// <summary>Kinds of frames that the connector sends to the client.</summary>
public enum CS2CProtocol : byte
{
    CS2C_Ping = 0,
    CS2C_Login = 1,
    CS2C_Proxy = 2,
    CS2C_LoginExtraData = 3,
    CS2C_Count = 4
}
