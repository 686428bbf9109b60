/*
 * Fetches the player and keeps the client up to date about what changes. getPlayer is the one
 * request; its reply brings the whole Player, while the other messages come unasked and report
 * single changes, new items, rewards or the turn of the day. Sync reads and writes with the same
 * calls, and the handlers raise the events with the fields.
 */
namespace ClientCore;

public sealed class C2S_GetPlayer : Request;

public sealed class S2C_GetPlayer : Reply
{
    public Player Player = new();

    public override void Sync(Wire w) => w.Record(ref Player);
}

public sealed class S2C_NotifyModified : Reply
{
    public ModifiedAttributeType AttrType;

    /// <summary>The change; for the experience the new maximum.</summary>
    public int Value;

    /// <summary>What the player has now.</summary>
    public int AbsValue;

    public override void Sync(Wire w)
    {
        // Int16 works on an int by reference and cannot take the enumeration itself, so the value
        // goes through a local and is cast back. When writing, the cast back leaves the field as
        // it was.
        var attrType = (int)AttrType;
        w.Int16(ref attrType);
        AttrType = (ModifiedAttributeType)attrType;
        w.Int32(ref Value);
        w.Int32(ref AbsValue);
    }
}

public sealed class S2C_NotifyAddItem : Reply
{
    public Item.ModifiedInfo Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

/// <summary>
/// Has the same content as S2C_NotifyAddItem. The class alone, and so the id, tells an item gained
/// from one modified, which is why they have separate events.
/// </summary>
public sealed class S2C_NotifyItemModified : Reply
{
    public Item.ModifiedInfo Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

/// <summary>
/// Without fields, so what the new day changes must be asked for separately.
/// </summary>
public sealed class S2C_DayChanged : Reply;

public sealed class S2C_NotifyGotRewards : Reply
{
    public List<Reward> Rewards = [];

    /// <summary>
    /// The count uses Count32, whereas rewards inside battle and mine replies use Count8.
    /// </summary>
    public override void Sync(Wire w) => w.List(Rewards, w.Count32(Rewards), Reward.build);
}

public partial class Client
{
    public delegate void PGetPlayer(Player player);
    public delegate void PNotifyModified(ModifiedAttributeType attrType, int value, int absValue);
    public delegate void PNotifyAddItem(Item.ModifiedInfo info);
    public delegate void PNotifyItemModified(Item.ModifiedInfo info);
    public delegate void PDayChanged();
    public delegate void PNotifyGotRewards(List<Reward> rewards);

    public event PGetPlayer? OnGetPlayer;
    public event PNotifyModified? OnNotifyModified;
    public event PNotifyAddItem? OnNotifyAddItem;
    public event PNotifyItemModified? OnNotifyItemModified;
    public event PDayChanged? OnDayChanged;
    public event PNotifyGotRewards? OnNotifyGotRewards;

    public bool getPlayer() => Send(new C2S_GetPlayer());

    private void onGetPlayer(S2C_GetPlayer m) => Tell(OnGetPlayer, on => on(m.Player));
    /// <summary>
    /// A subscriber can set its figure from absValue and need not add up changes, so a missed
    /// notice does no lasting harm.
    /// </summary>
    private void onNotifyModified(S2C_NotifyModified m) => Tell(OnNotifyModified, on => on(m.AttrType, m.Value, m.AbsValue));
    private void onNotifyAddItem(S2C_NotifyAddItem m) => Tell(OnNotifyAddItem, on => on(m.Info));
    private void onNotifyItemModified(S2C_NotifyItemModified m) => Tell(OnNotifyItemModified, on => on(m.Info));
    private void onDayChanged(S2C_DayChanged m) => Tell(OnDayChanged, on => on());
    private void onNotifyGotRewards(S2C_NotifyGotRewards m) => Tell(OnNotifyGotRewards, on => on(m.Rewards));
}
