/*
 * Plays one script from its start point to the reported victory, with DungeonStage starting the
 * battle and felling each group as it appears.
 */
using ClientCore;
using static Game.Tests.DungeonStage;

namespace Game.Tests;

public sealed class DungeonRunTests : IDisposable
{
    private readonly DungeonStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AScriptIsFoughtGroupByGroupAndItsVictoryReportedOnce()
    {
        var battle = stage.Start(new Dungeon.DAStartPoint { PointID = 2 }, Group(1, Monster, Monster), Group(2, Monster));
        stage.UntilFight();
        Assert.Equal(2, stage.Heroes.Count);
        stage.Until(() => stage.Monsters.Count == 2);
        stage.KillAll(stage.Heroes[0]);
        // The second group has one monster, so a count of one means that it has come after both of
        // the first fell.
        stage.Until(() => stage.Monsters.Count == 1);
        stage.KillAll(stage.Heroes[0]);
        stage.Until(() => stage.Results.Any());
        var result = stage.Results.Single();
        Assert.Equal((true, 3u, battle.UUID), (result.Win, result.ConditionFlags, result.BattleUUID));
    }
}
