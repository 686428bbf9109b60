using ClientCore;
using static ClientCore.Item.Type;

namespace Game;

// What the server says of items. Each question is answered by an event, from what is kept where that is possible.
public sealed partial class ClientBagData
{
    private readonly Dictionary<int, EquipFragmentCombineData> mEquipFragmentConbineInfo = [];
    private readonly Dictionary<int, ItemCombine.Info> mMineProductsConbineInfo = [];
    private readonly Dictionary<int, List<Reward>> mExchangeItemInfo = [];
    private List<ItemTemplate> mMineProducts = [];
    private bool needUpdateMineProducts = true;

    public delegate void PItemFragmentDataChanged(ItemCombine.Info info);
    public delegate void PMineProductsDataChanged(List<ItemTemplate> items);
    public delegate void PGetItemExchangeInfo(Item.Type itemType, int itemID, List<Reward> rewards);

    /// <summary>What the shards of a piece of equipment make.</summary>
    public event PItemFragmentDataChanged? OnEquipFragmentDataChanged;

    public event PMineProductsDataChanged? OnGetMineProducts;

    /// <summary>What an artifact is made of.</summary>
    public event PItemFragmentDataChanged? OnGetMineProductsCombineInfoByDstItem;

    /// <summary>What a hero's shard can be exchanged for.</summary>
    public event PGetItemExchangeInfo? OnGetItemExchange;

    /// <summary>By the id of the shard.</summary>
    public Dictionary<int, EquipFragmentCombineData> EquipFragmentConbineInfo => mEquipFragmentConbineInfo;

    public void GetEquipFragmentCombineInfo(Item item)
    {
        if (mEquipFragmentConbineInfo.GetValueOrDefault(item.ID) is { isNewestData: true } known)
            OnEquipFragmentDataChanged?.Invoke(known.combineInfo);
        else
            GameUpdate.Instance.Client?.getItemCombineInfo(item.Index);
    }

    /// <summary>How many shards a piece of equipment needs; −1 where that is not known yet.</summary>
    public int GetEquipFragmentCombineNumber(int ID) => mEquipFragmentConbineInfo.GetValueOrDefault(ID)?.combineInfo.Materials[0].ItemNum ?? -1;

    /// <summary>Recipes may have changed: the next one who asks gets them anew.</summary>
    public void EquipFragmentConbineInfoChanged()
    {
        foreach (var known in mEquipFragmentConbineInfo.Values)
            known.isNewestData = false;
    }

    public void GetMineProducts()
    {
        if (needUpdateMineProducts)
        {
            mMineProducts = [];
            mMineProductsConbineInfo.Clear();
            GameUpdate.Instance.Client?.getMineProducts();
        }
        else
        {
            OnGetMineProducts?.Invoke(mMineProducts);
        }
    }

    /// <summary>Only artifacts are made in this way.</summary>
    public void GetMineProductsCombineInfoByDstItem(Item.Type type, int ID)
    {
        if (type != T_Halidom)
            return;
        if (mMineProductsConbineInfo.TryGetValue(ID, out var known))
            OnGetMineProductsCombineInfoByDstItem?.Invoke(known);
        else
            GameUpdate.Instance.Client?.getItemCombineInfoByDstItem((int)T_Halidom, ID);
    }

    /// <summary>Only the shards of heroes can be exchanged.</summary>
    public void GetItemExchangeInfo(Item.Type itemType, int itemID)
    {
        if (itemType != T_Fragment)
            return;
        if (mExchangeItemInfo.TryGetValue(itemID, out var known))
            OnGetItemExchange?.Invoke(T_Fragment, itemID, known);
        else
            GameUpdate.Instance.Client?.getItemExchangeInfo((int)T_Fragment, itemID);
    }

    private void ForgetRecipes()
    {
        mEquipFragmentConbineInfo.Clear();
        mMineProductsConbineInfo.Clear();
        mExchangeItemInfo.Clear();
        mMineProducts = [];
        needUpdateMineProducts = true;
    }

    [Hears]
    private void OnGetItemCombineInfo(ItemCombine.Info combineInfo)
    {
        if (combineInfo.Materials is not [var fragment, ..] || !IsEquipFragment(fragment.ItemType, fragment.ItemID))
            return;
        mEquipFragmentConbineInfo[fragment.ItemID] = new EquipFragmentCombineData(combineInfo, true);
        OnEquipFragmentDataChanged?.Invoke(combineInfo);
    }

    [Hears]
    private void onGetMineProducts(List<ItemTemplate> items)
    {
        (mMineProducts, needUpdateMineProducts) = (items, false);
        OnGetMineProducts?.Invoke(items);
    }

    [Hears]
    private void onGetItemCombineInfoByDstItem(ItemCombine.Info item)
    {
        if (item.DstItemType != T_Halidom)
            return;
        mMineProductsConbineInfo[item.DstItemID] = item;
        OnGetMineProductsCombineInfoByDstItem?.Invoke(item);
    }

    [Hears]
    private void onGetItemExchangeInfo(Item.Type itemType, int itemID, List<Reward> rewards)
    {
        if (itemType != T_Fragment)
            return;
        mExchangeItemInfo[itemID] = rewards;
        OnGetItemExchange?.Invoke(T_Fragment, itemID, rewards);
    }
}
