/*
 * Lets players found, join, leave and end guilds, and lets those with the right to do so invite or
 * decide on applicants. Most requests work out a Result first in one chain of checks, and change
 * the guild only if it is R_Ok; then GuildHall.Show tells the members. The two Refuse methods hold
 * the rules for entering that Create, Join and Accept share. GoOut starts a waiting time in the
 * player's state, which Refuse checks before he may found or enter a guild again.
 */
using ClientCore;
using static ClientCore.GuildSystem;

namespace World;

/// <summary>How players come into a guild and out of it.</summary>
public sealed class GuildDoors(Resident player) : Feature(player)
{
    /// <summary>
    /// Names the end time that GoOut sets and SecondsToWait reads.
    /// </summary>
    private const string Rejoin = "guild rejoin";
    /// <summary>
    /// Counted in UTF-16 units: 12 pass, 13 don't.
    /// </summary>
    private const int LongestName = 12;

    /// <summary>So many wait at a door at most.</summary>
    private const int MostApplicants = 100;

    private GuildRules Rules => World.Guilds.Rules;

    private string Me => State.Player.UUID;

    private int SecondsToWait => Player.SecondsLeft(Rejoin);

    /// <summary>The player has invited everybody who is here.</summary>
    public void InviteAll()
    {
        // Without a guild or the right of approval nothing happens, and nothing is reported.
        if (World.Guilds.Of(Me) is not { } guild || !guild.Allows(Me, GuildPriviType.GPT_Approval))
            return;
        var listeners = World.Residents.Where(static other => other.IsPresent).Select(static other => other.Seen.Player.UUID);
        // Members are left out. An invitation only replaces consent: Accept still checks level,
        // room and waiting time.
        guild.Invited.UnionWith(listeners.Where(uuid => guild.MemberOf(uuid) is null));
    }

    private S2C_GetCreateGuildDetail Price(C2S_GetCreateGuildDetail request) => new() { Result = Result.R_Ok, CostGem = Rules.Price };

    private S2C_CreateGuild Create(C2S_CreateGuild request)
    {
        var name = request.GuildName;
        // Payment is the last check, so a bad name, a taken name or an unknown icon costs nothing.
        // Names are compared without regard to case, so "Wolves" blocks "wolves".
        var result = Refuse() is var refusal and not Result.R_Ok ? refusal
            : !PlayerNames.IsGood(name) || name.Length > LongestName ? Result.R_GuildNameInvalid
            : World.Guilds.All.Any(guild => string.Equals(guild.Name, name, StringComparison.OrdinalIgnoreCase)) ? Result.R_NameRepeat
            : !Enum.IsDefined(request.JoinType) || !HeroBook.Heroes.Any(hero => hero.ID == request.GuildHeadID) ? Result.R_Failed
            : Player.Pay(AttributeType.AT_Gems, Rules.Price) != SysError.E_Ok ? Result.R_GemsLack
            : Result.R_Ok;
        if (result != Result.R_Ok)
            return new S2C_CreateGuild { Result = result, Timediff = SecondsToWait };
        // The level limit starts at the level that opens guilds at all, or at 0 if the unlocks
        // don't list one. Both settings are made before GuildLife.Begin gets the guild.
        var guild = World.Guilds.Found(name, request.GuildHeadID, Me);
        (guild.JoinType, guild.LimitLevel) = (request.JoinType, World.Content.Get<Unlocks>("unlocks").Levels.GetValueOrDefault(SystemOnOffManager.ESystemOnOffType.SOFT_Guild));
        GuildLife.Begin(World, guild);
        return new S2C_CreateGuild { Result = result, Guild = Player.Feature<GuildHall>().Describe(guild) };
    }

    private S2C_JoinGuild Join(C2S_JoinGuild request)
    {
        var guild = World.Guilds.Find(request.GuildUUID);
        // The fallback just fills the reply when there is no such guild; Refuse then turns the
        // request down.
        var type = guild?.JoinType ?? GuildJoinType.GT_Nomal;
        var result = Refuse(guild);
        if (result == Result.R_Ok && type == GuildJoinType.GT_Apply)
        {
            // Two limits share one answer: MostApplicants at this guild's door, and
            // MostApplications for this player, counted over all guilds.
            result = guild!.Applicants.Contains(Me) ? Result.R_UserInGuildReqList
                : guild.Applicants.Count >= MostApplicants || World.Guilds.All.Count(other => other.Applicants.Contains(Me)) >= Rules.MostApplications ? Result.R_UserReqGuildFull
                : Result.R_Ok;
            if (result == Result.R_Ok)
                guild.Applicants.Add(Me);
        }
        else if (result == Result.R_Ok)
        {
            // Any type other than GT_Apply lets the player in at once.
            World.Guilds.Join(guild!, Me);
        }

        // Needed in both cases: members see a new member, and those who approve see a new
        // applicant.
        if (result == Result.R_Ok)
            GuildHall.Show(World, guild!);
        return new S2C_JoinGuild { Result = result, Type = type, GuildUUID = request.GuildUUID, Timediff = SecondsToWait };
    }

    /// <summary>Whoever has been invited needs nobody's consent.</summary>
    private S2C_JoinGuildFromInvitation Accept(C2S_JoinGuildFromInvitation request)
    {
        var guild = World.Guilds.Find(request.GuildUUID);
        var result = Refuse(guild);
        // The invitation matters only where consent is needed; other guilds take the player
        // without one.
        if (result == Result.R_Ok && guild!.JoinType == GuildJoinType.GT_Apply && !guild.Invited.Contains(Me))
            result = Result.R_NoPrivilege;
        if (result != Result.R_Ok)
            return new S2C_JoinGuildFromInvitation { Result = result, GuildUUID = request.GuildUUID, Timediff = SecondsToWait };
        World.Guilds.Join(guild!, Me);
        GuildHall.Show(World, guild!);
        return new S2C_JoinGuildFromInvitation { Result = result, GuildUUID = guild!.UUID, GuildName = guild.Name };
    }

    private S2C_CancelGuildApply Cancel(C2S_CancelGuildApply request)
    {
        var guild = World.Guilds.Find(request.GuildUUID);
        // An unknown guild gives null, which isn't true, so it is answered like a missing
        // application.
        var isGone = guild?.Applicants.Remove(Me) == true;
        if (isGone)
            GuildHall.Show(World, guild!);
        return new S2C_CancelGuildApply { Result = isGone ? Result.R_Ok : Result.R_NoApplyThisGuild, GuildUUID = request.GuildUUID };
    }

    private S2C_ApprovalJoin Decide(C2S_ApprovalJoin request)
    {
        var who = request.UserUUID;
        var guild = World.Guilds.Of(Me);
        // The order matters. A rejection is settled before room is looked at, so applicants can be
        // turned away from a full guild. The president of another guild can't be let in, while an
        // ordinary member of one passes this check.
        var result = guild is null ? Result.R_UserHaveNotGuild
            : !guild.Allows(Me, GuildPriviType.GPT_Approval) ? Result.R_NoPrivilege
            : !guild.Applicants.Contains(who) || World.FindAnybody(who) is null ? Result.R_UserCantFindReq
            : request.JoinResult != ReplyJoinType.GRJT_Agree ? Result.R_Ok
            : World.Guilds.IsFull(guild) ? Result.R_GuildIsFull
            : World.Guilds.Of(who) is { } other && other.MemberOf(who)!.Position == GuildPosition.G_Posi_President ? Result.R_UserInGuild
            : Result.R_Ok;
        if (result == Result.R_Ok && request.JoinResult == ReplyJoinType.GRJT_Agree)
            GuildLife.LetIn(World, guild!, who);

        // Who can't come now, for want of room, goes on waiting.
        if (result is Result.R_Ok or Result.R_UserInGuild or Result.R_UserCantFindReq)
        {
            // The guild can't be null here, as R_UserHaveNotGuild isn't among these results. An
            // applicant who can't be found any more is cleared away too.
            guild!.Applicants.Remove(who);
            GuildHall.Show(World, guild);
        }

        return new S2C_ApprovalJoin { Result = result };
    }

    private S2C_LeaveGuild Leave(C2S_LeaveGuild request)
    {
        var guild = World.Guilds.Of(Me);
        var result = guild is null ? Result.R_UserHaveNotGuild
            : guild.MemberOf(Me)!.Position == GuildPosition.G_Posi_President ? Result.R_GuildPresidentCantLeave
            : Result.R_Ok;
        if (result == Result.R_Ok)
        {
            // Leaving comes first, so that the list shown to the others no longer holds the
            // player.
            GoOut(guild!);
            GuildHall.Show(World, guild!);
        }

        return new S2C_LeaveGuild { Result = result };
    }

    /// <summary>Nobody ends what other players live in; neighbours go home.</summary>
    private S2C_DisMissGuild End(C2S_DisMissGuild request)
    {
        var guild = World.Guilds.Of(Me);
        var result = guild is null ? Result.R_UserHaveNotGuild
            : !guild.Allows(Me, GuildPriviType.GPT_DisMiss) ? Result.R_NoPrivilege
            : guild.Members.Any(member => member.UUID != Me && World.FindPlayer(member.UUID) is not null) ? Result.R_GuildDismissHasMember
            : Result.R_Ok;
        if (result == Result.R_Ok)
        {
            // Goes through a copy, because members leave the guild during the loop. The player
            // himself goes last, through GoOut.
            foreach (var member in guild!.Members.Where(member => member.UUID != Me).ToArray())
                World.Guilds.Leave(guild, member.UUID);
            guild.Applicants.Clear();
            GoOut(guild);
        }

        return new S2C_DisMissGuild { Result = result };
    }

    /// <summary>
    /// Used when the player leaves by himself or ends his guild. With RejoinHours at 24, leaving at
    /// noon bars him until noon the next day.
    /// </summary>
    private void GoOut(Guild guild)
    {
        World.Guilds.Leave(guild, Me);
        State.EndTimes[Rejoin] = World.Clock.Now.AddHours(Rules.RejoinHours);
    }

    /// <summary>Why the player can't have a guild at all.</summary>
    private Result Refuse() => World.Guilds.Of(Me) is not null ? Result.R_UserHasGuild
        : !Player.HasOpened(SystemOnOffManager.ESystemOnOffType.SOFT_Guild) ? Result.R_LevelLack
        : SecondsToWait > 0 ? Result.R_JoinTimeLimit
        : Result.R_Ok;

    /// <summary>
    /// The player's own obstacles are told before those of the guild. The limit is inclusive: at a
    /// LimitLevel of 10, level 10 may enter and level 9 may not.
    /// </summary>
    private Result Refuse(Guild? guild) => Refuse() is var refusal and not Result.R_Ok ? refusal
        : guild is null ? Result.R_GuildsHaveNotGuild
        : State.Player.Level < guild.LimitLevel ? Result.R_LevelLack
        : World.Guilds.IsFull(guild) ? Result.R_GuildIsFull
        : Result.R_Ok;
}
