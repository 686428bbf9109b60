using ClientCore;
using Engine;

namespace Game;

/// <summary>The way into the battles of the guild.</summary>
public sealed class GuildDungeonData
{
    private readonly Scope connection = new();

    public static GuildDungeonData Instance => Runtime.Current.Single<GuildDungeonData>();

    public void StartNetwork()
    {
        connection.Dispose();
        if (GameUpdate.Instance.Client is { } client)
            connection.Add(() => client.OnStartGuildDungeon += OnStarted, () => client.OnStartGuildDungeon -= OnStarted);
    }

    public void StartGuildDungeon(int theGuildDungeonID, List<int> theCardIDs) =>
        GameUpdate.Instance.Client?.startGuildDungeon(theGuildDungeonID, theCardIDs);

    private static void OnStarted(
        GuildSystem.Result result, int dungeonID, int timeLimitation, List<Dungeon.StarCondition> conditions, BattleData? battleData)
    {
        if (result != GuildSystem.Result.R_Ok)
            Refusals.Guild.Tell(result);
    }
}
