using ClientCore;

namespace Game;

public sealed partial class Message
{
    /// <summary>Tells the player what matters more than other notices: each has its turn.</summary>
    public void sendHighNotice(string text) => UIManager.Instance.mHighNoticeUI?.setNotice(text);

    /// <summary>Shows the player what they were given.</summary>
    /// <param name="callback">Runs when the player has seen them.</param>
    /// <param name="fontSize">Without effect: all such boxes look alike.</param>
    public void SendGetRewardPrompt(
        List<Reward>? rewards, GetRewardPromptBoxOKButtonClickCallback? callback = null, int fontSize = 24,
        UGUI_GetRewardPromptBoxUI.mBoxType type = UGUI_GetRewardPromptBoxUI.mBoxType.GT_Ahieve)
    {
        if (rewards is null)
            return;
        UIManager.Instance.OpenUIAsync("GetRewardPromptBoxUI", (_, window) =>
            (window as UGUI_GetRewardPromptBoxUI)?.ShowGetRewardPromptBox(rewards, callback, type));
    }
}
