using ClientCore;
using static ClientCore.GuildSystem.GuildPosition;

namespace World;

/// <summary>The guilds of this world, and who belongs to which. Players and neighbours are members alike.</summary>
public sealed class Guilds
{
    private const int LevelsOfAMember = 10;

    private readonly World world;
    private readonly Dictionary<string, string> homes;

    internal Guilds(World world)
    {
        this.world = world;
        homes = world.State.KeysOf<Guild>().SelectMany(guild => world.State.Look<Guild>(guild)!.Members.Select(member => (member.UUID, guild))).ToDictionary();
    }

    public GuildRules Rules => world.Content.Get<GuildRules>("guild");

    /// <summary>All there are, for those who change nothing.</summary>
    public IEnumerable<Guild> All
    {
        get
        {
            // They bring the guilds of the city with them.
            _ = world.Neighbours;
            return world.State.KeysOf<Guild>().Select(guild => world.State.Look<Guild>(guild)!).Where(static guild => guild.Members.Count > 0);
        }
    }

    /// <summary>All in their order.</summary>
    public IEnumerable<Guild> Ranked => All.OrderByDescending(static guild => guild.Level).ThenByDescending(static guild => guild.Experience);

    /// <summary>The place of somebody's guild, from 1; 0 for whoever has none.</summary>
    public int RankOf(string member) => Seen(member) is { } guild ? Ranked.Index().First(place => place.Item == guild).Index + 1 : 0;

    /// <summary>The guild of a player or neighbour as it is today, or null. What is changed in it is kept.</summary>
    public Guild? Of(string member) => homes.TryGetValue(member, out var guild) ? Find(guild) : null;

    /// <summary>The same for those who change nothing.</summary>
    public Guild? Seen(string member) => homes.TryGetValue(member, out var guild) ? world.State.Look<Guild>(guild) : null;

    /// <summary>The players among its members who are here.</summary>
    public IEnumerable<Resident> PlayersIn(Guild guild) =>
        guild.Members.Select(member => world.FindPlayer(member.UUID)).OfType<Resident>().Where(static player => player.IsPresent);

    public bool IsFull(Guild guild) => guild.Members.Count >= Rules.At(guild.Level).Members;

    /// <summary>The name of its leader.</summary>
    public string LeaderOf(Guild guild) => world.FindAnybody(guild.Members.MinBy(static member => member.Position)!.UUID)?.Name ?? "";

    /// <summary>A guild as it is today, or null when there is none. What is changed in it is kept.</summary>
    public Guild? Find(string uuid)
    {
        if (world.State.Find<Guild>(uuid) is not { } guild)
            return null;
        var today = world.Clock.Today;
        if (guild.Day != today)
        {
            (guild.Day, guild.ExperienceToday) = (today, 0);
            guild.Members.ForEach(static member => member.ContributionToday = 0);
        }

        foreach (var gone in guild.Members.Where(member => world.FindAnybody(member.UUID) is null).ToArray())
            Leave(guild, gone.UUID);
        return guild.Members.Count > 0 ? guild : null;
    }

    public Guild Found(string name, int icon, string president)
    {
        Guild guild = new() { UUID = world.NewUUID("guild"), Name = name, Icon = icon };
        world.State.Put(guild.UUID, guild);
        Join(guild, president);
        guild.Members[0].Position = G_Posi_President;
        return guild;
    }

    public void Join(Guild guild, string uuid)
    {
        guild.Members.Add(new Guild.Member { UUID = uuid });
        guild.Applicants.Remove(uuid);
        guild.Invited.Remove(uuid);
        homes[uuid] = guild.UUID;
        Tell(uuid, guild.UUID, guild.Name);

        // Whoever has a guild waits at no other door, or its leader could take them away again.
        foreach (var seen in All.Where(other => other.Applicants.Contains(uuid)).ToArray())
        {
            if (Find(seen.UUID) is not { } other)
                continue;
            other.Applicants.Remove(uuid);
            GuildHall.Show(world, other);
        }

        world.FindPlayer(uuid)?.Feature<GuildDonations>().Remind();
    }

    /// <summary>Somebody is no longer a member. A guild always has a leader: the next one in rank, and then in merit.</summary>
    public void Leave(Guild guild, string uuid)
    {
        guild.Members.RemoveAll(member => member.UUID == uuid);
        homes.Remove(uuid);
        Tell(uuid, "", "");
        if (guild.Members.Count > 0 && guild.Members.TrueForAll(static member => member.Position != G_Posi_President))
            guild.Members.OrderBy(static member => member.Position).ThenByDescending(static member => member.Contribution).First().Position = G_Posi_President;
    }

    /// <summary>Books what a member has done for the guild. It may rise to the next level.</summary>
    public void Contribute(Guild guild, Guild.Member member, int amount)
    {
        member.Contribution += amount;
        member.ContributionToday += amount;
        guild.ExperienceToday += amount;
        guild.Experience += amount;
        while (Rules.At(guild.Level) is { Experience: > 0 and var needed } && guild.Experience >= needed)
            (guild.Level, guild.Experience) = (guild.Level + 1, guild.Experience - needed);
        GuildDonations.Show(world, guild, member, amount);
    }

    /// <summary>Those who are new in the city, or have lost their guild, go to the one of their street.</summary>
    internal void Settle(IEnumerable<Neighbour> people)
    {
        List<Neighbour> homeless = [];
        foreach (var person in people)
        {
            if (homes.TryGetValue(person.UUID, out var home))
                person.Guild = world.State.Look<Guild>(home)!.Name;
            else if (person.Guild != "")
                homeless.Add(person);
        }

        foreach (var street in homeless.OrderByDescending(static person => person.Level).GroupBy(static person => person.Guild))
        {
            var guild = OfStreet(street.Key, street);
            var room = Rules.At(guild.Level).Members - guild.Members.Count;
            foreach (var (index, person) in street.Index())
            {
                person.Guild = index < room ? guild.Name : "";
                if (index >= room)
                    continue;
                guild.Members.Add(new Guild.Member { UUID = person.UUID, Position = RankOf(guild.Members.Count) });
                homes[person.UUID] = guild.UUID;
            }
        }
    }

    private static GuildSystem.GuildPosition RankOf(int place) => place switch
    {
        0 => G_Posi_President,
        1 => G_Posi_VicePresident,
        2 => G_Posi_Officer,
        _ => G_Posi_Member
    };

    private Guild OfStreet(string name, IEnumerable<Neighbour> people)
    {
        var uuid = $"guild-{name.Replace(' ', '-')}";
        if (world.State.Find<Guild>(uuid) is { Members.Count: > 0 } known)
            return known;
        var rules = Rules.City.GetValueOrDefault(name) ?? new GuildRules.CityGuild();
        return world.State.Put(uuid, new Guild
        {
            UUID = uuid,
            Name = name,
            Notice = rules.Notice,
            Icon = people.First().HeadIcon,
            JoinType = rules.JoinType,
            LimitLevel = rules.LimitLevel,
            Level = Math.Min(Rules.Levels.Count, 1 + (int)people.Average(static member => member.Level) / LevelsOfAMember)
        });
    }

    private void Tell(string uuid, string guild, string name)
    {
        if (world.Neighbours.Find(uuid) is { } neighbour)
            neighbour.Guild = name;
        else if (world.FindPlayer(uuid) is { } player)
            (player.State.Player.GuildUUID, player.State.Player.GuildName) = (guild, name);
    }
}
