namespace Game;

public sealed partial class UGUI_SvrStatus
{
    /// <summary>How a server is doing, as the list of servers says it.</summary>
    public enum Status
    {
        S_Maintain = 0,
        S_Normal = 1,
        S_Hot = 2,
        S_New = 3,
        S_Commend = 4,
        S_Busy = 5,
    }
}
