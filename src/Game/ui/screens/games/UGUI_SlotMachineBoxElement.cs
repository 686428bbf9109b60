using ClientCore;
using Engine;

namespace Game;

/// <summary>A chest on the way of an event, for so many tries there.</summary>
public sealed class UGUI_SlotMachineBoxElement : CountBox
{
    public Label mBoxText = null!;
    public SceneObject mRewardShowPage = null!;
    public GridLayout mRewardGrid = null!;
    public SceneObject mRewardElement = null!;

    private List<Reward> mRewards = [];
    private int mCount;
    private int mActID = -1;

    public void setBox(int nCount, List<Reward> rewards, int nStatus, int actID)
    {
        (mCount, mRewards, mActID) = (nCount, rewards, actID);
        mBoxText.Text = $"{nCount}";
        ShowStatus(nStatus);
    }

    /// <summary>Puts a chest for each goal of an event above a bar, where that is as full as the goal wants, and removes those of before.</summary>
    /// <param name="template">The resting chest; its parent is as wide as the bar.</param>
    /// <param name="goals">Ascending entries of two, the second with "Count", "Rewards" and "Status".</param>
    /// <returns>The last goal, at which the bar is full.</returns>
    public static int ShowAll(SceneObject template, Json goals, int actID)
    {
        var most = Math.Max(1, goals[^1][1]["Count"].Int);
        var width = template.Parent!.Get<Rect>()!.Width;
        UIManager.Instance.ClearNoActiveChildElmentByTransform(template.Parent);
        foreach (var goal in goals.Select(static entry => entry[1]))
        {
            var count = goal["Count"].Int;
            var box = UIManager.Instance.AddChildElementByTemplete(template, $"box{count}");
            box.Get<Rect>()!.Position = new(width * count / most - width / 2, 0);
            box.Get<UGUI_SlotMachineBoxElement>()!.setBox(count, UIManager.Instance.ParseRewards(goal["Rewards"]), goal["Status"].Int, actID);
        }

        return most;
    }

    protected override void showPage()
    {
        UIManager.Instance.ShowRewards(mRewardGrid, mRewardElement, mRewards);
        mRewardShowPage.SetActive(true);

        // What is in it lies over its neighbours.
        Object.SiblingIndex = int.MaxValue;
    }

    protected override void HidePage() => mRewardShowPage.SetActive(false);

    protected override void Claim()
    {
        var action = mActID switch
        {
            61 => Json.Object(("type", "countget"), ("param", mCount)),
            64 => Json.Object(("type", "CountReward"), ("param", mCount)),
            109 => Json.Object(("GoalNum", mCount)),
            _ => null,
        };
        if (action is not null)
            GameUpdate.Instance.Client?.doActivityAction(mActID, action.ToString());
    }
}
