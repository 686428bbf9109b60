using ClientCore;
using Engine;

namespace Game;

/// <summary>The growth funds, which pay diamonds at certain levels: both side by side, each with its levels, and how they work.</summary>
public sealed partial class UGUI_GrowthFundUI : ActivityWindow
{
    public SceneObject[] typeImages = null!;

    /// <summary>Both funds, then the levels of each.</summary>
    public SceneObject[] fundPages = null!;
    public GrowthFundView[] views = null!;
    public SceneObject rulePage = null!;
    public Label ruleContent = null!;

    private int currentSelectedTypeIndex;
    private bool gotRewards;
    private bool activityInfoIsNull;

    protected override int ActivityID => GrowthFund.ActivityID;

    public override void InitUI()
    {
        base.InitUI();
        ruleContent.Text = ActivityRuleSet.Instance.GetActivityRule(ActivityID).RuleContent.Split('|')[0];
    }

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        (gotRewards, activityInfoIsNull) = (false, false);
        ClickSelectItem(0);
    }

    public void ClickSelectItem(int index)
    {
        currentSelectedTypeIndex = index;
        rulePage.SetActive(false);
        for (var i = 0; i < fundPages.Length; i++)
        {
            typeImages[i].SetActive(i == index);
            fundPages[i].SetActive(i == index);
        }
    }

    public void ClickRuleButton()
    {
        var isOpen = rulePage.IsSwitchedOn;
        rulePage.SetActive(!isOpen);
        fundPages[currentSelectedTypeIndex].SetActive(isOpen);
    }

    public void ClickExit()
    {
        CloseSelf();
        UIManager.Instance.ClickExcitOneUI(Object.Name);
    }

    protected override void Show(Json activity)
    {
        var funds = GrowthFund.Read(activity);
        foreach (var view in views)
            view.Attach(funds);
    }

    /// <summary>Both funds have paid all. The window goes once the player has seen the last diamonds.</summary>
    protected override void ShowNothing()
    {
        activityInfoIsNull = true;
        CheckCloseUI();
    }

    protected override void OnDone(Json answer, List<Reward> rewards)
    {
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
