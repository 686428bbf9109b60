/*
 * Shows one guild member with the buttons that the player's own position allows.
 * ShowDetailInfoPage keeps the member, picks one group of buttons and asks for the friends list,
 * whose answer settles whether a friend can be added. Promoting, handing over the lead and
 * expelling go through Ask, which sends the request only after a yes. The page closes without
 * waiting for the server's result.
 */
using ClientCore;
using Engine;
using static ClientCore.GuildSystem;
using static ClientCore.GuildSystem.GuildPosition;

namespace Game;

/// <summary>One of the members, and what the player may decide about them.</summary>
public sealed partial class UGUI_Guild_GuildMemberDetailInfoPage : UGUI_OpenAndCloseAnimationWindow
{
    public Image mGuildMemeberHeadIconImage = null!;
    public Label mMemberNameLabel = null!;
    public Label mMemberLevelLabel = null!;
    public Label mMemberPositionLabel = null!;
    public Label mAppointedVicePresidentButtonLabel = null!;

    /// <summary>For a leader.</summary>
    public GridLayout mPresidentOperationBtnGroupObj = null!;

    /// <summary>For a vice leader who looks at somebody below.</summary>
    public GridLayout mVicePresidentOperationBtnGroupObj = null!;
    public SceneObject mNotLimitOperationBtnGroupObj = null!;

    /// <summary>One in each group.</summary>
    public SceneObject[] mAddFriendButtons = null!;

    /// <summary>In place of the only button that others than leaders have.</summary>
    public SceneObject mFriendText = null!;

    /// <summary>
    /// An empty member until the page is first shown, so it is never null.
    /// </summary>
    private GuildMember mGuildMember = new();

    private bool IsVice => mGuildMember.Postion == G_Posi_VicePresident;

    public void ShowDetailInfoPage(GuildMember theGuildMember, GuildPosition thePlayerGuildPosition)
    {
        // Kept first, because IsVice below and the answer about friends both read it.
        mGuildMember = theGuildMember;
        Appear();
        mGuildMemeberHeadIconImage.ShowHead(theGuildMember.HeadID);
        mMemberNameLabel.Text = theGuildMember.Name;
        mMemberLevelLabel.Text = $"Lv.{theGuildMember.Level}";
        mMemberPositionLabel.Text = theGuildMember.PostionName ?? "Member";
        mAppointedVicePresidentButtonLabel.Text = IsVice ? "Demote" : "Appoint Vice Leader";
        var isLeader = thePlayerGuildPosition == G_Posi_President;
        // A greater position value stands lower in the guild. A vice leader thus gets these
        // buttons for a plain member, but not for the leader or another vice leader.
        var isAbove = thePlayerGuildPosition == G_Posi_VicePresident && theGuildMember.Postion > G_Posi_VicePresident;
        mPresidentOperationBtnGroupObj.SetActive(isLeader);
        mVicePresidentOperationBtnGroupObj.SetActive(isAbove);
        // Holds for whoever the other two leave out, so exactly one group is shown.
        mNotLimitOperationBtnGroupObj.SetActive(!isLeader && !isAbove);
        // Hides both the buttons and the text, so that nothing from the member shown before stays
        // until the friends list comes.
        ShowFriendship(null);
        Client?.getFriendsInfo(0);
    }

    /// <summary>
    /// One button for both ways: the question and the position sent both follow from the member's
    /// present position. A vice leader becomes a member, anybody else a vice leader.
    /// </summary>
    public void OnAppointedVicePresidentButtonClick() => Ask(
        IsVice ? "remove {0} from his/her vice leader position?" : "appoint {0} as a vice leader?",
        uuid => Client?.changePosition(IsVice ? G_Posi_Member : G_Posi_VicePresident, uuid));

    public void OnAppointedPresidentButtonClick() => Ask("transfer your leader position to {0}?", static uuid => Client?.assignPresident(uuid));

    public void OnFireMemberButtonClick() => Ask("expel {0}?", static uuid => Client?.kickMember(uuid));

    public void OnAddFriendButtonClick()
    {
        // Sent without a question, unlike the steps that go through Ask.
        Client?.addFriendByUUID(mGuildMember.UUID);
        OnClosePanelButtonClick();
    }

    /// <summary>
    /// Only the list of friends is used; the member counts as a friend if their UUID is in it.
    /// </summary>
    [Hears]
    internal void OnGetFriendsInfo(int maxFriendsCnt, int curFriendsCnt, string sign, List<Friend.FriendDetail> friends, bool isCanInvitation,
        bool hasApply, int giveVitalityNum, int giveVitalityMaxNum) => ShowFriendship(friends.Exists(friend => friend.UUID == mGuildMember.UUID));

    /// <param name="isFriend">None before the server has told it.</param>
    private void ShowFriendship(bool? isFriend)
    {
        // Unknown is neither true nor false, so null hides the buttons here and the text below.
        foreach (var button in mAddFriendButtons)
            button.SetActive(isFriend == false);
        mFriendText.SetActive(isFriend == true);
    }

    /// <summary>
    /// The step must contain {0}, which takes the member's name.
    /// </summary>
    private void Ask(string step, Action<string> go) => Message.Instance.Ask($"Are you sure you want to {string.Format(step, Label.Plain(mGuildMember.Name))}", () =>
    {
        go(mGuildMember.UUID);
        OnClosePanelButtonClick();
    });
}
