namespace ClientCore;

public static partial class VipShop
{
    /// <summary>When the number of purchases starts anew.</summary>
    public enum RefreshType
    {
        RT_Normal = 0,
        RT_Daily = 1,
        RT_Weekly = 2,
    }
}
