using ClientCore;
using static ClientCore.Item;

namespace World;

/// <summary>What is opened: gifts, chests with and without a key, and cards that give something every day.</summary>
public sealed class Gifts(Resident player) : Feature(player)
{
    /// <summary>So many covers the client turns over around the prize.</summary>
    private const int Covers = 6;

    private List<Gift> All => World.Content.Find<List<Gift>>("gifts") ?? [];

    /// <summary>Sends what the player's cards give today, once.</summary>
    public void DeliverDaily()
    {
        foreach (var card in All.Where(gift => gift.Days > 0 && State.EndTimes.GetValueOrDefault(KeyOf(gift)) > World.Clock.Now && Player.Today(KeyOf(gift)) == 0))
        {
            Player.CountToday(KeyOf(card));
            Player.Feature<Letters>().Deliver(NameOf(card), "Good morning! This is for today.", card.Holds);
        }
    }

    private S2C_UseItem Open(C2S_UseItem request)
    {
        if (Find(request.ItemIndex, request.Num) is not var (item, gift) || item.ItemType == Item.Type.T_SelectionGift)
            return new S2C_UseItem { Result = UseItemResult.UIR_Failed };
        var isLocked = item.ItemType == Item.Type.T_Lottery && ItemTemplateSet.Instance.getItemTemplate(Item.Type.T_LotteryKey, item.ID).ID != -1;
        if (isLocked && !Player.Spend(new IReward(AttributeType.AT_Item, Item.Type.T_LotteryKey, item.ID, request.Num)))
            return new S2C_UseItem { Result = UseItemResult.UIR_NoKey };
        Player.RemoveItem(item, request.Num);
        if (gift.Days > 0)
        {
            Extend(gift, request.Num);
            return new S2C_UseItem { Result = UseItemResult.UIR_Ok };
        }
        List<Reward> rewards = [.. Reward.Times(gift.Holds, request.Num), .. Draw(gift, request.Num)];
        Player.Grant(rewards);
        if (isLocked)
            Player.Push(new S2C_NotifyLotteryRewards { RealRewards = rewards, FakeRewards = [.. Enumerable.Range(0, Covers).Select(_ => DrawOne(gift))] });
        else
            Player.Push(new S2C_NotifyGotRewards { Rewards = rewards });
        return new S2C_UseItem { Result = UseItemResult.UIR_Ok };
    }

    private S2C_GetMonthCardValidDays CountDays(C2S_GetMonthCardValidDays request) => new()
    {
        Days = (int)Math.Ceiling(All.Where(gift => gift.Days > 0).Select(card => (State.EndTimes.GetValueOrDefault(KeyOf(card)) - World.Clock.Now).TotalDays)
            .Append(0).Max())
    };

    private S2C_GetSelectionGiftInfo Describe(C2S_GetSelectionGiftInfo request) => new()
    {
        ItemIndex = request.ItemID,
        Rewards = All.Find(gift => gift.Item[0] is IReward { ItemType: Item.Type.T_SelectionGift } item && item.ItemID == request.ItemID)?.OneOf ?? []
    };

    private S2C_OpenSelectionGift Choose(C2S_OpenSelectionGift request)
    {
        S2C_OpenSelectionGift reply = new() { ItemIndex = request.ItemIndex };
        if (Find(request.ItemIndex, request.Num) is not var (item, gift) || item.ItemType != Item.Type.T_SelectionGift)
            reply.Result = SysError.E_InvalidItem;
        else if (gift.OneOf.ElementAtOrDefault(request.SelectionIndex) is not { } choice)
            reply.Result = SysError.E_InvalidIndex;
        else
        {
            Player.RemoveItem(item, request.Num);
            reply.Rewards = [.. Reward.Times([choice], request.Num)];
            Player.Grant(reply.Rewards);
            reply.Result = SysError.E_Ok;
        }
        return reply;
    }

    /// <summary>A stack that holds as many, with what is in it.</summary>
    private (Item Item, Gift Gift)? Find(int index, int num) =>
        State.Items.Find(item => item.Index == index) is { } item && num >= 1 && num <= item.Num && All.Find(gift => gift.IsIn(item)) is { } gift
            ? (item, gift)
            : null;

    /// <summary>What is drawn more than once comes as one.</summary>
    private IEnumerable<Reward> Draw(Gift gift, int times) => gift.OneOf.Count == 0
        ? []
        : Enumerable.Range(0, times).CountBy(_ => DrawOne(gift)).SelectMany(drawn => Reward.Times([drawn.Key], drawn.Value));

    private Reward DrawOne(Gift gift) => gift.OneOf[World.Random.Next(gift.OneOf.Count)];

    /// <summary>Another card of a kind begins when the first one ends.</summary>
    private void Extend(Gift card, int num)
    {
        var end = State.EndTimes.GetValueOrDefault(KeyOf(card));
        State.EndTimes[KeyOf(card)] = (end > World.Clock.Now ? end : World.Clock.Now).AddDays(card.Days * num);
        DeliverDaily();
    }

    private static string KeyOf(Gift card) => $"gift {NameOf(card)}";

    private static string NameOf(Gift gift) => gift.Item[0] is IReward item ? ItemTemplateSet.Instance.getItemTemplate(item.ItemType, item.ItemID).Name : "";
}
