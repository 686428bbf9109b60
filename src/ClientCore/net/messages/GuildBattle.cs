/*
 * Handles guild battles between Client and the server: signing up, setting defence teams,
 * fighting, rankings and rewards. As with the other messages, a public method passes a filled C2S
 * object to Send, and an S2C reply goes through a private handler and Tell to an event. A fight
 * takes two exchanges: startGuildBattleFightin brings back the battle data, and
 * finishGuildBattleFightin later reports the outcome with its record. Several replies carry their
 * details just for R_Ok, which is why Result is synced first in them.
 */
namespace ClientCore;

public sealed class C2S_GetGuildBattleBaseInfo : Inquiry;

public sealed class C2S_GuildBattleSignUp : Request;

public sealed class C2S_GuildBattleLookPlayerDetailInfo : Inquiry
{
    /// <summary>1 for the hostile guild, 0 for the own.</summary>
    public int Camp;
    public string UUID = "";

    public override void Sync(Wire w)
    {
        // Camp goes as one byte ahead of the UUID. guildBattleLookPlayerDetailInfo reduces it to 0
        // or 1, but code that builds the message itself must do so on its own.
        w.Byte(ref Camp);
        w.Text8(ref UUID);
    }
}

public sealed class C2S_GuildBattleSetDefenseTeam : Request
{
    public List<int> CardIndexListOne = [];
    public List<int> CardIndexListTwo = [];

    public override void Sync(Wire w)
    {
        // Both counts come before both lists. Teams of 3 and 2 cards give 3, 2, then the three
        // indices, then the two. Nesting each count in its List call would put the second count
        // after the first team.
        var cardIndexListOne = w.Count8(CardIndexListOne);
        var cardIndexListTwo = w.Count8(CardIndexListTwo);
        w.List(CardIndexListOne, cardIndexListOne);
        w.List(CardIndexListTwo, cardIndexListTwo);
    }
}

public sealed class C2S_StartGuildBattleFighting : Request
{
    public int TeamNo;
    public string UUID = "";
    public List<int> CardIndexList = [];

    public override void Sync(Wire w)
    {
        // The sizes of the text and the list lie on either side of TeamNo, and the contents follow
        // at the end. The locals hold the sizes so that this order can be kept.
        var uuid = w.Length8(UUID);
        w.Byte(ref TeamNo);
        var cardIndexList = w.Count8(CardIndexList);
        w.Text(ref UUID, uuid);
        w.List(CardIndexList, cardIndexList);
    }
}

public sealed class C2S_FinishGuildBattleFighting : Request
{
    public bool Win;
    public int DeathNum;
    public int KillNum;
    public int TeamNo;
    public int BattleTime;
    public string BattleUUID = "";
    public string FightTargetUUID = "";
    public byte[] BattleData = [];

    public override void Sync(Wire w)
    {
        w.Bool(ref Win);
        w.Byte(ref DeathNum);
        w.Byte(ref KillNum);
        // The length of the target's UUID is taken here, but the text follows much later, after
        // the size of the battle record. BattleUUID in between has no such length because it uses
        // FixedText.
        var fightTargetUUID = w.Length8(FightTargetUUID);
        w.Byte(ref TeamNo);
        w.Int32(ref BattleTime);
        w.FixedText(ref BattleUUID);
        // A null record stops the sync with a WireException, after the earlier fields have already
        // been handled. An empty array passes, with a count of 0. This is stricter than the AI
        // fight between friends, where the sender replaces null by an empty array.
        var battleData = w.Count32(BattleData ?? throw new WireException("The battle has no record."));
        w.Text(ref FightTargetUUID, fightTargetUUID);
        w.Bytes(ref BattleData, battleData);
    }
}

public sealed class C2S_GetGuildBattleRank : Inquiry
{
    public int PageNo;
    public int Num;

    public override void Sync(Wire w)
    {
        w.Byte(ref PageNo);
        w.Byte(ref Num);
    }
}

public sealed class C2S_GetGuildBattleRewardInfos : Inquiry;

public sealed class C2S_GetGuildBattleReward : Request
{
    public int Type;
    public int Para;

    public override void Sync(Wire w)
    {
        w.Byte(ref Type);
        w.Int32(ref Para);
    }
}

public sealed class C2S_GetGuildBattleExplain : Inquiry;

public sealed class C2S_GetGuildBattleMark : Inquiry;

public sealed class S2C_GetGuildBattleBaseInfo : Reply
{
    /// <summary>
    /// Never null at the start, as this reply has no result and Sync takes the record without a
    /// condition.
    /// </summary>
    public GuildBattle.GuildBattleInfo Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_GuildBattleSignUp : Reply
{
    public GuildSystem.Result Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_GuildBattleLookPlayerDetailInfo : Reply
{
    public GuildSystem.Result Result;
    public GuildBattle.GuildBattlePlayerDetailInfo? PlayerDetailInfo;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // Details are part of the message just for R_Ok. Otherwise the field stays null, and the
        // handler then raises no event.
        w.Record(ref PlayerDetailInfo, Result == GuildSystem.Result.R_Ok);
    }
}

public sealed class S2C_GuildBattleSetDefenseTeam : Reply
{
    public GuildSystem.Result Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_StartGuildBattleFighting : Reply
{
    public GuildSystem.Result Result;
    public int TeamNo;
    public PVPBattleData? BattleData;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // A refused start consists of the result alone. Returning here leaves TeamNo at 0 and
        // BattleData null.
        if (Result != GuildSystem.Result.R_Ok)
            return;
        // Holds how many bytes lie between TeamNo and the battle data. When reading, the message
        // supplies it: a 2 means that two bytes after TeamNo are passed over. When writing it
        // stays 0, so no gap is made.
        var skipped = 0;
        w.Byte(ref skipped);
        w.Byte(ref TeamNo);
        // Must come after TeamNo, since the gap begins behind that byte and not behind its own
        // length.
        w.Skip(skipped);
        w.Record(ref BattleData, true);
    }
}

public sealed class S2C_FinishGuildBattleFighting : Reply
{
    public GuildSystem.Result Result;
    public GuildBattle.GuildBattleFightResult? Fightresult;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // The fight's outcome is present just for R_Ok, so Fightresult is null after a refusal.
        w.Record(ref Fightresult, Result == GuildSystem.Result.R_Ok);
    }
}

public sealed class S2C_GetGuildBattleRank : Reply
{
    public int PageNo;
    public int GuildRankFlag;
    public List<GuildBattle.GuildBattleRankInfo> GuildRank = [];

    public override void Sync(Wire w)
    {
        w.Byte(ref PageNo);
        w.Byte(ref GuildRankFlag);
        // The one-byte count allows up to 255 entries in a reply, in line with the single byte
        // that C2S_GetGuildBattleRank uses for Num.
        w.List(GuildRank, w.Count8(GuildRank));
    }
}

public sealed class S2C_GetGuildBattleRewardInfos : Reply
{
    public int Point;
    public int GuildPoint;
    public List<GuildBattle.GuildBattleRewadInfo> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref Point);
        w.Int32(ref GuildPoint);
        w.List(Rewards, w.Count8(Rewards));
    }
}

public sealed class S2C_GetGuildBattleReward : Reply
{
    public GuildSystem.Result Result;
    public GuildBattle.GuildBattleRewadInfo? Reward;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // The reward entry follows just when the claim succeeded; otherwise Reward stays null.
        w.Record(ref Reward, Result == GuildSystem.Result.R_Ok);
    }
}

public sealed class S2C_GetGuildBattleExplain : Reply
{
    public string Content = "";

    /// <summary>
    /// Uses a 32-bit length, unlike the Text8 fields, so the explanation may be longer than 255
    /// bytes.
    /// </summary>
    public override void Sync(Wire w) => w.Text32(ref Content);
}

public sealed class S2C_GetGuildBattleMark : Reply
{
    /// <summary>Bits of <see cref="GuildBattle.GuildBattleMarkType"/>.</summary>
    public int Mark;

    public override void Sync(Wire w) => w.Int32(ref Mark);
}

public partial class Client
{
    public delegate void POnGetGuildBattleBaseInfo(GuildBattle.GuildBattleInfo info);
    public delegate void POnGuildBattleSignUp(GuildSystem.Result result);
    /// <summary>
    /// The details are declared non-null, a promise that the handler keeps by raising the event
    /// just when they are there.
    /// </summary>
    public delegate void POnGuildBattleLookPlayerDetailInfo(GuildSystem.Result result,
        GuildBattle.GuildBattlePlayerDetailInfo playerDetailInfo);
    public delegate void POnGuildBattleSetDefenseTeam(GuildSystem.Result result);
    public delegate void POnStartGuildBattleFighting(GuildSystem.Result result, int team, PVPBattleData? battleData);
    public delegate void POnFinishGuildBattleFighting(GuildSystem.Result result,
        GuildBattle.GuildBattleFightResult? fightresult);
    /// <summary>
    /// The flag comes last here but before the list on the wire. It and pageNo are both ints, so
    /// take care not to exchange them.
    /// </summary>
    public delegate void PGetGuildBattleRankInfo(int pageNo, List<GuildBattle.GuildBattleRankInfo> guildRank,
        int guildRankFlag);
    public delegate void PonGetGuildBattleRewardInfos(int point, int GuildPoint,
        List<GuildBattle.GuildBattleRewadInfo> list);
    public delegate void POnGetGuildBattleReward(GuildSystem.Result result, GuildBattle.GuildBattleRewadInfo? reward);
    public delegate void POnGetGuildBattleExplain(string content);
    public delegate void POnGetGuildBattleMark(int mark);

    public event POnGetGuildBattleBaseInfo? OnGetGuildBattleBaseInfo;
    public event POnGuildBattleSignUp? OnGuildBattleSignUp;
    public event POnGuildBattleLookPlayerDetailInfo? OnGuildBattleLookPlayerDetailInfo;
    public event POnGuildBattleSetDefenseTeam? OnGuildBattleSetDefenseTeam;
    public event POnStartGuildBattleFighting? OnStartGuildBattleFighting;
    public event POnFinishGuildBattleFighting? OnFinishGuildBattleFighting;
    /// <summary>
    /// Named without Get, unlike the neighbouring events, and fed by S2C_GetGuildBattleRank.
    /// </summary>
    public event PGetGuildBattleRankInfo? OnGuildBattleRankInfo;
    public event PonGetGuildBattleRewardInfos? OnGetGuildBattleRewardInfos;
    public event POnGetGuildBattleReward? OnGetGuildBattleReward;
    public event POnGetGuildBattleExplain? OnGetGuildBattleExplain;
    public event POnGetGuildBattleMark? OnGetGuildBattleMark;

    public bool getGuildBattleBaseInfo() => Send(new C2S_GetGuildBattleBaseInfo());
    public bool guildBattleSignUp() => Send(new C2S_GuildBattleSignUp());
    /// <summary>
    /// Reduces camp to the two values the message knows: 5 becomes 1, while 0 and -1 become 0.
    /// </summary>
    public bool guildBattleLookPlayerDetailInfo(int camp, string uuid) =>
        Send(new C2S_GuildBattleLookPlayerDetailInfo { Camp = camp > 0 ? 1 : 0, UUID = uuid });
    /// <summary>
    /// The message refers to the caller's two lists without copying them, so they should stay
    /// unchanged while it is being sent.
    /// </summary>
    public bool setGuildBattleDefenseTeam(List<int> cardIndexListOne, List<int> cardIndexListTwo) =>
        Send(new C2S_GuildBattleSetDefenseTeam
        {
            CardIndexListOne = cardIndexListOne,
            CardIndexListTwo = cardIndexListTwo,
        });
    public bool startGuildBattleFightin(string uuid, int teamNo, List<int> cardIndexList) =>
        Send(new C2S_StartGuildBattleFighting { UUID = uuid, TeamNo = teamNo, CardIndexList = cardIndexList });
    /// <summary>
    /// The target's UUID comes before the battle's here, the reverse of the wire order, and both
    /// are strings, so callers must mind the order. A null battleData is passed on as it is and
    /// makes Sync throw.
    /// </summary>
    public bool finishGuildBattleFightin(bool win, int mDeathNum, int mKillNum, string fightTargetUUID,
        string battleUUID, byte[] battleData, int battleTime, int teamNo) =>
        Send(new C2S_FinishGuildBattleFighting
        {
            Win = win,
            DeathNum = mDeathNum,
            KillNum = mKillNum,
            FightTargetUUID = fightTargetUUID,
            BattleUUID = battleUUID,
            BattleData = battleData,
            BattleTime = battleTime,
            TeamNo = teamNo,
        });
    public bool getGuildBattleRankInfo(int page, int num) =>
        Send(new C2S_GetGuildBattleRank { PageNo = page, Num = num });
    public bool getGuildBattleRewardInfos() => Send(new C2S_GetGuildBattleRewardInfos());
    public bool getGuildBattleReward(int type, int para) =>
        Send(new C2S_GetGuildBattleReward { Type = type, Para = para });
    public bool getGuildBattleExplain() => Send(new C2S_GetGuildBattleExplain());
    public bool getGuildBattleMark() => Send(new C2S_GetGuildBattleMark());

    private void onGetGuildBattleBaseInfo(S2C_GetGuildBattleBaseInfo m) => Tell(OnGetGuildBattleBaseInfo, on => on(m.Info));
    private void onGuildBattleSignUp(S2C_GuildBattleSignUp m) => Tell(OnGuildBattleSignUp, on => on(m.Result));
    private void onGuildBattleLookPlayerDetailInfo(S2C_GuildBattleLookPlayerDetailInfo m)
    {
        // Subscribers are told just when details came with the reply, so a refused lookup raises
        // no event. The pattern also gives the lambda a non-null local, which the delegate
        // demands.
        if (m.PlayerDetailInfo is { } playerDetailInfo)
            Tell(OnGuildBattleLookPlayerDetailInfo, on => on(m.Result, playerDetailInfo));
    }

    private void onGuildBattleSetDefenseTeam(S2C_GuildBattleSetDefenseTeam m) =>
        Tell(OnGuildBattleSetDefenseTeam, on => on(m.Result));
    /// <summary>
    /// Raised for a refused start as well, with team 0 and null battle data, so the result has to
    /// be tested first.
    /// </summary>
    private void onStartGuildBattleFighting(S2C_StartGuildBattleFighting m) =>
        Tell(OnStartGuildBattleFighting, on => on(m.Result, m.TeamNo, m.BattleData));
    private void onFinishGuildBattleFighting(S2C_FinishGuildBattleFighting m) =>
        Tell(OnFinishGuildBattleFighting, on => on(m.Result, m.Fightresult));
    private void onGetGuildBattleRank(S2C_GetGuildBattleRank m) =>
        Tell(OnGuildBattleRankInfo, on => on(m.PageNo, m.GuildRank, m.GuildRankFlag));
    private void onGetGuildBattleRewardInfos(S2C_GetGuildBattleRewardInfos m) =>
        Tell(OnGetGuildBattleRewardInfos, on => on(m.Point, m.GuildPoint, m.Rewards));
    /// <summary>
    /// Passes a failed claim on too, with a null reward.
    /// </summary>
    private void onGetGuildBattleReward(S2C_GetGuildBattleReward m) =>
        Tell(OnGetGuildBattleReward, on => on(m.Result, m.Reward));
    private void onGetGuildBattleExplain(S2C_GetGuildBattleExplain m) => Tell(OnGetGuildBattleExplain, on => on(m.Content));
    private void onGetGuildBattleMark(S2C_GetGuildBattleMark m) => Tell(OnGetGuildBattleMark, on => on(m.Mark));
}
