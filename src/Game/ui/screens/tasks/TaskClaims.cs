using ClientCore;
using Engine;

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

    /// <summary>What is done is claimed step by step until nothing is left; another claim meanwhile would drop what has come so far.</summary>
    private bool claimsSteps;

    private static Client? Client => GameUpdate.Instance.Client;

    /// <summary>For a window that opens: what has come by the time it closes is told then.</summary>
    public void Begin(Scope whileOpen) => whileOpen.Add(together.Tell);

    /// <summary>Claims what is done, and leads to the place of what is not.</summary>
    public void Press(Achievement task)
    {
        if (task.Finished)
        {
            if (claimsSteps)
                return;
            claimed = task.AchiType;
            together.Expect(1);
            Client?.getAchievementReward(task.ID);
            return;
        }

        Global.cameraMover.ResetAllCamera(0.01f, true);
        AchievmentGuide.guide(task, window);
    }

    public void ClaimAll(IEnumerable<Achievement> tasks) => Claim(tasks, isMore: false);

    /// <summary>As <see cref="ClaimAll"/>, where each step makes room for the next one: <see cref="GoOn"/> claims that.</summary>
    public void ClaimSteps(IEnumerable<Achievement> tasks)
    {
        if (claimsSteps)
            return;
        claimsSteps = true;
        ClaimAll(tasks);
    }

    /// <summary>The list is new.</summary>
    public void GoOn(IReadOnlyCollection<Achievement> tasks)
    {
        if (!claimsSteps || together.IsWaiting)
            return;
        claimsSteps = tasks.Any(static task => task.Finished);
        if (claimsSteps)
            Claim(tasks, isMore: true);
        else
            together.Tell();
    }

    public void Tell(Achievement.Result result, List<Reward> rewards)
    {
        if (Refusals.Tell(result))
        {
            claimsSteps = false;
            together.Add([]);
        }
        else
        {
            if (claimed == Achievement.Type.T_DailyVitalityGift)
                Message.Instance.sendNotice(rewards.Aggregate("Claim Reward: ", static (text, reward) => $"{text} {reward} "));
            else
                together.Add(rewards, isEnd: !claimsSteps);
        }

        claimed = Achievement.Type.T_Count;
    }

    private void Claim(IEnumerable<Achievement> tasks, bool isMore)
    {
        var done = tasks.Where(static task => task.Finished).ToArray();
        together.Expect(done.Length, isMore);
        foreach (var task in done)
            Client?.getAchievementReward(task.ID);
    }
}
