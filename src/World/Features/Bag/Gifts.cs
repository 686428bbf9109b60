/*
 * Opens stacks from the bag and grants what they hold. Open passes month cards on to MonthCards
 * and deals with gifts and chests itself, while Choose serves selection gifts, where the player
 * picks the reward. Both use Find to check the number and to pair the stack with its entry in the
 * gifts table, and remove the items before granting. Open announces the rewards in a pushed
 * message, Choose returns them in its reply.
 */
using ClientCore;
using static ClientCore.Item;

namespace World;

/// <summary>What is opened: gifts, and chests with and without a key.</summary>
public sealed class Gifts(Resident player) : Feature(player)
{
    /// <summary>So many covers the client turns over around the prize.</summary>
    private const int Covers = 6;

    private List<Gift> All => World.Content.Find<List<Gift>>("gifts") ?? [];

    private S2C_UseItem Open(C2S_UseItem request)
    {
        // Month cards are handled before Find, so they need no entry in the gifts table.
        if (State.Items.Find(item => item.Index == request.ItemIndex) is { ItemType: Item.Type.T_MonthCard } card)
            return new S2C_UseItem { Result = Player.Feature<MonthCards>().Use(card, request.Num) ? UseItemResult.UIR_Ok : UseItemResult.UIR_Failed };
        if (Find(request.ItemIndex, request.Num) is not var (item, gift) || item.ItemType == Item.Type.T_SelectionGift)
            return new S2C_UseItem { Result = UseItemResult.UIR_Failed };
        // A chest is locked if a key template with the chest's own ID exists; an ID of -1 means
        // there is none.
        var isLocked = item.ItemType == Item.Type.T_Lottery && ItemTemplateSet.Instance.getItemTemplate(Item.Type.T_LotteryKey, item.ID).ID != -1;
        if (isLocked && !Player.Spend(new IReward(AttributeType.AT_Item, Item.Type.T_LotteryKey, item.ID, request.Num)))
            return new S2C_UseItem { Result = UseItemResult.UIR_NoKey };
        // Keys were spent above, so a lack of them leaves the chests in the bag.
        Player.RemoveItem(item, request.Num);
        var rewards = Player.Grant([.. Reward.Times(gift.Holds, request.Num), .. Draw(gift, request.Num)]);
        if (isLocked)
            Player.Push(new S2C_NotifyLotteryRewards { RealRewards = rewards, FakeRewards = [.. Enumerable.Range(0, Covers).Select(_ => DrawOne(gift))] });
        else
            Player.Push(new S2C_NotifyGotRewards { Rewards = rewards });
        return new S2C_UseItem { Result = UseItemResult.UIR_Ok };
    }

    /// <summary>
    /// Looked up by item ID and not by place in the bag, so the player need not own the gift.
    /// Without an entry the list is empty.
    /// </summary>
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
            // One choice holds for the whole number: opening 3 gives the same reward three times.
            Player.RemoveItem(item, request.Num);
            reply.Rewards = Player.Grant(Reward.Times([choice], request.Num));
            reply.Result = SysError.E_Ok;
        }
        return reply;
    }

    /// <summary>A stack that holds as many, with what is in it.</summary>
    private (Item Item, Gift Gift)? Find(int index, int num) =>
        State.Items.Find(item => item.Index == index) is { } item && num >= 1 && num <= item.Num && All.Find(gift => gift.Item[0] is IReward own && own.IsOf(item)) is { } gift
            ? (item, gift)
            : null;

    /// <summary>What is drawn more than once comes as one.</summary>
    private IEnumerable<Reward> Draw(Gift gift, int times) => gift.OneOf.Count == 0
        ? []
        : Enumerable.Range(0, times).CountBy(_ => DrawOne(gift)).SelectMany(drawn => Reward.Times([drawn.Key], drawn.Value));

    /// <summary>
    /// Needs at least one entry in OneOf, because indexing an empty list throws.
    /// </summary>
    private Reward DrawOne(Gift gift) => gift.OneOf[World.Random.Next(gift.OneOf.Count)];
}
