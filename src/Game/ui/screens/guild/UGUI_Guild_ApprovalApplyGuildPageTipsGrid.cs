/*
 * Shows one request to join and sends the player's yes or no to the server. Attach keeps the
 * request, because the buttons need its UUID later. The row doesn't change after a press; the page
 * fills the list anew when the reply comes.
 */
using ClientCore;
using Engine;
using static ClientCore.GuildSystem;

namespace Game;

/// <summary>Somebody who wants to join.</summary>
public sealed class UGUI_Guild_ApprovalApplyGuildPageTipsGrid : Component
{
    public Image mMemberHeadIconImage = null!;
    public Label mMemberNameLabel = null!;
    public Label mMemberLevelLabel = null!;

    /// <summary>
    /// Null until the first Attach; a press before that sends nothing.
    /// </summary>
    public GuildRequestInfo? MyGuildRequestInfo { get; private set; }

    public void Attach(GuildRequestInfo theGuildRequestInfo)
    {
        MyGuildRequestInfo = theGuildRequestInfo;
        mMemberHeadIconImage.ShowHead(theGuildRequestInfo.HeadID);
        mMemberNameLabel.Text = theGuildRequestInfo.Name;
        mMemberLevelLabel.Text = $"Lv.{theGuildRequestInfo.Level}";
    }

    public void onClickAgree() => OnOperationButtonClick(true);

    public void onClickDeny() => OnOperationButtonClick(false);

    public void OnOperationButtonClick(bool IsAgree)
    {
        if (MyGuildRequestInfo is { } person)
            GameUpdate.Instance.Client?.approvalJoin(IsAgree ? ReplyJoinType.GRJT_Agree : ReplyJoinType.GRJT_Deny, person.UUID);
    }
}
