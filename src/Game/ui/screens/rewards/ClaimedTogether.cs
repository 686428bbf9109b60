using ClientCore;

namespace Game;

/// <summary>Rewards that one press has claimed one by one, and that the player is shown at once.</summary>
internal sealed class ClaimedTogether
{
    private readonly List<Reward> rewards = [];
    private int unanswered;

    public bool IsWaiting => unanswered > 0;

    /// <summary>So many claims are on their way.</summary>
    /// <param name="isMore">They belong to the same press; otherwise what earlier ones brought is forgotten.</param>
    public void Expect(int claims, bool isMore = false)
    {
        unanswered = claims;
        if (!isMore)
            rewards.Clear();
    }

    /// <summary>One was answered; with the last one the player sees them all.</summary>
    /// <param name="given">Nothing after a refusal.</param>
    /// <param name="isEnd">False while more may follow the last one.</param>
    /// <returns>Whether it was the last one.</returns>
    public bool Add(IEnumerable<Reward> given, bool isEnd = true)
    {
        rewards.AddRange(given);
        var isLast = --unanswered < 1;
        if (isLast && isEnd)
            Tell();
        return isLast;
    }

    /// <summary>Shows what has come so far; also for a window that closes.</summary>
    public void Tell()
    {
        if (rewards.Count == 0)
            return;
        Message.Instance.SendGetRewardPrompt(Reward.Sum(rewards));
        rewards.Clear();
    }
}
