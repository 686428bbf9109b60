/*
 * Runs the client side of the summit arena: its state, teams, attacks, points, hourly rewards and
 * ranking. An attack takes two exchanges: summitArenaAttack sends the teams and gets battle data
 * back, and summitArenaFinishAttack later reports the outcome and gets the ranks. The public
 * methods only send and return the bool of Send, while replies reach the events through the
 * private handlers and Tell. Most bodies are binary, but the ranking travels as JSON text inside a
 * binary string. No state is kept here between the two steps, so the caller has to carry the index
 * and ids over.
 */
namespace ClientCore;

public sealed class C2S_GetSummitArenaInfo : Inquiry;

public sealed class C2S_SummitArenaAttack : Request
{
    public int Index;

    /// <summary>The hero ids of each team.</summary>
    public List<List<int>> Teams = [];

    /// <summary>
    /// The outer count gives the number of teams, and SummitArena.SyncTeam handles the hero ids of
    /// one team at a time. Index takes one byte, so it has to lie between 0 and 255.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.Byte(ref Index);
        w.List(Teams, w.Count8(Teams), SummitArena.SyncTeam);
    }
}

public sealed class C2S_SummitArenaFinishAttack : Request
{
    public bool Win;
    public int Index;
    public string BattleUUID = "";
    public string ChallengerUUID = "";
    public byte[] BattleData = [];
    /// <summary>
    /// Has a one-byte count on the wire, so it holds at most 255 entries.
    /// </summary>
    public List<bool> MatchResults = [];

    /// <summary>
    /// The number of match results stands far ahead of the results, before both ids and the battle
    /// data, so a local holds it. The count of the battle data, by contrast, comes directly before
    /// its bytes. With 3 matches the order is win, index, 3, battle id, challenger id, data count,
    /// data, and three bools.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.Bool(ref Win);
        w.Byte(ref Index);
        var matchResults = w.Count8(MatchResults);
        w.FixedText(ref BattleUUID);
        w.FixedText(ref ChallengerUUID);
        w.Bytes(ref BattleData, w.Count32(BattleData));
        w.List(MatchResults, matchResults, static (w, ref won) => w.Bool(ref won));
    }
}

public sealed class C2S_GetSummitArenaTeam : Inquiry;

public sealed class C2S_SetSummitArenaTeam : Request
{
    /// <summary>The hero ids of each team.</summary>
    public List<List<int>> Teams = [];

    /// <summary>
    /// Has the same layout for the teams as C2S_SummitArenaAttack and shares SyncTeam with it, so a
    /// change there affects both messages.
    /// </summary>
    public override void Sync(Wire w) => w.List(Teams, w.Count8(Teams), SummitArena.SyncTeam);
}

public sealed class C2S_SummitArenaClearColddown : Request;

public sealed class C2S_GetBuySummitArenaPointPrice : Inquiry;

public sealed class C2S_BuySummitArenaPoint : Request;

public sealed class C2S_ObtainSummitArenaHourlyRewards : Request;

public sealed class C2S_GetSummitArenaRankingInfo : Inquiry;

public sealed class S2C_GetSummitArenaInfo : Reply
{
    public SysError Result = SysError.E_Unknown;
    public SummitArena.Info Info = new();

    /// <summary>
    /// Info is handled whatever the result is, unlike the battle data in S2C_SummitArenaAttack, so
    /// a failed answer needs a full record too.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Record(ref Info);
    }
}

public sealed class S2C_SummitArenaAttack : Reply
{
    public SysError Result = SysError.E_Unknown;
    public int Index;
    public string ChallengerUUID = "";
    /// <summary>
    /// Null when the attack was refused, so subscribers must check the result or the null before
    /// starting a battle.
    /// </summary>
    public SummitArena.BattleData? BattleData;

    /// <summary>
    /// Result has to be synced first, since the last step compares it with E_Ok to decide whether
    /// battle data follows. The index and the challenger are there in either case, so a refusal can
    /// still be matched to its attack.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Byte(ref Index);
        // The challenger id is a Text32 here but a FixedText in C2S_SummitArenaFinishAttack, so
        // the encoding cannot be copied from one to the other.
        w.Text32(ref ChallengerUUID);
        w.Record(ref BattleData, Result == SysError.E_Ok);
    }
}

public sealed class S2C_SummitArenaFinishAttack : Reply
{
    public SysError Result = SysError.E_Unknown;
    public bool Win;
    public int NewRank;
    public int OldRank;
    public int NewMaxRank;
    public int OldMaxRank;
    public string BattleUUID = "";
    public List<Reward> MaxRankRewards = [];

    /// <summary>
    /// The count of rewards comes before the four ranks and the rewards come last, after the battle
    /// id, so the count waits in a local. With 2 rewards the order is result, win, 2, new rank, old
    /// rank, new best, old best, id, reward, reward.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Bool(ref Win);
        var maxRankRewards = w.Count8(MaxRankRewards);
        w.Int32(ref NewRank);
        w.Int32(ref OldRank);
        w.Int32(ref NewMaxRank);
        w.Int32(ref OldMaxRank);
        // This battle id uses Text8, whereas the request sends its own as FixedText.
        w.Text8(ref BattleUUID);
        w.List(MaxRankRewards, maxRankRewards, Reward.build);
    }
}

public sealed class S2C_GetSummitArenaTeam : Reply
{
    /// <summary>
    /// A list despite its singular name, with one Team for each entry.
    /// </summary>
    public List<Team> Team = [];

    public override void Sync(Wire w) => w.List(Team, w.Count32(Team));
}

public sealed class S2C_SetSummitArenaTeam : Reply
{
    /// <summary>
    /// A plain bool, where most results here are SysError; false is also its value before reading.
    /// </summary>
    public bool Ok;

    public override void Sync(Wire w) => w.Bool(ref Ok);
}

public sealed class S2C_SummitArenaClearColddown : Reply
{
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w) => w.EnumS8(ref Result);
}

public sealed class S2C_GetBuySummitArenaPointPrice : Reply
{
    public int CurNum;
    public int MaxNum;
    public int Price;

    public override void Sync(Wire w)
    {
        w.Int32(ref CurNum);
        w.Int32(ref MaxNum);
        w.Int32(ref Price);
    }
}

public sealed class S2C_BuySummitArenaPoint : Reply
{
    public SysError Result = SysError.E_Unknown;
    public int CurPoint;

    /// <summary>
    /// The points follow even when the result is a failure, so the layout does not depend on the
    /// result.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Int32(ref CurPoint);
    }
}

public sealed class S2C_ObtainSummitArenaHourlyRewards : Reply
{
    public SysError Result = SysError.E_Unknown;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

/// <summary>
/// Implements both record kinds: Sync(Wire) handles the outer binary string, and Sync(JsonWire) the
/// JSON within it. The argument type selects the overload.
/// </summary>
public sealed class S2C_GetSummitArenaRankingInfo : Reply, IJsonRecord
{
    public List<SummitArena.RankingInfo> Rankings = [];

    /// <summary>
    /// On writing, the rankings are first turned into JSON and then sent as one string. On reading,
    /// the text starts empty, Text32 fills it, and only then can it be parsed and given to the JSON
    /// overload. The final step is limited to reading, since on writing the rankings are already
    /// the source of the text.
    /// </summary>
    public override void Sync(Wire w)
    {
        var text = w.Reading ? "" : JsonWire.Write(this);
        w.Text32(ref text);
        if (w.Reading)
            Sync(new JsonWire(JsonForm.Parse(text)));
    }

    /// <summary>
    /// The key is "Ranking", singular and unlike the field name, and has to stay as it is for the
    /// list to be found. The list goes by ref, so it can be replaced.
    /// </summary>
    public void Sync(JsonWire w) => w.List("Ranking", ref Rankings);
}

public partial class Client
{
    public delegate void PGetSummitArenaInfo(SysError result, SummitArena.Info info);
    public delegate void PSummitArenaAttack(SysError result, int index, string challengerUUID,
        SummitArena.BattleData? battleData);
    /// <summary>
    /// The rewards come third here but last on the wire. The four ranks are neighbouring ints, each
    /// new one before its old one, so a mistake in their order would compile unnoticed.
    /// </summary>
    public delegate void PSummitArenaFinishAttack(SysError result, bool win, List<Reward> maxRankRewards, int newRank,
        int oldRank, int newMaxRank, int oldMaxRank, string battleUUID);
    public delegate void PGetSummitArenaTeam(List<Team> team);
    public delegate void PSetSummitArenaTeam(bool ok);
    public delegate void PSummitArenaClearColddown(SysError result);
    public delegate void PGetBuySummitArenaPointPrice(int curNum, int maxNum, int price);
    public delegate void PBuySummitArenaPoint(SysError result, int curPoint);
    public delegate void PObtainSummitArenaHourlyRewards(SysError result, List<Reward> rewards);
    public delegate void PGetSummitArenaRankingInfo(List<SummitArena.RankingInfo> rankings);

    public event PGetSummitArenaInfo? OnGetSummitArenaInfo;
    public event PSummitArenaAttack? OnSummitArenaAttack;
    public event PSummitArenaFinishAttack? OnSummitArenaFinishAttack;
    public event PGetSummitArenaTeam? OnGetSummitArenaTeam;
    public event PSetSummitArenaTeam? OnSetSummitArenaTeam;
    public event PSummitArenaClearColddown? OnSummitArenaClearColddown;
    public event PGetBuySummitArenaPointPrice? OnGetBuySummitArenaPointPrice;
    public event PBuySummitArenaPoint? OnBuySummitArenaPoint;
    public event PObtainSummitArenaHourlyRewards? OnObtainSummitArenaHourlyRewards;
    public event PGetSummitArenaRankingInfo? OnGetSummitArenaRankingInfo;

    public bool getSummitArenaInfo() => Send(new C2S_GetSummitArenaInfo());
    /// <summary>
    /// The list of teams is put into the message without a copy, so the caller should not change it
    /// while the message may still be unsent.
    /// </summary>
    public bool summitArenaAttack(int index, List<List<int>> teams) =>
        Send(new C2S_SummitArenaAttack { Index = index, Teams = teams });
    /// <summary>
    /// Takes the match results ahead of the index, unlike the wire. A null battleData becomes an
    /// empty array, so the count is 0 and its Length can be read. The two ids are both strings, and
    /// the battle's comes first.
    /// </summary>
    public bool summitArenaFinishAttack(bool win, List<bool> matchResults, int index, string uuid,
        string challengerUUID, byte[]? battleData) =>
        Send(new C2S_SummitArenaFinishAttack
        {
            Win = win,
            MatchResults = matchResults,
            Index = index,
            BattleUUID = uuid,
            ChallengerUUID = challengerUUID,
            BattleData = battleData ?? [],
        });
    public bool getSummitArenaTeam() => Send(new C2S_GetSummitArenaTeam());
    public bool setSummitArenaTeam(List<List<int>> teams) => Send(new C2S_SetSummitArenaTeam { Teams = teams });
    public bool summitArenaClearColddown() => Send(new C2S_SummitArenaClearColddown());
    public bool getBuySummitArenaPointPrice() => Send(new C2S_GetBuySummitArenaPointPrice());
    public bool buySummitArenaPoint() => Send(new C2S_BuySummitArenaPoint());
    public bool obtainSummitArenaHourlyRewards() => Send(new C2S_ObtainSummitArenaHourlyRewards());
    public bool getSummitArenaRankingInfo() => Send(new C2S_GetSummitArenaRankingInfo());

    private void onGetSummitArenaInfo(S2C_GetSummitArenaInfo m) => Tell(OnGetSummitArenaInfo, on => on(m.Result, m.Info));
    /// <summary>
    /// Passes BattleData on as it is, including null, and leaves it to the subscriber to look at
    /// the result first.
    /// </summary>
    private void onSummitArenaAttack(S2C_SummitArenaAttack m) =>
        Tell(OnSummitArenaAttack, on => on(m.Result, m.Index, m.ChallengerUUID, m.BattleData));
    /// <summary>
    /// Lines the fields up with the delegate's order, not that of the wire; change both together.
    /// </summary>
    private void onSummitArenaFinishAttack(S2C_SummitArenaFinishAttack m) =>
        Tell(OnSummitArenaFinishAttack, on => on(m.Result, m.Win, m.MaxRankRewards, m.NewRank, m.OldRank, m.NewMaxRank,
            m.OldMaxRank, m.BattleUUID));
    private void onGetSummitArenaTeam(S2C_GetSummitArenaTeam m) => Tell(OnGetSummitArenaTeam, on => on(m.Team));
    private void onSetSummitArenaTeam(S2C_SetSummitArenaTeam m) => Tell(OnSetSummitArenaTeam, on => on(m.Ok));
    private void onSummitArenaClearColddown(S2C_SummitArenaClearColddown m) =>
        Tell(OnSummitArenaClearColddown, on => on(m.Result));
    private void onGetBuySummitArenaPointPrice(S2C_GetBuySummitArenaPointPrice m) =>
        Tell(OnGetBuySummitArenaPointPrice, on => on(m.CurNum, m.MaxNum, m.Price));
    private void onBuySummitArenaPoint(S2C_BuySummitArenaPoint m) =>
        Tell(OnBuySummitArenaPoint, on => on(m.Result, m.CurPoint));
    private void onObtainSummitArenaHourlyRewards(S2C_ObtainSummitArenaHourlyRewards m) =>
        Tell(OnObtainSummitArenaHourlyRewards, on => on(m.Result, m.Rewards));
    /// <summary>
    /// By now the JSON has been parsed in Sync, so subscribers see ready objects and not the text.
    /// </summary>
    private void onGetSummitArenaRankingInfo(S2C_GetSummitArenaRankingInfo m) =>
        Tell(OnGetSummitArenaRankingInfo, on => on(m.Rankings));
}
