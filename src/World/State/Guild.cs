using ClientCore;

namespace World;

/// <summary>What the members of a guild share. One without members has ended.</summary>
public sealed class Guild
{
    public string UUID = "";
    public string Name = "";
    public string Notice = "";

    /// <summary>A hero whose head it is.</summary>
    public int Icon;
    public GuildSystem.GuildJoinType JoinType = GuildSystem.GuildJoinType.GT_Nomal;

    /// <summary>The level that somebody needs to join.</summary>
    public int LimitLevel;
    public int Level = 1;

    /// <summary>What has been contributed since the last level.</summary>
    public int Experience;

    /// <summary>The day that <see cref="ExperienceToday"/> and the members' contributions of today belong to.</summary>
    public DateOnly Day;
    public int ExperienceToday;

    public List<Member> Members = [];

    /// <summary>The UUIDs of those who want to join, the first one first.</summary>
    public List<string> Applicants = [];

    /// <summary>The UUIDs of those whom a member has invited: they need nobody's consent.</summary>
    public HashSet<string> Invited = [];

    /// <summary>When the next neighbour comes to ask for a place; never in the city's own guilds.</summary>
    public DateTimeOffset NextCaller;

    public Member? MemberOf(string uuid) => Members.Find(member => member.UUID == uuid);

    /// <summary>Whether somebody is a member whose position allows it.</summary>
    public bool Allows(string uuid, GuildSystem.GuildPriviType right) => MemberOf(uuid) is { } member && ((int)member.Rights & (int)right) != 0;

    public sealed class Member
    {
        public string UUID = "";
        public GuildSystem.GuildPosition Position = GuildSystem.GuildPosition.G_Posi_Member;

        /// <summary>What the guild has gained by this member.</summary>
        public int Contribution;
        public int ContributionToday;
        public DateTimeOffset DonatedAt;

        public GuildSystem.GuildPrivilege Rights => Position switch
        {
            GuildSystem.GuildPosition.G_Posi_President => GuildSystem.GuildPrivilege.G_Privi_President,
            GuildSystem.GuildPosition.G_Posi_VicePresident => GuildSystem.GuildPrivilege.G_Privi_VicePresident,
            GuildSystem.GuildPosition.G_Posi_Officer => GuildSystem.GuildPrivilege.G_Privi_Officer,
            _ => GuildSystem.GuildPrivilege.G_Privi_Member
        };
    }
}
