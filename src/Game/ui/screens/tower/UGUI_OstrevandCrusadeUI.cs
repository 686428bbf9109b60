/*
 * Shows how the player stands in the Ostrevand Crusade and sends the requests that belong to it.
 * OpenWindow clears what an earlier opening left and asks the server for the crusade, its
 * dungeons, the shop, the main team and the tower cards; the methods marked Hears fill the window
 * as the answers arrive. The last answer about the crusade stays in mInfo, which the reset button
 * reads to decide whether to refuse and which price to name. Confirming a reset changes nothing
 * here until the server has answered, and then the crusade is asked for again.
 */
using ClientCore;
using Engine;
using static ClientCore.Dungeon.Type;

namespace Game;

/// <summary>The Ostrevand Crusade: its levels, how far the player is, and what the heroes have left.</summary>
public sealed partial class UGUI_OstrevandCrusadeUI : UGUI_UIBase
{
    private const int Rules = 33;

    public Image mHeadIcon = null!;
    public Label textPlayerName = null!;
    public Label textPlayerLevel = null!;
    public Label textTotalBattlePoint = null!;

    /// <summary>What was earned today, of what can be earned.</summary>
    public Label textGoldLimit = null!;
    public Label textCoinLimit = null!;

    /// <summary>What the next victory may bring.</summary>
    public GridLayout mRewardGrid = null!;
    public SceneObject mRewardElement = null!;

    public Label mLastChallengeNum = null!;
    public Label mChallengeBuyCost = null!;
    public SceneObject mChallengeBuyCostImg = null!;

    public SceneObject mRulePage = null!;
    public Label mRuleText = null!;

    /// <summary>Something in the shop can be bought.</summary>
    public Image mShopHint = null!;

    /// <summary>Softens the ends of the ladder while nothing lies over it.</summary>
    public Image mMaskImg = null!;
    public SceneObject? mUpPartResaurce;

    /// <summary>None before the server has told it.</summary>
    private Dungeon.OstrevandCrusadeInfo? mInfo;

    public override void OpenWindow()
    {
        mUpPartResaurce = UIManager.Instance.GetUpPartResaurcePanel(Object);
        // The label keeps the text it has when the table's text is null, empty or a bare "{}".
        if (SystemExplainSet.Instance.getSystemExplain(Rules).RuleContent is { Length: > 0 } text and not "{}")
            mRuleText.Text = text;
        base.OpenWindow();
        // With mInfo gone, the reset button cannot act on the state of an earlier opening before
        // the new answer is in.
        mInfo = null;
        mDungeons = [];
        mRulePage.SetActive(false);
        mSweepPage.SetActive(false);
        setEffectMask(true);
        Ask();
        AskForShop();
        Client?.getMainTeam();
        Client?.getEndlessTowerCards();
    }

    public void onClickReset()
    {
        // Who failed at the very first level must not be stuck there.
        if (mInfo is null or { CurLevel: 0, Failed: false })
        {
            // A press before the first answer ends here too, as mInfo is null then. CurLevel 0
            // with Failed true goes on to the question, and so does a higher level whether failed
            // or not.
            Message.Instance.sendNotice("You are at the first stage already.");
            return;
        }

        // With FreeRefreshNum 0 and a RefreshPrice of 50 the question opens with "This costs 50
        // Diamonds."; while a free reset is left, that sentence is dropped.
        Message.Instance.sendMessageBox(new sMessageBoxInfo
        {
            szContent = (mInfo.FreeRefreshNum > 0 ? "" : $"This costs {mInfo.RefreshPrice:N0} Diamonds. ")
                + "Reset and you'll return to stage 1 with the reset challenge progress. Are you sure you want to continue?",
            callback = onClickResetConfirm,
        });
    }

    public void onClickResetConfirm(bool isClickOk, bool isSelect)
    {
        if (isClickOk)
            Client?.resetOstrevandCrusade();
    }

    public void onClickRulePage() => ShowOver(mRulePage);

    public void onClickCloseRule() => HideOver(mRulePage);

    public void onClickShop()
    {
        // Told here and not in OpenShop, so a shop that opens by itself from
        // onGetDisposableCommodities does not complete the guide's step.
        GuideStepBase.TryComplete("GuideEndless.TryCompleteStep6");
        OpenShop();
    }

    /// <summary>Others may step in for those who have fallen.</summary>
    public void onClickTeam() => LeadTo(new UGUI_FormationMainUI.Arguments());

    public void onClickTower() => LeadTo("EndlessTowerUI");

    public void onClickExit() => LeadBack();

    /// <param name="enable">False while something else lies over the ladder.</param>
    public void setEffectMask(bool enable) => mMaskImg.SetActive(enable);

    private static void Ask()
    {
        Client?.getOstrevandCrusadeInfo();
        Client?.getDungeonsByType(T_OstrevandCrusade);
    }

    private static void AskForShop() => Client?.getDisposableCommodities((int)DisposableShop.Type.T_OstrevandCrusade);

    private void ShowOver(SceneObject page)
    {
        setEffectMask(false);
        page.SetActive(true);
    }

    private void HideOver(SceneObject page)
    {
        setEffectMask(true);
        page.SetActive(false);
    }

    private void OpenShop()
    {
        // The first action takes the mask away with the shop, the second brings it back
        // afterwards. This window may be gone by then, so OrNone() and ?. let the second do
        // nothing in that case.
        UIManager.Instance.OpenUIAsync("OstrevandCrusadeShopUI", (_, shop) =>
            shop.WhileOpen.Add(() => setEffectMask(false), () => this.OrNone()?.setEffectMask(true)));
    }

    /// <summary>
    /// The event is named outright because the method spells it "Cursade", so the two names do not
    /// match.
    /// </summary>
    [Hears(nameof(Client.OnGetOstrevandCrusadeInfo))]
    public void onGetOstrevandCursadeInfo(Dungeon.OstrevandCrusadeInfo info)
    {
        mInfo = info;
        ShowRewards(info.Rewards);
        ShowPlayer();
        textGoldLimit.Text = $"{info.GoldPerDay:N0}/{info.GoldMaxPerDay:N0}";
        textCoinLimit.Text = $"{info.ChallengeCoinPerDay:N0}/{info.ChallengeCoinMaxPerDay:N0}";
        // Either the price or the free attempts are seen, never both: one free reset gives "Free
        // Reset Attempts: 1" and no price, none gives the price with its icon and an empty
        // attempts label.
        var isFree = info.FreeRefreshNum > 0;
        mChallengeBuyCostImg.SetActive(!isFree);
        mChallengeBuyCost.Text = isFree ? "" : $"{info.RefreshPrice:N0}";
        mLastChallengeNum.Text = isFree ? $"Free Reset Attempts: {info.FreeRefreshNum}" : "";
        // Levels below MaxRaidsLevel can be swept: with a MaxRaidsLevel of 10, level 4 offers the
        // sweep and level 10 the challenge.
        mFightBtnText.Text = info.CurLevel < info.MaxRaidsLevel ? Sweep : Challenge;
        // CurDungeonID is known from this answer alone, so the dungeon is asked for here and not
        // in Ask.
        Client?.getDungeonInfo(info.CurDungeonID);
    }

    [Hears(nameof(Client.OnResetOstrevandCrusade))]
    public void onResetOstrevandCursade(SysError result)
    {
        // Tell returns true for a refusal, and then the old progress stays on show.
        if (resetRefusals.Tell(result))
            return;
        Message.Instance.sendNotice("Reset!");
        Ask();
        Client?.getEndlessTowerCards();
    }

    [Hears]
    public void onGetDisposableCommodities(DisposableShop.Type shopType, int curPoint, List<DisposableShop.Commodity> commodities)
    {
        if (shopType != DisposableShop.Type.T_OstrevandCrusade)
            return;
        // With 200 points, an unsold article at 150 lights the hint; one at 300 or one sold out
        // does not. An empty list switches it off.
        mShopHint.SetActive(commodities.Exists(article => article.PointLimitation <= curPoint && !article.Soldout));
        if (!isOpenShopDirect)
            return;
        // Cleared before the shop opens, or the next list, such as the one asked for after a
        // purchase, would open it again.
        isOpenShopDirect = false;
        OpenShop();
    }

    [Hears]
    public void onBuyDisposableCommodity(DisposableShop.Type shopType, int commodityID, SysError result)
    {
        GameUpdate.Instance.LeaveUntold(this);
        // A purchase can change the points and what is sold out, so the hint is worked out anew
        // from a fresh list.
        if (shopType == DisposableShop.Type.T_OstrevandCrusade && result == SysError.E_Ok)
            AskForShop();
    }

    private void ShowPlayer()
    {
        if (Global.player is not { } player)
            return;
        textPlayerName.Text = Label.Plain(player.Name);
        textPlayerLevel.Text = $"Lv.{player.Level}";
        textTotalBattlePoint.Text = $"Team Vemt: {player.BattlePoint:N0}";
        mHeadIcon.ShowHead(GameUpdate.Instance.getCurRoleInLocal());
    }

    private void ShowRewards(List<Reward> rewards)
    {
        UIManager.Instance.Fill(mRewardGrid, mRewardElement, "reward", rewards, static (UGUI_BaseRewardTipsGrid cell, Reward reward) =>
        {
            cell.Attach(reward);
            if (reward.Type == AttributeType.AT_Item)
                cell.mRewardInfoCountValueLabel.Show("");
            // Coins move ahead of their siblings, wherever they stand in the list of rewards.
            if (reward.Type == AttributeType.AT_ChallengeCoin)
                cell.Object.SiblingIndex = 0;
        });
    }
}
