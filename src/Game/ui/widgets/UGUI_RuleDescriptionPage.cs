using ClientCore;
using Engine;

namespace Game;

/// <summary>A rule in a panel that pops up: one of the game's explanations, or what the server has to say.</summary>
public sealed class UGUI_RuleDescriptionPage : Component
{
    public Label mContent = null!;
    public TweenScale rulePanel = null!;

    public void Open(int ruleID) => OnReciveServerData(SystemExplainSet.Instance.getSystemExplain(ruleID).RuleContent);

    public void OnReciveServerData(string msg)
    {
        mContent.Text = msg;
        Object.SetActive(true);
        rulePanel.SetActive(true);
        rulePanel.PlayForward();
        rulePanel.ResetToBeginning();
    }

    public void OnClickClose() => Object.SetActive(false);
}
