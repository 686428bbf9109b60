using Engine;
using World;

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
        Compare(new Page("ChallengeDungeonUI"), () =>
        {
            // The group of the week stands first.
            var window = UIManager.Instance.getUI<UGUI_ChallengeDungeonUI>("ChallengeDungeonUI")!;
            game.Click(window.mGroupGrid.Object.Children.First(static group => group.IsActive).Name);
            game.UntilText("Bonus heroes");
            game.Click("bonus");
            SleepUntilMorning();
        });
        game.Ask(static w => w.ResidentOf(Account).State.Boss = new BossDeeds { Attempts = 5, SecretUntil = w.Clock.Now.AddDays(2) });
        Compare(new Page("HolloksExpulsionUI"), SleepUntilMorning);
        foreach (var teams in (ReadOnlySpan<string>)["setDefence", "fight"])
        {
            Compare(new Page("FeedingGroundBattleUI"), () =>
            {
                game.Click(teams);
                SleepUntilMorning();
                UIManager.Instance.CloseUI("FeedingGroundSetTeamUI");
            });
        }

        game.Ask(ClearLair);
        Compare(new Page("GuildDungeonSceneUI", "chests"), SleepUntilMorning);
        SleepUntilSunday();
        OpenAlone("VIPShopUI");
        game.Ask(static w => w.ResidentOf(Account).State.Counts[$"bought vip {WeeklyArticle}"] = int.MaxValue);
        Compare(new Page("VIPShopUI", "weekly"), SleepUntilMorning);
        Assert.Same(client, GameUpdate.Instance.Client);
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private static bool ClearLair(World.World w)
    {
        var me = w.ResidentOf(Account).State.Player.UUID;
        var lair = Lair.Of(w, w.Guilds.Of(me)!);
        lair.Group.Stages.ForEach(stage => lair.Hurt(stage, me, int.MaxValue));
        return lair.IsCleared;
    }

    private void SleepUntilSunday()
    {
        do
            SleepUntilMorning();
        while (game.Ask(static w => w.Clock.Today.DayOfWeek) != DayOfWeek.Sunday);
    }
}
