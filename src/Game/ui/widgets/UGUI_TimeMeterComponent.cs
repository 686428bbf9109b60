/*
 * Formats the seconds left for TimeMeter: 3725 gives 01:02:05 in the first format and null in the
 * second, which stops at 3600.
 */
namespace Game;

/// <summary>Counts down as hours, minutes and seconds.</summary>
public sealed partial class UGUI_TimeMeterComponent : TimeMeter
{
    private const int Hour = 3600;

    public ETimeFormatType mTimeFormatType;

    protected override string? Format(int left) => mTimeFormatType switch
    {
        ETimeFormatType.ETF_HH_MM_SS => $"{left / Hour:00}:{left % Hour / 60:00}:{left % 60:00}",
        ETimeFormatType.ETF_HH_MM_TO_MM_SS when left <= Hour => $"00:{left / 60:00}:{left % 60:00}",
        _ => null,
    };
}
