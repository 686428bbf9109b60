namespace ClientCore;

public static partial class HallOfFame
{
    /// <summary>What makes a hero count for a collection.</summary>
    public enum HandbookActiveType
    {
        HBAT_Star = 0,
        HBAT_HallOfFameLevel = 1,
    }
}
