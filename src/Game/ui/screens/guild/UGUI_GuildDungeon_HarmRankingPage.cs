/*
 * Shows the guild's damage ranking under two tabs, one for the best single attack and one for the
 * total. Opening the page or switching a tab empties the list and asks the server for the ranking
 * of the tab that is on. Each answer has its own handler, which draws it only if its tab is still
 * chosen.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The members of the guild by what they have done in its dungeon: at once, or in all.</summary>
public sealed partial class UGUI_GuildDungeon_HarmRankingPage : FadingPage
{
    public Toggle mOnceAttackToggle = null!;
    public Toggle mAccumulativeAttackToggle = null!;
    public UGUI_GuildDungeon_HarmRankingPageTipsGrid mPlayerHarmRankingPageTipsGrid = null!;
    public RecycledList mHarmRankingGroup = null!;
    public Label mNobodyLabel = null!;
    public SceneObject mOnceDamageText = null!;
    public SceneObject mAccDamageText = null!;

    public void InitPage()
    {
        FadeIn();
        mHarmRankingGroup.Clear();
        Ask();
    }

    public void OnOnceAttackBtnValueChange() => AskFor(mOnceAttackToggle);

    public void OnAccumulativeAttackBtnValueChange() => AskFor(mAccumulativeAttackToggle);

    public void OnClosePageButtonClick() => Object.SetActive(false);

    [Hears]
    public void OnGetOnceHurtRanking(List<GuildDungeon.HurtRankInfo> onceHurtRanking)
    {
        // An answer that comes after the player has changed tabs is dropped, or it would stand
        // under the wrong heading.
        if (mOnceAttackToggle.IsOn)
            ShowRankingPage(onceHurtRanking);
    }

    [Hears]
    public void OnGetTotalHurtRanking(List<GuildDungeon.HurtRankInfo> totalHurtRanking)
    {
        if (mAccumulativeAttackToggle.IsOn)
            ShowRankingPage(totalHurtRanking);
    }

    private void AskFor(Toggle tab)
    {
        // A tab that has just been switched off must not ask, and neither must a page that is
        // hidden.
        if (!tab.IsOn || !Object.IsActive)
            return;
        // The old rows go at once, so they are not read as the new tab's while the answer is on
        // its way.
        mHarmRankingGroup.Refill(0);
        Ask();
    }

    private void Ask()
    {
        mOnceDamageText.SetActive(mOnceAttackToggle.IsOn);
        mAccDamageText.SetActive(!mOnceAttackToggle.IsOn);
        if (mOnceAttackToggle.IsOn)
            Client?.getOnceHurtRanking();
        else
            Client?.getTotalHurtRanking();
    }

    /// <param name="ranking">The player first, and then everybody by their place.</param>
    private void ShowRankingPage(List<GuildDungeon.HurtRankInfo> ranking)
    {
        // The first entry is needed for the player's own row, so an empty list changes nothing.
        if (ranking.Count == 0)
            return;
        // A single entry is the player alone, so the list below would be empty and the label says
        // so.
        mNobodyLabel.SetActive(ranking.Count == 1);
        mPlayerHarmRankingPageTipsGrid.Attach(ranking[0]);
        UIManager.Instance.Fill(mHarmRankingGroup, ranking[1..], static (UGUI_GuildDungeon_HarmRankingPageTipsGrid row, GuildDungeon.HurtRankInfo who) => row.Attach(who));
    }
}
