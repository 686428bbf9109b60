/*
 * Writes the explanation of the guild dungeon into its label on each opening, then fades in;
 * closing only hides the page.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>How the guild's dungeon goes.</summary>
public sealed class UGUI_Guild_GuildDungeonRulePage : FadingPage
{
    public Label mRuleContentLabel = null!;

    public void InitPage()
    {
        UIManager.Instance.setSystemExplain(mRuleContentLabel, SystemExplainType.EP_GuidDungeon);
        FadeIn();
    }

    public void OnClosePageButtonClick() => Object.SetActive(false);
}
