/*
 * Hands the arena page one fight that is 5 seconds old and opens the log twice, 30 seconds apart,
 * without a new answer: 5 + 30 gives "35 sec ago", 5 + 60 passes the minute and gives "1 min ago".
 */
using ClientCore;

namespace Game.Tests;

/// <summary>What the arena tells of the player's fights.</summary>
public sealed class ArenaLogTests : IDisposable
{
    private readonly SessionStage game = new();

    public ArenaLogTests() => game.SignIn();

    public void Dispose() => game.Dispose();

    [Fact]
    public void FightsGrowOlderWhileOneStays()
    {
        var page = game.Open<UGUI_ArenaUI>("ArenaUI").mUGUI_Arena_MainPage;
        game.Receive(new S2C_GetArenaInfo { Info = new ClientCore.Arena.Info { Records = [new() { Name = "Ben", BattleTime = 5 }] } });
        foreach (var shown in (string[])["35 sec ago", "1 min ago"])
        {
            game.Runtime.Advance(30);
            page.onBattleLogInfoButtonClick();
            game.UntilText(shown);
        }
    }
}
