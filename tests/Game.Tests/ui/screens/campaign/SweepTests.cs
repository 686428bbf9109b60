/*
 * Checks how a series of sweeps goes on or stops, with the test giving the server's answers one at
 * a time. Open starts a series of 4 on one stage, Answer feeds one result, and Asked counts the
 * sweep requests recorded so far. The arena has its own series of five, which one test drives
 * through the page's own click method.
 */
using ClientCore;
using static ClientCore.DungeonRaids.Result;

namespace Game.Tests;

/// <summary>A series of sweeps, where the test is the game server.</summary>
public sealed class SweepTests : IDisposable
{
    private const int Hero = 100024;

    private readonly SessionStage game = new();

    public SweepTests()
    {
        game.SignIn();
        Global.player = new Player { Level = 20, MaxLevel = 20 };
    }

    /// <summary>
    /// Opening the window already sends the first request, so the count is 1 before any answer.
    /// </summary>
    private int Asked => game.Requests.OfType<C2S_RaidsDungeon>().Count();

    public void Dispose() => game.Dispose();

    [Fact]
    public void RunsFollowOneAnotherUntilOneFails()
    {
        Open();
        for (var run = 1; run <= 2; run++)
        {
            Answer(R_Ok);
            var asked = run + 1;
            game.Until(() => Asked == asked);
            // Two more seconds without an answer must bring no further request: the next run waits
            // for the result of the last, not for a timer.
            game.Runtime.Advance(2);
            Assert.Equal(asked, Asked);
        }

        // The third of four runs fails, so the count stays at 3 and the fourth is not asked for.
        Answer(R_NoItem);
        game.Runtime.Advance(2);
        Assert.Equal(3, Asked);
        Assert.Equal("No Sweep Tickets!", Message.Instance.Shown!.Box.szContent);
        // The failed run adds no entry of its own, hence no "3rd".
        Assert.Equal(["1st", "2nd"], game.Texts.Where(static t => t is "1st" or "2nd" or "3rd"));
        UIManager.Instance.CloseUI("MessageBoxUI");
        game.Click("closeBtn");
        Assert.Null(UIManager.Instance.getUI("DungeonRaidsResultUI"));
    }

    [Fact]
    public void WhoeverPressesAgainInTheArenaGetsAllOfOneSeries()
    {
        var page = game.Open<UGUI_ArenaUI>("ArenaUI").mUGUI_Arena_MainPage;
        game.Receive(new S2C_GetArenaInfo { Info = new ClientCore.Arena.Info { ArenaPoint = 9 } });
        page.onClickRaids();
        for (var run = 1; run <= 5; run++)
        {
            // Pressing again before each answer must neither start a second series nor disturb the
            // running one.
            page.onClickRaids();
            game.Receive(new S2C_ArenaRaids { Result = SysError.E_Ok, Rewards = [new NReward(AttributeType.AT_Gold, 1000 + run)] });
        }

        // The rewards are added up over the series: 1001 + 1002 + 1003 + 1004 + 1005 = 5015.
        Assert.Contains("5015", game.Texts);
        // A request of another kind is sent and awaited before counting, so that a surplus sweep
        // sent earlier would have been recorded by then.
        game.Client.getPlayer();
        game.UntilAsked<C2S_GetPlayer>();
        Assert.Equal(5, game.Requests.OfType<C2S_ArenaRaids>().Count());
    }

    [Fact]
    public void ARunningSeriesCannotBeClosed()
    {
        Open();
        game.Click("closeBtn");
        Assert.NotNull(UIManager.Instance.getUI("DungeonRaidsResultUI"));
    }

    [Fact]
    public void EqualItemsAreCountedTogether()
    {
        Open();
        // The first and third gain share an ID and make 1 + 3 = 4. The sum stands where that item
        // first came, ahead of the x2.
        Answer(R_Ok, Gain(30001, 1), Gain(30010, 2), Gain(30001, 3));
        Assert.Equal(["x4", "x2"], game.Texts.Where(static t => t.StartsWith('x')));
    }

    private UGUI_DungeonRaidsResultUI Open() =>
        game.Open<UGUI_DungeonRaidsResultUI>("DungeonRaidsResultUI", new UGUI_DungeonRaidsResultUI.Arguments { mDungeonID = 1001005, mNeedSendCount = 4 });

    private static Item Gain(int id, int count) => new(Item.Type.T_Material, id, count, 0, 0, 0, 0, 0, 0, false);

    /// <summary>
    /// A settlement goes along only with R_Ok; with any other result it is null, and the window has
    /// to cope with that.
    /// </summary>
    private void Answer(DungeonRaids.Result result, params Item[] items) => game.Receive(new S2C_RaidsDungeon
    {
        Info = new DungeonRaids.Info
        {
            Result = result,
            Settlement = result == R_Ok
                ? new Dungeon.Settlement { Items = [.. items], CardExpInfo = [new Card.ExperienceInfo { CardID = Hero, CurLevel = 5, EndExpPercent = 0.5f }] }
                : null,
        },
    });
}
