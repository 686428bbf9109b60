/*
 * Shows the number of stages a run has passed and its total reward, then asks the server for the
 * tower's state and cards.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>How high a run has led, and what it has brought.</summary>
public sealed class UGUI_EndlessTowerTotalRewardUI : UGUI_UIBase
{
    public GridLayout mGrid = null!;
    public SceneObject mRewardTempelte = null!;
    public Label mFloorText = null!;

    private static EndlessTowerData Tower => EndlessTowerData.Instance;

    public override void OpenWindow()
    {
        base.OpenWindow();
        // The current stage counts only once it is won: at stage 8 this gives 8 when complete,
        // else 7.
        var floor = Tower.EndlessTowerInfo is { } info ? info.CurrentStage - (info.IsCompleteCurStage ? 0 : 1) : 0;
        mFloorText.Text = Texts.Count(Math.Max(0, floor), "Stage");
        UIManager.Instance.ShowRewards(mGrid, mRewardTempelte, Tower.TotalReward);
        Client?.getEndlessTowerInfo();
        Client?.getEndlessTowerCards();
    }

    public void onClickOK() => CloseSelf();
}
