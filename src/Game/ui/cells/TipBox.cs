using ClientCore;
using Engine;

namespace Game;

/// <summary>A chest with a tip of its own that tells what is in it.</summary>
public abstract class TipBox : CountBox
{
    public Label mBoxText = null!;
    public SceneObject mRewardShowPage = null!;
    public GridLayout mRewardGrid = null!;
    public SceneObject mRewardElement = null!;

    private List<Reward> mRewards = [];

    protected void Show(string text, List<Reward> rewards, int status)
    {
        mBoxText.Text = text;
        mRewards = rewards;
        ShowStatus(status);
    }

    protected override void showPage() => ShowTip(mRewardShowPage, mRewardGrid, mRewardElement, mRewards);

    protected override void HidePage() => mRewardShowPage.SetActive(false);
}
