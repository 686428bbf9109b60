using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>The pack of the day. It is bought with one press.</summary>
public sealed partial class UGUI_RecommendCommodityUI : ActivityWindow
{
    private const float RoomForDiamond = 35;

    public Label mNumText = null!;
    public GridLayout mGrid = null!;
    public SceneObject mRewardItemElement = null!;

    /// <summary>Stands beside the price, however long that is.</summary>
    public Image diamond = null!;

    private bool isBought;

    protected override int ActivityID => EventID.PackOfTheDay;

    public override void OpenWindow()
    {
        base.OpenWindow();
        isBought = false;
    }

    /// <summary>What is sold is what the window shows, so there is nothing to say.</summary>
    public void onClickBuy() => Client?.doActivityAction(ActivityID, "");

    protected override void Show(Json activity)
    {
        mNumText.Text = activity["Price"].Text;
        diamond.Rect.Position = mNumText.Rect.Position + new Vector2(mNumText.PreferredWidth / 2 + RoomForDiamond, 0);
        UIManager.Instance.ShowRewards(mGrid, mRewardItemElement, UIManager.Instance.ParseRewards(activity["Rewards"]));
    }

    /// <summary>Whoever has bought it sees what that brought before the window closes.</summary>
    protected override void ShowNothing()
    {
        if (!isBought)
            CloseSelf();
    }

    protected override void OnDone(Json answer, List<Reward> rewards)
    {
        isBought = true;
        TellRewards(rewards, _ => CloseSelf());
    }
}
