/*
 * Carries the crusade dungeon's four exchanges: fetch its state, start a battle, reset it and
 * sweep it. A Client method builds a request and returns what Send reports; the outcome arrives
 * separately as an S2C message, which a private handler unpacks through Tell into the matching
 * event. Requests without a Sync override add no fields, so their type alone says what is wanted.
 */
namespace ClientCore;

public sealed class C2S_GetOstrevandCrusadeInfo : Inquiry;

public sealed class C2S_StartOstrevandCrusadeBattle : Request
{
    public List<int> CardIndex = [];
    public string ExtraMemberUUID = "";

    public override void Sync(Wire w)
    {
        // Both sizes precede both bodies. With three cards the order is count 3, UUID length,
        // three indices, UUID text, so the sizes are held in locals until their bodies are
        // handled.
        var cardIndex = w.Count8(CardIndex);
        var extraMemberUUID = w.Length8(ExtraMemberUUID);
        w.List(CardIndex, cardIndex);
        w.Text(ref ExtraMemberUUID, extraMemberUUID);
    }
}

public sealed class C2S_ResetOstrevandCrusade : Request;

public sealed class C2S_RaidsOstrevandCrusade : Request;

public sealed class S2C_GetOstrevandCrusadeInfo : Reply
{
    public Dungeon.OstrevandCrusadeInfo Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

/// <summary>
/// Declares nothing itself; the result, dungeon ID, time limit, conditions and battle data that the
/// handler reads come from DungeonStart.
/// </summary>
public sealed class S2C_StartOstrevandCrusadeBattle : DungeonStart;

public sealed class S2C_ResetOstrevandCrusade : Reply
{
    /// <summary>
    /// Stays E_Unknown until Sync replaces it, so an unfilled reply is not mistaken for an answer.
    /// </summary>
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w) => w.EnumS8(ref Result);
}

public sealed class S2C_RaidsOstrevandCrusade : Reply
{
    public DungeonRaids.Info Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public partial class Client
{
    public delegate void PGetOstrevandCrusadeInfo(Dungeon.OstrevandCrusadeInfo info);
    /// <summary>
    /// battleData may be null, so subscribers must test it before use.
    /// </summary>
    public delegate void PStartOstrevandCrusadeBattle(Dungeon.StartResult result, int dungeonID, int timeLimitation,
        List<Dungeon.StarCondition> conditions, BattleData? battleData);
    public delegate void PResetOstrevandCrusade(SysError result);
    public delegate void PRaidsOstrevandCrusade(DungeonRaids.Info info);

    public event PGetOstrevandCrusadeInfo? OnGetOstrevandCrusadeInfo;
    public event PStartOstrevandCrusadeBattle? OnStartOstrevandCrusadeBattle;
    public event PResetOstrevandCrusade? OnResetOstrevandCrusade;
    public event PRaidsOstrevandCrusade? OnRaidsOstrevandCrusade;

    public bool getOstrevandCrusadeInfo() => Send(new C2S_GetOstrevandCrusadeInfo());
    /// <summary>
    /// The message refers to the caller's list itself, so a change made to that list also shows in
    /// the message.
    /// </summary>
    public bool startOstrevandCrusadeBattle(List<int> cardIndex, string extraMemberUUID) =>
        Send(new C2S_StartOstrevandCrusadeBattle { CardIndex = cardIndex, ExtraMemberUUID = extraMemberUUID });
    public bool resetOstrevandCrusade() => Send(new C2S_ResetOstrevandCrusade());

    /// <summary>Sweeps the current level; the server knows which one that is.</summary>
    public bool raidsOstrevandCrusade(int dungeonID) => Send(new C2S_RaidsOstrevandCrusade());

    private void onGetOstrevandCrusadeInfo(S2C_GetOstrevandCrusadeInfo m) => Tell(OnGetOstrevandCrusadeInfo, on => on(m.Info));
    private void onStartOstrevandCrusadeBattle(S2C_StartOstrevandCrusadeBattle m) =>
        Tell(OnStartOstrevandCrusadeBattle, on => on(m.Result, m.DungeonID, m.TimeLimitation, m.Conditions, m.BattleData));
    private void onResetOstrevandCrusade(S2C_ResetOstrevandCrusade m) => Tell(OnResetOstrevandCrusade, on => on(m.Result));
    private void onRaidsOstrevandCrusade(S2C_RaidsOstrevandCrusade m) => Tell(OnRaidsOstrevandCrusade, on => on(m.Info));
}
