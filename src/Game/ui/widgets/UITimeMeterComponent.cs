/*
 * Formats the seconds left for TimeMeter; in the second format 3725 gives 01:02 as hours and
 * minutes, but 3600 still gives 60:00.
 */
namespace Game;

/// <inheritdoc/>
public sealed partial class UITimeMeterComponent : TimeMeter
{
    private const int Hour = 3600;

    public ETimeFormatType mTimeFormatType;

    protected override string Format(int left) =>
        mTimeFormatType == ETimeFormatType.ETF_HH_MM_SS ? $"{left / Hour:00}:{left % Hour / 60:00}:{left % 60:00}"
        : left > Hour ? $"{left / Hour:00}:{left % Hour / 60:00}"
        : $"{left / 60:00}:{left % 60:00}";
}
