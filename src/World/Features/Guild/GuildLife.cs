using ClientCore;
using static ClientCore.GuildSystem;

namespace World;

/// <summary>What neighbours do about guilds by themselves: they look for one, and decide where no player does.</summary>
public static class GuildLife
{
    private const int SecondsToFirstCaller = 90;
    private const int MinutesAMember = 5;
    private const double LeastZealToDonate = 0.3;
    private const int DaysAYear = 366;

    /// <summary>The larger a guild is, the longer it takes until somebody else comes.</summary>
    private static TimeSpan PauseOf(Guild guild) => TimeSpan.FromMinutes(MinutesAMember * guild.Members.Count * guild.Members.Count);

    public static void Begin(World world, Guild guild) => guild.NextCaller = world.Clock.Now.AddSeconds(SecondsToFirstCaller);

    public static void CatchUp(World world)
    {
        // Nobody has met the people of the city yet, and to make them all takes a moment.
        if (!world.State.KeysOf<Guild>().Any())
            return;
        foreach (var seen in world.Guilds.All.ToArray())
        {
            if (seen.Applicants.Count > 0 && !seen.Members.Exists(member => seen.Allows(member.UUID, GuildPriviType.GPT_Approval) && world.FindPlayer(member.UUID) is not null))
                Welcome(world, world.Guilds.Find(seen.UUID)!);
            if (seen.NextCaller > DateTimeOffset.MinValue && seen.NextCaller <= world.Clock.Now)
                Call(world, world.Guilds.Find(seen.UUID)!);
            Donate(world, seen);
        }
    }

    /// <summary>Somebody becomes a member who has waited for it, wherever he was before.</summary>
    public static void LetIn(World world, Guild guild, string uuid)
    {
        if (world.Guilds.Of(uuid) is { } before)
            world.Guilds.Leave(before, uuid);
        world.Guilds.Join(guild, uuid);
        world.FindPlayer(uuid)?.Push(new S2C_NotifyUserHaveGuild { GuildUUID = guild.UUID, GuildName = guild.Name });
    }

    /// <summary>Neighbours who feel like it donate at some time of the day.</summary>
    private static void Donate(World world, Guild seen)
    {
        var now = world.Clock.Now;
        var kinds = GuildDonations.RulesOf(world).Kinds;
        (string Giver, int Amount)[] gifts = [.. seen.Members.Where(member => member.DonatedAt.Date < now.Date).Select(GiftOf).OfType<(string, int)>()];
        if (gifts.Length == 0 || world.Guilds.Find(seen.UUID) is not { } guild)
            return;
        foreach (var (giver, amount) in gifts)
        {
            if (guild.MemberOf(giver) is not { } member)
                continue;
            member.DonatedAt = now;
            world.Guilds.Contribute(guild, member, amount);
        }

        GuildHall.Show(world, guild);

        (string, int)? GiftOf(Guild.Member member)
        {
            if (world.Neighbours.Find(member.UUID) is not { } person)
                return null;
            Random mood = new(person.Number * DaysAYear + now.DayOfYear);
            var isWilling = mood.NextDouble() < Math.Max(LeastZealToDonate, person.Temper.Zeal);
            return isWilling && now.TimeOfDay.TotalDays >= mood.NextDouble() ? (person.UUID, kinds[(int)(mood.NextDouble() * person.Temper.Zeal * kinds.Count)].Guild) : null;
        }
    }

    private static void Welcome(World world, Guild guild)
    {
        foreach (var uuid in guild.Applicants.ToArray())
        {
            if (!world.Guilds.IsFull(guild) && world.Guilds.Of(uuid) is null && world.FindAnybody(uuid) is not null)
                LetIn(world, guild, uuid);
        }

        guild.Applicants.Clear();
        GuildHall.Show(world, guild);
    }

    /// <summary>Neighbours come to a guild that a player has founded.</summary>
    private static void Call(World world, Guild guild)
    {
        var now = world.Clock.Now;
        for (; guild.NextCaller <= now; guild.NextCaller += PauseOf(guild))
        {
            if (guild.Members.Count + guild.Applicants.Count >= world.Guilds.Rules.At(guild.Level).Members)
            {
                guild.NextCaller = now + PauseOf(guild);
                break;
            }

            Neighbour[] willing = [.. world.Neighbours.All.Where(person => person.Level >= guild.LimitLevel && !guild.Applicants.Contains(person.UUID) && IsFree(world, person))];
            if (willing.Length == 0)
                continue;
            var caller = willing[world.Random.Next(willing.Length)];
            if (guild.JoinType == GuildJoinType.GT_Apply)
                guild.Applicants.Add(caller.UUID);
            else
                LetIn(world, guild, caller.UUID);
        }

        GuildHall.Show(world, guild);
    }

    /// <summary>Those who have an office elsewhere, or found a player's guild before, stay there.</summary>
    private static bool IsFree(World world, Neighbour person) =>
        world.Guilds.Seen(person.UUID) is not { } guild || guild.NextCaller == default && guild.MemberOf(person.UUID)!.Position == GuildPosition.G_Posi_Member;
}
