using ClientCore;
using Engine;

namespace Game;

/// <summary>A chest on the way of an event, for so many tries there.</summary>
public sealed class UGUI_SlotMachineBoxElement : TipBox
{
    private int mCount;
    private int mActID = -1;

    public void setBox(int nCount, List<Reward> rewards, int nStatus, int actID)
    {
        (mCount, mActID) = (nCount, actID);
        Show($"{nCount}", rewards, nStatus);
    }

    /// <summary>Shows the chests of an event above its bar.</summary>
    /// <param name="goals">Entries of two, the second with its count, "Rewards" and "Status".</param>
    /// <inheritdoc cref="CountBox.ShowRow"/>
    public static int ShowAll(SceneObject template, Json goals, int actID, string name = "Count") =>
        ShowRow(template, [.. goals.Select(static entry => entry[1])], (UGUI_SlotMachineBoxElement box, Json goal) =>
            box.setBox(goal[name].Int, UIManager.Instance.ParseRewards(goal["Rewards"]), goal["Status"].Int, actID), name);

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
