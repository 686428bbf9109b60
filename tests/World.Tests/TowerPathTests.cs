/*
 * Follows the stages of the tower's ways through client requests: which stage is next, how many
 * paid victories are left today, and what a fight brings. Start asks for a battle with one hero,
 * and Fight also finishes it, using the battle's UUID from the first reply. Next and Left ask the
 * world anew on every call.
 */
using ClientCore;

namespace World.Tests;

/// <summary>The Way of the Tower: its stages follow each other, and a few victories a day are paid.</summary>
public sealed class TowerPathTests : PlayerTests
{
    [Fact]
    public void VictoriesLeadOnAndPayTwiceADay()
    {
        // At the level a player starts with, a way has no stage to offer and answers -1. Level 15
        // opens the first two ways, but not the third.
        Assert.Equal(-1, Next(0));
        me.State.Player.Level = 15;
        var (road, wall) = (Next(0), Next(1));
        Assert.Equal((4001001, 4002001, -1), (road, wall, Next(2)));

        Assert.Equal(Dungeon.StartResult.SR_NotOpen, Start(road + 1).Result);
        Assert.NotEmpty(Fight(road).Rewards);
        Assert.Equal((road + 1, wall, 1), (Next(0), Next(1), Left(road + 1)));
        Assert.True(Fight(road + 1).Gold > 0);

        // From here on nothing changes until tomorrow, also not where the player is.
        var (before, gold) = (Next(0), me.State.Player.Gold);
        Assert.Equal(0, Left(before));
        // The fight comes first in the tuple, so the gold is read after it. The victory still
        // counts as a battle, but pays nothing and does not lead on.
        Assert.Equal((0, 0), (Fight(before).Gold, me.State.Player.Gold - gold));
        // Each way has a count of its own: the first is used up, while the second still has both
        // victories.
        Assert.Equal((before, 2), (Next(0), Left(wall)));
        run.World.Commands.Run("next-day");
        Assert.Equal(2, Left(Next(0)));
    }

    [Fact]
    public void ADefeatCostsNothing()
    {
        me.State.Player.Level = 15;
        Assert.Equal(0, Fight(4002001, isWon: false).Gold);
        Assert.Equal((4002001, 2), (Next(1), Left(4002001)));
    }

    [Fact]
    public void TheirPageNamesAllTheGoldThatAVictoryBrings()
    {
        me.State.Player.Level = 15;
        var gold = me.State.Player.Gold;
        // The promise is read before the fight, while the stage is still the next one and its
        // victory is still paid.
        var promised = Ask<S2C_GetDungeonInfo>(() => client.getDungeonInfo(4001001)).Detail.ExtraReward;
        Fight(4001001);
        Assert.Equal(me.State.Player.Gold - gold, Reward.AmountOf(AttributeType.AT_Gold, promised));
    }

    private int Next(int way) => Ask<S2C_RequestActivityTowerDungeon>(() => client.requestActivityTowerDungeon(way)).DungeonID;

    private int Left(int stage) => Ask<S2C_GetDungeonInfo>(() => client.getDungeonInfo(stage)).Detail.ChallengeNum;

    private S2C_StartDungeon Start(int stage) => Ask<S2C_StartDungeon>(() => client.startDungeon(stage, [me.State.Cards[0].Index], ""));

    private Dungeon.Settlement Fight(int stage, bool isWon = true)
    {
        // Succeeds just for a stage that may be started, since a refusal has no battle to finish.
        var battle = Start(stage).BattleData!;
        return Ask<S2C_FinishDungeon>(() => client.finishDungeon(isWon, 0b1, [], battle.UUID, null)).Settlement!;
    }
}
