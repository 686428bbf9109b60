/*
 * Gives guild battle teams their own member type, adding nothing to TeamMember.
 */
namespace ClientCore;

public static partial class GuildBattle
{
    public sealed class GuildBattleTeamMember : TeamMember;
}
