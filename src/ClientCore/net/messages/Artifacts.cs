/*
 * Carries the requests and replies for artifacts: enchanting, refining, resetting and transforming
 * an item, and the master info of a card. The four actions have an inquiry beside them that
 * fetches information by the same item index. Enchanting, refining and transforming answer with
 * the attributes before and after, whose layout is shared in ItemChange, while a reset answers
 * with rewards. Methods of Client send the requests, and the private handlers hand the replies to
 * events. Nothing here makes a caller ask for the information before it acts.
 */
namespace ClientCore;

public sealed class C2S_GetHalidomEnchantInfo : Inquiry
{
    public int ItemIndex;

    public override void Sync(Wire w) => w.Int32(ref ItemIndex);
}

public sealed class C2S_HalidomEnchant : Request
{
    public int ItemIndex;
    public List<int> Materials = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref ItemIndex);
        // Count8 runs first and writes how many materials follow. The sending method in Client
        // turns away an empty list, so through it the count is at least 1.
        w.List(Materials, w.Count8(Materials));
    }
}

public sealed class C2S_GetHalidomRefiningInfo : Inquiry
{
    public int ItemIndex;

    public override void Sync(Wire w) => w.Int32(ref ItemIndex);
}

public sealed class C2S_HalidomRefining : Request
{
    public int ItemIndex;

    public override void Sync(Wire w) => w.Int32(ref ItemIndex);
}

/// <summary>
/// Asks by card, unlike the other messages here, which name an item. Both indexes are plain ints,
/// so the compiler won't catch one given for the other.
/// </summary>
public sealed class C2S_GetHalidomMasterInfo : Inquiry
{
    public int CardIndex;

    public override void Sync(Wire w) => w.Int32(ref CardIndex);
}

public sealed class C2S_HalidomReset : Request
{
    public int ItemIndex;

    public override void Sync(Wire w) => w.Int32(ref ItemIndex);
}

public sealed class C2S_GetHalidomResetInfo : Inquiry
{
    public int ItemIndex;

    public override void Sync(Wire w) => w.Int32(ref ItemIndex);
}

public sealed class C2S_GetHalidomTransformInfo : Inquiry
{
    public int ItemIndex;

    public override void Sync(Wire w) => w.Int32(ref ItemIndex);
}

public sealed class C2S_HalidomTransform : Request
{
    public int ItemIndex;

    public override void Sync(Wire w) => w.Int32(ref ItemIndex);
}

/// <summary>How an artifact's or a jewel's attributes changed.</summary>
public abstract class ItemChange : Reply
{
    public int ItemIndex;
    /// <summary>
    /// E_Unknown stands until Sync has read the server's result.
    /// </summary>
    public SysError Result = SysError.E_Unknown;
    /// <summary>
    /// The two dictionaries start empty, so subscribers can go through them without a null check
    /// even when the server lists no attributes.
    /// </summary>
    public Dictionary<MagicAttribute, int> OldAttributes = [];
    public Dictionary<MagicAttribute, int> NewAttributes = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref ItemIndex);
        w.EnumS8(ref Result);
        // Both counts come before both sets of attributes, so neither may be joined with its
        // buildAttributes call. With 2 old and 3 new attributes the order is ItemIndex, Result, 2,
        // 3, the 2 old ones, the 3 new ones. Result sets no condition: the counts are read after a
        // failure too, so the server has to send them then as well.
        var oldAttributes = w.Count8(OldAttributes);
        var newAttributes = w.Count8(NewAttributes);
        w.buildAttributes(OldAttributes, oldAttributes);
        w.buildAttributes(NewAttributes, newAttributes);
    }
}

public sealed class S2C_GetHalidomEnchantInfo : Reply
{
    public HalidomSystem.EnchantInfo Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

/// <summary>
/// Adds nothing to ItemChange, yet has to be a type of its own: the type of the message is what
/// separates enchanting from refining and transforming, whose fields are the same. A change to the
/// layout in ItemChange alters all of them together.
/// </summary>
public sealed class S2C_HalidomEnchant : ItemChange;

public sealed class S2C_GetHalidomRefiningInfo : Reply
{
    /// <summary>
    /// The whole message is this one record, so its layout is kept in RefiningInfo, and a new field
    /// belongs there rather than in this class.
    /// </summary>
    public HalidomSystem.RefiningInfo Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_HalidomRefining : ItemChange;

public sealed class S2C_GetHalidomMasterInfo : Reply
{
    public int CardIndex;
    public List<HalidomSystem.MasterInfo> Infos = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref CardIndex);
        // The list may be empty; CardIndex still tells which card the answer is about.
        w.List(Infos, w.Count8(Infos));
    }
}

public sealed class S2C_HalidomReset : Reply
{
    public int ItemIndex;
    public SysError Result = SysError.E_Unknown;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref ItemIndex);
        w.EnumS8(ref Result);
        // Rewards are counted with Count32 in both reset messages, while other replies, such as
        // S2C_ArenaRaids, use Count8. Copying the line from one of those would misread the count.
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

/// <summary>
/// Has the fields of S2C_HalidomReset except Result, because it answers an inquiry and there is no
/// action that could fail.
/// </summary>
public sealed class S2C_GetHalidomResetInfo : Reply
{
    public int ItemIndex;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref ItemIndex);
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

public sealed class S2C_GetHalidomTransformInfo : Reply
{
    public HalidomSystem.TransformInfo Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_HalidomTransform : ItemChange;

public partial class Client
{
    public delegate void PGetHalidomEnchantInfo(HalidomSystem.EnchantInfo info);
    /// <summary>
    /// Old and new attributes have the same type, so handlers and subscribers must keep old before
    /// new; an exchange would compile and show the change backwards.
    /// </summary>
    public delegate void PHalidomEnchant(int itemIndex, SysError result, Dictionary<MagicAttribute, int> oldAttributes,
        Dictionary<MagicAttribute, int> newAttributes);
    public delegate void PGetHalidomRefiningInfo(HalidomSystem.RefiningInfo info);
    public delegate void PHalidomRefining(int itemIndex, SysError result, Dictionary<MagicAttribute, int> oldAttributes,
        Dictionary<MagicAttribute, int> newAttributes);
    public delegate void PGetHalidomMasterInfo(int cardIndex, List<HalidomSystem.MasterInfo> infos);
    public delegate void PHalidomReset(int itemIndex, SysError result, List<Reward> rewards);
    public delegate void PGetHalidomResetInfo(int itemIndex, List<Reward> rewards);
    public delegate void PGetHalidomTransformInfo(HalidomSystem.TransformInfo info);
    public delegate void PHalidomTransform(int itemIndex, SysError result,
        Dictionary<MagicAttribute, int> oldAttributes, Dictionary<MagicAttribute, int> newAttributes);

    public event PGetHalidomEnchantInfo? OnGetHalidomEnchantInfo;
    public event PHalidomEnchant? OnHalidomEnchant;
    public event PGetHalidomRefiningInfo? OnGetHalidomRefiningInfo;
    public event PHalidomRefining? OnHalidomRefining;
    public event PGetHalidomMasterInfo? OnGetHalidomMasterInfo;
    public event PHalidomReset? OnHalidomReset;
    public event PGetHalidomResetInfo? OnGetHalidomResetInfo;
    public event PGetHalidomTransformInfo? OnGetHalidomTransformInfo;
    public event PHalidomTransform? OnHalidomTransform;

    public bool getHalidomEnchantInfo(int itemIndex) => Send(new C2S_GetHalidomEnchantInfo { ItemIndex = itemIndex });
    /// <summary>
    /// An empty list gives false at once and nothing is sent, because &amp;&amp; skips Send. That
    /// false looks the same to the caller as one from Send. The list itself must not be null, since
    /// its Count is read first.
    /// </summary>
    public bool halidomEnchant(int itemIndex, List<int> materials) =>
        materials.Count > 0 && Send(new C2S_HalidomEnchant { ItemIndex = itemIndex, Materials = materials });
    public bool getHalidomRefiningInfo(int itemIndex) => Send(new C2S_GetHalidomRefiningInfo { ItemIndex = itemIndex });
    public bool halidomRefining(int itemIndex) => Send(new C2S_HalidomRefining { ItemIndex = itemIndex });
    public bool getHalidomMasterInfo(int cardIndex) => Send(new C2S_GetHalidomMasterInfo { CardIndex = cardIndex });
    public bool halidomReset(int itemIndex) => Send(new C2S_HalidomReset { ItemIndex = itemIndex });
    public bool getHalidomResetInfo(int itemIndex) => Send(new C2S_GetHalidomResetInfo { ItemIndex = itemIndex });
    public bool getHalidomTransformInfo(int itemIndex) =>
        Send(new C2S_GetHalidomTransformInfo { ItemIndex = itemIndex });
    /// <summary>
    /// Success shows only in the Result that OnHalidomTransform brings, not in the bool returned
    /// here.
    /// </summary>
    public bool halidomTransform(int itemIndex) => Send(new C2S_HalidomTransform { ItemIndex = itemIndex });

    private void onGetHalidomEnchantInfo(S2C_GetHalidomEnchantInfo m) => Tell(OnGetHalidomEnchantInfo, on => on(m.Info));
    private void onHalidomEnchant(S2C_HalidomEnchant m) =>
        Tell(OnHalidomEnchant, on => on(m.ItemIndex, m.Result, m.OldAttributes, m.NewAttributes));
    private void onGetHalidomRefiningInfo(S2C_GetHalidomRefiningInfo m) => Tell(OnGetHalidomRefiningInfo, on => on(m.Info));
    private void onHalidomRefining(S2C_HalidomRefining m) =>
        Tell(OnHalidomRefining, on => on(m.ItemIndex, m.Result, m.OldAttributes, m.NewAttributes));
    private void onGetHalidomMasterInfo(S2C_GetHalidomMasterInfo m) =>
        Tell(OnGetHalidomMasterInfo, on => on(m.CardIndex, m.Infos));
    private void onHalidomReset(S2C_HalidomReset m) => Tell(OnHalidomReset, on => on(m.ItemIndex, m.Result, m.Rewards));
    private void onGetHalidomResetInfo(S2C_GetHalidomResetInfo m) =>
        Tell(OnGetHalidomResetInfo, on => on(m.ItemIndex, m.Rewards));
    private void onGetHalidomTransformInfo(S2C_GetHalidomTransformInfo m) => Tell(OnGetHalidomTransformInfo, on => on(m.Info));
    /// <summary>
    /// The same four fields as for enchanting and refining, but with an event of its own, so a
    /// subscriber knows the action without a further argument.
    /// </summary>
    private void onHalidomTransform(S2C_HalidomTransform m) =>
        Tell(OnHalidomTransform, on => on(m.ItemIndex, m.Result, m.OldAttributes, m.NewAttributes));
}
