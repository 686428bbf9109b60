/*
 * Turns guilds into what the client displays: the player's own guild with its members, the list
 * and search of all guilds, the applicants, and the ranking. Nothing here changes a guild. Other
 * features call the static Show after they have changed one, and it pushes a fresh description to
 * the players in it. Descriptions are made by the receiver's own GuildHall, because some fields
 * depend on who is looking.
 */
using ClientCore;
using static ClientCore.GuildSystem;

namespace World;

/// <summary>What guilds are known by: their lists, the player's own one with its members, and who is ahead.</summary>
public sealed class GuildHall(Resident player) : Feature(player)
{
    private const int Page = 10;
    /// <summary>
    /// The length of a page of the ranking, and also the most that a search returns.
    /// </summary>
    private const int RankPage = 50;

    /// <summary>Tells all members who are here how their guild looks now.</summary>
    public static void Show(World world, Guild guild)
    {
        foreach (var player in world.Guilds.PlayersIn(guild))
        {
            // Described anew for each receiver, since NeedNotifyApply depends on his rights.
            player.Push(new S2C_GetMyGuildInfo { Result = Result.R_Ok, Guild = player.Feature<GuildHall>().Describe(guild) });
            if (guild.Allows(player.Seen.Player.UUID, GuildPriviType.GPT_Approval))
                player.Push(player.Feature<GuildHall>().Applicants(guild));
        }
    }

    /// <summary>Tells the player which guild is his, or that he has none.</summary>
    public void Tell() => Player.Push(Get(new C2S_GetMyGuildInfo()));

    public GuildInfo Describe(Guild guild)
    {
        // The row for the current level supplies both the experience shown as the maximum and the
        // number of places.
        var level = World.Guilds.Rules.At(guild.Level);
        return new GuildInfo
        {
            GuildType = guild.JoinType,
            GuildHeadID = guild.Icon,
            GuildLevel = guild.Level,
            GuildLimitLevel = guild.LimitLevel,
            GuildTodayExp = guild.ExperienceToday,
            GuildExp = guild.Experience,
            GuildMaxExp = level.Experience,
            NeedNotifyApply = guild.Applicants.Count > 0 && guild.Allows(State.Player.UUID, GuildPriviType.GPT_Approval),
            GuildMemMaxNum = level.Members,
            GuildName = guild.Name,
            GuildUUID = guild.UUID,
            GuildNotice = guild.Notice,
            Members = [.. guild.Members.Select(Describe)]
        };
    }

    private GuildMember Describe(Guild.Member member)
    {
        // Each member must still be found in the world; a UUID without a person would make the
        // whole description fail.
        var who = World.FindAnybody(member.UUID)!;
        // Zero means that he is here now. Otherwise LastLoginTime carries the seconds since, not a
        // date: two hours away is sent as 7200.
        var away = World.AwayOf(who);
        return new GuildMember
        {
            UUID = member.UUID,
            Name = who.Name,
            Level = who.Level,
            HeadID = who.HeadIcon,
            Postion = member.Position,
            Privilege = member.Rights,
            CurContribution = member.Contribution,
            TodayContribution = member.ContributionToday,
            IsOnline = away == TimeSpan.Zero,
            LastLoginTime = (int)away.TotalSeconds
        };
    }

    /// <summary>
    /// For lists: the number of members instead of the members, and whether this player is waiting
    /// at the door.
    /// </summary>
    private GuildSimpleInfo DescribeBriefly(Guild guild) => new()
    {
        GuildType = guild.JoinType,
        GuildHeadID = guild.Icon,
        GuildLevel = guild.Level,
        GuildLimitLevel = guild.LimitLevel,
        GuildMemNum = guild.Members.Count,
        GuildMemMaxNum = World.Guilds.Rules.At(guild.Level).Members,
        IsApply = guild.Applicants.Contains(State.Player.UUID),
        GuildName = guild.Name,
        GuildUUID = guild.UUID
    };

    private S2C_GetMyGuildInfo Get(C2S_GetMyGuildInfo request) => World.Guilds.Of(State.Player.UUID) is { } guild
        ? new S2C_GetMyGuildInfo { Result = Result.R_Ok, Guild = Describe(guild) }
        : new S2C_GetMyGuildInfo { Result = Result.R_UserHaveNotGuild };

    /// <summary>Those that would take the player come first.</summary>
    private S2C_GetGuildList List(C2S_GetGuildList request)
    {
        // False sorts before true, so guilds whose limit the player meets lead. At level 20, a
        // guild with limit 15 stands before one with limit 25, whatever their levels. Room isn't
        // considered, so a full guild keeps its place. The name settles ties and keeps pages
        // steady between requests.
        Guild[] all = [.. World.Guilds.All.OrderBy(guild => guild.LimitLevel > State.Player.Level)
            .ThenByDescending(static guild => guild.Level).ThenBy(static guild => guild.Name, StringComparer.Ordinal)];
        // Pages count from 1, and the number sent back is the clamped one. Page 3 with a PageCnt
        // of 2 skips 20 guilds and returns the next 20; a PageCnt below 1 counts as 1.
        var page = Math.Clamp(request.Page, 1, byte.MaxValue);
        return new S2C_GetGuildList
        {
            TotalSize = all.Length,
            Page = page,
            Guilds = [.. all.Skip((page - 1) * Page).Take(Page * Math.Max(1, request.PageCnt)).Select(DescribeBriefly)]
        };
    }

    /// <summary>
    /// An empty keyword matches every name and so returns the first 50. Short names come first,
    /// which puts an exact match ahead of longer ones.
    /// </summary>
    private S2C_SearchGuild Search(C2S_SearchGuild request) => new()
    {
        Result = Result.R_Ok,
        Guilds =
        [
            .. World.Guilds.All.Where(guild => guild.Name.Contains(request.Keyword, StringComparison.OrdinalIgnoreCase))
                .OrderBy(static guild => guild.Name.Length).ThenBy(static guild => guild.Name, StringComparer.Ordinal).Take(RankPage).Select(DescribeBriefly)
        ]
    };

    /// <summary>
    /// Without a guild or the right of approval the reply is simply empty; it carries no reason.
    /// </summary>
    private S2C_GetGuildAllReqList List(C2S_GetGuildAllReqList request) =>
        World.Guilds.Of(State.Player.UUID) is { } guild && guild.Allows(State.Player.UUID, GuildPriviType.GPT_Approval) ? Applicants(guild) : new S2C_GetGuildAllReqList();

    /// <summary>
    /// Applicants who can't be found are left out, so fewer may be listed than the guild holds.
    /// </summary>
    private S2C_GetGuildAllReqList Applicants(Guild guild) => new()
    {
        CurMemberNum = guild.Members.Count,
        MaxMemberNum = World.Guilds.Rules.At(guild.Level).Members,
        Requests =
        [
            .. guild.Applicants.Select(World.FindAnybody).OfType<Neighbour>()
                .Select(static who => new GuildRequestInfo { UUID = who.UUID, Name = who.Name, Level = who.Level, HeadID = who.HeadIcon })
        ]
    };

    private S2C_GetGuildRankInfo Rank(C2S_GetGuildRankInfo request)
    {
        // Page 2 starts after 50 guilds, so its ranks run from 51 to 100. Zero and negative pages
        // are read as the first.
        var first = (Math.Max(1, request.PageNo) - 1) * RankPage;
        return new S2C_GetGuildRankInfo
        {
            PageNo = request.PageNo,
            GuildRank = [.. World.Guilds.Ranked.Skip(first).Take(RankPage).Select((guild, index) => Describe(guild, first + index + 1))]
        };
    }

    /// <summary>
    /// The contribution is summed over the present members, so it falls when one of them leaves.
    /// </summary>
    private GuildRankInfo Describe(Guild guild, int rank) => new()
    {
        Rank = rank,
        GuildLevel = guild.Level,
        GuildContribution = guild.Members.Sum(static member => member.Contribution),
        GuildHeadID = guild.Icon,
        GuildName = guild.Name,
        PresidentName = World.Guilds.LeaderOf(guild)
    };
}
