/*
 * Lists the requests to join the guild. InitPage asks the server, the answer fills the rows, and
 * each row sends the player's decision itself. The reply to a decision only asks for the list
 * again, so a row goes when the server no longer names it.
 */
using ClientCore;
using Engine;
using static ClientCore.GuildSystem;

namespace Game;

/// <summary>Those who want to join the player's guild.</summary>
public sealed partial class UGUI_Guild_ApprovalApplyGuildPage : FadingPage
{
    public Label mGuildMemberNumLabel = null!;
    public Label mNobodyLabel = null!;
    public RecycledList mApprovalApplyGuildGroup = null!;

    public void InitPage()
    {
        FadeIn();
        Client?.getGuildAllReqList();
    }

    public void OnExitPageButtonClick()
    {
        Object.SetActive(false);
        // Members may have been let in meanwhile, so the guild's info is asked for anew.
        Client?.getMyGuildInfo();
    }

    /// <summary>Also comes by itself when somebody applies.</summary>
    [Hears]
    public void OnGetGuildAllReqList(List<GuildRequestInfo> requests, int memberCount, int maxMemberCount)
    {
        mGuildMemberNumLabel.Text = $"Members: {memberCount}/{maxMemberCount}";
        mNobodyLabel.SetActive(requests.Count == 0);
        UIManager.Instance.Fill(mApprovalApplyGuildGroup, requests, static (UGUI_Guild_ApprovalApplyGuildPageTipsGrid row, GuildRequestInfo entry) => row.Attach(entry));
    }

    [Hears]
    public void OnApprovalJoin(Result result)
    {
        // Asked before the result is told, so the list is also renewed after a refusal.
        Client?.getGuildAllReqList();
        Refusals.Guild.Tell(result);
    }
}
