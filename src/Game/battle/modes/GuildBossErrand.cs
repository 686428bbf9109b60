using ClientCore;

namespace Game;

/// <summary>A fight with the boss of a guild, which goes on while others fight it too.</summary>
/// <param name="run">The fight; none while it is only asked for.</param>
public sealed class GuildBossErrand(IGuildDungeon? run = null) : Errand
{
    public IGuildDungeon? Run => run;

    public override string Home => "GuildDungeonSceneUI";

    public override bool CanBeRepeated(bool isWon) => false;

    public override bool HasConditions => false;

    public override bool CanBeWonByTime => false;

    public override void Start(Client client, List<int> team) => client.startGuildDungeon(UGUI_DungeonArrayUI.mDungeonID, team);

    public override void Report(Client client, BattleResult result) => client.finishGuildDungeon(result.DungeonID, result.UUID, result.Record);

    public override void GiveUp()
    {
        if (Global.isDungeonOver)
            base.GiveUp();
        else
            run?.LeaveGuildDungeon();
    }
}
