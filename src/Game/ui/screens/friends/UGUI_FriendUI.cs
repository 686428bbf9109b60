/*
 * Runs the window as a whole: opening, closing and switching between its three tabs. Show displays
 * a tab with what is already known and asks the server for fresh data, which the handlers in the
 * other parts of the class then fill in. The chosen tab is kept in friendPanelIndex, which
 * CloseWindow sets back to 0.
 */
using ClientCore;
using Engine;
using static ClientCore.Friend.Result;

namespace Game;

/// <summary>Friends: who they are, who could be one, and who would like to be.</summary>
public sealed partial class UGUI_FriendUI : UGUI_UIBase
{
    public SceneObject[] mTabMarks = null!;
    public SceneObject[] mPanels = null!;
    public SceneObject applicationHint = null!;
    public Label friendListCount = null!;

    /// <summary>Says why something about friends was refused, in whatever window.</summary>
    public static void FriendSystemOperationResult(Friend.Result result) => Refusals.Friends.Tell(result);

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        friendsInteractionPanel.SetActive(false);
        mFindFriendPanel.SetActive(false);
        // Has to precede Show, which refills cells that read this set.
        requested.Clear();
        Show(friendPanelIndex);
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        friendPanelIndex = 0;
        currentSelectedFriend = null;
        searchFriends.Text = "";
        // Emptying the lists keeps old people from showing when the window opens again, before new
        // answers arrive.
        ShowFriends([]);
        ShowSuggestions([]);
        waiting.Clear();
        ShowApplicants();
    }

    public void ClickWindowBack() => LeadBack();

    public void ClickFriendTypes(int index)
    {
        GuideStepBase.TryComplete("GuideStepFriend.TryCompleteStep4");
        // A click on the tab already shown asks the server for nothing.
        if (index != friendPanelIndex)
            Show(index);
    }

    /// <summary>
    /// Also tells the player the reason, so callers needn't do so and should call it once per
    /// answer.
    /// </summary>
    private static bool IsRefused(Friend.Result result)
    {
        if (result != R_Ok)
            FriendSystemOperationResult(result);
        return result != R_Ok;
    }

    private void Show(int tab)
    {
        friendPanelIndex = tab;
        // Marks and panels are matched by position, so there must be a mark for each panel.
        for (var i = 0; i < mPanels.Length; i++)
        {
            mTabMarks[i].SetActive(i == tab);
            mPanels[i].SetActive(i == tab);
        }

        // The tab of requests counts its applicants in a label of its own.
        friendListCount.SetActive(tab != 2);
        switch (tab)
        {
            case 0:
                mFriendList.Refill();
                Client?.getFriendsInfo(0);
                break;
            case 1:
                mRecommendList.Refill();
                Client?.getRecommendFriends();
                break;
            default:
                mApplicantList.Refill();
                Client?.getApplyFriends(1);
                break;
        }
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The tab that is shown: friends, suggestions or requests.</summary>
        public int friendPanelIndex;
    }
}
