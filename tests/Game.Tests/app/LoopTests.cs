/*
 * Checks the main loop from outside: the order of turns within a frame, the clock that battle
 * records use, and what is called when the runtime ends. Each test drives a fresh SessionStage by
 * advancing its runtime and then reads what was noted, either in a list of the test's own, in
 * Global or in the recorded host calls. Dispose closes the stage after each test.
 */
using ClientCore;

namespace Game.Tests;

public sealed class LoopTests : IDisposable
{
    private readonly SessionStage game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void EveryFrameKeepsItsOrder()
    {
        var story = new List<string>();
        game.SignIn();
        game.Client.OnGetMailList += (_, _) => story.Add("message");
        // Turns are added in the reverse of their enum order, so the expected order can come only
        // from the turn itself and not from who registered first.
        foreach (var turn in Enum.GetValues<FrameTurn>().Reverse().Where(static t => t != FrameTurn.Camera))
            game.Root.Frames.Add(turn, () => story.Add($"{turn}"));
        foreach (var turn in Enum.GetValues<StepTurn>().Reverse().Where(static t => t is not (StepTurn.Dungeon or StepTurn.Camera or StepTurn.RealTimeBattle or StepTurn.Caches)))
            game.Root.Steps.Add(turn, () => story.Add($"{turn} step"));
        game.Runtime.Advance();
        // How many steps a frame makes is not fixed here, so it is read off the story: each step
        // leaves four entries ahead of "FirstBattle", so an index of 8 means two steps.
        var steps = story.IndexOf("FirstBattle") / 4;
        Assert.Equal(
            [
                .. Enumerable.Repeat<string[]>(["Arena step", "Pillage step", "EndlessTower step", "GuildDungeon step"], steps).SelectMany(static s => s),
                "FirstBattle", "Tutorial",
            ], story);

        game.HasPromptAnswers = false;
        game.Send(new S2C_GetMailList());
        game.Until(() => story.Contains("message"));
        // An incoming message is handled right before the FirstBattle turn, after the steps of
        // that frame.
        Assert.Equal("FirstBattle", story[story.IndexOf("message") + 1]);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 2)]
    [InlineData(3, 2)]
    public void ABattleIsRecordedInRealSeconds(double speed, float recorded)
    {
        (Global.recordingBattle, Global.battleRecord) = (true, new BattleRecord());
        // The speed of the game must not stretch the record: two seconds at speed 3 still count as
        // 2, while a standstill at 0 records nothing.
        game.Runtime.Clock.TimeScale = speed;
        game.Runtime.Advance(2);
        Assert.Equal(recorded, Global.battleRecord.DeltaTime, 0.001f);
    }

    [Fact]
    public void TheEndOfTheGameEndsWhatRan()
    {
        Global.curDungeonID = 12;
        var undone = 0;
        Global.luaUnFix = () => undone++;
        game.Runtime.Dispose();
        Assert.Equal(["infoDungeonFinish(12, 3)"], game.Host.Calls);
        Assert.Equal(1, undone);
    }
}
