namespace Game;

public sealed partial class UITimeMeterComponent
{
    public enum ETimeFormatType
    {
        /// <summary>Hours, minutes and seconds.</summary>
        ETF_HH_MM_SS,

        /// <summary>Hours and minutes, in the last hour minutes and seconds.</summary>
        ETF_HH_MM_TO_MM_SS,
    }
}
