using ClientCore;
using Engine;

namespace Game;

/// <summary>Rewards that one press has claimed one by one, and that the player is shown at once.</summary>
internal sealed partial class ClaimedTogether
{
    private readonly List<Reward> rewards = [];
    private int unanswered;

    public bool IsWaiting => unanswered > 0;

    /// <summary>For a window that opens: whatever has come by the time it closes is told then.</summary>
    public void Begin(Scope whileOpen)
    {
        whileOpen.Add(Tell);
        Listen(whileOpen);
    }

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
    public void Add(IEnumerable<Reward> given, bool isEnd = true)
    {
        rewards.AddRange(given);
        if (--unanswered < 1 && isEnd)
            Tell();
    }

    /// <summary>Those that were on their way when the connection was lost aren't answered any more.</summary>
    [Hears(nameof(Client.OnUnanswered))]
    private void GiveUp(Request question)
    {
        unanswered = 0;
        Tell();
    }

    public void Tell()
    {
        if (rewards.Count == 0)
            return;
        Message.Instance.SendGetRewardPrompt(Reward.Sum(rewards));
        rewards.Clear();
    }
}
