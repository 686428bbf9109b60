using ClientCore;
using static ClientCore.GuildSystem;

namespace World;

/// <summary>What neighbours do about guilds by themselves: they look for one, and decide where no player does.</summary>
public static class GuildLife
{
    private const int SecondsToFirstCaller = 90;
    private const int MinutesAMember = 5;

    /// <summary>The larger a guild is, the longer it takes until somebody else comes.</summary>
    private static TimeSpan PauseOf(Guild guild) => TimeSpan.FromMinutes(MinutesAMember * guild.Members.Count * guild.Members.Count);

    public static void Begin(World world, Guild guild) => guild.NextCaller = world.Clock.Now.AddSeconds(SecondsToFirstCaller);

    public static void CatchUp(World world)
    {
        if (!world.State.KeysOf<Guild>().Any())
            return;
        foreach (var seen in world.Guilds.All.ToArray())
        {
            if (seen.Applicants.Count > 0 && !seen.Members.Exists(member => ((int)member.Rights & (int)GuildPriviType.GPT_Approval) != 0 && world.FindPlayer(member.UUID) is not null))
                Welcome(world, world.Guilds.Find(seen.UUID)!);
            if (seen.NextCaller > DateTimeOffset.MinValue && seen.NextCaller <= world.Clock.Now)
                Call(world, world.Guilds.Find(seen.UUID)!);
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

    private static void Welcome(World world, Guild guild)
    {
        foreach (var uuid in guild.Applicants.ToArray())
        {
            if (guild.Members.Count < world.Guilds.Rules.At(guild.Level).Members && world.Guilds.Of(uuid) is null && world.FindAnybody(uuid) is not null)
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
