using Engine;

namespace Game;

/// <summary>Days on which the player buys enough diamonds, in two tiers. Each has a chest for so many days.</summary>
public sealed class UGUI_DailyRechargeExElement : ActivityPage
{
    /// <summary>What a day of the tier takes, and whether today is one.</summary>
    public Label mNeedGemLabel = null!;
    public Label mCurGemLabel = null!;

    /// <summary>One a tier; that of the shown one is lit.</summary>
    public SceneObject[] mSelectTips = null!;

    /// <summary>One a tier, for a chest that waits there.</summary>
    public SceneObject[] mTierHints = null!;
    public GridLayout mDailyRewardGrid = null!;
    public SceneObject mDailyRewardElement = null!;

    private int curSelectIndex;
    private Json tiers = Json.None;
    private int curGems;

    public override void Attach(int actID, string jsonString)
    {
        var json = ActivityAnswer.Read(jsonString) ?? Json.None;
        (curGems, tiers) = (json["CurGems"].Int, json["Rewards"]);
        foreach (var (i, dot) in mTierHints.Index())
            dot.SetActive(tiers[i][2].Any(static day => day["Status"].Int == 1));
        HintState = Array.Exists(mTierHints, static dot => dot.IsSwitchedOn);
        showPage(curSelectIndex);
    }

    public void showPage(int index)
    {
        curSelectIndex = index;
        foreach (var (i, mark) in mSelectTips.Index())
            mark.SetActive(i == index);
        var tier = tiers[index];
        var gems = tier[0].Int;
        mNeedGemLabel.Text = $"Top up <color=#DF2442FF>{gems:N0}</color> Diamonds. Days: <color=#FFFB27FF>{tier[1].Int}</color>";
        mCurGemLabel.Text = $"Today: {(curGems > gems ? "<color=#24FF6AFF>Activated</color>" : "Inactive")}";
        UIManager.Instance.Fill(mDailyRewardGrid, mDailyRewardElement, "", tier[2], (UGUI_CommonBoxClickElement box, Json day) =>
            box.setBox(day["Day"].Int, gems, UIManager.Instance.ParseRewards(day["Rewards"]), day["Status"].Int));
    }

    /// <summary>To the store, and back.</summary>
    public void onClickGetReward()
    {
        if (HasBegun())
            UIManager.Instance.OpenUIAsync("VIPUI");
    }
}
