/*
 * Claims two finished tasks at once and answers them one by one, to check that a refusal of the
 * second does not swallow the reward of the first.
 */
using ClientCore;

namespace Game.Tests;

/// <summary>The tasks of the day, where the test is the game server and answers when it likes.</summary>
public sealed class TaskAnswerTests : IDisposable
{
    private readonly SessionStage game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ARefusedClaimHidesNoRewardsOfOthers()
    {
        game.SignIn();
        Global.player = new Player { Level = 20 };
        var tasks = game.Open<UGUI_DailyTaskUI>("DailyAchieveUI");
        tasks.OnGetAchievements(Achievement.MainType.MT_Daily, 0, [], [new Achievement { ID = 1, Finished = true }, new Achievement { ID = 2, Finished = true }]);
        tasks.getOneKeyReward();
        tasks.OnGetAchievementReward(Achievement.MainType.MT_Daily, 1, Achievement.Result.R_Ok, [new NReward(AttributeType.AT_Gold, 5)]);
        // One answer is still outstanding, so the box has to wait even though half a second has
        // passed.
        game.Runtime.Advance(0.5);
        Assert.Null(UIManager.Instance.getUI("GetRewardPromptBoxUI"));
        // The last answer brings nothing itself, but it completes the claim, and the gold from
        // task 1 must now be shown.
        tasks.OnGetAchievementReward(Achievement.MainType.MT_Daily, 2, Achievement.Result.R_AlreadyGet, []);
        game.Runtime.Advance(0.5);
        Assert.NotNull(UIManager.Instance.getUI("GetRewardPromptBoxUI"));
    }
}
