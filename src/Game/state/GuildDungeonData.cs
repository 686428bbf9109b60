using ClientCore;
using Engine;

namespace Game;

/// <summary>The way into the battles of the guild.</summary>
public sealed partial class GuildDungeonData
{
    private readonly Scope connection = new();

    public static GuildDungeonData Instance => Runtime.Current.Single<GuildDungeonData>();

    public void StartNetwork()
    {
        connection.Dispose();
        Listen(connection);
    }

    public void StartGuildDungeon(int theGuildDungeonID, List<int> theCardIDs) =>
        GameUpdate.Instance.Client?.startGuildDungeon(theGuildDungeonID, theCardIDs);

    [Hears(nameof(Client.OnStartGuildDungeon))]
    private static void OnStarted(
        GuildSystem.Result result, int dungeonID, int timeLimitation, List<Dungeon.StarCondition> conditions, BattleData? battleData)
    {
        if (result != GuildSystem.Result.R_Ok)
            Refusals.Guild.Tell(result);
    }
}
