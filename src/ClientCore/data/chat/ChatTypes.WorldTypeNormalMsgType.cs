namespace ClientCore;

public static partial class ChatTypes
{
    /// <summary>What a normal message on the world channel carries.</summary>
    public enum WorldTypeNormalMsgType
    {
        WTNMT_None = -1,
        WTNMT_Normal = 0,
        WTNMT_PvPInvitation = 1,
        WTNMT_GuildInvitation = 2,
    }
}
