using ClientCore;
using Engine;

namespace Game;

// What the rows of all events have in common.
public sealed partial class UGUI_CommonActivityDetail
{
    private const int RewardsInSight = 3;
    private const int LargeFont = 28;
    private const float RoomBesideCosts = 236;

    private const int Claimed = 0;
    private const int CanClaim = 1;

    /// <summary>Events whose goals are reached by buying diamonds.</summary>
    private static readonly HashSet<int> topUps = [EventID.VipGifts, EventID.SingleTopUps, EventID.FestivalTopUps];

    /// <summary>The row of that name, a new one at the end of the list when there is none.</summary>
    public UGUI_GiftItemElement InstantiateCommonItem(string value) =>
        UIManager.Instance.AddChildElementByTemplete(giftItem, value, reuse: true).Get<UGUI_GiftItemElement>()!;

    /// <summary>Shows whether a row was claimed, can be claimed or is still to be reached.</summary>
    /// <param name="actId">Events whose rows offer something before they are reached.</param>
    public void SetCommonItemStatus(UGUI_GiftItemElement script, Json info, int actId)
    {
        switch (info["Status"].Int)
        {
            case Claimed:
                ShowMarks(script, isClaimed: true);
                break;
            case CanClaim:
                HintState = true;
                Offer(script, actId == EventID.ItemExchange ? "Redeem" : "Claim", GiftAction.Claim);
                break;
            default:
                if (actId == EventID.RareDraws)
                    Offer(script, "GO", GiftAction.Go);
                else if (topUps.Contains(actId))
                    Offer(script, "Top Up", GiftAction.TopUp);
                else
                    ShowMarks(script, isUnreached: true);
                break;
        }
    }

    public void SetCommonItemRewards(UGUI_GiftItemElement script, Json info, bool setlock)
    {
        var rewards = UIManager.Instance.ParseRewards(info["Rewards"]);
        rewards.Reverse();
        Show(script, rewards);
        if (setlock)
            script.getButton.SetActive(false);
    }

    /// <summary>The same for rewards that stand by themselves.</summary>
    public void SetCommonItemRewards_2(UGUI_GiftItemElement script, Json info) => Show(script, UIManager.Instance.ParseRewards(info));

    /// <summary>Shows what an exchange takes.</summary>
    public void SetCommonItemExchanges(UGUI_GiftItemElement script, Json info) => ShowCosts(script, UIManager.Instance.ParseRewards(info["Exchanges"]));

    private static void Show(UGUI_GiftItemElement row, List<Reward> rewards)
    {
        row.rewardScroll?.IsHorizontal = rewards.Count > RewardsInSight;
        UIManager.Instance.ShowRewards(row.rewardGrid, row.rewardElement, rewards);
    }

    /// <param name="count">What stands in place of a cost's count.</param>
    private static void ShowCosts(UGUI_GiftItemElement row, IEnumerable<Reward> costs, Func<Reward, string>? count = null)
    {
        row.exchangeGrid.SetActive(true);
        row.condition.Rect.Width = RoomBesideCosts;
        row.arrow?.SetActive(true);
        UIManager.Instance.Fill(row.exchangeGrid, row.exchangeElement, "cost", costs, (UGUI_BaseRewardTipsGrid cell, Reward cost) =>
        {
            cell.Attach(cost);
            if (count is not null)
                cell.mRewardInfoCountValueLabel.Show(count(cost));
        });
    }

    /// <summary>Shows at most one of the marks that stand in the button's place.</summary>
    private static void ShowMarks(UGUI_GiftItemElement row, bool isClaimed = false, bool isUnreached = false, bool isSoldOut = false)
    {
        row.getButton.SetActive(false);
        row.getedImage.SetActive(isClaimed);
        row.unreached?.SetActive(isUnreached);
        row.mSoldOutflag.SetActive(isSoldOut);
    }

    private static void Offer(UGUI_GiftItemElement row, string words, GiftAction action, bool isOpen = true)
    {
        ShowMarks(row);
        row.getButton.SetActive(true);
        row.getButton.IsInteractable = isOpen;
        row.mGetBtnImg?.OverridePicture = action is GiftAction.Go or GiftAction.TopUp ? row.mGotoBtnSprite : null;
        row.buttonText.Text = words;
        row.Action = action;
    }

    private static void Tell(UGUI_GiftItemElement row, string words)
    {
        row.extraData.SetActive(true);
        row.extraData.Show(words);
    }

    private static void TellDay(UGUI_GiftItemElement row, Json day)
    {
        row.mDayDesc.SetActive(true);
        row.mDayDesc.Show($"Day <color=#fffc00>{day.Int}</color>");
    }

    private static string ActionOf(string name, Json value) => Json.Object((name, value.Int)).ToString();

    private static List<Json> Sort(IEnumerable<Json> list, Comparison<Json> order) => [.. list.Order(Comparer<Json>.Create(order))];

    /// <summary>What is to be done for a row.</summary>
    /// <param name="extra">The day, or the name of what is to be collected.</param>
    public static string ActivityConditionDescribe(int actID, string value, string extra) => actID switch
    {
        EventID.LevelGifts or EventID.GrowthFunds => $"Player's level reaches {value}",
        EventID.DiamondsBought => $"Topped up {((Json)value).Int:N0} Diamonds",
        EventID.DiamondsSpent => $"Spent {((Json)value).Int:N0} Diamonds",
        EventID.TopUpsInARow => $"Top up ${(Global.moneyFactor > 0 ? (int)(((Json)value).Int / Global.moneyFactor) : 0)} on day {extra}",
        EventID.LargeTopUps => $"Single top-up reaches {((Json)value).Int:N0} Diamonds or above on day {extra}",
        EventID.FirstDays => $"Log in for {Texts.Count(((Json)value).Int, "day")}",
        EventID.StrongTeam => $"Team Vemt reaches {((Json)value).Int:N0}",
        EventID.BestLevels or EventID.BestTeams or EventID.BestGuilds or EventID.BestInArena => $"No.{value}",
        EventID.ItemExchange => $"Collect {extra} x{value}",
        EventID.Sale => $"Price: {((Json)value).Int:N0} Diamonds",
        EventID.SpentToday => $"Spend a total of {((Json)value).Int:N0} Diamonds today.",
        EventID.BoughtToday => $"Total top-up amount reaches {((Json)value).Int:N0} Diamonds today.",
        EventID.Tasks => value,
        EventID.PointShop => $"Redemption Attempts: {value}",
        EventID.DaysHere => $"Cumulative Login: {Texts.Count(((Json)value).Int, "day")}",
        _ => "",
    };
}
