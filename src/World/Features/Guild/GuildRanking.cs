/*
 * A page of the guild ranking is computed afresh on each request from people, not from guild
 * records. Existing residents, described as neighbours, join the city's own neighbours; they are
 * grouped by guild name, and each group becomes a row that is sorted by level, then contribution.
 */
using ClientCore;

namespace World;

/// <summary>Which guilds are ahead: those whose members have come farthest.</summary>
public sealed class GuildRanking(Resident player) : Feature(player)
{
    private const int Page = 50;

    /// <summary>The members' levels that make a level of their guild, and their strength that a contribution stands for.</summary>
    private const int MemberLevels = 10;
    private const int Strength = 100;

    private S2C_GetGuildRankInfo Get(C2S_GetGuildRankInfo request)
    {
        // Page numbers below 1 count as 1; page 3 skips the first 100 guilds.
        var first = (Math.Max(1, request.PageNo) - 1) * Page;
        return new S2C_GetGuildRankInfo
        {
            PageNo = request.PageNo,
            GuildRank =
            [
                .. World.Residents.Where(static player => player.Exists).Select(Ladder.Describe).Concat(World.Neighbours.All)
                    .Where(static member => member.Guild != "").GroupBy(static member => member.Guild)
                    .Select(Describe).OrderByDescending(static guild => guild.GuildLevel).ThenByDescending(static guild => guild.GuildContribution)
                    .Skip(first).Take(Page)
                    .Select((guild, index) =>
                    {
                        // The index restarts on each page, so the second row of page 3 gets 100 +
                        // 1 + 1 = 102.
                        guild.Rank = first + index + 1;
                        return guild;
                    })
            ]
        };
    }

    /// <summary>
    /// An average level of 37.5 is cut to 37, divided to 3, and gives guild level 4.
    /// </summary>
    private static GuildSystem.GuildRankInfo Describe(IGrouping<string, Neighbour> members)
    {
        // The highest level decides here, not the office held. A group has at least one member, so
        // the result is not null.
        var president = members.MaxBy(static member => member.Level)!;
        return new GuildSystem.GuildRankInfo
        {
            GuildLevel = 1 + (int)members.Average(static member => member.Level) / MemberLevels,
            GuildContribution = members.Sum(static member => member.BattlePoint) / Strength,
            GuildHeadID = president.HeadIcon,
            GuildName = members.Key,
            PresidentName = president.Name
        };
    }
}
