namespace ClientCore;

public static partial class ChatTypes
{
    public enum Channel
    {
        C_Unknown = -1,
        C_World = 0,
        C_Activity = 1,
        C_Guild = 2,
        C_Private = 3,
        C_Horse = 4,
        C_Feedback = 5,
        C_HorseAdvanced = 6,
        C_GirlNotice = 7,
    }

    /// <summary>How a message on the world channel is shown.</summary>
    public enum WorldType
    {
        WT_Unknown = -1,
        WT_Normal = 0,
        WT_System = 1,
        WT_Center = 2,
        WT_MessageBox = 3,
    }

    /// <summary>Which way a private message went.</summary>
    public enum PrivateType
    {
        PT_Unknown = -1,
        PT_OtherToSelf = 0,
        PT_SelfToOther = 1,
        PT_OtherOffline = 2,
    }

    /// <summary>What a normal message on the world channel carries.</summary>
    public enum WorldTypeNormalMsgType
    {
        WTNMT_None = -1,
        WTNMT_Normal = 0,
        WTNMT_PvPInvitation = 1,
        WTNMT_GuildInvitation = 2,
    }
}
