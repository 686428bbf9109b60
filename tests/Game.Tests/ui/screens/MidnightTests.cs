using ClientCore;

namespace Game.Tests;

/// <summary>Windows that show what a day brings, where the test is the game server.</summary>
public sealed class MidnightTests : IDisposable
{
    private readonly SessionStage game = new();

    public void Dispose() => game.Dispose();

    /// <summary>Whoever has no attempts left when midnight comes would otherwise be asked for diamonds.</summary>
    [Theory]
    [InlineData("DungeonInfoUI", typeof(C2S_GetDungeonInfo))]
    [InlineData("ArenaUI", typeof(C2S_GetArenaInfo))]
    [InlineData("FeedingGroundBattleUI", typeof(C2S_GetSummitArenaInfo))]
    [InlineData("WayOfTower", typeof(C2S_RequestActivityTowerDungeon))]
    [InlineData("EndlessTowerUI", typeof(C2S_GetEndlessTowerInfo))]
    [InlineData("OstrevandCrusadeUI", typeof(C2S_GetOstrevandCrusadeInfo))]
    [InlineData("HolloksExpulsionUI", typeof(C2S_GetHolloksExpulsionInfo))]
    [InlineData("ShopUI", typeof(C2S_GetCommodities))]
    public void AnOpenWindowAsksAnewAtMidnight(string window, Type question)
    {
        game.SignIn();
        Global.player = new Player { Level = 60 };
        UIManager.Instance.OpenUIAsync(window);
        game.UntilOpen(window);

        // Whatever the opening has asked for is there before this.
        game.Client.getPlayer();
        game.UntilAsked<C2S_GetPlayer>();
        var asked = Asked();
        UIManager.Instance.OnNewDay();
        game.Until(() => Asked() > asked);

        int Asked() => game.Requests.Count(question.IsInstanceOfType);
    }
}
