using ClientCore;

namespace Game;

// What a floor and the whole run have brought, each kind once.
public sealed partial class EndlessTowerData
{
    /// <summary>The run is over; its window opens in the city.</summary>
    private bool isTotalToShow;

    /// <summary>There was a chest on the floor that was won last.</summary>
    public bool HasChest { get; private set; }

    /// <summary>Of the floor that was won last.</summary>
    public List<Reward> DungeonReward { get; } = [];

    /// <summary>Of the whole run.</summary>
    public List<Reward> TotalReward { get; } = [];

    /// <summary>Shows what the run has brought, once the player is back at the tower's window.</summary>
    internal void ShowTotal()
    {
        if (!isTotalToShow || UIManager.Instance.getUI("EndlessTowerUI") is null)
            return;
        isTotalToShow = false;
        UIManager.Instance.OpenUIAsync("EndlessTowerTotalRewardUI");
    }

    /// <summary>The gold of the floor and that of its chest stay apart.</summary>
    private void ListFloor(int awardGold, int gold, int coin, List<Reward> rewards)
    {
        DungeonReward.Clear();
        Add(DungeonReward, AttributeType.AT_Gold, awardGold);
        Add(DungeonReward, AttributeType.AT_Gold, gold);
        Add(DungeonReward, AttributeType.AT_ChallengeCoin, coin);
        DungeonReward.AddRange(Merge(rewards));
    }

    /// <summary>Gold and coins of the list are part of the totals.</summary>
    private void ListRun(int allgold, int allcoin, List<Reward> rewards)
    {
        TotalReward.Clear();
        Add(TotalReward, AttributeType.AT_Gold, allgold);
        Add(TotalReward, AttributeType.AT_ChallengeCoin, allcoin);
        foreach (var total in TotalReward.Cast<NReward>())
            total.Value += Reward.AmountOf(total.Type, rewards);
        TotalReward.AddRange(Merge(rewards.Where(static reward => reward.Type is not (AttributeType.AT_Gold or AttributeType.AT_ChallengeCoin))));
    }

    private static void Add(List<Reward> list, AttributeType kind, int amount)
    {
        if (amount > 0)
            list.Add(new NReward(kind, amount));
    }

    /// <summary>Each amount once, then each item once, in the order in which they first come.</summary>
    private static IEnumerable<Reward> Merge(IEnumerable<Reward> rewards)
    {
        var all = rewards.ToList();
        return
        [
            .. all.OfType<NReward>().GroupBy(static amount => amount.Type).Select(static kind => new NReward(kind.Key, kind.Sum(static amount => amount.Value))),
            .. all.OfType<IReward>().GroupBy(static item => (item.ItemType, item.ItemID))
                .Select(static kind => new IReward(AttributeType.AT_Item, kind.Key.ItemType, kind.Key.ItemID, kind.Sum(static item => item.ItemNum))),
        ];
    }
}
