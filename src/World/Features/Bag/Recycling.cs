/*
 * Turns unwanted things into rewards in three ways: taking untouched equipment apart, resetting
 * grown equipment or artifacts for gems, and trading shards. Each has a Describe that previews the
 * result with the same helper that the action uses, PartsOf, SpentOn or WorthOf, so preview and
 * payout agree. Both resets share one private Reset, and SpentOn asks Forge or Artifacts what the
 * item has taken. The actions check first, then take, and grant last.
 */
using ClientCore;
using static ClientCore.SystemOnOffManager;

namespace World;

/// <summary>Things that nobody needs become others, and what was spent on equipment and artifacts comes back.</summary>
public sealed class Recycling(Resident player) : Feature(player)
{
    private RecyclingRules Rules => World.Content.Get<RecyclingRules>("recycling");

    private Unlocks Unlocks => World.Content.Get<Unlocks>("unlocks");

    /// <summary>
    /// Distinct keeps an index that is sent twice from counting twice. Pieces that are missing or
    /// have grown are left out without an error.
    /// </summary>
    private S2C_GetEquipDeconstructInfo Describe(C2S_GetEquipDeconstructInfo request) =>
        new() { Rewards = Reward.Sum(request.Indices.Distinct().Select(FindInBag).OfType<Item>().Where(static piece => piece.IsUntouched).SelectMany(PartsOf)) };

    private S2C_EquipDeconstruct TakeApart(C2S_EquipDeconstruct request)
    {
        S2C_EquipDeconstruct reply = new() { ItemIndex = request.ItemIndex };
        if (FindInBag(request.ItemIndex) is not { } piece)
            reply.Result = SysError.E_NoEnoughNum;
        else if (!piece.IsUntouched)
            reply.Result = SysError.E_Cannot;
        else
        {
            // Takes a single piece, which matches the one set of parts granted for it.
            Player.RemoveItem(piece, 1);
            (reply.Result, reply.Rewards) = (SysError.E_Ok, Player.Grant(PartsOf(piece)));
        }
        return reply;
    }

    private S2C_GetEquipResetInfo Describe(C2S_GetEquipResetInfo request) => new() { ItemIndex = request.ItemIndex, Rewards = SpentOn(FindPiece(request.ItemIndex)) };

    private S2C_EquipReset Reset(C2S_EquipReset request)
    {
        var (result, rewards) = Reset(FindPiece(request.ItemIndex), ESystemOnOffType.SOFT_EquipReset, SystemPriceType.SPT_EquipReset);
        return new S2C_EquipReset { ItemIndex = request.ItemIndex, Result = result, Rewards = rewards };
    }

    private S2C_GetHalidomResetInfo Describe(C2S_GetHalidomResetInfo request) => new() { ItemIndex = request.ItemIndex, Rewards = SpentOn(FindArtifact(request.ItemIndex)) };

    private S2C_HalidomReset Reset(C2S_HalidomReset request)
    {
        var (result, rewards) = Reset(FindArtifact(request.ItemIndex), ESystemOnOffType.SOFT_HalidomReset, SystemPriceType.SPT_HalidomReset);
        return new S2C_HalidomReset { ItemIndex = request.ItemIndex, Result = result, Rewards = rewards };
    }

    /// <summary>For one shard.</summary>
    private S2C_GetItemExchangeInfo Describe(C2S_GetItemExchangeInfo request) =>
        new() { ItemType = request.ItemType, ItemID = request.ItemID, Rewards = WorthOf(request.ItemType, request.ItemID) ?? [] };

    private S2C_ItemExchange Trade(C2S_ItemExchange request)
    {
        if (!Player.HasOpened(ESystemOnOffType.SOFT_CardFragmentRecycle))
            return new S2C_ItemExchange { Result = SysError.E_NoEnoughLevel };
        // An entry without a worth refuses the whole trade before anything is paid, and the payout
        // below relies on that.
        if (request.Items.Count == 0 || request.Items.Exists(entry => entry.Num < 1 || WorthOf(entry.ItemType, entry.ItemID) is null))
            return new S2C_ItemExchange { Result = SysError.E_InvalidItem };
        var shards = request.Items.ConvertAll(static entry => new IReward(AttributeType.AT_Item, entry.ItemType, entry.ItemID, entry.Num));
        // Nobody has so many that they couldn't be counted together.
        var result = shards.Exists(shard => shard.ItemNum > Player.Has(shard)) ? SysError.E_NoEnoughMaterial : Player.Pay(Reward.Sum(shards));
        // Entries for the same shard were summed for Pay: two of 6 from a stack of 10 each pass
        // the check alone, but are charged as 12.
        if (result != SysError.E_Ok)
            return new S2C_ItemExchange { Result = result };
        // WorthOf can't be null here, since each entry was checked above. Worth is for one shard,
        // so it is multiplied by the number: 3 shards worth 5 each bring 15.
        var worth = Reward.Sum(shards.SelectMany(shard => Reward.Times(WorthOf(shard.ItemType, shard.ItemID)!, shard.ItemNum)));
        return new S2C_ItemExchange { Result = SysError.E_Ok, Rewards = Player.Grant(worth) };
    }

    /// <summary>
    /// Sets an item back to its template for gems and returns what it took. A refusal at any check
    /// leaves the item as it was, with an empty reward list.
    /// </summary>
    private (SysError Result, List<Reward> Rewards) Reset(Item? item, ESystemOnOffType system, SystemPriceType price)
    {
        if (item is null)
            return (SysError.E_NoEnoughNum, []);
        if (!Player.HasOpened(system))
            return (SysError.E_NoEnoughLevel, []);
        // Has to be reckoned before the levels are set back, as it is derived from them. An item
        // that has taken nothing is refused here, before any gems are paid.
        if (SpentOn(item) is not { Count: > 0 } spent)
            return (SysError.E_Cannot, []);
        // A price that is missing from the table counts as 0.
        if (Player.Pay(AttributeType.AT_Gems, Unlocks.Prices.GetValueOrDefault(price)) is var result and not SysError.E_Ok)
            return (result, []);
        Player.Grow(item, () =>
        {
            (item.EnchantLevel, item.RefiningLevel, item.Star, item.Experience) = (item.Template.EnchantLevel, item.Template.RefiningLevel, item.Template.Star, 0);
            // A copy, so that later changes to the item's attributes don't reach the template that
            // other items share.
            item.Attributes = new(item.Template.Attributes);
            item.updateHalidomExperience();
        });
        return (SysError.E_Ok, Player.Grant(spent));
    }

    /// <summary>
    /// Sum merges equal rewards into one list; a missing item gives an empty one, which the
    /// previews send as it is.
    /// </summary>
    private List<Reward> SpentOn(Item? item) => item switch
    {
        null => [],
        { ItemType: Item.Type.T_Halidom } => Reward.Sum(Player.Feature<Artifacts>().SpentOn(item)),
        _ => Reward.Sum(Player.Feature<Forge>().SpentOn(item))
    };

    private List<Reward> PartsOf(Item piece) => Rules.Pieces.GetValueOrDefault(piece.Quality) ?? [];

    /// <summary>
    /// Null means that it can't be traded: it is no shard, has no template (ID -1), or its quality
    /// has no entry in the rules.
    /// </summary>
    private List<Reward>? WorthOf(Item.Type type, int id) => type == Item.Type.T_Fragment && ItemTemplateSet.Instance.getItemTemplate(type, id) is { ID: not -1 } shard
        ? Rules.Shards.GetValueOrDefault(shard.Quality)
        : null;

    /// <summary>
    /// Searches State.Items alone, whereas FindPiece goes through Player.FindItem, so taking apart
    /// and resetting don't share a lookup.
    /// </summary>
    private Item? FindInBag(int index) => State.Items.Find(item => item.Index == index && item.ItemType <= Item.Type.T_Shoe);

    private Item? FindPiece(int index) => Player.FindItem(index) is { Item: { ItemType: <= Item.Type.T_Shoe } piece } ? piece : null;

    private Item? FindArtifact(int index) => Player.FindItem(index) is { Item: { ItemType: Item.Type.T_Halidom } artifact } ? artifact : null;
}
