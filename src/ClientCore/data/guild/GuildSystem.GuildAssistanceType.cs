namespace ClientCore;

public static partial class GuildSystem
{
    /// <summary>How help for the guild is paid.</summary>
    public enum GuildAssistanceType
    {
        GAT_Unknown = -1,
        GAT_AssistanceTicket = 0,
        GAT_Gems = 1,
        GAT_Count = 2,
    }
}
