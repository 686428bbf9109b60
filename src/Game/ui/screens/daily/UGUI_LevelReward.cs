/*
 * Lists the first-victory rewards of an event, a row for each difficulty that has one, and claims
 * them. SetElement builds the rows and remembers the event. A row's button calls
 * getChallengingReward, and the server's answer arrives in Client_OnGetActivityDungeonFirstReward,
 * which shows the outcome and asks for the list again.
 */
using ClientCore;
using Engine;
using static ClientCore.ActivityDungeonExtraRewards;

namespace Game;

/// <summary>What the first victories over the difficulties of an event earn. Its window asks for that, and lists it anew after every claim.</summary>
public sealed partial class UGUI_LevelReward : Component
{
    private static readonly Refusals<Result> refusals = new()
    {
        [Result.R_Ok] = "Claimed",
        [Result.R_Already] = "Claimed",
        [Result.R_Failed] = "Failed to claim",
    };

    public GridLayout mGrid = null!;
    public SceneObject mElement = null!;

    private int mSelectActivityID;

    private static Client? Client => GameUpdate.Instance.Client;

    /// <param name="rewards">In any order.</param>
    /// <param name="activityID">The event.</param>
    /// <param name="order_DungeonID">The dungeons of its difficulties.</param>
    public void SetElement(List<ActivityDungeonFirstReward> rewards, int activityID, List<int> order_DungeonID)
    {
        mSelectActivityID = activityID;
        mElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mGrid);
        // The level comes from the place in order_DungeonID, not in rewards. With dungeons 11, 12,
        // 13 and rewards for 13 and 11, the rows are levels 0 and 2, in that order; 12 is left out
        // without renumbering the others.
        for (var level = 0; level < order_DungeonID.Count; level++)
        {
            if (rewards.Find(entry => entry.DungeonID == order_DungeonID[level]) is { } first)
                UIManager.Instance.AddChildElementByTemplete(mElement).Get<UGUI_LevelRewardElement>()!.Attach(first.Status, first.DungeonID, first.Rewards, level);
        }
    }

    public void getChallengingReward(int dungeonID) => Client?.getActivityDungeonFirstReward(mSelectActivityID, dungeonID);

    [Hears(nameof(Client.OnGetActivityDungeonFirstReward))]
    public void Client_OnGetActivityDungeonFirstReward(Result result, int activityID, int dungeonID, List<Reward> rewards)
    {
        if (!refusals.Tell(result))
            Message.Instance.SendGetRewardPrompt(rewards);
        // Asked after a refusal too, so that the rows follow what the server holds.
        Client?.getActivityDungeonFirstRewardInfo(mSelectActivityID);
    }

    public void LevelRewardClose() => Object.SetActive(false);
}
