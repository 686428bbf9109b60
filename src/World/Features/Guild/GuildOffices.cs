/*
 * Members who hold the right can hand over the lead, give offices, kick, and change the notice,
 * portrait and entry terms of their own guild. Handlers wrap the change in a delegate for Do,
 * which finds the guild, checks the right, runs the delegate and shows the guild to its members
 * only after R_Ok. Changes to another member pass through the Do that takes a uuid, which also
 * demands that the target's Position value is greater than the player's, so equals and the player
 * himself are refused. Notice, portrait and settings replies repeat the requested values even on
 * refusal, so only Result tells whether they hold.
 */
using ClientCore;
using static ClientCore.GuildSystem;

namespace World;

/// <summary>What the leading members of a guild decide.</summary>
public sealed class GuildOffices(Resident player) : Feature(player)
{
    private const int LongestNotice = 60;

    private string Me => State.Player.UUID;

    /// <summary>The leader and somebody else change places.</summary>
    private S2C_AssignPresident Assign(C2S_AssignPresident request) => new()
    {
        Result = Do(GuildPriviType.GPT_Appointment, request.NewPreUUID, static (guild, me, other) =>
        {
            (me.Position, other.Position) = (other.Position, me.Position);
            // The swap keeps the number of holders of both offices as it was, so no quota needs
            // checking here.
            return Result.R_Ok;
        })
    };

    private S2C_ChangePosition Appoint(C2S_ChangePosition request) => new()
    {
        Result = Do(GuildPriviType.GPT_Appointment, request.ChangeUUID, (guild, _, other) =>
        {
            // Positions outside these three get a quota of 0, which the count below always
            // reaches, so they end in R_NoQuota.
            var most = request.Position switch
            {
                GuildPosition.G_Posi_VicePresident => World.Guilds.Rules.VicePresidents,
                GuildPosition.G_Posi_Officer => World.Guilds.Rules.Officers,
                GuildPosition.G_Posi_Member => int.MaxValue,
                _ => 0
            };
            // Counted before the change: with a quota of 2 and two in office, a third is refused.
            if (guild.Members.Count(member => member.Position == request.Position) >= most)
                return Result.R_NoQuota;
            other.Position = request.Position;
            return Result.R_Ok;
        })
    };

    private S2C_KickMember Remove(C2S_KickMember request) => new()
    {
        Result = Do(GuildPriviType.GPT_Kick, request.KickUUID, (guild, _, other) =>
        {
            World.Guilds.Leave(guild, other.UUID);
            // A member for whom no player is found, such as a neighbour, leaves without a message.
            World.FindPlayer(other.UUID)?.Push(new S2C_NotifyUserKicked());
            return Result.R_Ok;
        })
    };

    private S2C_ChangeNotice Change(C2S_ChangeNotice request)
    {
        var notice = request.NewNotice;
        return new S2C_ChangeNotice
        {
            Result = Do(GuildPriviType.GPT_Notice, guild =>
            {
                // Sixty characters pass and 61 do not; line breaks are control characters and are
                // refused too.
                if (notice.Length > LongestNotice || notice.Any(char.IsControl))
                    return Result.R_NoticeHasDirtyWord;
                guild.Notice = notice;
                return Result.R_Ok;
            }),
            NewNotice = notice
        };
    }

    private S2C_ChangeHeadPortrait Change(C2S_ChangeHeadPortrait request) => new()
    {
        Result = Do(GuildPriviType.GPT_HeadPortrait, guild =>
        {
            if (!HeroBook.Heroes.Any(hero => hero.ID == request.NewPortrait))
                return Result.R_Failed;
            guild.Icon = request.NewPortrait;
            return Result.R_Ok;
        }),
        NewPortrait = request.NewPortrait
    };

    private S2C_GuildSet Change(C2S_GuildSet request) => new()
    {
        Result = Do(GuildPriviType.GPT_Notice, guild =>
        {
            // An enum can carry an undeclared number, hence the check. GuildLife lets callers in
            // by these two values, and the limit may be 1 up to and including MaxLevel.
            if (!Enum.IsDefined(request.JoinType) || request.LimitLevel < 1 || request.LimitLevel > World.Levels.MaxLevel)
                return Result.R_Failed;
            (guild.JoinType, guild.LimitLevel) = (request.JoinType, request.LimitLevel);
            return Result.R_Ok;
        }),
        JoinType = request.JoinType,
        LimitLevel = request.LimitLevel
    };

    /// <summary>Does something to a member who stands below the player.</summary>
    private Result Do(GuildPriviType right, string uuid, Func<Guild, Guild.Member, Guild.Member, Result> act) => Do(right, guild =>
        guild.MemberOf(uuid) is not { } other ? Result.R_GuildNotHasMember
        : guild.MemberOf(Me) is not { } me || other.Position <= me.Position ? Result.R_NoPrivilege
        : act(guild, me, other));

    /// <summary>Does what the player's position allows, and shows it to all members.</summary>
    private Result Do(GuildPriviType right, Func<Guild, Result> act)
    {
        if (World.Guilds.Of(Me) is not { } guild)
            return Result.R_UserHaveNotGuild;
        if (!guild.Allows(Me, right))
            return Result.R_NoPrivilege;
        // Nothing is rolled back on a refusal, so a delegate must finish its checks before it
        // writes.
        var result = act(guild);
        if (result == Result.R_Ok)
            GuildHall.Show(World, guild);
        return result;
    }
}
