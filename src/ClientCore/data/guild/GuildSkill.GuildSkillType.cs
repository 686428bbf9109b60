/*
 * Separates guild skills from member skills; GST_Count equals their number.
 */
namespace ClientCore;

public sealed partial class GuildSkill
{
    public enum GuildSkillType
    {
        GST_Unknown = -1,
        GST_GuildSkill = 0,
        GST_GuildMemberSkill = 1,
        GST_Count = 2,
    }
}
