using ClientCore;

namespace Game;

/// <summary>A fight with the boss of a guild, which goes on while others fight it too.</summary>
/// <param name="run">The fight; none while it is only asked for.</param>
public sealed class GuildBossErrand(IGuildDungeon? run = null) : Errand
{
    public IGuildDungeon? Run { get; private set; } = run;

    public override DungeonArrayType Kind => DungeonArrayType.DAT_GuildDungeon;

    /// <summary>The heroes whom the boss fears most.</summary>
    public List<int> Favourites { get; init; } = [];

    public override string Home => "GuildDungeonSceneUI";

    public override bool CanBeRepeated(bool isWon) => false;

    public override bool HasConditions => false;

    public override bool CanBeWonByTime => false;

    protected override string TeamFile => $"_LocalTeam_{Heroes}.txt";

    public override bool HasBonus(int heroID) => Favourites.Contains(heroID);

    public override void Start(Client client, List<int> team) => Ask(new C2S_StartGuildDungeon { DungeonID = Stage, Members = team });

    public override void Prepare(BattleData battleData) => Run = new GuildDungeonData(Stage, battleData.UUID);

    public override void Report(Client client, BattleResult result) => client.finishGuildDungeon(result.DungeonID, result.UUID, result.Record);

    public override void GiveUp()
    {
        if (Global.isDungeonOver)
            base.GiveUp();
        else
            Run?.LeaveGuildDungeon();
    }
}
