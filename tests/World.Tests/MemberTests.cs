/*
 * Signs in several players to one world and gives guild tests short ways to found and join. Each
 * request waits for its reply through run.Ask, and each test gets a world of its own that Dispose
 * ends.
 */
using ClientCore;
using static ClientCore.GuildSystem;

namespace World.Tests;

/// <summary>Tries guilds through players who are old and rich enough for one.</summary>
public abstract class MemberTests : IDisposable
{
    protected const int Icon = 100021;

    protected WorldRun run { get; } = new();

    public void Dispose()
    {
        run.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Level and diamonds are written straight into the resident's state, so a test can found a
    /// guild at once.
    /// </summary>
    protected Client SignIn(string name)
    {
        var client = run.SignIn(name);
        (Of(name).State.Player.Level, Of(name).State.Player.Gems) = (23, 1000);
        return client;
    }

    protected Resident Of(string name) => run.World.ResidentOf(name);

    /// <returns>The guild's UUID.</returns>
    protected string Found(Client client, string name) =>
        run.Ask<S2C_CreateGuild>(client, () => client.createGuild(Icon, Icon, GuildJoinType.GT_Nomal, name)).Guild!.GuildUUID;

    /// <summary>
    /// Sends the request once and keeps the two parts of the answer that tests compare.
    /// </summary>
    protected (Result Result, GuildJoinType Type) Join(Client client, string guild)
    {
        var answer = run.Ask<S2C_JoinGuild>(client, () => client.joinGuild(guild));
        return (answer.Result, answer.Type);
    }
}
