using ClientCore;

namespace World.Tests;

/// <summary>The Way of the Tower: its stages follow each other, and a few victories a day are paid.</summary>
public sealed class TowerPathTests : IDisposable
{
    private readonly WorldRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void VictoriesLeadOnAndPayTwiceADay()
    {
        var client = run.SignIn();
        var me = run.World.ResidentOf("me");
        Assert.Equal(-1, Next(client, 0));
        me.State.Player.Level = 15;
        var (road, wall) = (Next(client, 0), Next(client, 1));
        Assert.Equal((4001001, 4002001, -1), (road, wall, Next(client, 2)));

        Assert.Equal(Dungeon.StartResult.SR_NotOpen, Start(client, road + 1).Result);
        Assert.NotEmpty(Fight(client, road).Rewards);
        Assert.Equal((road + 1, wall, 1), (Next(client, 0), Next(client, 1), Left(client, road + 1)));
        Assert.True(Fight(client, road + 1).Gold > 0);

        // From here on nothing changes until tomorrow, also not where the player is.
        var (before, gold) = (Next(client, 0), me.State.Player.Gold);
        Assert.Equal(0, Left(client, before));
        Assert.Equal((0, 0), (Fight(client, before).Gold, me.State.Player.Gold - gold));
        Assert.Equal((before, 2), (Next(client, 0), Left(client, wall)));
        run.World.Commands.Run("next-day");
        Assert.Equal(2, Left(client, Next(client, 0)));
    }

    [Fact]
    public void ADefeatCostsNothing()
    {
        var client = run.SignIn();
        run.World.ResidentOf("me").State.Player.Level = 15;
        Assert.Equal(0, Fight(client, 4002001, isWon: false).Gold);
        Assert.Equal((4002001, 2), (Next(client, 1), Left(client, 4002001)));
    }

    private int Next(Client client, int way) => run.Ask<S2C_RequestActivityTowerDungeon>(client, () => client.requestActivityTowerDungeon(way)).DungeonID;

    private int Left(Client client, int stage) => run.Ask<S2C_GetDungeonInfo>(client, () => client.getDungeonInfo(stage)).Detail.ChallengeNum;

    private S2C_StartDungeon Start(Client client, int stage) => run.Ask<S2C_StartDungeon>(client, () => client.startDungeon(stage, [run.World.ResidentOf("me").State.Cards[0].Index], ""));

    private Dungeon.Settlement Fight(Client client, int stage, bool isWon = true)
    {
        var battle = Start(client, stage).BattleData!;
        return run.Ask<S2C_FinishDungeon>(client, () => client.finishDungeon(isWon, 0b1, [], battle.UUID, null)).Settlement!;
    }
}
