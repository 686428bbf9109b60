/*
 * Lets the leading members invite, judge applications and change the notice, the icon and the
 * conditions for joining, and lets anyone quit. The main page calls InitManagerGuilPage with every
 * answer about the guild; ShowMamagerGuilPage only fades in what was filled then. Most buttons
 * open another page of the guild window or ask first and then send a request. The answers come
 * back to the methods marked Hears, and both ways of losing the guild end in Leave.
 */
using ClientCore;
using Engine;
using static ClientCore.GuildSystem;
using static ClientCore.GuildSystem.GuildPosition;

namespace Game;

/// <summary>What the leading members do for their guild. Others only quit here.</summary>
public sealed partial class UGUI_Guild_ManagerGuildPage : FadingPage
{
    /// <summary>
    /// In seconds, counted on this page only.
    /// </summary>
    private const int mSendInvitationToJoinGuildIntervalTime = 60;

    public Image mGuildMemberHeadIconImage = null!;
    public Label mGuildMemberNameLabel = null!;
    public Label mGuildLevelLabel = null!;

    /// <summary>For the leader and those beside him.</summary>
    public GridLayout mPresidentOrViceOperationBtnGroup = null!;
    public GridLayout mOfficerOperationBtnGroup = null!;
    public Label mDimissedOrExitGuildBtnLabel = null!;

    /// <summary>Only the leader changes the icon.</summary>
    public SceneObject mIconButton = null!;
    public SceneObject[] mApprovalApplyGuildNoticeIconObjs = null!;

    private GuildMember? mPlayerMemberInfo;
    private GuildInfo? mGuildInfo;
    /// <summary>
    /// A moment on Clock.RealTime. It starts at 0, so the first invitation isn't held back.
    /// </summary>
    private double mSendInvitationNextTime;

    private static UGUI_GuildUI? Window => UIManager.Instance.getUI<UGUI_GuildUI>("GuildUI");

    public void InitManagerGuilPage(GuildMember thePlayerMemberInfo, GuildInfo theGuildInfo, bool theApprovalApplyGuildNoticeIconState)
    {
        (mPlayerMemberInfo, mGuildInfo) = (thePlayerMemberInfo, theGuildInfo);
        ShowIcon(theGuildInfo.GuildHeadID);
        mGuildMemberNameLabel.Text = theGuildInfo.GuildName;
        mGuildLevelLabel.Text = $"Lv.{theGuildInfo.GuildLevel}";
        var position = thePlayerMemberInfo.Postion;
        // Exactly one of the two button groups is shown: lower values are higher ranks, so the
        // leader and vice presidents get the first, everyone else the second.
        mPresidentOrViceOperationBtnGroup.SetActive(position <= G_Posi_VicePresident);
        mOfficerOperationBtnGroup.SetActive(position > G_Posi_VicePresident);
        mIconButton.SetActive(position == G_Posi_President);
        mDimissedOrExitGuildBtnLabel.Text = position == G_Posi_President ? "Dismiss" : "Quit";
        foreach (var dot in mApprovalApplyGuildNoticeIconObjs)
            dot.SetActive(theApprovalApplyGuildNoticeIconState);
    }

    public void ShowMamagerGuilPage() => FadeIn();

    public void ExitPanelButtonClick() => Object.SetActive(false);

    public void OnApplyJoinGuildOperationButtonClick() => Window?.mApprovalApplyGuildPage.InitPage();

    public void OnModifyGuildNoticeButtonClick()
    {
        // Once the notice page calls back, the guild is asked for again, and that answer refills
        // this page too.
        if (mGuildInfo is { } guild)
            Window?.mEditorNoticePage.InitPage(guild.GuildNotice, static () => Client?.getMyGuildInfo());
    }

    public void OnInvitationButtonClick()
    {
        // An invitation carries both the UUID and the name, so without either of them the click
        // does nothing.
        if (Global.player is not { GuildUUID.Length: > 0, GuildName.Length: > 0 } player)
            return;
        // The cast cuts off the fraction: with 0.9 seconds left the result is 0 and the invitation
        // goes out.
        var left = (int)(mSendInvitationNextTime - Clock.RealTime);
        if (left > 0)
        {
            Message.Instance.sendNotice(
                $"There is an interval time of {mSendInvitationToJoinGuildIntervalTime} sec between two invitations. Countdown: {UIManager.Instance.ShowTimeBySecond(left)}.");
            return;
        }

        GameUpdate.Instance.SendInvitationToJoinGuild(player.GuildUUID, player.GuildName);
        mSendInvitationNextTime = Clock.RealTime + mSendInvitationToJoinGuildIntervalTime;
    }

    public void OnGuildSettingButtonClick()
    {
        if (mGuildInfo is { } guild)
            Window?.mSettingGuildPage.InitSettingPanel(guild.GuildType, guild.GuildLimitLevel);
    }

    public void OnModifyGuildIconButtonClick()
    {
        if (mGuildInfo is { } guild)
            Window?.mGuildIconSettingPage.ShowGuildIconSettingPage(guild.GuildHeadID, static id => Client?.changeHeadPortrait(id));
    }

    public void OnDimissedOrExitGuildButtonClick()
    {
        // Only the leader dismisses the guild. Before the page has been filled the member is null,
        // which leads to the question about quitting.
        if (mPlayerMemberInfo?.Postion == G_Posi_President)
            Ask("dismiss the organization? (Once you dismiss your organization", static () => Client?.dismissGuild());
        else
            HandleQuitGuild();
    }

    /// <summary>
    /// The main page also calls this directly for plain members, who never see this page.
    /// </summary>
    public void HandleQuitGuild() => Ask("quit the organization? (Once you quit", static () => Client?.leaveGuild());

    [Hears]
    public void OnGuildSet(Result result, GuildJoinType type, int limitLevel)
    {
        if (UGUI_GuildUI.IsRefused(result))
            return;
        Message.Instance.sendNotice("Organization set successfully.");
        // The answer to this request brings the new conditions into mGuildInfo, from which the
        // setting page is filled next time.
        Client?.getMyGuildInfo();
    }

    [Hears]
    public void OnChangeHeadPortrait(Result result, int newPortrait)
    {
        if (UGUI_GuildUI.IsRefused(result))
            return;
        // The new icon is taken over without another request. mGuildInfo is the object the main
        // page holds as well, so its GuildHeadID changes there too.
        ShowIcon(newPortrait);
        mGuildInfo?.GuildHeadID = newPortrait;
        Message.Instance.sendNotice("Changed the organization avatar successfully.");
    }

    [Hears]
    public void OnDissMissGuild(Result result) => Leave(result, "The organization has been dismissed successfully.");

    [Hears]
    public void OnLeaveGuild(Result result) => Leave(result, "Quit the organization successfully.");

    /// <summary>
    /// The step has to open a bracket, as both callers do, because the sentence closes it after
    /// "hours."
    /// </summary>
    private static void Ask(string step, Action go) => Message.Instance.Ask(
        $"Are you sure you want to {step}, you will not be able to join an organization within {Global.LimitJoinGuildTime} hours.)", go);

    /// <summary>
    /// A refusal leaves guild and page as they are. Otherwise the guild is dropped before the
    /// window's OnClickExitGuild is called, so that whatever runs there finds the player without
    /// one.
    /// </summary>
    private void Leave(Result result, string farewell)
    {
        if (UGUI_GuildUI.IsRefused(result))
            return;
        Message.Instance.sendNotice(farewell);
        GameUpdate.LoseGuild();
        ExitPanelButtonClick();
        Window?.OnClickExitGuild();
    }

    /// <summary>
    /// Besides drawing the icon this sets Global.GuildHeadID, so each call also changes what the
    /// rest of the game reads there.
    /// </summary>
    private void ShowIcon(int id)
    {
        Global.GuildHeadID = id;
        mGuildMemberHeadIconImage.ShowHead(id);
    }
}
