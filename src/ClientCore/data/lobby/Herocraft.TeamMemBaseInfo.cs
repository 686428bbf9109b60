/*
 * Adds nothing to TeamMember but a distinct type for KnockmatchPlayerInfo's team list.
 */
namespace ClientCore;

public static partial class Herocraft
{
    public sealed class TeamMemBaseInfo : TeamMember;
}
