/*
 * Keeps the list of friends and carries out what the player does with one of them. Clicks send
 * requests through Client, and the methods marked Hears take the answers, tell the player and
 * refill the list or ask for it anew. The action panel works on currentSelectedFriend, which is
 * set when the panel opens and outlasts its closing. The sorted list is shared with the part about
 * strangers, which looks up there who has become a friend, so it has to be up to date before
 * ShowWhoHasAgreed runs.
 */
using ClientCore;
using Engine;
using static ClientCore.Friend.Result;

namespace Game;

// The friends, and what can be done with one of them.
public partial class UGUI_FriendUI
{
    public RecycledList mFriendList = null!;
    public SceneObject mNoFriendNotice = null!;
    public Label mSendedCountLabel = null!;
    public SceneObject friendsInteractionPanel = null!;
    public Rect mActionPage = null!;
    public SceneObject guildInvation = null!;

    private List<Friend.FriendDetail> sortedFriendsList = [];
    /// <summary>
    /// Taken from the server's answers, for suggestions as well as for friends, and lowered by one
    /// here after a removal.
    /// </summary>
    private int currentFriendsCount;
    private int maxFriendsCount;
    /// <summary>
    /// Comes with the friend list and is read when the action panel opens, so a panel already open
    /// doesn't follow a change.
    /// </summary>
    private bool canInvite;

    /// <summary>The friend whose actions are shown.</summary>
    private Friend.FriendDetail? currentSelectedFriend;

    /// <summary>Those who are here come first, then those whose stamina waits.</summary>
    public static List<Friend.FriendDetail> Sort(IEnumerable<Friend.FriendDetail> friends) =>
        [.. friends.OrderByDescending(static friend => (friend.IsOnline, friend.GiveMeVitalityNum > 0, friend.VIPLevel))];

    public void ClickOpenFriendsInteractionPanel(UGUI_FriendListItem cell)
    {
        // Set before the refill, since each cell compares its friend with this one to decide
        // whether it is highlighted.
        currentSelectedFriend = cell.mFriendDetail;
        mFriendList.Refill();
        // With no friend selected the comparison is null == false, which is false, so no
        // invitation is offered.
        var canJoin = canInvite && currentSelectedFriend?.HasGuild == false;
        guildInvation.SetActive(canJoin);
        // The page is 62 lower when the invitation is left out.
        mActionPage.Height = canJoin ? 300 : 238;
        friendsInteractionPanel.SetActive(true);
        mActionPage.StandOver(cell.Get<Rect>()!);
    }

    public void ClickCloseInteractionPanel() => friendsInteractionPanel.SetActive(false);

    public void ClickGetFriendInfo()
    {
        ClickCloseInteractionPanel();
        if (currentSelectedFriend is { } friend)
        {
            LeadTo(new UGUI_ViewFormationMainUI.Arguments
            {
                uuid = friend.UUID,
                playerName = friend.Name,
            });
            UIManager.Instance.CloseUI("ChatUI");
        }
    }

    public void ClickPersonalConversation()
    {
        ClickCloseInteractionPanel();
        if (currentSelectedFriend is not { } friend)
            return;
        if (friend.IsOnline)
            UGUI_ChatUI.TalkTo(friend.Name);
        else
            Message.Instance.sendNotice("Your friend is not online");
    }

    /// <summary>
    /// Checks what is known of the friend first and sends a request only if nothing speaks against
    /// it. The level tested is the friend's, not the player's.
    /// </summary>
    public void ClickInviteToGuild()
    {
        ClickCloseInteractionPanel();
        if (currentSelectedFriend is not { } friend)
            return;
        if (friend.HasGuild)
            Message.Instance.sendNotice("The player has already joined an organization, cannot invite.");
        else if (!SystemsOnOff.Instance.SystenIsValueAndOpen(friend.Level, SystemOnOffManager.ESystemOnOffType.SOFT_Guild))
            Message.Instance.sendNotice("The player's level is too low, cannot invite!");
        else
            Client?.friendsInviteJoinGuild(friend.Index);
    }

    public void ClickDeleteFriend()
    {
        ClickCloseInteractionPanel();
        if (currentSelectedFriend is not { } friend)
            return;
        // The question holds on to this friend, so a later change of the selection can't make it
        // delete somebody else.
        Message.Instance.Ask($"Do you want to defriend {Label.Plain(friend.Name)}?", () => Client?.delFriend(friend.Index));
    }

    /// <summary>
    /// Needs a cell that has been attached, as do the other clicks on a row.
    /// </summary>
    public void ClickGiveVitality(UGUI_FriendListItem cell) => Client?.giveSomeoneVitality(cell.mFriendDetail!.Index);

    public void ClickGetVitality(UGUI_FriendListItem cell) => Client?.receiveVitality(cell.mFriendDetail!.Index);

    /// <summary>
    /// Sends -1 in place of a player index to give to all friends with one request.
    /// </summary>
    public void ClickBatchGiveVitality()
    {
        if (currentFriendsCount < 1)
            Message.Instance.sendNotice("No friends");
        else
            Client?.giveSomeoneVitality(-1);
    }

    /// <summary>Also what somebody has sent who is no friend any more.</summary>
    public void ClickBatchGetVitality() => Client?.batchReceiveVitality();

    [Hears]
    internal void OnGetFriendsInfo(int maxFriendsCnt, int curFriendsCnt, string sign, List<Friend.FriendDetail> friends, bool isCanInvitation,
        bool hasApply, int giveVitalityNum, int giveVitalityMaxNum)
    {
        (currentFriendsCount, maxFriendsCount, canInvite) = (curFriendsCnt, maxFriendsCnt, isCanInvitation);
        // The server's number is what is left: 3 of 20 reads "Send: 17/20".
        mSendedCountLabel.Text = $"Send: {giveVitalityMaxNum - giveVitalityNum}/{giveVitalityMaxNum}";
        friendListCount.Text = $"{curFriendsCnt}/{maxFriendsCnt}";
        applicationHint.SetActive(hasApply);
        ShowFriends(friends);
        mNoFriendNotice.SetActive(friends.Count == 0);
        ShowWhoHasAgreed();
    }

    [Hears]
    private void OnGiveSomeoneVitality(Friend.Result result, int index)
    {
        // A refusal goes on to RefreshAfter as well, because R_NotFriends means that the list
        // shown is out of date.
        if (!IsRefused(result))
            Message.Instance.sendNotice("Stamina sent!");
        RefreshAfter(result);
    }

    [Hears]
    private void OnReceiveVitality(Friend.Result result, int index, Reward? reward)
    {
        // The amount is named only for an NReward; null or another kind of reward gets the general
        // text.
        if (!IsRefused(result))
            Message.Instance.sendNotice(reward is NReward amount ? $"Obtained {amount.Value} Stamina." : "Stamina Claimed!");
        RefreshAfter(result);
    }

    [Hears]
    private void OnBatchReceiveVitality(Friend.Result result, Reward reward)
    {
        if (IsRefused(result))
            return;
        // Success may still bring nothing: an NReward of 0 says that there was no stamina to
        // claim.
        Message.Instance.sendNotice(reward switch
        {
            NReward { Value: > 0 and var amount } => $"Obtained {amount} Stamina.",
            NReward => "No Stamina can be claimed now.",
            _ => "Stamina Claimed!",
        });
        RefreshAfter(result);
    }

    [Hears]
    private void OnFriendsInviteJoinGuild(Friend.Result result)
    {
        // Three results have their own wording here, success among them; null sends the rest to
        // the common table of refusals.
        if (result switch
        {
            R_Ok => "Invited",
            R_GuildMemberCapacityFull => "The organization is full, cannot invite.",
            R_FriendLevelLack => "The player's level is too low, cannot invite!",
            _ => null,
        } is { } notice)
            Message.Instance.sendNotice(notice);
        else
            FriendSystemOperationResult(result);
    }

    [Hears]
    private void OnDelFriend(Friend.Result result, int index)
    {
        // A refusal is told by IsRefused. Somebody who isn't in the list, for instance because
        // closing the window has emptied it, is passed over silently.
        if (IsRefused(result) || sortedFriendsList.Find(known => known.Index == index) is not { } friend)
            return;
        Message.Instance.sendNotice($"Defriended {Label.Plain(friend.Name)}");
        sortedFriendsList.Remove(friend);
        currentFriendsCount--;
        friendListCount.Text = $"Number: {currentFriendsCount}/{maxFriendsCount}";
        ShowFriends(sortedFriendsList);
        mNoFriendNotice.SetActive(sortedFriendsList.Count == 0);
    }

    /// <summary>
    /// Asks for the list again when it has changed or proved outdated; other refusals leave it as
    /// it is.
    /// </summary>
    private static void RefreshAfter(Friend.Result result)
    {
        if (result is R_Ok or R_NotFriends)
            Client?.getFriendsInfo(0);
    }

    /// <summary>
    /// Sort makes a new list, so the current one may be passed in. Friends who are equal in all
    /// three respects keep their order. The highlight is worked out as a cell is filled, which is
    /// why a refill is enough to move it.
    /// </summary>
    private void ShowFriends(List<Friend.FriendDetail> friends)
    {
        sortedFriendsList = Sort(friends);
        UIManager.Instance.Fill(mFriendList, sortedFriendsList, (UGUI_FriendListItem cell, Friend.FriendDetail friend) => cell.Attach(friend, isChosen: friend.Index == currentSelectedFriend?.Index));
    }
}
