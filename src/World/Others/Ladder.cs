using ClientCore;

namespace World;

/// <summary>Everybody in the order of one value: the players of this world and their neighbours.</summary>
public sealed class Ladder(World world, RankSystem.RankType kind)
{
    private const int Shown = 50;

    /// <summary>What a day of a season may bring those who fight often, which lasts a month.</summary>
    private const int WorstDay = -40;
    private const int BestDay = 120;

    /// <summary>The best first, each with the value that counts.</summary>
    public List<(Neighbour Who, int Value)> Rows { get; } = kind == RankSystem.RankType.RT_ArenaRank ? [.. InTheArena(world)] :
    [
        .. world.Residents.Where(player => player.Exists).Select(player => (Describe(player), ValueOf(player, kind)))
            .Concat(world.Neighbours.All.Select(neighbour => (neighbour, ValueOf(world, neighbour, kind))))
            .OrderByDescending(row => row.Item2).ThenBy(row => row.Item1.Name, StringComparer.Ordinal)
    ];

    /// <summary>From 1; 0 for someone who is not on it.</summary>
    public int RankOf(string uuid) => Rows.FindIndex(row => row.Who.UUID == uuid) + 1;

    /// <summary>The page that ranking windows read.</summary>
    public object ToPage(string uuid)
    {
        var own = RankOf(uuid);
        return new
        {
            ranks = Rows.Take(Shown).Select(Describe),
            selfRank = new { rank = own, u = uuid, n = own > 0 ? Rows[own - 1].Who.Name : "", s = own > 0 ? Rows[own - 1].Value : 0 }
        };
    }

    /// <summary>Places there are won, not counted; beside them stands how strong their holders are.</summary>
    private static IEnumerable<(Neighbour, int)> InTheArena(World world)
    {
        var standing = new ArenaDays(world).Standing;
        return Enumerable.Range(0, standing.Count).Select(standing.At).Select(static who => (who, who.BattlePoint));
    }

    private object Describe((Neighbour Who, int Value) row) => new
    {
        u = row.Who.UUID,
        n = row.Who.Name,
        l = row.Who.Level,
        v = row.Value,
        bp = row.Who.BattlePoint,
        s = row.Value,
        hl = row.Value,
        gn = row.Who.Guild,
        g = row.Who.Guild,
        sn = world.Content.Get<Notices>("notices").Server.Name,
        t = string.Join(';', row.Who.Team.Select(card => $"{card.ID},{card.Quality},{card.Star},{card.Level}")),
        hi = row.Who.HeadIcon
    };

    /// <summary>A player as others meet them.</summary>
    internal static Neighbour Describe(Resident player) => new()
    {
        UUID = player.Seen.Player.UUID,
        Index = player.Seen.Player.Index,
        Name = player.Seen.Player.Name,
        Guild = player.Seen.Player.GuildName,
        Level = player.Seen.Player.Level,
        VipLevel = player.Seen.Player.VipLevel,
        HeadIcon = player.Seen.Player.HeadIconID,
        AllHeroes = new(() => [.. player.Seen.Cards.OrderByDescending(static hero => hero.BattlePoint)]),
        Team = [.. player.Seen.Placed.Select(static place => place.Hero)],
        Defence = player.Seen.DefenceOf(player.Seen.Arena.Team, PlayerState.TeamSize),
        Victories = player.Seen.Counts.GetValueOrDefault("arena victories"),
        IsPlayer = true
    };

    private static int ValueOf(Resident player, RankSystem.RankType kind) => kind switch
    {
        RankSystem.RankType.RT_Level => player.Seen.Player.Level,
        RankSystem.RankType.RT_VipLevel => player.Seen.Player.VipLevel,
        RankSystem.RankType.RT_BattlePoint => player.Seen.Player.BattlePoint,
        RankSystem.RankType.RT_PvPSeasonPoint => player.Seen.Player.PvPSeasonPoint,
        RankSystem.RankType.RT_DungeonStar => player.Seen.StarsIn(Campaign.Stages),
        RankSystem.RankType.RT_OstrevandCrusadeStar => player.Seen.StarsIn(Dungeon.Type.T_OstrevandCrusade),
        _ => player.Seen.Counts.GetValueOrDefault($"ladder {kind}")
    };

    /// <summary>Neighbours have come as far as their level says, and farther with what they like.</summary>
    public static int ValueOf(World world, Neighbour neighbour, RankSystem.RankType kind)
    {
        if (neighbour.IsPlayer && world.FindPlayer(neighbour.UUID) is { } player)
            return ValueOf(player, kind);
        var liking = 0.5 + 0.5 * new Random(neighbour.Number * (int)RankSystem.RankType.RT_Count + (int)kind).NextDouble();
        return kind switch
        {
            RankSystem.RankType.RT_Level => neighbour.Level,
            RankSystem.RankType.RT_VipLevel => neighbour.VipLevel,
            RankSystem.RankType.RT_BattlePoint => neighbour.BattlePoint,
            RankSystem.RankType.RT_PvPSeasonPoint => SeasonPointsOf(neighbour, world.Clock.Now),
            _ => (int)(MostOf(world.Content, kind) * neighbour.Progress * liking)
        };
    }

    /// <summary>Good days and bad ones since the month began.</summary>
    private static int SeasonPointsOf(Neighbour neighbour, DateTimeOffset now)
    {
        Random luck = new(neighbour.Number + 10_000 * now.Month);
        return Enumerable.Range(0, now.Day).Aggregate(0, (points, _) => Math.Max(0, points + (int)(luck.Next(WorstDay, BestDay) * neighbour.Temper.Zeal)));
    }

    /// <summary>What somebody has who has won all that there is.</summary>
    private static int MostOf(WorldContent content, RankSystem.RankType kind) => kind switch
    {
        RankSystem.RankType.RT_DungeonStar => Campaign.MostStars,
        RankSystem.RankType.RT_OstrevandCrusadeStar => DungeonMode.AllStars * (content.Find<CrusadeRules>("crusade")?.Levels.Count ?? 0),
        RankSystem.RankType.RT_EndlessTower => content.Find<TowerRules>("tower")?.Floors ?? 0,
        RankSystem.RankType.RT_HallOfFame => content.Find<GalleryRules>("galleries")?.Tiers.Sum(static tier => tier.Galleries.Count * tier.Stages.Sum(static stage => stage.Points)) ?? 0,
        _ => 0
    };
}
