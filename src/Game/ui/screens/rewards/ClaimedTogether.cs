using ClientCore;

namespace Game;

/// <summary>Rewards that one press has claimed one by one, and that the player is shown at once.</summary>
internal sealed class ClaimedTogether
{
    private readonly List<Reward> rewards = [];
    private int unanswered;

    /// <summary>So many claims are on their way; what earlier ones brought is forgotten.</summary>
    public void Expect(int claims)
    {
        unanswered = claims;
        rewards.Clear();
    }

    /// <summary>One was answered; with the last one the player sees them all.</summary>
    /// <param name="given">Nothing after a refusal.</param>
    public void Add(IEnumerable<Reward> given)
    {
        rewards.AddRange(given);
        if (--unanswered > 0 || rewards.Count == 0)
            return;
        Message.Instance.SendGetRewardPrompt(Reward.Sum(rewards));
        rewards.Clear();
    }
}
