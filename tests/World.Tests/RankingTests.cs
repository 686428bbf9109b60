/*
 * Checks the ranking lists and the teams shown behind their rows. Player lists come as JSON from
 * the web side of the world, while guild lists and teams come as replies to a client, so both ways
 * are tried here.
 */
using System.Text.Json;
using ClientCore;
using static ClientCore.RankSystem.RankType;

namespace World.Tests;

/// <summary>Who is ahead, and whom one finds behind a row.</summary>
public sealed class RankingTests : PlayerTests
{
    /// <summary>
    /// Each row gives the JSON key of the ranked value and the range in which the leader's value
    /// must lie.
    /// </summary>
    [Theory]
    [InlineData(RT_Level, "l", 20, 100)]
    [InlineData(RT_BattlePoint, "v", 10_000, 200_000)]
    [InlineData(RT_ArenaRank, "bp", 10_000, 200_000)]
    [InlineData(RT_OstrevandCrusadeStar, "s", 3, 100)]
    [InlineData(RT_PvPSeasonPoint, "v", 10, 2_000)]
    [InlineData(RT_HallOfFame, "s", 50, 5_000)]
    public void EveryListHasWorthyLeaders(RankSystem.RankType kind, string key, int least, int most)
    {
        run.World.Commands.Run("next-day");
        int[] values = [.. Page(kind).GetProperty("ranks").EnumerateArray().Select(row => row.GetProperty(key).GetInt32())];
        Assert.Equal(50, values.Length);
        Assert.InRange(values[0], least, most);
        // The arena is ranked by place, and the value read here is "bp", so no falling order is
        // asked of it.
        if (kind != RT_ArenaRank)
            Assert.Equal(values.OrderDescending(), values);
    }

    [Fact]
    public void TheTeamBehindARowIsShownInItsPlaces()
    {
        // A formation holds a hero's Index at each place and -1 where nobody stands. Heroes 1 and
        // 3 stand at places 1 and 4, which become the keys of the view.
        me.State.Formations[0] = [-1, 1, -1, -1, 3, -1];
        var other = run.SignIn("anna");
        var mine = View(other, me.State.Player.UUID);
        Assert.Equal([1, 4], mine.Keys);
        Assert.Equal(me.State.Cards.Find(static hero => hero.Index == 3)!.ID, mine[4].ID);

        var neighbour = run.World.Neighbours.All[0];
        var team = View(client, neighbour.UUID);
        Assert.Equal(neighbour.Team.Select(static hero => (hero.ID, hero.BattlePoint)), team.Values.Select(static hero => (hero.ID, hero.BattlePoint)));
        // A neighbour's heroes have to wear something in all six slots.
        Assert.All(team.Values, static hero => Assert.Equal(6, hero.Equipments.Values.Count(static slot => slot.item is { ID: > 0 })));
        Assert.Empty(View(client, "nobody"));
    }

    [Fact]
    public void GuildsAreRankedByTheirLevel()
    {
        // Level 10 is meant to put this guild ahead of those the world already has.
        run.World.Guilds.Found("Mine alone", 100021, me.Seen.Player.UUID).Level = 10;
        var guilds = Ask<S2C_GetGuildRankInfo>(() => client.getGuildRankInfo(1)).GuildRank;
        Assert.Equal(Enumerable.Range(1, guilds.Count), guilds.Select(static guild => guild.Rank));
        Assert.Equal(("Mine alone", "me", 10), (guilds[0].GuildName, guilds[0].PresidentName, guilds[0].GuildLevel));
        // The first page holds every guild, so the second is empty.
        Assert.Empty(Ask<S2C_GetGuildRankInfo>(() => client.getGuildRankInfo(2)).GuildRank);
    }

    /// <summary>
    /// The list is chosen by the number of its kind, and the UUID says for whom it is made.
    /// </summary>
    private JsonElement Page(RankSystem.RankType kind) => JsonDocument.Parse(run.Web.Answer($"ranks?t={(int)kind}&k={me.State.Player.UUID}").Text).RootElement;

    private OrderedDictionary<int, Card> View(Client who, string uuid) => run.Ask<S2C_ViewPlayer>(who, () => who.viewPlayer(uuid)).Cards;
}
