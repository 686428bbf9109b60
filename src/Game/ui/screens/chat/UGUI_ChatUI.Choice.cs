/*
 * Handles a press on a message. onClickItem remembers the message and opens one of two pages over
 * its bubble, and the buttons there act on the remembered message: view the player, talk in
 * private, or accept an invitation. InvitationIn unpacks the invitation anew each time, and the
 * message list uses it as well to get the readable text.
 */
using ClientCore;
using Engine;
using static ClientCore.ChatTypes;

namespace Game;

// What can be done with whoever has spoken.
public partial class UGUI_ChatUI
{
    public SceneObject mSelectObject = null!;
    public Rect mSelectPage = null!;
    public SceneObject mInvationObject = null!;
    public Rect mInvationPage = null!;
    public SceneObject mAcceptBattle = null!;
    public SceneObject mAcceptGuild = null!;

    /// <summary>What was pressed last.</summary>
    private ChatInfo? chatInfo;

    public void onClickItem(UGUI_chatMessageElement row)
    {
        // The player's own lines and those with the icon -1, such as system messages, offer no
        // choice.
        if (row.isSelf || row.mChatInfo is not { HeadIconID: not -1 } info)
            return;
        chatInfo = info;
        var invitation = InvitationIn(info, out _);
        // Both buttons are set on each press, since the same page serves one message after
        // another.
        mAcceptBattle.SetActive(invitation is WorldTypeNormalMsgPvPInvitation);
        mAcceptGuild.SetActive(invitation is WorldTypeNormalMsgJoinGuildInvitation);
        var (choice, page) = row.isPvPInvitation ? (mInvationObject, mInvationPage) : (mSelectObject, mSelectPage);
        choice.SetActive(true);
        page.StandOver(row.mBubble);
    }

    public void onClickCloseSelect() => mSelectObject.SetActive(false);

    public void onClickCloseInvation() => mInvationObject.SetActive(false);

    public void onClickViewPlayerInfo()
    {
        // Closes both pages, so it works from whichever is open.
        onClickCloseSelect();
        onClickCloseInvation();
        if (chatInfo is { } info)
            LeadTo(new UGUI_ViewFormationMainUI.Arguments { uuid = info.UUID, playerName = info.Name });
    }

    public void onClickPrivateChat()
    {
        onClickCloseSelect();
        // The partner has to be set before Select, which takes the draft and the placeholder from
        // it.
        oppositePersonName = chatInfo?.Name ?? "";
        Select(Channel.C_Private);
    }

    public void onClickJoinGuild()
    {
        onClickCloseInvation();
        if (chatInfo is { } info && InvitationIn(info, out _) is WorldTypeNormalMsgJoinGuildInvitation invitation)
            GameUpdate.Instance.HandleAcceptInvitationToJoinGuild(invitation);
    }

    public void onClickAcceptBattleInvite()
    {
        onClickCloseInvation();
        if (chatInfo is not { } info || InvitationIn(info, out _) is not WorldTypeNormalMsgPvPInvitation invitation)
            return;
        CloseSelf();
        GameUpdate.Instance.HandleAcceptInvitationToPvPBattle(invitation);
    }

    /// <summary>The invitation that a message to all, or to the player, carries; or null.</summary>
    /// <param name="text">What the player reads of it.</param>
    private static WorldTypeNormalMsgInfo? InvitationIn(ChatInfo info, out string text)
    {
        text = "";
        // Type is a plain number whose meaning depends on the channel, so the two are matched as a
        // pair. For anything else the text stays empty, and the caller has to show the message
        // itself.
        if (((Channel)info.Channel, info.Type) is not ((Channel.C_World, (int)WorldType.WT_Normal) or (Channel.C_Private, (int)PrivateType.PT_OtherToSelf)))
            return null;
        GameUpdate.Instance.UnPackageWorkChannelNormalMsg(info.Name, info.PlayerIndex, info.Message, out text, out var invitation);
        return invitation;
    }
}
