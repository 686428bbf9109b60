using Engine;

namespace Game;

/// <summary>A goal of the first week, with how far the player is and what it brings.</summary>
public sealed class UGUI_SevenDaysGoalItem : Component
{
    public Label condition = null!;
    public Image mProcess = null!;
    public Label mProcessText = null!;
    public Button getButton = null!;
    public Button gotoButton = null!;

    /// <summary>Marks what was claimed.</summary>
    public SceneObject getedImage = null!;
    public GridLayout rewards = null!;
    public SceneObject rewardElement = null!;

    /// <summary>What the server is told when the reward is claimed.</summary>
    public Json JsonString { get; private set; } = Json.None;

    /// <param name="goal">Number, words, 0 for claimed, 1 for claimable and 2 for neither, rewards, how far the player is, and how far to go.</param>
    public void Attach(Json goal)
    {
        JsonString = Json.Object(("TaskID", goal[0].Int));
        condition.Text = goal[1].Text;
        var status = goal[2].Int;
        getedImage.SetActive(status == 0);
        getButton.SetActive(status == 1);
        gotoButton.SetActive(status is not (0 or 1));
        UIManager.Instance.ShowRewards(rewards, rewardElement, UIManager.Instance.ParseRewards(goal[3]));
        var (reached, target) = (goal[4].Int, goal[5].Text.Length == 0 ? 1 : goal[5].Int);
        mProcess.FillAmount = (float)reached / Math.Max(1, target);
        mProcessText.Text = $"{reached}/{target}";
    }
}
