using Engine;

namespace Game;

/// <summary>All heads that can stand for a guild: those of the heroes who can be collected.</summary>
public sealed class UGUI_Guild_GuildIconSettingPage : UGUI_OpenAndCloseAnimationWindow
{
    public RecycledList mGuildIconGroup = null!;

    private PModifyGuildIconCallBack? mModifyGuildIconCallBack;

    public delegate void PModifyGuildIconCallBack(int theIconID);

    /// <param name="theDefualtChoiceIconID">Bears the mark.</param>
    /// <param name="theModifyGuildIconCallBack">Gets what the player chooses.</param>
    public void ShowGuildIconSettingPage(int theDefualtChoiceIconID, PModifyGuildIconCallBack theModifyGuildIconCallBack)
    {
        Appear();
        mModifyGuildIconCallBack = theModifyGuildIconCallBack;
        int[] heads = [.. (ClientData.handbookData.GetHandbook()?.Cards ?? []).Select(static card => card.CardID)];
        UIManager.Instance.Fill(mGuildIconGroup, heads, (UGUI_Guild_GuildIconTipsGrid cell, int head) => cell.Attach(head, head == theDefualtChoiceIconID));
    }

    public void OnIconButtonClick(UGUI_Guild_GuildIconTipsGrid theScript)
    {
        if (mModifyGuildIconCallBack is not { } choose)
            return;
        mModifyGuildIconCallBack = null;
        choose(theScript.GetIconID());
        OnClosePanelButtonClick();
    }
}
