using Engine;

namespace Game;

/// <summary>Both growth funds: what they cost and bring, and what each of them pays at which level.</summary>
public sealed class UGUI_GrowthFundItem : GrowthFundPage
{
    /// <summary>Both funds side by side, then the levels of each.</summary>
    public SceneObject[] fundPages = null!;

    /// <summary>Tells which of these is seen.</summary>
    public event Action<int>? Turned;

    /// <summary>Whether the player has a fund that the page of the advanced one doesn't show.</summary>
    public static bool IsFor(Json detail) => detail["0"]["Bought"].Bool || detail["1"]["Bought"].Bool;

    /// <summary>Leads to the levels of a fund that was bought.</summary>
    public override void ClickFund(GrowthFundView view)
    {
        if (view.IsBought)
            TurnTo(view.isAdvanced ? 2 : 1);
        else
            base.ClickFund(view);
    }

    public void TurnTo(int page)
    {
        for (var i = 0; i < fundPages.Length; i++)
            fundPages[i].SetActive(i == page);
        Turned?.Invoke(page);
    }

    protected override void OnEnable() => TurnTo(0);
}
