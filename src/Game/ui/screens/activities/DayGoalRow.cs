using Engine;

namespace Game;

/// <summary>What some days of an event bring.</summary>
public sealed class DayGoalRow : Component
{
    public Label activityText = null!;
    public GridLayout grid = null!;
    public SceneObject giftItem = null!;
    public Button extraBtn = null!;

    /// <summary>What the goal takes, where that is said.</summary>
    public Label? extraBtnText;

    /// <summary>Marks a goal that was not reached yet.</summary>
    public SceneObject mDailyTopupTargetObject = null!;

    /// <summary>Marks what was claimed.</summary>
    public SceneObject? claimed;

    /// <summary>The goal's number, as the server knows it.</summary>
    public int Number { get; private set; }

    /// <param name="goal">Its rewards and how far the player is: 0 for not yet, 1 for there, anything else for claimed.</param>
    public void Show(int number, string name, Json goal)
    {
        (Number, activityText.Text) = (number, name);
        UIManager.Instance.ShowRewards(grid, giftItem, UIManager.Instance.ParseRewards(goal["Rewards"]));
        var status = goal["Status"].Int;
        mDailyTopupTargetObject.SetActive(status == 0);
        extraBtn.SetActive(status == 1);
        claimed?.SetActive(status is not (0 or 1));
    }
}
