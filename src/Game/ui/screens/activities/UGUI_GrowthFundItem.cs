using Engine;

namespace Game;

/// <summary>Both growth funds, for those who have the basic one: what they cost and bring, and what each level of a bought one pays.</summary>
public sealed class UGUI_GrowthFundItem : ActivityPage
{
    /// <summary>The two funds side by side.</summary>
    public SceneObject fundBuyPage = null!;

    /// <summary>The levels of each fund.</summary>
    public SceneObject[] fundPages = null!;
    public GrowthFundView[] views = null!;

    /// <summary>Whether the player has a fund that the page for everybody else doesn't show.</summary>
    public static bool IsFor(Json detail) => detail["0"]["Bought"].Bool || detail["1"]["Bought"].Bool;

    public override void Attach(int actID, string jsonString)
    {
        var funds = GrowthFund.Read(Json.Parse(jsonString));
        foreach (var view in views)
            view.Attach(funds);
        HintState = funds.Exists(static fund => fund.HasReward);
    }

    public void ShowFund(int index)
    {
        fundBuyPage.SetActive(false);
        for (var i = 0; i < fundPages.Length; i++)
            fundPages[i].SetActive(i == index);
    }

    /// <summary>Whoever comes to the page sees both funds.</summary>
    protected override void OnEnable()
    {
        ShowFund(-1);
        fundBuyPage.SetActive(true);
    }
}
