/*
 * Shows the funds' pages and the rules, and closes by itself after the last payment. That takes
 * two signals, kept in gotRewards and activityInfoIsNull: the rewards were shown, and nothing is
 * left to show. Each signal calls CheckCloseUI, so they may come in either order.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The growth funds, which pay diamonds at certain levels.</summary>
public sealed partial class UGUI_GrowthFundUI : ActivityWindow
{
    /// <summary>Marks which page of the funds is seen.</summary>
    public SceneObject[] typeImages = null!;
    public UGUI_GrowthFundItem fundPage = null!;
    public SceneObject rulePage = null!;
    public Label ruleContent = null!;

    private bool gotRewards;
    private bool activityInfoIsNull;

    protected override int ActivityID => EventID.GrowthFunds;

    public override void InitUI()
    {
        base.InitUI();
        // Takes the text before the first "|", or all of it when there is none.
        ruleContent.Text = ActivityRuleSet.Instance.GetActivityRule(ActivityID).RuleContent.Split('|')[0];
        // ClickFund turns pages without passing through this window, so the marks follow the event
        // and not ClickSelectItem.
        fundPage.Turned += page =>
        {
            for (var i = 0; i < typeImages.Length; i++)
                typeImages[i].SetActive(i == page);
        };
    }

    public override void OpenWindow()
    {
        base.OpenWindow();
        // Flags left from an earlier opening could close the window too soon.
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        (gotRewards, activityInfoIsNull) = (false, false);
        rulePage.SetActive(false);
        ClickSelectItem(0);
    }

    public void ClickSelectItem(int index) => fundPage.TurnTo(index);

    public void ClickRuleButton() => rulePage.SetActive(!rulePage.IsSwitchedOn);

    public void ClickExit() => LeadBack();

    protected override void Show(Json activity) => fundPage.Attach(ActivityID, activity.ToString());

    /// <summary>Both funds have paid all. The window goes once the player has seen the last diamonds.</summary>
    protected override void ShowNothing()
    {
        activityInfoIsNull = true;
        CheckCloseUI();
    }

    protected override void OnDone(Json answer, List<Reward> rewards)
    {
        // An earlier claim may have left this true; ShowNothing would then close the window before
        // these rewards were seen.
        gotRewards = false;
        TellRewards(rewards, GetRewardsCallback);
    }

    private void GetRewardsCallback(List<Reward> rewards)
    {
        gotRewards = true;
        CheckCloseUI();
    }

    private void CheckCloseUI()
    {
        if (gotRewards && activityInfoIsNull)
            ClickExit();
    }
}
