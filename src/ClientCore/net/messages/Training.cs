/*
 * Carries the messages for training card groups and for upgrading special equipment by star or by
 * quality. A public method of Client builds a C2S message and passes it to Send; the answer comes
 * back as the S2C message of the same name, and its on-method hands the contents to Tell for the
 * matching event. Sync fixes the wire layout of a message by the order and width of its Wire
 * calls. The equipment upgrades come in pairs, one message asking for the upgrade info and one
 * carrying out the upgrade.
 */
namespace ClientCore;

public sealed class C2S_GetTrainingInfo : Inquiry;

public sealed class C2S_Train : Request
{
    public int GroupID;
    public int Count;
    public TrainingSystem.Option Option;

    public override void Sync(Wire w)
    {
        w.Int32(ref GroupID);
        // Count is an int in memory but one byte on the wire, so 0 to 255 fits and 300 does not.
        // The Option after it is sent in 8 bits as well.
        w.Byte(ref Count);
        w.Enum8(ref Option);
    }
}

public sealed class C2S_SaveTrainingResult : Request
{
    public int GroupID;
    public List<int> Indices = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref GroupID);
        // The lambda replaces the usual int encoding of the elements with one byte per index.
        // Indices 0, 2 and 5 become the count 3 followed by three single bytes. The lambda is
        // static because it needs nothing but its parameters.
        w.List(Indices, w.Count8(Indices), static (w, ref index) => w.Byte(ref index));
    }
}

public sealed class C2S_ActiveTraining : Request
{
    public int GroupID;

    public override void Sync(Wire w) => w.Int32(ref GroupID);
}

public sealed class C2S_GetSpecialEquipmentHandbook : Inquiry;

/// <summary>
/// Has the same body as C2S_SpecialEquipmentUpgradeStar, so only the message type separates asking
/// about an upgrade from performing it.
/// </summary>
public sealed class C2S_GetSpecialEquipmentUpgradeStarInfo : Inquiry
{
    public int ItemID;

    public override void Sync(Wire w) => w.Int32(ref ItemID);
}

public sealed class C2S_SpecialEquipmentUpgradeStar : Request
{
    public int ItemID;

    public override void Sync(Wire w) => w.Int32(ref ItemID);
}

/// <summary>
/// Repeats the ItemID layout of the star messages; here too the type alone says which upgrade is
/// meant.
/// </summary>
public sealed class C2S_GetSpecialEquipmentUpgradeQualityInfo : Inquiry
{
    public int ItemID;

    public override void Sync(Wire w) => w.Int32(ref ItemID);
}

public sealed class C2S_SpecialEquipmentUpgradeQuality : Request
{
    public int ItemID;

    public override void Sync(Wire w) => w.Int32(ref ItemID);
}

public sealed class S2C_GetTrainingInfo : Reply
{
    public List<TrainingSystem.TrainingGroup> Groups = [];

    /// <summary>
    /// Count32 runs before List because it is an argument of it, so the count comes first on the
    /// wire.
    /// </summary>
    public override void Sync(Wire w) => w.List(Groups, w.Count32(Groups));
}

public sealed class S2C_Train : Reply
{
    /// <summary>
    /// E_Unknown marks a reply that Sync has not filled yet, so it cannot pass for a success.
    /// </summary>
    public SysError Result = SysError.E_Unknown;
    public List<TrainingSystem.TrainingResult> TrainingResult = [];

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        // The list is not conditional on Result: its count is on the wire after a failure as well
        // and has to be consumed.
        w.List(TrainingResult, w.Count8(TrainingResult));
    }
}

public sealed class S2C_SaveTrainingResult : Reply
{
    public SysError Result = SysError.E_Unknown;

    /// <summary>
    /// The result code is the whole body. The group is not repeated, so a subscriber that needs it
    /// must remember what it asked for.
    /// </summary>
    public override void Sync(Wire w) => w.EnumS8(ref Result);
}

public sealed class S2C_ActiveTraining : Reply
{
    public SysError Result = SysError.E_Unknown;

    /// <summary>
    /// Like the save reply, this does not say which group it answers for.
    /// </summary>
    public override void Sync(Wire w) => w.EnumS8(ref Result);
}

public sealed class S2C_GetSpecialEquipmentHandbook : Reply
{
    public List<Card.SpecialEquipment> Equipments = [];

    public override void Sync(Wire w) => w.List(Equipments, w.Count32(Equipments));
}

public sealed class S2C_GetSpecialEquipmentUpgradeStarInfo : Reply
{
    public SpecialEquipmentSystem.UpgradeInfo Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_SpecialEquipmentUpgradeStar : Reply
{
    /// <summary>
    /// A whole record, not a bare SysError as in the training replies, and it is created up front
    /// so that the field is not null before Sync.
    /// </summary>
    public SpecialEquipmentSystem.UpgradeResult Result = new();

    public override void Sync(Wire w) => w.Record(ref Result);
}

public sealed class S2C_GetSpecialEquipmentUpgradeQualityInfo : Reply
{
    /// <summary>
    /// The same record type as in the star info reply, so a subscriber serving both upgrades has to
    /// tell them apart by event.
    /// </summary>
    public SpecialEquipmentSystem.UpgradeInfo Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_SpecialEquipmentUpgradeQuality : Reply
{
    public SpecialEquipmentSystem.UpgradeResult Result = new();

    public override void Sync(Wire w) => w.Record(ref Result);
}

public partial class Client
{
    public delegate void PGetTrainingInfo(List<TrainingSystem.TrainingGroup> groups);
    public delegate void PTrain(SysError result, List<TrainingSystem.TrainingResult> trainingResult);
    public delegate void PSaveTrainingResult(SysError result);
    public delegate void PActiveTraining(SysError result);
    public delegate void PGetSpecialEquipmentHandbook(List<Card.SpecialEquipment> equipments);
    public delegate void PGetSpecialEquipmentUpgradeStarInfo(SpecialEquipmentSystem.UpgradeInfo info);
    public delegate void PSpecialEquipmentUpgradeStar(SpecialEquipmentSystem.UpgradeResult result);
    public delegate void PGetSpecialEquipmentUpgradeQualityInfo(SpecialEquipmentSystem.UpgradeInfo info);
    public delegate void PSpecialEquipmentUpgradeQuality(SpecialEquipmentSystem.UpgradeResult result);

    /// <summary>
    /// An event without subscribers is null; the on-methods pass it to Tell in that state too.
    /// </summary>
    public event PGetTrainingInfo? OnGetTrainingInfo;
    public event PTrain? OnTrain;
    public event PSaveTrainingResult? OnSaveTrainingResult;
    public event PActiveTraining? OnActiveTraining;
    public event PGetSpecialEquipmentHandbook? OnGetSpecialEquipmentHandbook;
    public event PGetSpecialEquipmentUpgradeStarInfo? OnGetSpecialEquipmentUpgradeStarInfo;
    public event PSpecialEquipmentUpgradeStar? OnSpecialEquipmentUpgradeStar;
    public event PGetSpecialEquipmentUpgradeQualityInfo? OnGetSpecialEquipmentUpgradeQualityInfo;
    public event PSpecialEquipmentUpgradeQuality? OnSpecialEquipmentUpgradeQuality;

    public bool getTrainingInfo() => Send(new C2S_GetTrainingInfo());
    /// <summary>
    /// The count is not checked here, and Sync sends it as one byte, so the caller has to keep it
    /// between 0 and 255.
    /// </summary>
    public bool train(int groupID, int count, TrainingSystem.Option option) =>
        Send(new C2S_Train { GroupID = groupID, Count = count, Option = option });
    /// <summary>
    /// Keeps a reference to the caller's list. Its length and its values must both fit in 8 bits,
    /// as Sync uses one byte for each.
    /// </summary>
    public bool saveTrainingResult(int groupID, List<int> indices) =>
        Send(new C2S_SaveTrainingResult { GroupID = groupID, Indices = indices });
    public bool activeTraining(int groupID) => Send(new C2S_ActiveTraining { GroupID = groupID });
    public bool getSpecialEquipmentHandbook() => Send(new C2S_GetSpecialEquipmentHandbook());
    public bool getSpecialEquipmentUpgradeStarInfo(int itemID) =>
        Send(new C2S_GetSpecialEquipmentUpgradeStarInfo { ItemID = itemID });
    public bool specialEquipmentUpgradeStar(int itemID) =>
        Send(new C2S_SpecialEquipmentUpgradeStar { ItemID = itemID });
    public bool getSpecialEquipmentUpgradeQualityInfo(int itemID) =>
        Send(new C2S_GetSpecialEquipmentUpgradeQualityInfo { ItemID = itemID });
    public bool specialEquipmentUpgradeQuality(int itemID) =>
        Send(new C2S_SpecialEquipmentUpgradeQuality { ItemID = itemID });

    private void onGetTrainingInfo(S2C_GetTrainingInfo m) => Tell(OnGetTrainingInfo, on => on(m.Groups));
    private void onTrain(S2C_Train m) => Tell(OnTrain, on => on(m.Result, m.TrainingResult));
    private void onSaveTrainingResult(S2C_SaveTrainingResult m) => Tell(OnSaveTrainingResult, on => on(m.Result));
    private void onActiveTraining(S2C_ActiveTraining m) => Tell(OnActiveTraining, on => on(m.Result));
    private void onGetSpecialEquipmentHandbook(S2C_GetSpecialEquipmentHandbook m) =>
        Tell(OnGetSpecialEquipmentHandbook, on => on(m.Equipments));
    private void onGetSpecialEquipmentUpgradeStarInfo(S2C_GetSpecialEquipmentUpgradeStarInfo m) =>
        Tell(OnGetSpecialEquipmentUpgradeStarInfo, on => on(m.Info));
    /// <summary>
    /// Passes the complete UpgradeResult on; the subscriber has to look inside it to learn how the
    /// upgrade went.
    /// </summary>
    private void onSpecialEquipmentUpgradeStar(S2C_SpecialEquipmentUpgradeStar m) =>
        Tell(OnSpecialEquipmentUpgradeStar, on => on(m.Result));
    private void onGetSpecialEquipmentUpgradeQualityInfo(S2C_GetSpecialEquipmentUpgradeQualityInfo m) =>
        Tell(OnGetSpecialEquipmentUpgradeQualityInfo, on => on(m.Info));
    private void onSpecialEquipmentUpgradeQuality(S2C_SpecialEquipmentUpgradeQuality m) =>
        Tell(OnSpecialEquipmentUpgradeQuality, on => on(m.Result));
}
