/*
 * Carries the bag's traffic: listing items, selling and buying back, combining, using them and
 * opening gifts that offer a choice. Methods of Client put their arguments into a C2S message for
 * Send, and the private handlers turn the S2C replies into events. The bag itself arrives in
 * several replies to one request, so its subscribers must gather the parts until null comes, while
 * the other replies here are complete in themselves. No item is stored here; the lists go straight
 * to the subscribers.
 */
namespace ClientCore;

public sealed class C2S_GetBag : Inquiry
{
    public Item.Type ItemType;

    /// <summary>
    /// Item.Type goes through Enum32 but GameSystemType, further down, through Enum8. The call
    /// belongs to the layout and must suit the enum that the server expects at this place.
    /// </summary>
    public override void Sync(Wire w) => w.Enum32(ref ItemType);
}

public sealed class C2S_GetTempBag : Inquiry;

public sealed class C2S_SellItem : Request
{
    public int ItemIndex;
    public int ItemNum;

    public override void Sync(Wire w)
    {
        w.Int32(ref ItemIndex);
        w.Int32(ref ItemNum);
    }
}

public sealed class C2S_RepurchaseItem : Request
{
    public int Index;

    public override void Sync(Wire w) => w.Int32(ref Index);
}

public sealed class C2S_GetItemCombineInfo : Inquiry
{
    public int ItemIndex;

    public override void Sync(Wire w) => w.Int32(ref ItemIndex);
}

/// <summary>
/// Looks a recipe up from its product, which is not in the bag and has no item index; type and ID
/// together name it.
/// </summary>
public sealed class C2S_GetItemCombineInfoByDstItem : Inquiry
{
    public Item.Type ItemType;
    public int ItemID;

    public override void Sync(Wire w)
    {
        w.Enum32(ref ItemType);
        w.Int32(ref ItemID);
    }
}

public sealed class C2S_ItemCombine : Request
{
    public int CombineID;

    public override void Sync(Wire w) => w.Int32(ref CombineID);
}

public sealed class C2S_UseItem : Request
{
    public int ItemIndex;
    public int Num;

    public override void Sync(Wire w)
    {
        w.Int32(ref ItemIndex);
        w.Int32(ref Num);
    }
}

public sealed class C2S_GetSystemLoot : Inquiry
{
    public GameSystemType SystemType;

    public override void Sync(Wire w) => w.Enum8(ref SystemType);
}

/// <summary>
/// Names the gift by ItemID, whereas C2S_OpenSelectionGift takes an ItemIndex. Both are ints, so
/// the compiler won't object if one is passed for the other.
/// </summary>
public sealed class C2S_GetSelectionGiftInfo : Inquiry
{
    public int ItemID;

    public override void Sync(Wire w) => w.Int32(ref ItemID);
}

public sealed class C2S_OpenSelectionGift : Request
{
    public int ItemIndex;
    public int Num;
    public int SelectionIndex;

    public override void Sync(Wire w)
    {
        // Three ints without any mark of their own: this order alone decides which is the item,
        // the amount and the choice.
        w.Int32(ref ItemIndex);
        w.Int32(ref Num);
        w.Int32(ref SelectionIndex);
    }
}

/// <summary>A part of the bag. An empty part, which callers receive as null, ends it.</summary>
public sealed class S2C_GetBag : Reply
{
    /// <summary>Some of the items; an empty list once all have come.</summary>
    public List<Item> Items = [];

    /// <summary>
    /// Depends on Items, so it means something only after Sync; on a new message it is false. It
    /// has to use the same test as onGetBag, or the end that the client sees and the null that
    /// subscribers get would no longer fall on the same part.
    /// </summary>
    public override bool HasMore => Items.Count > 0;

    public override void Sync(Wire w) => w.List(Items, w.Count32(Items));
}

public sealed class S2C_GetTempBag : Reply
{
    public List<Item> Items = [];

    /// <summary>
    /// Unlike S2C_GetBag this is the whole list in one reply, so an empty one means that there are
    /// no items and reaches subscribers as an empty list, not as null.
    /// </summary>
    public override void Sync(Wire w) => w.List(Items, w.Count32(Items));
}

public sealed class S2C_SellItem : Reply
{
    public bool Ok;
    public int Gold;

    public override void Sync(Wire w)
    {
        w.Bool(ref Ok);
        // Gold is part of the message whether Ok is true or not, so it must be read in both cases.
        w.Int32(ref Gold);
    }
}

public sealed class S2C_RepurchaseItem : Reply
{
    public SysError Error = SysError.E_Unknown;

    public override void Sync(Wire w) => w.EnumS8(ref Error);
}

public sealed class S2C_GetItemCombineInfo : Reply
{
    public ItemCombine.Info Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

/// <summary>
/// The same layout as S2C_GetItemCombineInfo, but a separate type, so that each question has its
/// own handler and event.
/// </summary>
public sealed class S2C_GetItemCombineInfoByDstItem : Reply
{
    public ItemCombine.Info Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_ItemCombine : Reply
{
    public SysError Result = SysError.E_Unknown;
    public Reward? Reward;

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        // Reward is present only after E_Ok, so Result has to be synced first. For any other
        // result the field stays out of the layout, and subscribers must be ready for null.
        Reward.build(w, ref Reward, Result == SysError.E_Ok);
    }
}

public sealed class S2C_UseItem : Reply
{
    public Item.UseItemResult Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_GetSystemLoot : Reply
{
    public GameSystemType SystemType;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Enum8(ref SystemType);
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

public sealed class S2C_GetSelectionGiftInfo : Reply
{
    public int ItemIndex;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref ItemIndex);
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

public sealed class S2C_OpenSelectionGift : Reply
{
    public int ItemIndex;
    /// <summary>
    /// Until Sync has read the answer this is E_Unknown, not the enum's zero value.
    /// </summary>
    public SysError Result = SysError.E_Unknown;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref ItemIndex);
        w.EnumS8(ref Result);
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

public partial class Client
{
    public delegate void PGetBag(List<Item>? items);
    public delegate void PGetTempBag(List<Item> items);
    public delegate void PSellItem(bool ok, int gold);
    public delegate void PRepurchaseItem(SysError error);
    public delegate void PGetItemCombineInfo(ItemCombine.Info info);
    public delegate void PGetItemCombineInfoByDstItem(ItemCombine.Info info);
    public delegate void PItemCombine(SysError result, Reward? reward);
    public delegate void PUseItem(Item.UseItemResult result);
    public delegate void PGetSystemLoot(GameSystemType systemType, List<Reward> rewards);
    public delegate void PGetSelectionGiftInfo(int itemIndex, List<Reward> rewards);
    public delegate void POpenSelectionGift(int itemIndex, SysError result, List<Reward> rewards);

    public event PGetBag? OnGetBag;
    public event PGetTempBag? OnGetTempBag;
    public event PSellItem? OnSellItem;
    public event PRepurchaseItem? OnRepurchaseItem;
    public event PGetItemCombineInfo? OnGetItemCombineInfo;
    public event PGetItemCombineInfoByDstItem? OnGetItemCombineInfoByDstItem;
    public event PItemCombine? OnItemCombine;
    public event PUseItem? OnUseItem;
    public event PGetSystemLoot? OnGetSystemLoot;
    public event PGetSelectionGiftInfo? OnGetSelectionGiftInfo;
    public event POpenSelectionGift? OnOpenSelectionGift;

    /// <summary>
    /// The int is cast without a check for a named Item.Type. One call can raise OnGetBag several
    /// times.
    /// </summary>
    public bool getBag(int itemType) => Send(new C2S_GetBag { ItemType = (Item.Type)itemType });
    public bool getTempBag() => Send(new C2S_GetTempBag());
    public bool sellItem(int itemIndex, int itemNum) =>
        Send(new C2S_SellItem { ItemIndex = itemIndex, ItemNum = itemNum });
    public bool repurchaseItem(int index) => Send(new C2S_RepurchaseItem { Index = index });
    public bool getItemCombineInfo(int itemIndex) => Send(new C2S_GetItemCombineInfo { ItemIndex = itemIndex });
    public bool getItemCombineInfoByDstItem(int itemType, int itemID) =>
        Send(new C2S_GetItemCombineInfoByDstItem { ItemType = (Item.Type)itemType, ItemID = itemID });
    public bool itemCombine(int combineID) => Send(new C2S_ItemCombine { CombineID = combineID });
    public bool useItem(int itemIndex, int num) => Send(new C2S_UseItem { ItemIndex = itemIndex, Num = num });
    public bool getSystemLoot(int systemType) =>
        Send(new C2S_GetSystemLoot { SystemType = (GameSystemType)systemType });
    public bool getSelectionGiftInfo(int itemID) => Send(new C2S_GetSelectionGiftInfo { ItemID = itemID });
    public bool openSelectionGift(int itemIndex, int num, int selectionIndex) =>
        Send(new C2S_OpenSelectionGift { ItemIndex = itemIndex, Num = num, SelectionIndex = selectionIndex });

    /// <summary>
    /// Turns the closing empty part into null. If parts of 50, 20 and 0 items come, subscribers get
    /// a list of 50, a list of 20 and then null; an empty bag gives null alone.
    /// </summary>
    private void onGetBag(S2C_GetBag m) => Tell(OnGetBag, on => on(m.Items.Count == 0 ? null : m.Items));
    private void onGetTempBag(S2C_GetTempBag m) => Tell(OnGetTempBag, on => on(m.Items));
    private void onSellItem(S2C_SellItem m) => Tell(OnSellItem, on => on(m.Ok, m.Gold));
    private void onRepurchaseItem(S2C_RepurchaseItem m) => Tell(OnRepurchaseItem, on => on(m.Error));
    private void onGetItemCombineInfo(S2C_GetItemCombineInfo m) => Tell(OnGetItemCombineInfo, on => on(m.Info));
    private void onGetItemCombineInfoByDstItem(S2C_GetItemCombineInfoByDstItem m) =>
        Tell(OnGetItemCombineInfoByDstItem, on => on(m.Info));
    /// <summary>
    /// Reward is passed on as it is, null included, so subscribers should go by the result.
    /// </summary>
    private void onItemCombine(S2C_ItemCombine m) => Tell(OnItemCombine, on => on(m.Result, m.Reward));
    private void onUseItem(S2C_UseItem m) => Tell(OnUseItem, on => on(m.Result));
    private void onGetSystemLoot(S2C_GetSystemLoot m) => Tell(OnGetSystemLoot, on => on(m.SystemType, m.Rewards));
    private void onGetSelectionGiftInfo(S2C_GetSelectionGiftInfo m) =>
        Tell(OnGetSelectionGiftInfo, on => on(m.ItemIndex, m.Rewards));
    /// <summary>
    /// The reply repeats ItemIndex but neither the amount nor the choice, so a subscriber that
    /// needs those has to remember them from its call.
    /// </summary>
    private void onOpenSelectionGift(S2C_OpenSelectionGift m) =>
        Tell(OnOpenSelectionGift, on => on(m.ItemIndex, m.Result, m.Rewards));
}
