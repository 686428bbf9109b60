using Engine;

namespace Game;

/// <summary>What some days of an event bring.</summary>
public sealed class DayGoalRow : Component
{
    public Label activityText = null!;
    public GridLayout grid = null!;
    public SceneObject giftItem = null!;
    public Button extraBtn = null!;

    /// <summary>The diamonds that a day takes.</summary>
    public SceneObject takes = null!;
    public Label extraBtnText = null!;

    /// <summary>Marks a goal that was not reached yet.</summary>
    public SceneObject mDailyTopupTargetObject = null!;

    /// <summary>Marks what was claimed.</summary>
    public SceneObject claimed = null!;

    /// <summary>The goal's number, as the server knows it.</summary>
    public int Number { get; private set; }

    /// <param name="goal">Its rewards and how far the player is: 0 for not yet, 1 for there, anything else for claimed.</param>
    /// <param name="gems">The diamonds that each day takes; 0 where days are enough.</param>
    public void Show(int number, string name, Json goal, int gems = 0)
    {
        (Number, activityText.Text, extraBtnText.Text) = (number, name, $"{gems:N0}");
        takes.SetActive(gems > 0);
        UIManager.Instance.ShowRewards(grid, giftItem, UIManager.Instance.ParseRewards(goal["Rewards"]));
        var status = goal["Status"].Int;
        mDailyTopupTargetObject.SetActive(status == 0);
        extraBtn.SetActive(status == 1);
        claimed.SetActive(status is not (0 or 1));
    }
}
