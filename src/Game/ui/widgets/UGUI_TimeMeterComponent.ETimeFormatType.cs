namespace Game;

public sealed partial class UGUI_TimeMeterComponent
{
    public enum ETimeFormatType
    {
        ETF_HH_MM_SS = 0,

        /// <summary>Shows nothing of more than an hour.</summary>
        ETF_HH_MM_TO_MM_SS = 1,
    }
}
