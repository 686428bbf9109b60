using ClientCore;
using Engine;

namespace Game;

/// <summary>A chest for so many days on which the player buys enough diamonds.</summary>
public sealed class UGUI_CommonBoxClickElement : CountBox
{
    private const int Activity = 58;

    public Label mBoxText = null!;
    public SceneObject mRewardShowPage = null!;
    public GridLayout mRewardGrid = null!;
    public SceneObject mRewardElement = null!;

    private List<Reward> mRewards = [];
    private int mDay;
    private int mGems;

    public void setBox(int nDay, int nGems, List<Reward> rewards, int nStatus)
    {
        (mDay, mGems, mRewards) = (nDay, nGems, rewards);
        mBoxText.Text = $"Day {nDay}";
        ShowStatus(nStatus);
    }

    protected override void showPage() => ShowTip(mRewardShowPage, mRewardGrid, mRewardElement, mRewards);

    protected override void HidePage() => mRewardShowPage.SetActive(false);

    protected override void Claim() => GameUpdate.Instance.Client?.doActivityAction(Activity, Json.Object(("Gems", mGems), ("Day", mDay)).ToString());
}
