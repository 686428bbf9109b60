/*
 * Opens the window of the tower's two ways and answers its requests by hand. Open first gives the
 * stage of each way, with -1 for a way that has none; the tests then feed the details of the
 * stages or press a way and look where it leads.
 */
using ClientCore;

namespace Game.Tests;

/// <summary>The window of the two ways of the tower, where the test is the game server.</summary>
public sealed class TowerWayTests : IDisposable
{
    private const int Road = 4001001;
    private const int Wall = 4002001;

    private readonly SessionStage game = new();

    public TowerWayTests()
    {
        game.AddTestWindows("DungeonInfoUI");
        game.SignIn();
        Global.player = new Player();
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(Road, Wall)]
    [InlineData(-1, Wall)]
    [InlineData(Road, -1)]
    public void EachWayShowsItsStageAndAWayWithoutOneIsHidden(int road, int wall)
    {
        var window = Open(road, wall);
        Assert.Equal((road != -1, wall != -1), (window.mOneWayOfTower.Object.IsActive, window.mTwoWayOfTower.Object.IsActive));
        // The details arrive in the reverse order, wall before road, so they must be matched to
        // their way by ID and not by arrival.
        foreach (var stage in (int[])[wall, road])
        {
            if (stage != -1)
                game.Receive(new S2C_GetDungeonInfo { Detail = new Dungeon.Detail { ID = stage, ChallengeNum = stage == road ? 1 : -1, MaxChallengeNum = 2 } });
        }

        Assert.Equal(road != -1, game.Texts.Contains("Remaining Reward Chances: 1/2"));
        // The wall was answered with a ChallengeNum of -1, which has to be shown as 0 and not as a
        // negative number.
        Assert.Equal(wall != -1, game.Texts.Contains("Remaining Reward Chances: 0/2"));
    }

    [Fact]
    public void AWayLeadsToItsStage()
    {
        var window = Open(Road, Wall);
        window.mTwoWayOfTower.OnClickItem();
        game.UntilOpen("DungeonInfoUI");
        // The stage window takes its stage, kind and way from static fields, so these tell what
        // the press handed over.
        Assert.Equal((Wall, DungeonInfoType.T_Tower, WayOfTowerType.T_Two), (UGUI_DungeonInfoUI.mDungeonID, UGUI_DungeonInfoUI.mDgnInfoType, UGUI_DungeonInfoUI.mWayType));
        Assert.Null(UIManager.Instance.getUI("WayOfTower"));
    }

    private UGUI_WayOfTower Open(int road, int wall)
    {
        var window = game.Open<UGUI_WayOfTower>("WayOfTower");
        // The order matters: an answer of -1 has nothing but its place to tell which way it
        // belongs to, so the road goes first and the wall second.
        game.Receive(new S2C_RequestActivityTowerDungeon { DungeonID = road });
        game.Receive(new S2C_RequestActivityTowerDungeon { DungeonID = wall });
        return window;
    }
}
