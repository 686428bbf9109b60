/*
 * Shows one goal of the invitation page: Attach fills the cell from its JSON, and Friends keeps
 * the number that the window sends when the reward is claimed.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>What a number of invited friends brings.</summary>
public sealed class UGUI_FacebookElement : Component
{
    private const int Claimable = 1;
    private const int Claimed = 2;

    public Label mRankText = null!;
    public UGUI_BaseRewardTipsGrid mRewardElement = null!;
    public SceneObject mGetBtn = null!;
    public SceneObject mUnReach = null!;
    public SceneObject mFinish = null!;

    /// <summary>How many friends it takes.</summary>
    public int Friends { get; private set; }

    public void Attach(Json goal)
    {
        Friends = goal["Num"].Int;
        mRankText.Text = $"Invite {Texts.Count(Friends, "player")}";
        var status = goal["Status"].Int;
        // Status 0 shows the goal as unreached, 1 offers the button and 2 marks it finished, one
        // at a time.
        mUnReach.SetActive(status < Claimable);
        mGetBtn.SetActive(status == Claimable);
        mFinish.SetActive(status == Claimed);
        UGUI_FaceBookUI.Fill(mRewardElement, goal["Rewards"]);
    }
}
