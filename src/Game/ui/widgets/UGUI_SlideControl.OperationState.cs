namespace Game;

public sealed partial class UGUI_SlideControl
{
    /// <summary>What the player is told at an end of the list.</summary>
    public enum OperationState
    {
        S_None = 0,
        S_ShowPullDownRefresh = 1,
        S_ShowPullUpRefresh = 2,
        S_ShowPullDownReleaseRefresh = 3,
        S_ShowPullUpReleaseRefresh = 4,
        S_ShowPullDownRefreshing = 5,
        S_ShowPullUpRefreshing = 6,
        S_ShowPullDownRefreshFinish = 7,
        S_ShowPullUpRefreshFinish = 8,
    }
}
