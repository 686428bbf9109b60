namespace ClientCore;

public static partial class ChatTypes
{
    /// <summary>Which way a private message went.</summary>
    public enum PrivateType
    {
        PT_Unknown = -1,
        PT_OtherToSelf = 0,
        PT_SelfToOther = 1,
        PT_OtherOffline = 2,
    }
}
