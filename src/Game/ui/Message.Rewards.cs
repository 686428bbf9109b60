using ClientCore;

namespace Game;

public sealed partial class Message
{
    /// <summary>Tells the player what matters more than other notices.</summary>
    public void sendHighNotice(string text) => sendNotice(text);

    /// <summary>Shows the player what they were given.</summary>
    public void SendGetRewardPrompt(List<Reward>? rewards, GetRewardPromptBoxOKButtonClickCallback? callback, int fontSize, UGUI_GetRewardPromptBoxUI.mBoxType type)
    {
        if (rewards is null)
            return;
        UIManager.Instance.OpenUIAsync("GetRewardPromptBoxUI", (_, window) =>
            (window as UGUI_GetRewardPromptBoxUI)?.ShowGetRewardPromptBox(rewards, callback, type));
    }
}
