/*
 * Runs the window where players share a link, invite friends, claim rewards for invited friends
 * and enter an invite code. Choosing a page asks for its activity, and onGetActivityInfo keeps the
 * answer in mShareData or mInviteData, from which the click handlers take text and link. NtModule
 * reports back through onShareLink and onInvite, which pass a success on to the server. A share is
 * noted in the preferences by its day until the server answers, so that it can be claimed again
 * after a lost connection or when the window is reopened.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Players tell others of the game: what a share brings, and what friends bring who come because of it.</summary>
public sealed partial class UGUI_FaceBookUI : UGUI_UIBase
{
    /// <summary>
    /// Holds the day of the year of a share not yet answered, or 0 for none; days start at 1, so 0
    /// never equals Today.
    /// </summary>
    private const string mFBShareSaveKey = "FBShare";

    private static readonly Dictionary<SysError, string> codeAnswers = new()
    {
        [SysError.E_Ok] = "Success!",
        [SysError.E_Used] = "The invite code has been used.",
        [SysError.E_InvalidCode] = "The invite code you entered is invalid.",
    };

    public SceneObject[] mSelectImgs = null!;
    public SceneObject[] mSelectPages = null!;
    public GridLayout mShareRewardGrid = null!;
    public UGUI_BaseRewardTipsGrid mShareRewardElement = null!;
    public Label mFBAlreadyNumText = null!;
    public GridLayout mFBGrid = null!;
    public UGUI_FacebookElement mFBElement = null!;
    public Button mInviteButton = null!;
    public GridLayout mInviteeRewardGrid = null!;
    public UGUI_BaseRewardTipsGrid mInviteeRewardElement = null!;
    public GridLayout mInputRewardGrid = null!;
    public UGUI_BaseRewardTipsGrid mInputRewardElement = null!;
    public InputField mInviteCodeText = null!;

    private Json? mInviteData;
    private Json? mShareData;

    private static int Today => Runtime.Current.Clock.Now.DayOfYear;

    public override void OpenWindow()
    {
        base.OpenWindow();
        (mInviteData, mShareData) = (null, null);
        mInviteCodeText.Text = "";
        // Stays off until the invitation data is there, which the click needs for its text and
        // link.
        mInviteButton.IsInteractable = false;
        if (GameUpdate.Instance.NtModule is { } module)
        {
            // Subscribing and unsubscribing are handed over as a pair, so the handlers are bound
            // to the time the window is open.
            WhileOpen.Add(() => module.OnInvite += onInvite, () => module.OnInvite -= onInvite);
            WhileOpen.Add(() => module.OnShareLink += onShareLink, () => module.OnShareLink -= onShareLink);
        }

        onSelectPage(curSelectIndex);
        ClaimMissedShare();
    }

    public override void OnReconnected() => ClaimMissedShare();

    public void onSelectPage(int nIdx)
    {
        for (var i = 0; i < mSelectPages.Length; i++)
        {
            mSelectImgs[i].SetActive(i == nIdx);
            mSelectPages[i].SetActive(i == nIdx);
        }

        // Page 0 is about sharing; the others all draw on the invitation activity, so one answer
        // fills them together.
        Client?.getActivityInfo(nIdx == 0 ? EventID.Sharing : EventID.Inviting);
    }

    public void onClickShareLink()
    {
        if (mShareData is { } share)
            GameUpdate.Instance.NtModule?.shareLink(share["Content"].Text, "", share["Url"].Text, "");
    }

    public void onClickInviteFriend()
    {
        if (mInviteData is { } invitation)
            GameUpdate.Instance.NtModule?.invite(invitation["Content"].Text, invitation["Url"].Text);
    }

    /// <summary>
    /// The goal is named to the server by its number of friends, not by its place in the grid.
    /// </summary>
    public void onClickGetInviteReward(UGUI_FacebookElement goal) =>
        Client?.doActivityAction(EventID.Inviting, Json.Object(("Num", goal.Friends)).ToString());

    public void onClickUseInviteCode()
    {
        if (mInviteCodeText.Text.Length == 0)
            Message.Instance.sendNotice("Invitation code cannot be empty.");
        else
            Client?.useInviteCode(mInviteCodeText.Text);
    }

    /// <summary>Shows what a code brings.</summary>
    public void updateInvitePage()
    {
        if (mInviteData is { } invitation)
            Fill(mInputRewardElement, invitation["CodeRewards"]);
    }

    public void onClickClose() => LeadBack();

    /// <summary>Puts rewards into the grid of a resting cell.</summary>
    internal static void Fill(UGUI_BaseRewardTipsGrid element, Json rewards) =>
        UIManager.Instance.ShowRewards(element.Object.Parent!.Get<GridLayout>()!, element.Object, UIManager.Instance.ParseRewards(rewards));

    [Hears]
    internal void onGetActivityInfo(int actID, string jsonString)
    {
        // Other activities and unreadable answers leave the window as it is.
        if (actID is not (EventID.Inviting or EventID.Sharing) || ActivityAnswer.Read(jsonString) is not { } info)
            return;
        if (actID == EventID.Sharing)
        {
            mShareData = info;
            Fill(mShareRewardElement, info["Rewards"]);
            return;
        }

        mInviteData = info;
        mInviteButton.IsInteractable = true;
        mFBAlreadyNumText.Text = $"Successfully invited: {Texts.Count(info["CurInvites"].Int, "friend")}";
        Fill(mInviteeRewardElement, info["InvitedRewards"]);
        updateInvitePage();
        UIManager.Instance.Fill(mFBGrid, mFBElement.Object, "goal", info["Rewards"], static (UGUI_FacebookElement cell, Json goal) => cell.Attach(goal));
    }

    [Hears]
    private void onDoActivityAction(int actID, string jsonString)
    {
        if (actID is not (EventID.Inviting or EventID.Sharing) || ActivityAnswer.Read(jsonString) is null)
        {
            GameUpdate.Instance.LeaveUntold(this);
            return;
        }

        // A readable answer settles the share even if it brings no reward below, so a refused
        // claim is not sent again on each opening.
        if (actID == EventID.Sharing)
            KeepDayOfShare(0);
        if (ActivityAnswer.ReadDone(jsonString) is not { } answer)
            return;
        Message.Instance.SendGetRewardPrompt(UIManager.Instance.ParseRewards(answer["Rewards"]));
        // Asking again brings the new status of the goals.
        Client?.getActivityInfo(actID);
    }

    [Hears]
    private void OnUseInviteCode(SysError result)
    {
        // Results without words here pass in silence.
        if (codeAnswers.TryGetValue(result, out var answer))
            Message.Instance.sendNotice(answer);
    }

    private static void KeepDayOfShare(int day)
    {
        var preferences = Runtime.Current.Single<Preferences>();
        preferences.Set(mFBShareSaveKey, day);
        // Flushed at once so that the note outlives a sudden end of the game.
        preferences.Flush();
    }

    /// <summary>A share of today may have been lost on its way to the server.</summary>
    private static void ClaimMissedShare()
    {
        if (Runtime.Current.Single<Preferences>().Int(mFBShareSaveKey) == Today)
            Client?.doActivityAction(EventID.Sharing, "{}");
    }

    private static void onShareLink(bool ok)
    {
        if (!ok)
            return;
        // The day must be stored before the request goes out; if the answer is lost,
        // ClaimMissedShare still finds it today.
        KeepDayOfShare(Today);
        Client?.doActivityAction(EventID.Sharing, "{}");
    }

    private static void onInvite(bool ok, int num, List<string> userIds)
    {
        if (!ok || userIds.Count == 0)
            return;
        TextProtocol message = new("C2S_InviteFBUsers");
        // The player's own ID goes first, then the friends': two friends make three values.
        foreach (var id in userIds.Prepend(Global.fbUserId))
            message.push(id);
        Client?.sendTextProtocol(message);
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The page that the window opens with.</summary>
        public int curSelectIndex;
    }
}
