/*
 * Numbers the hero restrictions of event dungeons; ActivityDungeon.Info carries the value through
 * Enum32.
 */
namespace ClientCore;

public static partial class ActivityDungeon
{
    /// <summary>Which heroes may enter.</summary>
    public enum Type
    {
        T_Normal = 0,
        T_StrengthOnly = 1,
        T_AgilityOnly = 2,
        T_IntellectOnly = 3,
    }
}
