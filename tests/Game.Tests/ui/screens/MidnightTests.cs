using Engine;

namespace Game.Tests;

/// <summary>Whoever leaves a window open over midnight sees in it what one sees who opens it in the morning.</summary>
public sealed class MidnightTests : LeftOpenTests
{
    /// <summary>One that can be fought a few times a day.</summary>
    private const int HardStage = 2001001;

    /// <summary>One that the VIP shop sells a few times a week.</summary>
    private const int WeeklyArticle = 21;

    [Fact]
    public void EveryWindowThatStaysOpenShowsTheNewDay()
    {
        var faults = LeaveOpen(SleepUntilMorning);
        var client = GameUpdate.Instance.Client;

        // These show nothing new by their names alone, or only once a week.
        Compare(new Page("DungeonInfoUI", Arguments: new UGUI_DungeonInfoUI.Arguments { Errand = new StageErrand { Stage = HardStage } }), SleepUntilMorning);
        SleepUntilSunday();
        Compare(new Page("ChallengeDungeonUI"), SleepUntilMorning);
        SleepUntilSunday();
        OpenAlone("VIPShopUI");
        game.Ask(static w => w.ResidentOf(Account).State.Counts[$"bought vip {WeeklyArticle}"] = int.MaxValue);
        Compare(new Page("VIPShopUI", "weekly"), SleepUntilMorning);
        Assert.Same(client, GameUpdate.Instance.Client);
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private void SleepUntilSunday()
    {
        do
            SleepUntilMorning();
        while (game.Ask(static w => w.Clock.Today.DayOfWeek) != DayOfWeek.Sunday);
    }
}
