namespace ClientCore;

public static partial class ChatTypes
{
    /// <summary>How a message on the world channel is shown.</summary>
    public enum WorldType
    {
        WT_Unknown = -1,
        WT_Normal = 0,
        WT_System = 1,
        WT_Center = 2,
        WT_MessageBox = 3,
    }
}
