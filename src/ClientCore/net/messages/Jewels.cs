/*
 * Carries the jewel traffic between client and server: looking up a card's slots, what enchanting,
 * a star upgrade or deconstruction would bring, and then doing these things. The public methods of
 * Client put their arguments into a C2S message and hand it to Send. The answer comes as an S2C
 * message, which a private handler takes apart and passes to the matching event through Tell. Each
 * Sync fixes the order and width of the fields on the wire, so a change to one has to be matched
 * by the server. Nothing is kept between request and answer, so a caller subscribes before it
 * asks.
 */
namespace ClientCore;

/// <summary>
/// CardID is the whole body, so two inquiries about card 7 have the same Subject, while one about
/// card 8 has another.
/// </summary>
public sealed class C2S_GetCardJewelSlotInfo : Inquiry
{
    public int CardID;

    public override void Sync(Wire w) => w.Int32(ref CardID);
}

public sealed class C2S_GetJewelEnchantInfo : Inquiry
{
    public int ItemIndex;

    public override void Sync(Wire w) => w.Int32(ref ItemIndex);
}

/// <summary>
/// Acts on the jewel, so it is a Request and not an Inquiry, which may be repeated at will.
/// </summary>
public sealed class C2S_JewelEnchant : Request
{
    public int ItemIndex;
    public bool OneClick;

    public override void Sync(Wire w)
    {
        w.Int32(ref ItemIndex);
        w.Bool(ref OneClick);
    }
}

public sealed class C2S_GetJewelUpgradeStarInfo : Inquiry
{
    public int ItemIndex;

    public override void Sync(Wire w) => w.Int32(ref ItemIndex);
}

public sealed class C2S_JewelUpgradeStar : Request
{
    public int ItemIndex;

    public override void Sync(Wire w) => w.Int32(ref ItemIndex);
}

public sealed class C2S_EquipJewel : Request
{
    public int CardID;
    public int ItemIndex;
    public JewelSystem.SlotType Type;
    /// <summary>
    /// An int in memory, but Sync sends it as one byte, so it has to lie between 0 and 255.
    /// </summary>
    public int Pos;

    public override void Sync(Wire w)
    {
        w.Int32(ref CardID);
        w.Int32(ref ItemIndex);
        w.Enum8(ref Type);
        w.Byte(ref Pos);
    }
}

public sealed class C2S_UnequipJewel : Request
{
    public int CardID;
    public JewelSystem.SlotType Type;
    public int Pos;

    public override void Sync(Wire w)
    {
        w.Int32(ref CardID);
        w.Enum8(ref Type);
        w.Byte(ref Pos);
    }
}

public sealed class C2S_GetJewelSkills : Inquiry
{
    public int CardID;

    public override void Sync(Wire w) => w.Int32(ref CardID);
}

public sealed class C2S_EquipJewelBySkill : Request
{
    public int CardID;
    public JewelSystem.SlotType Type;
    public int ID;

    public override void Sync(Wire w)
    {
        w.Int32(ref CardID);
        // ID goes before Type, although it is declared after it. For card 7 and ID 3 the wire
        // holds the two 32-bit numbers 7 and 3, then the 8-bit slot type. Sorting these lines by
        // declaration would shift what the other side reads.
        w.Int32(ref ID);
        w.Enum8(ref Type);
    }
}

public sealed class C2S_GetJewelDeconstructInfo : Inquiry
{
    public List<int> ItemIndices = [];

    /// <summary>
    /// Count32 is an argument and so runs before List: the count goes first, then the items. The
    /// indices 4, 9 and 12 go as 3, 4, 9, 12, and an empty list is just the count 0.
    /// </summary>
    public override void Sync(Wire w) => w.List(ItemIndices, w.Count32(ItemIndices));
}

/// <summary>
/// Has the same body as C2S_GetJewelDeconstructInfo, but acts on the items where that one only asks
/// what they would yield.
/// </summary>
public sealed class C2S_JewelDeconstruct : Request
{
    public List<int> ItemIndices = [];

    public override void Sync(Wire w) => w.List(ItemIndices, w.Count32(ItemIndices));
}

public sealed class S2C_GetCardJewelSlotInfo : Reply
{
    public int CardID;
    public List<JewelSystem.SlotGroup> SlotGroups = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref CardID);
        // The count is 8 bits wide here and 32 bits in the deconstruct messages. Taking the wrong
        // one would shift everything read after it.
        w.List(SlotGroups, w.Count8(SlotGroups));
    }
}

public sealed class S2C_GetJewelEnchantInfo : Reply
{
    public JewelSystem.EnchantInfo Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_JewelEnchant : Reply
{
    public int ItemIndex;
    /// <summary>
    /// Stays E_Unknown until Sync has read the server's result, so an unfilled reply can't be taken
    /// for a real answer.
    /// </summary>
    public SysError Result = SysError.E_Unknown;
    public int EnchantCount;
    public Dictionary<MagicAttribute, int> OldAttributes = [];
    public Dictionary<MagicAttribute, int> NewAttributes = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref ItemIndex);
        // EnchantCount comes before Result on the wire, the other way round than in the fields and
        // in PJewelEnchant.
        w.Int32(ref EnchantCount);
        w.Enum8(ref Result);
        // Both counts stand before both sets of entries, so they wait in locals. With 2 old and 3
        // new attributes the order is 2, 3, the two old entries, the three new ones. Taking each
        // count just before its own entries would read the first old entry as the second count.
        var oldAttributes = w.Count8(OldAttributes);
        var newAttributes = w.Count8(NewAttributes);
        w.buildAttributes(OldAttributes, oldAttributes);
        w.buildAttributes(NewAttributes, newAttributes);
    }
}

public sealed class S2C_GetJewelUpgradeStarInfo : Reply
{
    public JewelSystem.UpgradeStarInfo Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

/// <summary>
/// Adds nothing of its own: the wire layout and the four values that onJewelUpgradeStar passes on
/// come from ItemChange.
/// </summary>
public sealed class S2C_JewelUpgradeStar : ItemChange;

public sealed class S2C_EquipJewel : Reply
{
    public int CardID;
    public int ItemIndex;
    public JewelSystem.SlotType Type;
    public int Pos;
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w)
    {
        w.Int32(ref CardID);
        w.Int32(ref ItemIndex);
        w.Enum8(ref Type);
        w.Byte(ref Pos);
        w.Enum8(ref Result);
    }
}

public sealed class S2C_UnequipJewel : Reply
{
    public int CardID;
    public JewelSystem.SlotType Type;
    public int Pos;
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w)
    {
        w.Int32(ref CardID);
        w.Enum8(ref Type);
        w.Byte(ref Pos);
        // Result goes through EnumS8 and Type through Enum8, so the two calls aren't
        // interchangeable.
        w.EnumS8(ref Result);
    }
}

public sealed class S2C_GetJewelSkills : Reply
{
    public int CardID;
    /// <summary>
    /// A list of groups, despite the singular name.
    /// </summary>
    public List<JewelSystem.SkillGroup> SkillGroup = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref CardID);
        w.List(SkillGroup, w.Count8(SkillGroup));
    }
}

public sealed class S2C_EquipJewelBySkill : Reply
{
    public SysError Result = SysError.E_Unknown;
    public JewelSystem.SlotType Type;
    public int CardID;
    public int ID;

    public override void Sync(Wire w)
    {
        // The answer starts with Result and Type and ends with the two numbers, while the request
        // starts with CardID. The layouts are separate, so neither can be copied from the other.
        w.Enum8(ref Result);
        w.Enum8(ref Type);
        w.Int32(ref CardID);
        w.Int32(ref ID);
    }
}

public sealed class S2C_GetJewelDeconstructInfo : Reply
{
    public List<Reward> Rewards = [];

    public override void Sync(Wire w) => w.List(Rewards, w.Count32(Rewards), Reward.build);
}

public sealed class S2C_JewelDeconstruct : Reply
{
    public SysError Result = SysError.E_Unknown;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // The list is read whatever Result says, so a refusal has to carry a count as well, 0 if
        // there is nothing to give.
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

public partial class Client
{
    public delegate void PGetCardJewelSlotInfo(int cardID, List<JewelSystem.SlotGroup> slotGroups);
    public delegate void PGetJewelEnchantInfo(JewelSystem.EnchantInfo info);
    /// <summary>
    /// Both dictionaries have the same type, the old one first, so a subscriber that swaps them
    /// still compiles.
    /// </summary>
    public delegate void PJewelEnchant(int itemIndex, SysError result, int enchantCount,
        Dictionary<MagicAttribute, int> oldAttributes, Dictionary<MagicAttribute, int> newAttributes);
    public delegate void PGetJewelUpgradeStarInfo(JewelSystem.UpgradeStarInfo info);
    public delegate void PJewelUpgradeStar(int itemIndex, SysError result,
        Dictionary<MagicAttribute, int> oldAttributes, Dictionary<MagicAttribute, int> newAttributes);
    public delegate void PEquipJewel(int cardID, int itemIndex, JewelSystem.SlotType type, int pos, SysError result);
    public delegate void PUnequipJewel(int cardID, JewelSystem.SlotType type, int pos, SysError result);
    public delegate void PGetJewelSkills(int cardID, List<JewelSystem.SkillGroup> skillGroup);
    /// <summary>
    /// The order follows the reply, not equipJewelBySkill, which takes the card first. As cardID
    /// and id are both ints, a mix-up goes unnoticed by the compiler.
    /// </summary>
    public delegate void PEquipJewelBySkill(SysError result, JewelSystem.SlotType type, int cardID, int id);
    public delegate void PGetJewelDeconstructInfo(List<Reward> rewards);
    public delegate void PJewelDeconstruct(SysError result, List<Reward> rewards);

    /// <summary>
    /// An event is null while nobody has subscribed, hence the question marks. A subscriber that
    /// goes away must unsubscribe, or the client keeps it alive and goes on calling it.
    /// </summary>
    public event PGetCardJewelSlotInfo? OnGetCardJewelSlotInfo;
    public event PGetJewelEnchantInfo? OnGetJewelEnchantInfo;
    public event PJewelEnchant? OnJewelEnchant;
    public event PGetJewelUpgradeStarInfo? OnGetJewelUpgradeStarInfo;
    public event PJewelUpgradeStar? OnJewelUpgradeStar;
    public event PEquipJewel? OnEquipJewel;
    public event PUnequipJewel? OnUnequipJewel;
    public event PGetJewelSkills? OnGetJewelSkills;
    public event PEquipJewelBySkill? OnEquipJewelBySkill;
    public event PGetJewelDeconstructInfo? OnGetJewelDeconstructInfo;
    public event PJewelDeconstruct? OnJewelDeconstruct;

    /// <summary>
    /// The bool is what Send returns and says nothing of the server's answer, which comes through
    /// the event.
    /// </summary>
    public bool getCardJewelSlotInfo(int cardID) => Send(new C2S_GetCardJewelSlotInfo { CardID = cardID });
    public bool getJewelEnchantInfo(int itemIndex) => Send(new C2S_GetJewelEnchantInfo { ItemIndex = itemIndex });
    public bool jewelEnchant(int itemIndex, bool oneClick) =>
        Send(new C2S_JewelEnchant { ItemIndex = itemIndex, OneClick = oneClick });
    public bool getJewelUpgradeStarInfo(int itemIndex) =>
        Send(new C2S_GetJewelUpgradeStarInfo { ItemIndex = itemIndex });
    public bool jewelUpgradeStar(int itemIndex) => Send(new C2S_JewelUpgradeStar { ItemIndex = itemIndex });
    public bool equipJewel(int cardID, int itemIndex, JewelSystem.SlotType type, int pos) =>
        Send(new C2S_EquipJewel { CardID = cardID, ItemIndex = itemIndex, Type = type, Pos = pos });
    public bool unequipJewel(int cardID, JewelSystem.SlotType type, int pos) =>
        Send(new C2S_UnequipJewel { CardID = cardID, Type = type, Pos = pos });
    public bool getJewelSkills(int cardID) => Send(new C2S_GetJewelSkills { CardID = cardID });
    public bool equipJewelBySkill(int cardID, JewelSystem.SlotType type, int id) =>
        Send(new C2S_EquipJewelBySkill { CardID = cardID, Type = type, ID = id });
    /// <summary>
    /// The message holds the caller's own list, not a copy, so the caller shouldn't change it while
    /// the message may still be in use.
    /// </summary>
    public bool getJewelDeconstructInfo(List<int> itemIndices) =>
        Send(new C2S_GetJewelDeconstructInfo { ItemIndices = itemIndices });
    public bool jewelDeconstruct(List<int> itemIndices) => Send(new C2S_JewelDeconstruct { ItemIndices = itemIndices });

    /// <summary>
    /// Subscribers all get the message's own list, so one that alters it alters it for the others
    /// too.
    /// </summary>
    private void onGetCardJewelSlotInfo(S2C_GetCardJewelSlotInfo m) =>
        Tell(OnGetCardJewelSlotInfo, on => on(m.CardID, m.SlotGroups));
    private void onGetJewelEnchantInfo(S2C_GetJewelEnchantInfo m) => Tell(OnGetJewelEnchantInfo, on => on(m.Info));
    private void onJewelEnchant(S2C_JewelEnchant m) =>
        Tell(OnJewelEnchant, on => on(m.ItemIndex, m.Result, m.EnchantCount, m.OldAttributes, m.NewAttributes));
    private void onGetJewelUpgradeStarInfo(S2C_GetJewelUpgradeStarInfo m) => Tell(OnGetJewelUpgradeStarInfo, on => on(m.Info));
    private void onJewelUpgradeStar(S2C_JewelUpgradeStar m) =>
        Tell(OnJewelUpgradeStar, on => on(m.ItemIndex, m.Result, m.OldAttributes, m.NewAttributes));
    private void onEquipJewel(S2C_EquipJewel m) => Tell(OnEquipJewel, on => on(m.CardID, m.ItemIndex, m.Type, m.Pos, m.Result));
    private void onUnequipJewel(S2C_UnequipJewel m) => Tell(OnUnequipJewel, on => on(m.CardID, m.Type, m.Pos, m.Result));
    private void onGetJewelSkills(S2C_GetJewelSkills m) => Tell(OnGetJewelSkills, on => on(m.CardID, m.SkillGroup));
    private void onEquipJewelBySkill(S2C_EquipJewelBySkill m) =>
        Tell(OnEquipJewelBySkill, on => on(m.Result, m.Type, m.CardID, m.ID));
    private void onGetJewelDeconstructInfo(S2C_GetJewelDeconstructInfo m) =>
        Tell(OnGetJewelDeconstructInfo, on => on(m.Rewards));
    /// <summary>
    /// Raised for a refusal as much as for a success, since nothing here looks at Result.
    /// Subscribers have to check it before they show the rewards.
    /// </summary>
    private void onJewelDeconstruct(S2C_JewelDeconstruct m) => Tell(OnJewelDeconstruct, on => on(m.Result, m.Rewards));
}
