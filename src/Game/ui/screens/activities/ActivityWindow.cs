using ClientCore;
using Engine;

namespace Game;

/// <summary>A window about one event: it asks for it, shows what the world tells of it, and tells what came of each thing that the player did there.</summary>
public abstract partial class ActivityWindow : UGUI_UIBase
{
    /// <summary>The number of the event.</summary>
    protected abstract int ActivityID { get; }

    public override void OpenWindow()
    {
        base.OpenWindow();
        Client?.getActivityInfo(ActivityID);
    }

    /// <summary>Diamonds that were bought may have changed what is offered.</summary>
    [Hears(nameof(UGUI_VIPUI.RechargeGems))]
    public void RequestRewardsInfo() => Client?.getActivityInfo(ActivityID);

    [Hears]
    public void onGetActivityInfo(int actID, string jsonString)
    {
        if (actID != ActivityID)
            return;
        if (ActivityAnswer.Read(jsonString) is { } activity)
            Show(activity);
        else
            ShowNothing();
    }

    [Hears]
    public void onDoActivityAction(int actID, string jsonString)
    {
        if (actID != ActivityID)
        {
            GameUpdate.Instance.LeaveUntold(this);
            return;
        }

        if (ActivityAnswer.ReadDone(jsonString) is { } answer)
        {
            OnDone(answer, UIManager.Instance.ParseRewards(answer["Rewards"]));

            // The city may show itself behind the window: what was claimed or bought there needs no icon or dot any more.
            Client?.getActivityList();
        }
        else
        {
            OnRefused();
        }

        // Also after a refusal: what the window offered may be over since midnight.
        Client?.getActivityInfo(ActivityID);
    }

    protected abstract void Show(Json activity);

    /// <summary>The event is not there for this player, or no longer.</summary>
    protected virtual void ShowNothing()
    {
    }

    /// <summary>Something that the player did worked. What it brought is shown in a box, unless the window has a way of its own.</summary>
    protected virtual void OnDone(Json answer, List<Reward> rewards) => TellRewards(rewards);

    /// <summary>What the player wanted came to nothing, which they have been told.</summary>
    protected virtual void OnRefused()
    {
    }

    protected void Do(Json action) => Client?.doActivityAction(ActivityID, action.ToString());

    /// <param name="then">Runs when the player has seen them.</param>
    protected static void TellRewards(List<Reward> rewards, GetRewardPromptBoxOKButtonClickCallback? then = null)
    {
        if (rewards.Count > 0)
            Message.Instance.SendGetRewardPrompt(rewards, then);
    }
}
