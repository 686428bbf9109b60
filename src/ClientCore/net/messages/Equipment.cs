/*
 * Covers the equipment exchanges: wearing and removing items, enchanting, refining, raising stars,
 * resetting and deconstructing them, and looking up loot and card relations. A public Client
 * method fills a C2S message and gives it to Send; the S2C reply reaches a private handler, which
 * spreads its fields as arguments to the matching event through Tell. Nothing here links a reply
 * to the call that caused it, so subscribers rely on the fields the reply repeats. The order and
 * widths used in each Sync are the wire format and must stay in step with the server.
 */
namespace ClientCore;

public sealed class C2S_EquipItem : Request
{
    public int ItemIndex;
    public int CardIndex;
    public int Position;

    public override void Sync(Wire w)
    {
        w.Int32(ref ItemIndex);
        w.Int32(ref CardIndex);
        // Position is an int in memory but travels as one byte, so only values that fit a byte can
        // be carried.
        w.Byte(ref Position);
    }
}

/// <summary>
/// Carries no item index: the card and the position together name the slot to empty.
/// </summary>
public sealed class C2S_UnequipItem : Request
{
    public int CardIndex;
    public int Position;

    public override void Sync(Wire w)
    {
        w.Int32(ref CardIndex);
        w.Byte(ref Position);
    }
}

/// <summary>
/// Lookups derive from Inquiry, while operations that change equipment, such as C2S_EquipEnchant,
/// derive from Request. Choose the base by that effect when adding a message.
/// </summary>
public sealed class C2S_GetEquipEnchantInfo : Inquiry
{
    public int ItemIndex;

    public override void Sync(Wire w) => w.Int32(ref ItemIndex);
}

public sealed class C2S_EquipEnchant : Request
{
    public int ItemIndex;
    public bool OneClick;

    public override void Sync(Wire w)
    {
        w.Int32(ref ItemIndex);
        w.Bool(ref OneClick);
    }
}

public sealed class C2S_GetEquipRefiningInfo : Inquiry
{
    public int ItemIndex;

    public override void Sync(Wire w) => w.Int32(ref ItemIndex);
}

public sealed class C2S_EquipRefining : Request
{
    public int ItemIndex;
    /// <summary>
    /// Type and ID together say which kind of item is offered and ExpItemNum says how many;
    /// ItemIndex above names the equipment being refined instead.
    /// </summary>
    public Item.Type ExpItemType;
    public int ExpItemID;
    public int ExpItemNum;

    public override void Sync(Wire w)
    {
        w.Int32(ref ItemIndex);
        // The item type takes 32 bits here, unlike the 8-bit enums of other messages, so switching
        // to Enum8 would move the ID and number that follow.
        w.Enum32(ref ExpItemType);
        w.Int32(ref ExpItemID);
        w.Int32(ref ExpItemNum);
    }
}

public sealed class C2S_GetEquipUpgradeStarInfo : Inquiry
{
    public int ItemIndex;

    public override void Sync(Wire w) => w.Int32(ref ItemIndex);
}

public sealed class C2S_EquipUpgradeStar : Request
{
    public int ItemIndex;

    public override void Sync(Wire w) => w.Int32(ref ItemIndex);
}

public sealed class C2S_GetEquipMasterInfo : Inquiry
{
    public int CardIndex;

    public override void Sync(Wire w) => w.Int32(ref CardIndex);
}

public sealed class C2S_EquipReset : Request
{
    public int ItemIndex;

    public override void Sync(Wire w) => w.Int32(ref ItemIndex);
}

public sealed class C2S_EquipDeconstruct : Request
{
    public int ItemIndex;

    public override void Sync(Wire w) => w.Int32(ref ItemIndex);
}

/// <summary>
/// Asks by CardID, but S2C_GetEquipRelations answers with a CardIndex. Do not compare the two
/// numbers as if they were the same key.
/// </summary>
public sealed class C2S_GetEquipRelations : Inquiry
{
    public int CardID;

    public override void Sync(Wire w) => w.Int32(ref CardID);
}

public sealed class C2S_AtlasLoot : Inquiry
{
    /// <summary>Stands for a piece of special equipment, which is no item.</summary>
    public const Item.Type SpecialEquipment = (Item.Type)(-32);

    /// <summary>
    /// Holds either a real item type or the SpecialEquipment marker, which decides how ItemID is to
    /// be understood.
    /// </summary>
    public Item.Type ItemType;
    public int ItemID;

    public override void Sync(Wire w)
    {
        // The type must come before the ID and needs a width that can hold a negative number,
        // because SpecialEquipment is -32.
        w.Enum32(ref ItemType);
        w.Int32(ref ItemID);
    }
}

/// <summary>
/// As with C2S_GetEquipRelations, the question names a CardID and the reply a CardIndex.
/// </summary>
public sealed class C2S_GetCardRelation : Inquiry
{
    public int CardID;

    public override void Sync(Wire w) => w.Int32(ref CardID);
}

public sealed class C2S_GetEquipDeconstructInfo : Inquiry
{
    public List<int> Indices = [];

    /// <summary>
    /// Count32 is an argument, so it runs before List does its work: the count goes first, then
    /// that many indices. Indices 4 and 9 give count 2, then 4, then 9.
    /// </summary>
    public override void Sync(Wire w) => w.List(Indices, w.Count32(Indices));
}

public sealed class C2S_GetEquipResetInfo : Inquiry
{
    public int ItemIndex;

    public override void Sync(Wire w) => w.Int32(ref ItemIndex);
}

/// <summary>
/// Repeats neither the item nor the slot, so a subscriber that needs them must remember what it
/// asked for.
/// </summary>
public sealed class S2C_EquipItem : Reply
{
    /// <summary>
    /// E_Unknown marks a reply that Sync has not filled yet; the other SysError results below start
    /// the same way.
    /// </summary>
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w) => w.EnumS8(ref Result);
}

public sealed class S2C_UnequipItem : Reply
{
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w) => w.EnumS8(ref Result);
}

public sealed class S2C_GetEquipEnchantInfo : Reply
{
    /// <summary>
    /// Starts as an empty object rather than null, and goes to Record by ref, so Sync may put
    /// another object in its place.
    /// </summary>
    public EquipSystem.EnchantInfo Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_EquipEnchant : Reply
{
    public int ItemIndex;
    public SysError Result = SysError.E_Unknown;
    /// <summary>
    /// The two dictionaries hold attribute values before and after the operation, keyed by
    /// attribute. They are counted separately, so their sizes may differ and a key found in one
    /// need not be in the other.
    /// </summary>
    public Dictionary<MagicAttribute, int> OldAttributes = [];
    public Dictionary<MagicAttribute, int> NewAttributes = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref ItemIndex);
        w.EnumS8(ref Result);
        // Both counts precede both sets of pairs. With three old and two new attributes the order
        // is 3, 2, three old pairs, two new pairs; handling one dictionary completely before
        // counting the other would break this layout.
        var oldAttributes = w.Count32(OldAttributes);
        var newAttributes = w.Count32(NewAttributes);
        w.buildAttributes(OldAttributes, oldAttributes);
        w.buildAttributes(NewAttributes, newAttributes);
    }
}

public sealed class S2C_GetEquipRefiningInfo : Reply
{
    public EquipSystem.RefiningInfo Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_EquipRefining : Reply
{
    public int ItemIndex;
    public SysError Result = SysError.E_Unknown;
    /// <summary>
    /// Sent between the result and the attribute counts, a place that the enchanting reply does not
    /// have, so the two Sync methods are not interchangeable.
    /// </summary>
    public bool Levelup;
    public Dictionary<MagicAttribute, int> OldAttributes = [];
    public Dictionary<MagicAttribute, int> NewAttributes = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref ItemIndex);
        w.EnumS8(ref Result);
        w.Bool(ref Levelup);
        // Same layout as the enchanting reply from here on: old count, new count, old pairs, new
        // pairs.
        var oldAttributes = w.Count32(OldAttributes);
        var newAttributes = w.Count32(NewAttributes);
        w.buildAttributes(OldAttributes, oldAttributes);
        w.buildAttributes(NewAttributes, newAttributes);
    }
}

public sealed class S2C_GetEquipUpgradeStarInfo : Reply
{
    public EquipSystem.UpgradeStarInfo Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_EquipUpgradeStar : Reply
{
    public int ItemIndex;
    public SysError Result = SysError.E_Unknown;
    /// <summary>
    /// Travels after the result and ahead of the attribute counts; it is passed on unchanged,
    /// whatever the result says.
    /// </summary>
    public int SkillID;
    public Dictionary<MagicAttribute, int> OldAttributes = [];
    public Dictionary<MagicAttribute, int> NewAttributes = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref ItemIndex);
        w.EnumS8(ref Result);
        w.Int32(ref SkillID);
        // The counts are taken together before either dictionary is handled, and each local must
        // go back to its own dictionary, since swapping them would still compile.
        var oldAttributes = w.Count32(OldAttributes);
        var newAttributes = w.Count32(NewAttributes);
        w.buildAttributes(OldAttributes, oldAttributes);
        w.buildAttributes(NewAttributes, newAttributes);
    }
}

public sealed class S2C_GetEquipMasterInfo : Reply
{
    public int CardIndex;
    public List<EquipSystem.MasterInfo> Infos = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref CardIndex);
        // The count is 8 bits wide, so one reply can describe at most 255 entries.
        w.List(Infos, w.Count8(Infos));
    }
}

public sealed class S2C_EquipReset : Reply
{
    public int ItemIndex;
    public SysError Result = SysError.E_Unknown;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref ItemIndex);
        w.EnumS8(ref Result);
        // Reward elements go through Reward.build instead of the plain List call used for other
        // element types. Use the same builder wherever rewards are listed, so that their layout
        // stays the same.
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

public sealed class S2C_EquipDeconstruct : Reply
{
    public int ItemIndex;
    public SysError Result = SysError.E_Unknown;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref ItemIndex);
        w.EnumS8(ref Result);
        // Laid out exactly as in S2C_EquipReset, but the message stays a separate type so that it
        // reaches its own handler and event.
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

public sealed class S2C_GetEquipRelations : Reply
{
    public int CardIndex;
    public List<EquipSystem.RelationInfo> Relations = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref CardIndex);
        // Relations use an 8-bit count here, while the similar list in S2C_GetCardRelation uses 32
        // bits. The width belongs to each message and cannot be copied from one to the other.
        w.List(Relations, w.Count8(Relations));
    }
}

public sealed class S2C_AtlasLoot : Reply
{
    public Item.AtlasLoot Loot = new();

    public override void Sync(Wire w) => w.Record(ref Loot);
}

public sealed class S2C_GetCardRelation : Reply
{
    public int CardIndex;
    public List<CardRelation> Relation = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref CardIndex);
        // A 32-bit count comes first, then the relations; an empty list is just the count 0.
        w.List(Relation, w.Count32(Relation));
    }
}

/// <summary>
/// None of the requests here asks for this message, so subscribers must be ready for it at any time
/// and not only after a call of their own.
/// </summary>
public sealed class S2C_NotifyRelationChanged : Reply
{
    public List<string> RelationNames = [];

    /// <summary>
    /// Plain strings need a function for each element, here one that gives each name its own 32-bit
    /// length. The ref parameter lets Text32 replace the string in the list's slot, and static
    /// keeps the lambda from capturing the outer w, so it uses the one it is handed.
    /// </summary>
    public override void Sync(Wire w) =>
        w.List(RelationNames, w.Count8(RelationNames), static (w, ref name) => w.Text32(ref name));
}

/// <summary>
/// Gives one reward list for the whole set of indices asked about, without saying which item yields
/// which reward.
/// </summary>
public sealed class S2C_GetEquipDeconstructInfo : Reply
{
    public List<Reward> Rewards = [];

    public override void Sync(Wire w) => w.List(Rewards, w.Count32(Rewards), Reward.build);
}

/// <summary>
/// Previews a reset: it has the ItemIndex and rewards of S2C_EquipReset but no result code, as
/// nothing has been carried out.
/// </summary>
public sealed class S2C_GetEquipResetInfo : Reply
{
    public int ItemIndex;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref ItemIndex);
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

public partial class Client
{
    public delegate void PEquipItem(SysError result);
    public delegate void PUnequipItem(SysError result);
    public delegate void PGetEquipEnchantInfo(EquipSystem.EnchantInfo info);
    /// <summary>
    /// oldAttributes and newAttributes share one type, so a subscriber that swaps them still
    /// compiles and shows the change backwards.
    /// </summary>
    public delegate void PEquipEnchant(int itemIndex, SysError result, Dictionary<MagicAttribute, int> oldAttributes,
        Dictionary<MagicAttribute, int> newAttributes);
    public delegate void PGetEquipRefiningInfo(EquipSystem.RefiningInfo info);
    public delegate void PEquipRefining(int itemIndex, SysError result, bool levelup,
        Dictionary<MagicAttribute, int> oldAttributes, Dictionary<MagicAttribute, int> newAttributes);
    public delegate void PGetEquipUpgradeStarInfo(EquipSystem.UpgradeStarInfo info);
    public delegate void PEquipUpgradeStar(int itemIndex, SysError result, int skillID,
        Dictionary<MagicAttribute, int> oldAttributes, Dictionary<MagicAttribute, int> newAttributes);
    public delegate void PGetEquipMasterInfo(int cardIndex, List<EquipSystem.MasterInfo> infos);
    public delegate void PEquipReset(int itemIndex, SysError result, List<Reward> rewards);
    public delegate void PEquipDeconstruct(int itemIndex, SysError result, List<Reward> rewards);
    public delegate void PGetEquipRelations(int cardIndex, List<EquipSystem.RelationInfo> relations);
    public delegate void PAtlasLoot(Item.AtlasLoot loot);
    public delegate void PGetCardRelation(int cardIndex, List<CardRelation> relation);
    public delegate void PNotifyRelationChanged(List<string> relationNames);
    public delegate void PGetEquipDeconstructInfo(List<Reward> rewards);
    public delegate void PGetEquipResetInfo(int itemIndex, List<Reward> rewards);

    /// <summary>
    /// An event is null while it has no subscribers; the handlers below pass it to Tell in that
    /// state too, rather than invoking it themselves.
    /// </summary>
    public event PEquipItem? OnEquipItem;
    public event PUnequipItem? OnUnequipItem;
    public event PGetEquipEnchantInfo? OnGetEquipEnchantInfo;
    public event PEquipEnchant? OnEquipEnchant;
    public event PGetEquipRefiningInfo? OnGetEquipRefiningInfo;
    public event PEquipRefining? OnEquipRefining;
    public event PGetEquipUpgradeStarInfo? OnGetEquipUpgradeStarInfo;
    public event PEquipUpgradeStar? OnEquipUpgradeStar;
    public event PGetEquipMasterInfo? OnGetEquipMasterInfo;
    public event PEquipReset? OnEquipReset;
    public event PEquipDeconstruct? OnEquipDeconstruct;
    public event PGetEquipRelations? OnGetEquipRelations;
    public event PAtlasLoot? OnAtlasLoot;
    public event PGetCardRelation? OnGetCardRelation;
    public event PNotifyRelationChanged? OnNotifyRelationChanged;
    public event PGetEquipDeconstructInfo? OnGetEquipDeconstructInfo;
    public event PGetEquipResetInfo? OnGetEquipResetInfo;

    /// <summary>
    /// The returned bool comes from Send and says nothing about the server's decision, which
    /// arrives as the result in OnEquipItem.
    /// </summary>
    public bool equipItem(int itemIndex, int cardIndex, int position) =>
        Send(new C2S_EquipItem { ItemIndex = itemIndex, CardIndex = cardIndex, Position = position });
    public bool unequipItem(int cardIndex, int position) =>
        Send(new C2S_UnequipItem { CardIndex = cardIndex, Position = position });
    public bool getEquipEnchantInfo(int itemIndex) => Send(new C2S_GetEquipEnchantInfo { ItemIndex = itemIndex });
    public bool equipEnchant(int itemIndex, bool oneClick) =>
        Send(new C2S_EquipEnchant { ItemIndex = itemIndex, OneClick = oneClick });
    public bool getEquipRefiningInfo(int itemIndex) => Send(new C2S_GetEquipRefiningInfo { ItemIndex = itemIndex });
    /// <summary>
    /// Takes the item type as a plain int and casts it unchecked, whereas atlasLoot takes the enum
    /// itself. A number that names no type is put into the message as it is.
    /// </summary>
    public bool equipRefining(int itemIndex, int expItemType, int expItemID, int expItemNum) =>
        Send(new C2S_EquipRefining
        {
            ItemIndex = itemIndex,
            ExpItemType = (Item.Type)expItemType,
            ExpItemID = expItemID,
            ExpItemNum = expItemNum
        });
    public bool getEquipUpgradeStarInfo(int itemIndex) =>
        Send(new C2S_GetEquipUpgradeStarInfo { ItemIndex = itemIndex });
    public bool equipUpgradeStar(int itemIndex) => Send(new C2S_EquipUpgradeStar { ItemIndex = itemIndex });
    public bool getEquipMasterInfo(int cardIndex) => Send(new C2S_GetEquipMasterInfo { CardIndex = cardIndex });
    public bool equipReset(int itemIndex) => Send(new C2S_EquipReset { ItemIndex = itemIndex });
    public bool equipDeconstruct(int itemIndex) => Send(new C2S_EquipDeconstruct { ItemIndex = itemIndex });
    public bool getEquipRelations(int cardID) => Send(new C2S_GetEquipRelations { CardID = cardID });
    public bool atlasLoot(Item.Type itemType, int itemID) =>
        Send(new C2S_AtlasLoot { ItemType = itemType, ItemID = itemID });
    /// <summary>
    /// Reuses atlasLoot with the marker as the type: an itemID of 7 is sent as type -32, ID 7, and
    /// the answer comes through OnAtlasLoot like any other.
    /// </summary>
    public bool atlasLootSpecialEquip(int itemID) => atlasLoot(C2S_AtlasLoot.SpecialEquipment, itemID);
    public bool getCardRelation(int cardID) => Send(new C2S_GetCardRelation { CardID = cardID });
    /// <summary>
    /// Takes several indices, while equipDeconstruct handles one item per call. The message refers
    /// to the caller's list, so leave that list unchanged while the message is in use.
    /// </summary>
    public bool getEquipDeconstructInfo(List<int> indices) =>
        Send(new C2S_GetEquipDeconstructInfo { Indices = indices });
    public bool getEquipResetInfo(int itemIndex) => Send(new C2S_GetEquipResetInfo { ItemIndex = itemIndex });

    private void onEquipItem(S2C_EquipItem m) => Tell(OnEquipItem, on => on(m.Result));
    private void onUnequipItem(S2C_UnequipItem m) => Tell(OnUnequipItem, on => on(m.Result));
    private void onGetEquipEnchantInfo(S2C_GetEquipEnchantInfo m) => Tell(OnGetEquipEnchantInfo, on => on(m.Info));
    /// <summary>
    /// Arguments are matched by position, so their order must follow the delegate; a slip between
    /// the two dictionaries would not be caught by the compiler.
    /// </summary>
    private void onEquipEnchant(S2C_EquipEnchant m) =>
        Tell(OnEquipEnchant, on => on(m.ItemIndex, m.Result, m.OldAttributes, m.NewAttributes));
    private void onGetEquipRefiningInfo(S2C_GetEquipRefiningInfo m) => Tell(OnGetEquipRefiningInfo, on => on(m.Info));
    private void onEquipRefining(S2C_EquipRefining m) =>
        Tell(OnEquipRefining, on => on(m.ItemIndex, m.Result, m.Levelup, m.OldAttributes, m.NewAttributes));
    private void onGetEquipUpgradeStarInfo(S2C_GetEquipUpgradeStarInfo m) => Tell(OnGetEquipUpgradeStarInfo, on => on(m.Info));
    private void onEquipUpgradeStar(S2C_EquipUpgradeStar m) =>
        Tell(OnEquipUpgradeStar, on => on(m.ItemIndex, m.Result, m.SkillID, m.OldAttributes, m.NewAttributes));
    private void onGetEquipMasterInfo(S2C_GetEquipMasterInfo m) => Tell(OnGetEquipMasterInfo, on => on(m.CardIndex, m.Infos));
    /// <summary>
    /// The reward list is passed whatever the result is, so subscribers should look at the result
    /// first. Those who change the list change it for other subscribers too, as they share one
    /// object.
    /// </summary>
    private void onEquipReset(S2C_EquipReset m) => Tell(OnEquipReset, on => on(m.ItemIndex, m.Result, m.Rewards));
    private void onEquipDeconstruct(S2C_EquipDeconstruct m) =>
        Tell(OnEquipDeconstruct, on => on(m.ItemIndex, m.Result, m.Rewards));
    private void onGetEquipRelations(S2C_GetEquipRelations m) => Tell(OnGetEquipRelations, on => on(m.CardIndex, m.Relations));
    private void onAtlasLoot(S2C_AtlasLoot m) => Tell(OnAtlasLoot, on => on(m.Loot));
    private void onGetCardRelation(S2C_GetCardRelation m) => Tell(OnGetCardRelation, on => on(m.CardIndex, m.Relation));
    /// <summary>
    /// Passes on only the names; a subscriber that wants the relations themselves has to ask, for
    /// example with getCardRelation.
    /// </summary>
    private void onNotifyRelationChanged(S2C_NotifyRelationChanged m) =>
        Tell(OnNotifyRelationChanged, on => on(m.RelationNames));
    private void onGetEquipDeconstructInfo(S2C_GetEquipDeconstructInfo m) =>
        Tell(OnGetEquipDeconstructInfo, on => on(m.Rewards));
    private void onGetEquipResetInfo(S2C_GetEquipResetInfo m) => Tell(OnGetEquipResetInfo, on => on(m.ItemIndex, m.Rewards));
}
