/*
 * Shows the outcome of a battle on one of three pages that share an object and a headline. Each
 * show method first calls ShowOnly, which opens the window, resets the headline and hides the
 * other pages, and then fills its own labels and grids. The guild page takes its numbers from the
 * settlement, while the Holloks page reads damage and team from the running game's state.
 * OnClickContinueButton closes the window and leaves the dungeon.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The result of a battle in which it counts how much was done, whoever won: against the boss of a guild or of all players, or in the search of the city.</summary>
public sealed class UGUI_GuildDungeon_GuildDungeonFinishPage : Component
{
    /// <summary>
    /// Shared by all pages, so ShowOnly writes it anew each time.
    /// </summary>
    public Label mHeadline = null!;
    public SceneObject mGuildCommonPage = null!;
    public SceneObject mGuildContinueBtn = null!;

    /// <summary>What this battle has added.</summary>
    public Label? mDungeonScheduleLabel;

    /// <summary>What the boss has left.</summary>
    public Label? mDungeonTotalScheduleLabel;
    public Image? mDungeonScheduleSlider;
    public Label? mHarmLabel;
    public GridLayout mBattleHeroGroup = null!;
    public SceneObject mBattleHeroElement = null!;
    public UGUI_BaseRewardTipsGrid mGuildDonatedCoinGameobj = null!;
    public GridLayout mBattleRewardGroup = null!;
    public SceneObject mBattleRewardElement = null!;

    /// <summary>
    /// Page and button are separate parts for ShowOnly, so both have to be named to appear.
    /// </summary>
    public SceneObject mHolloksExpulsionPage = null!;
    public SceneObject mHolloksContinueBtn = null!;
    public Label mHolloksDamageLabel = null!;
    public GridLayout mHolloksHeroGroup = null!;
    public SceneObject mHolloksHeroElement = null!;
    public UGUI_BaseRewardTipsGrid mHolloksScoreObj = null!;

    public SceneObject mVesmarPage = null!;
    public GridLayout mVesmarHeroGrid = null!;
    public SceneObject mVesmarHeroElement = null!;
    public GridLayout mVesmarRewardGrid = null!;
    public SceneObject mVesmarRewardElement = null!;

    public void ShowGuildPage(GuildDungeon.GuildDungeonSettlement settlement)
    {
        ShowOnly(mGuildCommonPage, mGuildContinueBtn);
        // Has to follow ShowOnly, which would overwrite it with the common headline.
        if (settlement.BossHPRatio <= 0)
            mHeadline.Text = "The boss has fallen!";
        mDungeonScheduleLabel.Show($"Stage Progress: +{PercentOf(settlement.BossHurtRatio)}");
        mDungeonTotalScheduleLabel.Show(PercentOf(settlement.BossHPRatio));
        // Takes the plain share, so 0.25 fills a quarter, while the label beside it reads 25.00%.
        mDungeonScheduleSlider?.FillAmount = settlement.BossHPRatio;
        mHarmLabel.Show($"Damage Dealt: {settlement.TotalKilledHP:N0}");
        UIManager.Instance.Fill(
            mBattleHeroGroup, mBattleHeroElement, "Fighter", settlement.CardSimpleInfo, static (UGUI_BaseHeroTipsGrid cell, Card.MetaData hero) => cell.Attach(hero));
        mGuildDonatedCoinGameobj.Attach(new NReward(AttributeType.AT_GuildContribution, settlement.RewardContribution));
        UIManager.Instance.ShowRewards(mBattleRewardGroup, mBattleRewardElement, Reward.Sum(settlement.Rewards));
    }

    public void showHolloksExpulsionPage(int nScore)
    {
        ShowOnly(mHolloksExpulsionPage, mHolloksContinueBtn);
        // The damage isn't handed over but read from the dungeon fight, so that must still hold
        // its total when this is called.
        mHolloksDamageLabel.Text = $"Damage: {UGUI_HolloksExpulsionUI.setDamageString(GameManager.Instance.DungeonFight.TotalDamage)}";
        UIManager.Instance.Fill(
            mHolloksHeroGroup, mHolloksHeroElement, "hero", Global.battleData?.Team ?? [], static (UGUI_BaseHeroTipsGrid cell, Card hero) => cell.Attach(hero));
        mHolloksScoreObj.Attach(new NReward(AttributeType.AT_HolloksExpulsion, nScore));
        // An empty bonus clears the label, so none is left from an earlier result.
        mHolloksScoreObj.mRecommondAddLabel.Show(UGUI_HolloksExpulsionUI.BonusOfTeam() is { Length: > 0 } bonus ? $"Hero bonus: {bonus}" : "");
    }

    /// <summary>
    /// Its cells get only the card's ID, or an item's type and ID, so neither experience nor
    /// amounts are passed on to them.
    /// </summary>
    public void showVesmarSearchPage(Dungeon.Settlement settlement)
    {
        ShowOnly(mVesmarPage);
        UIManager.Instance.Fill(
            mVesmarHeroGrid, mVesmarHeroElement, "Fighter", settlement.CardExpInfo, static (UGUI_BaseHeroTipsGrid cell, Card.ExperienceInfo hero) => cell.Attach(hero.CardID));
        UIManager.Instance.Fill(
            mVesmarRewardGrid, mVesmarRewardElement, "BattleReward", settlement.Items, static (UGUI_BaseRewardTipsGrid cell, Item item) => cell.Attach(item.ItemType, item.ID));
    }

    /// <summary>Leads from the guild's boss back to his lair.</summary>
    public void OnClickContinueButton()
    {
        // Set before the dungeon is left, so that the destination is already known when the city
        // loads.
        SceneManager.Instance.OpenClickUIBuidingNameAfterLoadMainCity = "Tong";
        Object.SetActive(false);
        DungeonManager.Instance.onLeaveDungeon();
    }

    /// <summary>Cut down, so that nobody reads of more than he has done.</summary>
    private static string PercentOf(float share) => FormattableString.Invariant($"{Math.Floor((decimal)share * 10_000) / 100:0.00}%");

    /// <summary>
    /// Every part that can be switched must be in the list below; one that is passed but missing
    /// there would keep its former state.
    /// </summary>
    private void ShowOnly(params ReadOnlySpan<SceneObject> shown)
    {
        Object.SetActive(true);
        mHeadline.Text = "The dust settles";
        foreach (var part in (ReadOnlySpan<SceneObject>)[mGuildCommonPage, mGuildContinueBtn, mHolloksExpulsionPage, mHolloksContinueBtn, mVesmarPage])
            part.SetActive(shown.Contains(part));
    }
}
