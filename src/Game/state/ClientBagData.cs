/*
 * Keeps the player's bag in step with the server. UpdateAllItems empties it and asks for
 * everything, OnGetBag fills it anew, and notices then change single stacks. Add and Remove keep
 * mItems, the lists by kind and the shard recipes together, while UpdateOwned keeps the totals in
 * mItemOwned and in the NumOwned of the stacks. A notice that changes the bag sets mModified,
 * which FixedUpdate turns into one OnBagDataChanged; a full load raises the event at once.
 */
using ClientCore;
using Engine;
using static ClientCore.Item.Type;

namespace Game;

/// <summary>What the player has in the bag.</summary>
public sealed partial class ClientBagData
{
    private const int EquipmentsBeforeNotice = 19;
    private const int IronChest = 2001004;
    private const int GoldenChest = 8001004;

    private readonly Scope connection = new();
    private readonly ListLoad<Item> load = new(static () => new C2S_GetBag { ItemType = T_Unknown });
    private readonly List<Item> mItems = [];
    private readonly List<Item> mEquipList = [];
    private readonly List<Item> mHalidomList = [];
    private readonly List<Item> mMaterials = [];
    private readonly List<Item> mExperiences = [];
    private readonly List<Item> mFragmentList = [];
    private readonly List<Item> mJewels = [];
    /// <summary>
    /// Which lists besides mItems hold an item of a kind. Artifacts stand in two; a kind without an
    /// entry, such as T_Lottery, is found in mItems alone.
    /// </summary>
    private readonly Dictionary<Item.Type, List<Item>[]> listsByKind;
    private readonly Dictionary<(Item.Type Type, int ID), int> mItemOwned = [];
    private bool mModified;

    public ClientBagData()
    {
        listsByKind = new Dictionary<Item.Type, List<Item>[]>
        {
            [T_MainWeapon] = [mEquipList],
            [T_SubWeapon] = [mEquipList],
            [T_Armor] = [mEquipList],
            [T_Shoe] = [mEquipList],
            [T_Halidom] = [mEquipList, mHalidomList],
            [T_Material] = [mMaterials],
            [T_Experience] = [mExperiences],
            [T_Fragment] = [mFragmentList],
            [T_Jewel] = [mJewels],
            [T_JewelSpecial] = [mJewels],
        };
    }

    public delegate void PBagDataChanged();
    public delegate void PNotifyBagLottery(bool has);
    public delegate void PNotifyEquipRecycle(bool need);

    /// <summary>Raised when the bag has loaded, and for its changes at most once in a physics step.</summary>
    public event PBagDataChanged? OnBagDataChanged;

    /// <summary>Whether something can be opened or combined, told after a change of boxes, keys and gifts.</summary>
    public event PNotifyBagLottery? OnNotifyBagLottery;

    /// <summary>Whether there is so much equipment that some should be recycled, told after every change.</summary>
    public event PNotifyEquipRecycle? OnNotifyEquipRecycle;

    /// <summary>Weapons, armour and the like, and artifacts.</summary>
    public List<Item> equipList => mEquipList;

    public List<Item> halidomList => mHalidomList;
    public List<Item> materialList => mMaterials;

    /// <summary>The shards of heroes.</summary>
    public List<Item> fragmentList => mFragmentList;

    public List<Item> experiencesList => mExperiences;
    public List<Item> jewelsList => mJewels;

    /// <summary>The shards that equipment is made of.</summary>
    public static bool IsEquipFragment(Item.Type itemType, int itemID) => itemType == T_Material && itemID is >= 10000001 and <= 99999999;

    /// <summary>What artifacts are made of. The ids of whole ones are multiples of a thousand.</summary>
    public static bool IsHalidomFragment(Item.Type itemType, int itemID) => itemType == T_Halidom && !IsWholeHalidom(itemID) && itemID < 8000001;

    public void StartNetwork() => Listen(connection);

    public void StopNetwork() => connection.Dispose();

    public void ClearDataOnLogout()
    {
        load.Stop();
        // Otherwise the next FixedUpdate would still announce a change from before the logout.
        mModified = false;
        Clear();
    }

    /// <summary>Asks for the whole bag; <see cref="OnBagDataChanged"/> tells when it is there.</summary>
    public void UpdateAllItems()
    {
        Clear();
        load.Begin();
    }

    public List<Item> GetAllItems() => mItems;

    public bool IsAllDataUpdated() => !load.IsRunning;

    /// <summary>Adds to the number that the player has of an item in all stacks.</summary>
    /// <param name="updateItems">Whether the stacks learn of it.</param>
    public void UpdateOwned(Item.Type itemType, int itemID, int itemNum, bool updateItems)
    {
        // A negative number takes away: with 8 owned, −3 leaves 5. An item without an entry starts
        // from 0.
        var total = mItemOwned.GetValueOrDefault((itemType, itemID)) + itemNum;
        mItemOwned[(itemType, itemID)] = total;
        if (!updateItems)
            return;
        foreach (var item in mItems)
        {
            if (item.ItemType == itemType && item.ID == itemID)
                item.NumOwned = total;
        }
    }

    /// <summary>Whether there is something to open or to combine.</summary>
    public bool checkIfHasLotteryCanOpen() =>
        mItems.Exists(static i => i.CombineNeedNum >= 1 && i.ItemType is not (T_Halidom or T_Fragment) && i.NumOwned >= i.CombineNeedNum)
        || mItems.Exists(static i => i is { ItemType: T_Lottery, Quality: <= 3 or 5 })
        || HasBoxAndKey(IronChest) || HasBoxAndKey(GoldenChest);

    /// <summary>
    /// Counts entries, not what they hold, and leaves out the artifacts that share mEquipList: 19
    /// are still few enough, the twentieth brings the notice.
    /// </summary>
    public bool checkIfNeedShowEquipRecyNotice() => mEquipList.Count(static i => i.ItemType != T_Halidom) > EquipmentsBeforeNotice;

    internal void FixedUpdate()
    {
        if (!mModified)
            return;
        // Cleared before the event, so that a change which comes while listeners run is told in
        // the next step instead of being lost.
        mModified = false;
        OnBagDataChanged?.Invoke();
    }

    /// <summary>
    /// Unlike UpdateAllItems, leaves the present contents in place until OnGetBag has the answer
    /// and replaces them.
    /// </summary>
    internal void AskAnew() => load.Begin();

    internal static bool IsWholeHalidom(int itemID) => itemID % 1000 == 0;

    private bool HasBoxAndKey(int id) => GetItemInBag(T_Lottery, id) is not null && GetItemInBag(T_LotteryKey, id) is not null;

    /// <summary>
    /// Empties the lists in place, since the properties hand out these very objects and a holder
    /// would otherwise keep the old contents.
    /// </summary>
    private void Clear()
    {
        mItems.Clear();
        foreach (var lists in listsByKind.Values)
        {
            foreach (var list in lists)
                list.Clear();
        }

        mItemOwned.Clear();
        ForgetRecipes();
    }

    private void Add(Item item)
    {
        mItems.Add(item);
        foreach (var list in listsByKind.GetValueOrDefault(item.ItemType, []))
            list.Add(item);
        // The server is asked by the index of a stack, so this is done while one is at hand. Until
        // the answer, GetEquipFragmentCombineNumber gives −1 for a new shard.
        if (IsEquipFragment(item.ItemType, item.ID))
            GetEquipFragmentCombineInfo(item);
    }

    private void Remove(Item item)
    {
        mItems.Remove(item);
        foreach (var list in listsByKind.GetValueOrDefault(item.ItemType, []))
            list.Remove(item);
        // Comes after the removal, or the item would find itself. Other stacks of the same shard
        // still need the recipe; it goes with the last one.
        if (item.ItemType == T_Material && GetItemInBag(T_Material, item.ID) is null)
            mEquipFragmentConbineInfo.Remove(item.ID);
    }

    [Hears]
    private void OnGetBag(List<Item>? items)
    {
        if (load.Receive(items) is not { } all)
            return;

        // What notices told since the question is in the answer too.
        Clear();
        foreach (var item in all)
        {
            if (item.ItemType == T_Unknown)
                continue;
            Add(item);
            // The stacks are not told yet, as that would go through the whole bag for each item.
            // For stacks of 5 and 3 the loop below gives both 8.
            UpdateOwned(item.ItemType, item.ID, item.Num, false);
        }

        foreach (var item in mItems)
            item.NumOwned = mItemOwned[(item.ItemType, item.ID)];
        OnBagDataChanged?.Invoke();
    }

    /// <param name="info">Its number is what was added.</param>
    [Hears]
    private void OnNotifyAddItem(Item.ModifiedInfo info)
    {
        // A known stack changes by ItemNum; an unknown index makes a new stack, unless the number
        // is below 1.
        if (GetItemInBagByIndex(info.ItemIndex) is { } item)
        {
            Change(item, info.ItemNum);
        }
        else if (info.ItemNum >= 1)
        {
            var added = new Item(info.ItemType, info.ItemID, info.ItemNum, info.ItemIndex, info.Star, info.EnchantLevel, info.RefiningLevel,
                info.Experience, info.CombineNeedNum, info.CanCombine);
            if (info.Attributes.Count > 0)
                added.Attributes = info.Attributes;
            Add(added);
            // Comes after Add, so that the new stack is in mItems and gets its NumOwned with the
            // others.
            UpdateOwned(info.ItemType, info.ItemID, info.ItemNum, true);
        }

        mModified = true;
        AfterChange(info);
    }

    /// <param name="info">Its number is what the stack holds now.</param>
    [Hears]
    private void OnNotifyItemModified(Item.ModifiedInfo info)
    {
        if (GetItemInBagByIndex(info.ItemIndex) is { } item)
        {
            Refresh(item, info);
            // The notice tells the new count and Change wants the difference: 7 in the stack and 4
            // in the notice make −3.
            Change(item, info.ItemNum - item.Num);
            mModified = true;
        }
        else if (FindWorn(info.ItemIndex) is { } worn)
        {
            // Worn equipment is not counted in the bag, so its values change but no total does,
            // and mModified stays as it is.
            Refresh(worn, info);
        }

        AfterChange(info);
    }

    private static Item? FindWorn(int itemIndex) =>
        ClientData.CardsData.Cards.SelectMany(static c => c.Equipments.Values).Select(static e => e.item).FirstOrDefault(i => i?.Index == itemIndex);

    private static void Refresh(Item item, Item.ModifiedInfo info)
    {
        (item.EnchantLevel, item.RefiningLevel, item.Star) = (info.EnchantLevel, info.RefiningLevel, info.Star);
        (item.Experience, item.Attributes, item.CanCombine) = (info.Experience, info.Attributes, info.CanCombine);
        item.updateHalidomExperience();
    }

    private void Change(Item item, int by)
    {
        item.Num += by;
        // Matters for a stack that is removed below, which UpdateOwned no longer reaches. With
        // stacks of 5 and 3, a change of −5 to the first leaves 3 in the NumOwned of both.
        item.NumOwned += by;
        if (item.Num < 1)
            Remove(item);
        UpdateOwned(item.ItemType, item.ID, by, true);
    }

    /// <summary>
    /// Must run after the lists have changed, as both checks read them. A change of artifact shards
    /// makes the next GetMineProducts ask the server again.
    /// </summary>
    private void AfterChange(Item.ModifiedInfo info)
    {
        if (IsHalidomFragment(info.ItemType, info.ItemID))
            needUpdateMineProducts = true;
        if (info.ItemType is T_Lottery or T_LotteryKey or T_Gift)
            OnNotifyBagLottery?.Invoke(checkIfHasLotteryCanOpen());
        OnNotifyEquipRecycle?.Invoke(checkIfNeedShowEquipRecyNotice());
    }
}
