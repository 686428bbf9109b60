using Engine;

namespace Game;

/// <summary>The parts of a row that tells who has how many points, or what points bring.</summary>
public sealed class cardDrawLimitRankElement : Component
{
    public Label? mRankLabel;
    public Image? mHeadIcon;
    public Label? mName;
    public Label? mPoint;
    public Label? mVemtText;
    public SceneObject? mRewardElement;
    public GridLayout? mRewardGrid;
    public SceneObject? mBtn;
    public SceneObject? mCliamedOjbect;
    public Image[] mTopThreeImgs = [];

    public void ShowRewards(List<ClientCore.Reward> rewards) => UIManager.Instance.ShowRewards(mRewardGrid!, mRewardElement!, rewards);
}
