/*
 * Carries the arena's traffic: looking up the player's standing and teams, starting and finishing
 * an attack, and the smaller actions around them. An attack takes two exchanges: arenaAttack
 * brings the battle's data when it is allowed, and arenaFinishAttack later reports the outcome and
 * brings the new ranks and rewards. Methods of Client build the requests and pass them to Send,
 * while the private handlers unpack the replies into events. No state is kept here between the two
 * steps, so the caller must hold on to the index and the ids.
 */
namespace ClientCore;

public sealed class C2S_GetArenaInfo : Inquiry;

public sealed class C2S_ArenaAttack : Request
{
    public int Index;
    public List<int> CardIndexList = [];

    public override void Sync(Wire w)
    {
        // Index is an int in memory but one byte in the layout, which has room for 256 values
        // only.
        w.Byte(ref Index);
        w.List(CardIndexList, w.Count8(CardIndexList));
    }
}

public sealed class C2S_ArenaFinishAttack : Request
{
    public bool Win;
    public int Index;

    /// <summary>The battle's.</summary>
    public string UUID = "";
    public string ChallengerUUID = "";
    public byte[] BattleData = [];

    public override void Sync(Wire w)
    {
        w.Bool(ref Win);
        w.Byte(ref Index);
        // Both ids go out as FixedText, while S2C_ArenaAttack reads ChallengerUUID with Text32 and
        // S2C_ArenaFinishAttack reads UUID with Text8. These are different layouts, so the calls
        // must not be made alike for the sake of uniformity.
        w.FixedText(ref UUID);
        w.FixedText(ref ChallengerUUID);
        w.Bytes(ref BattleData, w.Count32(BattleData));
    }
}

public sealed class C2S_ArenaRefresh : Request;

public sealed class C2S_GetArenaTeam : Inquiry;

public sealed class C2S_SetArenaTeam : Request
{
    public List<int> CardIndexList = [];

    public override void Sync(Wire w) => w.List(CardIndexList, w.Count8(CardIndexList));
}

public sealed class C2S_ArenaClearColddown : Request;

public sealed class C2S_GetArenaTopTeams : Inquiry
{
    public int StartIndex;

    public override void Sync(Wire w) => w.Int32(ref StartIndex);
}

public sealed class C2S_ArenaRaids : Request;

public sealed class S2C_GetArenaInfo : Reply
{
    public Arena.Info Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_ArenaAttack : Reply
{
    public Arena.AttackResult Result;
    public int Index;
    public string ChallengerUUID = "";
    /// <summary>
    /// Null unless the attack was accepted, so subscribers have to look at Result first.
    /// </summary>
    public PVPBattleData? BattleData;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Byte(ref Index);
        w.Text32(ref ChallengerUUID);
        // The condition uses Result, which must therefore be synced before this line. For a result
        // other than AR_Ok the message ends after ChallengerUUID, as far as this layout goes.
        w.Record(ref BattleData, Result == Arena.AttackResult.AR_Ok);
    }
}

public sealed class S2C_ArenaFinishAttack : Reply
{
    public bool Ok;
    public int PointChanged;
    public int NewRank;
    public int OldRank;
    public int NewMaxRank;
    public int OldMaxRank;
    public string UUID = "";
    public List<Reward> MaxRankRewards = [];
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Bool(ref Ok);
        // Both counts come early and wait in locals while the ranks and the id are synced. The
        // counts run Rewards, then MaxRankRewards, but the lists follow the other way round. With
        // 3 rewards and 1 for the maximum rank, the wire holds 3, 1, five ints, the id, the 1 and
        // then the 3.
        var rewards = w.Count8(Rewards);
        var maxRankRewards = w.Count8(MaxRankRewards);
        w.Int32(ref PointChanged);
        w.Int32(ref NewRank);
        w.Int32(ref OldRank);
        w.Int32(ref NewMaxRank);
        w.Int32(ref OldMaxRank);
        w.Text8(ref UUID);
        w.List(MaxRankRewards, maxRankRewards, Reward.build);
        w.List(Rewards, rewards, Reward.build);
    }
}

public sealed class S2C_ArenaRefresh : Reply
{
    public bool Ok;

    public override void Sync(Wire w) => w.Bool(ref Ok);
}

public sealed class S2C_GetArenaTeam : Reply
{
    public Team Team = new();

    public override void Sync(Wire w) => w.Record(ref Team);
}

public sealed class S2C_SetArenaTeam : Reply
{
    public bool Ok;

    public override void Sync(Wire w) => w.Bool(ref Ok);
}

public sealed class S2C_ArenaClearColddown : Reply
{
    public Arena.ClearColddownResult Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_GetArenaTopTeams : Reply
{
    public int StartIndex;
    public int MaxNum;
    /// <summary>
    /// Arena.Team is the type nested in Arena, not the Team that S2C_GetArenaTeam holds.
    /// </summary>
    public List<Arena.Team> Teams = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref StartIndex);
        // MaxNum stands between the count and the teams, so the count has to be taken here and
        // used after it.
        var teams = w.Count32(Teams);
        w.Int32(ref MaxNum);
        w.List(Teams, teams);
    }
}

public sealed class S2C_ArenaRaids : Reply
{
    public SysError Result = SysError.E_Unknown;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.List(Rewards, w.Count8(Rewards), Reward.build);
    }
}

public partial class Client
{
    public delegate void PGetArenaInfo(Arena.Info info);
    public delegate void PArenaAttack(Arena.AttackResult result, int index, string challengerUUID,
        PVPBattleData? battleData);
    /// <summary>
    /// The two reward lists have the same type and the five numbers are all ints, so the compiler
    /// won't notice an exchange. Note that rewards precede maxRankRewards here, while the message
    /// holds the lists in the opposite order.
    /// </summary>
    public delegate void PArenaFinishAttack(bool ok, List<Reward> rewards, List<Reward> maxRankRewards,
        int pointChanged, int newRank, int oldRank, int newMaxRank, int oldMaxRank, string uuid);
    public delegate void PArenaRefresh(bool ok);
    public delegate void PGetArenaTeam(Team team);
    public delegate void PSetArenaTeam(bool ok);
    public delegate void PArenaClearColddown(Arena.ClearColddownResult result);
    public delegate void PGetArenaTopTeams(int startIndex, int maxNum, List<Arena.Team> teams);
    public delegate void PArenaRaids(SysError result, List<Reward> rewards);

    public event PGetArenaInfo? OnGetArenaInfo;
    public event PArenaAttack? OnArenaAttack;
    public event PArenaFinishAttack? OnArenaFinishAttack;
    public event PArenaRefresh? OnArenaRefresh;
    public event PGetArenaTeam? OnGetArenaTeam;
    public event PSetArenaTeam? OnSetArenaTeam;
    public event PArenaClearColddown? OnArenaClearColddown;
    public event PGetArenaTopTeams? OnGetArenaTopTeams;
    public event PArenaRaids? OnArenaRaids;

    public bool getArenaInfo() => Send(new C2S_GetArenaInfo());
    public bool arenaAttack(int index, List<int> cardIndexList) =>
        Send(new C2S_ArenaAttack { Index = index, CardIndexList = cardIndexList });
    /// <summary>
    /// Null battle data is sent as an empty array, which leaves Count32 in Sync something to count.
    /// </summary>
    public bool arenaFinishAttack(bool win, int index, string uuid, string challengerUUID, byte[]? battleData) =>
        Send(new C2S_ArenaFinishAttack
        {
            Win = win,
            Index = index,
            UUID = uuid,
            ChallengerUUID = challengerUUID,
            BattleData = battleData ?? [],
        });
    public bool arenaRefresh() => Send(new C2S_ArenaRefresh());
    public bool getArenaTeam() => Send(new C2S_GetArenaTeam());
    /// <summary>
    /// The answer says only whether it worked; getArenaTeam is the call that brings a team back.
    /// </summary>
    public bool setArenaTeam(List<int> cardIndexList) => Send(new C2S_SetArenaTeam { CardIndexList = cardIndexList });
    public bool arenaClearColddown() => Send(new C2S_ArenaClearColddown());
    public bool getArenaTopTeams(int startIndex) => Send(new C2S_GetArenaTopTeams { StartIndex = startIndex });
    public bool arenaRaids() => Send(new C2S_ArenaRaids());

    private void onGetArenaInfo(S2C_GetArenaInfo m) => Tell(OnGetArenaInfo, on => on(m.Info));
    private void onArenaAttack(S2C_ArenaAttack m) =>
        Tell(OnArenaAttack, on => on(m.Result, m.Index, m.ChallengerUUID, m.BattleData));
    private void onArenaFinishAttack(S2C_ArenaFinishAttack m) =>
        Tell(OnArenaFinishAttack, on => on(m.Ok, m.Rewards, m.MaxRankRewards, m.PointChanged, m.NewRank, m.OldRank,
            m.NewMaxRank, m.OldMaxRank, m.UUID));
    private void onArenaRefresh(S2C_ArenaRefresh m) => Tell(OnArenaRefresh, on => on(m.Ok));
    private void onGetArenaTeam(S2C_GetArenaTeam m) => Tell(OnGetArenaTeam, on => on(m.Team));
    private void onSetArenaTeam(S2C_SetArenaTeam m) => Tell(OnSetArenaTeam, on => on(m.Ok));
    private void onArenaClearColddown(S2C_ArenaClearColddown m) => Tell(OnArenaClearColddown, on => on(m.Result));
    /// <summary>
    /// StartIndex comes back with the teams, so a subscriber can tell which stretch of the ranking
    /// it has received.
    /// </summary>
    private void onGetArenaTopTeams(S2C_GetArenaTopTeams m) =>
        Tell(OnGetArenaTopTeams, on => on(m.StartIndex, m.MaxNum, m.Teams));
    private void onArenaRaids(S2C_ArenaRaids m) => Tell(OnArenaRaids, on => on(m.Result, m.Rewards));
}
