using ClientCore;

namespace Game;

/// <summary>What the buttons beside achievements and tasks do, and what the player is told of it.</summary>
/// <param name="window">The window that lists them.</param>
internal sealed class TaskClaims(string window)
{
    internal static readonly Refusals<Achievement.Result> Refusals = new()
    {
        [Achievement.Result.R_Unknown] = "System error",
        [Achievement.Result.R_NotFinished] = "The goal is not achieved, cannot claim.",
        [Achievement.Result.R_AlreadyGet] = "You have already claimed.",
        [Achievement.Result.R_LevelLimitation] = "Level is too low, cannot claim.",
    };

    private readonly ClaimedTogether together = new();

    /// <summary>The only one that was claimed by its own button.</summary>
    private Achievement.Type claimed = Achievement.Type.T_Count;

    private static Client? Client => GameUpdate.Instance.Client;

    /// <summary>Claims what is done, and leads to the place of what is not.</summary>
    public void Press(Achievement task)
    {
        if (task.Finished)
        {
            claimed = task.AchiType;
            together.Expect(1);
            Client?.getAchievementReward(task.ID);
            return;
        }

        Global.cameraMover.ResetAllCamera(0.01f, true);
        AchievmentGuide.guide(task, window);
    }

    public void ClaimAll(IEnumerable<Achievement> tasks)
    {
        var done = tasks.Where(static task => task.Finished).ToArray();
        together.Expect(done.Length);
        foreach (var task in done)
            Client?.getAchievementReward(task.ID);
    }

    public void Tell(Achievement.Result result, List<Reward> rewards)
    {
        if (Refusals.Tell(result))
        {
            together.Add([]);
        }
        else
        {
            if (claimed == Achievement.Type.T_DailyVitalityGift)
                Message.Instance.sendNotice(rewards.Aggregate("Claim Reward: ", static (text, reward) => $"{text} {reward} "));
            else
                together.Add(rewards);
        }

        claimed = Achievement.Type.T_Count;
    }
}
