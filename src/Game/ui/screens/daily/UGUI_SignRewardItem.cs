using ClientCore;
using Engine;

namespace Game;

/// <summary>A day of the calendar, or a present for many days.</summary>
public sealed class UGUI_SignRewardItem : Component
{
    public UGUI_BaseRewardTipsGrid rewardItem = null!;
    public Label day = null!;

    /// <summary>The day was claimed.</summary>
    public SceneObject signed = null!;

    /// <summary>The day was missed and can be bought.</summary>
    public SceneObject pay = null!;
    public SceneObject mask = null!;

    /// <summary>Names the VIP level from which the day brings twice as much.</summary>
    public SceneObject vipFlag = null!;
    public Label vipLevel = null!;
    public SceneObject effectParent = null!;

    private Status status;

    private enum Status
    {
        Signed = 0,
        Today = 1,
        Missed = 3
    }

    /// <summary>What asks for this day's present.</summary>
    public Json Data { get; private set; } = Json.Object();

    /// <summary>The day's present in words, as much of it as this player gets.</summary>
    public string Present { get; private set; } = "";

    public bool Signed => status == Status.Signed;

    public bool CanSign => status == Status.Today;

    public bool CanBuyRewards => status == Status.Missed;

    /// <param name="entry">The day's number in requests, and the day.</param>
    public void Attach(Json entry)
    {
        var shown = entry[1];
        status = (Status)shown["Status"].Int;
        signed.SetActive(Signed);
        mask.SetActive(Signed);
        pay.SetActive(CanBuyRewards);
        vipFlag.SetActive(shown["Vip"].Int > 0);
        vipLevel.Text = $"V{shown["Vip"].Int}*2";
        if (UIManager.Instance.ParseRewards(shown["Rewards"]) is [var first, ..])
        {
            rewardItem.Attach(first);
            var (look, isDouble) = (RewardLook.Of(first), shown["Vip"].Int > 0 && Global.player?.VipLevel >= shown["Vip"].Int);
            Present = $"{look.Name} x{look.Amount * (isDouble ? 2 : 1):N0}";
        }
        day.Text = shown["Day"].Text;
        Data = Json.Object(("Day", entry[0].Int), ("Action", CanBuyRewards ? "reactive" : "reward"));
    }

    public void SetAccumulateItem(Reward reward) => rewardItem.Attach(reward);
}
