/*
 * Carries the guild traffic between Client and the server: listing, founding, joining and leaving
 * guilds, managing members and settings, and two notices to the player. Public methods fill a C2S
 * message and pass it to Send, and private handlers unpack the S2C messages into events through
 * Tell. Sync fixes the byte layout of each message. In several replies the result comes first and
 * decides which fields follow, so the result must be known before the rest can be handled.
 */
namespace ClientCore;

public sealed class C2S_GetGuildList : Inquiry
{
    public int Page;
    public int PageCnt;

    public override void Sync(Wire w)
    {
        // Two bytes for the page here, but one in the reply, so the widths of the two messages are
        // to be kept apart.
        w.Int16(ref Page);
        w.Byte(ref PageCnt);
    }
}

public sealed class C2S_GetMyGuildInfo : Inquiry;

public sealed class C2S_GetGuildAllReqList : Inquiry;

public sealed class C2S_GetGuildRankInfo : Inquiry
{
    public int PageNo;

    public override void Sync(Wire w) => w.Byte(ref PageNo);
}

public sealed class C2S_CreateGuild : Request
{
    public int GuildHeadID;
    public int UserHeadID;
    public GuildSystem.GuildJoinType JoinType;
    public string GuildName = "";

    public override void Sync(Wire w)
    {
        // Two Int32 fields stand side by side, the guild's head and then the user's. Exchanging
        // them would keep the size right and go unnoticed by the layout.
        w.Int32(ref GuildHeadID);
        w.Int32(ref UserHeadID);
        w.Enum8(ref JoinType);
        w.Text8(ref GuildName);
    }
}

public sealed class C2S_JoinGuild : Request
{
    public string GuildUUID = "";

    public override void Sync(Wire w) => w.Text8(ref GuildUUID);
}

public sealed class C2S_LeaveGuild : Request;

/// <summary>
/// The spelling varies by place: the messages say DisMissGuild, the sending method dismissGuild,
/// and the handler and event DissMissGuild. Search for all three when changing this call.
/// </summary>
public sealed class C2S_DisMissGuild : Request;

public sealed class C2S_AssignPresident : Request
{
    public string NewPreUUID = "";

    public override void Sync(Wire w) => w.Text8(ref NewPreUUID);
}

public sealed class C2S_KickMember : Request
{
    public string KickUUID = "";

    public override void Sync(Wire w) => w.Text8(ref KickUUID);
}

public sealed class C2S_ChangePosition : Request
{
    public GuildSystem.GuildPosition Position;
    public string ChangeUUID = "";

    public override void Sync(Wire w)
    {
        // The position precedes the UUID of the member it is given to, matching the parameter
        // order of changePosition.
        w.Enum8(ref Position);
        w.Text8(ref ChangeUUID);
    }
}

public sealed class C2S_ChangeNotice : Request
{
    public string NewNotice = "";

    public override void Sync(Wire w) => w.Text8(ref NewNotice);
}

public sealed class C2S_ChangeHeadPortrait : Request
{
    public int NewPortrait;

    public override void Sync(Wire w) => w.Int32(ref NewPortrait);
}

public sealed class C2S_ApprovalJoin : Request
{
    /// <summary>
    /// The answer to an application, paired with UserUUID, which names the applicant. Each message
    /// settles one applicant.
    /// </summary>
    public GuildSystem.ReplyJoinType JoinResult;
    public string UserUUID = "";

    public override void Sync(Wire w)
    {
        w.Enum8(ref JoinResult);
        w.Text8(ref UserUUID);
    }
}

public sealed class C2S_SearchGuild : Inquiry
{
    public string Keyword = "";

    public override void Sync(Wire w) => w.Text8(ref Keyword);
}

public sealed class C2S_GuildSet : Request
{
    public GuildSystem.GuildJoinType JoinType;
    public int LimitLevel;

    public override void Sync(Wire w)
    {
        w.Enum8(ref JoinType);
        // One byte here, so the level must lie within 0 to 255, while the reply carries it in two
        // bytes.
        w.Byte(ref LimitLevel);
    }
}

public sealed class C2S_GetCreateGuildDetail : Inquiry;

public sealed class C2S_CancelGuildApply : Request
{
    public string GuildUUID = "";

    public override void Sync(Wire w) => w.Text8(ref GuildUUID);
}

public sealed class S2C_GetGuildList : Reply
{
    public int TotalSize;
    public int Page;
    public List<GuildSystem.GuildSimpleInfo> Guilds = [];

    public override void Sync(Wire w)
    {
        w.Int16(ref TotalSize);
        w.Byte(ref Page);
        // A one-byte count limits a reply to 255 guilds. TotalSize is wider and is separate from
        // the number of entries in this reply.
        w.List(Guilds, w.Count8(Guilds));
    }
}

public sealed class S2C_GetMyGuildInfo : Reply
{
    public GuildSystem.Result Result;
    /// <summary>
    /// Null unless the result is R_Ok.
    /// </summary>
    public GuildSystem.GuildInfo? Guild;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // Result is tested here and so has to be synced first. With another result the body ends
        // with the enum.
        w.Record(ref Guild, Result == GuildSystem.Result.R_Ok);
    }
}

public sealed class S2C_GetGuildAllReqList : Reply
{
    public int CurMemberNum;
    public int MaxMemberNum;
    public List<GuildSystem.GuildRequestInfo> Requests = [];

    public override void Sync(Wire w)
    {
        w.Int16(ref CurMemberNum);
        w.Int16(ref MaxMemberNum);
        // The count is kept in a local because three skipped bytes lie between it and the entries.
        // Nesting the call inside List, as elsewhere, would put the skip on the wrong side of the
        // count.
        var requests = w.Count8(Requests);
        // With two numbers of two bytes each and a one-byte count, these three bytes bring the
        // header to 8 before the first entry. Leaving them out would make the entries start three
        // bytes early.
        w.Skip(3);
        w.List(Requests, requests);
    }
}

public sealed class S2C_GetGuildRankInfo : Reply
{
    public int PageNo;
    public List<GuildSystem.GuildRankInfo> GuildRank = [];

    public override void Sync(Wire w)
    {
        w.Byte(ref PageNo);
        // At most 255 entries fit, as the count is a single byte. PageNo comes back so that a
        // subscriber can tell which page this is.
        w.List(GuildRank, w.Count8(GuildRank));
    }
}

public sealed class S2C_CreateGuild : Reply
{
    public GuildSystem.Result Result;

    /// <summary>Seconds until the player may have a guild again.</summary>
    public int Timediff;
    /// <summary>
    /// Null unless the result is R_Ok, just as Timediff stays 0 unless it is R_JoinTimeLimit.
    /// </summary>
    public GuildSystem.GuildInfo? Guild;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // What follows the result depends on it: R_JoinTimeLimit brings the four bytes of
        // Timediff, R_Ok brings the guild, and another value brings nothing more. Dropping the
        // test would take the first bytes of the guild for the time.
        if (Result == GuildSystem.Result.R_JoinTimeLimit)
            w.Int32(ref Timediff);
        w.Record(ref Guild, Result == GuildSystem.Result.R_Ok);
    }
}

public sealed class S2C_JoinGuild : Reply
{
    public GuildSystem.Result Result;
    public GuildSystem.GuildJoinType Type;
    public string GuildUUID = "";

    /// <summary>Seconds until the player may have a guild again.</summary>
    public int Timediff;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Enum8(ref Type);
        // Type and the UUID are present whatever the result, so a refusal still tells which guild
        // it is about.
        w.Text8(ref GuildUUID);
        // The waiting time is an optional tail. For other results it is absent and Timediff keeps
        // its 0, which then means that no time was given.
        if (Result == GuildSystem.Result.R_JoinTimeLimit)
            w.Int32(ref Timediff);
    }
}

public sealed class S2C_LeaveGuild : Reply
{
    public GuildSystem.Result Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_DisMissGuild : Reply
{
    public GuildSystem.Result Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_AssignPresident : Reply
{
    public GuildSystem.Result Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_KickMember : Reply
{
    public GuildSystem.Result Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_ChangePosition : Reply
{
    public GuildSystem.Result Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_ChangeNotice : Reply
{
    public GuildSystem.Result Result;
    public string NewNotice = "";

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Text8(ref NewNotice);
    }
}

public sealed class S2C_ChangeHeadPortrait : Reply
{
    public GuildSystem.Result Result;
    public int NewPortrait;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Int32(ref NewPortrait);
    }
}

public sealed class S2C_ApprovalJoin : Reply
{
    public GuildSystem.Result Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_SearchGuild : Reply
{
    public GuildSystem.Result Result;
    public List<GuildSystem.GuildSimpleInfo> Guilds = [];

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // The count is part of the message for every result, and so it is taken outside the test
        // below. Moving it inside would leave two bytes of a failed reply unaccounted for.
        var guilds = w.Count16(Guilds);
        // Entries follow just for R_Ok. Otherwise the count is dropped and Guilds stays the empty
        // list it started as, never null.
        if (Result == GuildSystem.Result.R_Ok)
            w.List(Guilds, guilds);
    }
}

public sealed class S2C_GuildSet : Reply
{
    public GuildSystem.Result Result;
    public GuildSystem.GuildJoinType JoinType;
    public int LimitLevel;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Enum8(ref JoinType);
        // Two bytes, unlike the single byte in C2S_GuildSet. The settings are present even when
        // the result is a failure.
        w.Int16(ref LimitLevel);
    }
}

public sealed class S2C_GetCreateGuildDetail : Reply
{
    public GuildSystem.Result Result;
    public int CostGem;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // CostGem takes two bytes and is synced whatever the result, so look at Result before
        // relying on it.
        w.Int16(ref CostGem);
    }
}

public sealed class S2C_CancelGuildApply : Reply
{
    public GuildSystem.Result Result;
    public string GuildUUID = "";

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Text8(ref GuildUUID);
    }
}

/// <summary>
/// A notice with no C2S message of its own name: a subscriber can get it without having called a
/// method here.
/// </summary>
public sealed class S2C_NotifyUserHaveGuild : Reply
{
    public string GuildUUID = "";
    public string GuildName = "";

    public override void Sync(Wire w)
    {
        // Both lengths lead, then both texts. With a UUID of 36 bytes and a name of 10 the order
        // is 36, 10, the UUID, the name. Two Text8 calls would give a different order, with the
        // name's length behind the UUID.
        var guildUUID = w.Length8(GuildUUID);
        var guildName = w.Length8(GuildName);
        w.Text(ref GuildUUID, guildUUID);
        w.Text(ref GuildName, guildName);
    }
}

/// <summary>
/// Has no fields, so its arrival is the whole message.
/// </summary>
public sealed class S2C_NotifyUserKicked : Reply;

public partial class Client
{
    public delegate void PGetGuildList(int totalSize, int page, List<GuildSystem.GuildSimpleInfo> guilds);
    public delegate void PGetMyGuildInfo(GuildSystem.Result result, GuildSystem.GuildInfo? guild);
    /// <summary>
    /// The list comes first here, though the two member numbers lead on the wire.
    /// </summary>
    public delegate void PGetGuildAllReqList(List<GuildSystem.GuildRequestInfo> requests, int curMemberNum,
        int maxMemberNum);
    public delegate void PGetGuildRankInfo(int pageNo, List<GuildSystem.GuildRankInfo> guildRank);
    /// <summary>
    /// Of the two extra values at most one is filled: timediff for R_JoinTimeLimit, guild for R_Ok.
    /// For other results they are 0 and null.
    /// </summary>
    public delegate void PCreateGuild(GuildSystem.Result result, int timediff, GuildSystem.GuildInfo? guild);
    /// <summary>
    /// The time stands before the UUID, while on the wire it is the last field, present just for
    /// R_JoinTimeLimit.
    /// </summary>
    public delegate void PJoinGuild(GuildSystem.Result result, GuildSystem.GuildJoinType type, int timediff,
        string guildUUID);
    public delegate void PLeaveGuild(GuildSystem.Result result);
    public delegate void PDissMissGuild(GuildSystem.Result result);
    public delegate void PAssignPresident(GuildSystem.Result result);
    public delegate void PKickMember(GuildSystem.Result result);
    public delegate void PChangePostion(GuildSystem.Result result);
    public delegate void PChangeNotice(GuildSystem.Result result, string newNotice);
    public delegate void PChangeHeadPortrait(GuildSystem.Result result, int newPortrait);
    public delegate void PApprovalJoin(GuildSystem.Result result);
    public delegate void PSearchGuild(GuildSystem.Result result, List<GuildSystem.GuildSimpleInfo> guilds);
    public delegate void PGuildSet(GuildSystem.Result result, GuildSystem.GuildJoinType type, int limitLevel);
    public delegate void PGetCreateGuildDetail(GuildSystem.Result result, int costGem);
    public delegate void PCancelGuildApply(GuildSystem.Result result, string guildUUID);
    /// <summary>
    /// The name comes before the UUID, the reverse of the wire order. Both are strings, so
    /// exchanging them would compile and show up just at run time.
    /// </summary>
    public delegate void PNotifyUserHaveGuild(string guildName, string guildUUID);
    public delegate void PNotifyUserGuildKicked();

    public event PGetGuildList? OnGetGuildList;
    public event PGetMyGuildInfo? OnGetMyGuildInfo;
    public event PGetGuildAllReqList? OnGetGuildAllReqList;
    public event PGetGuildRankInfo? OnGetGuildRankInfo;
    public event PCreateGuild? OnCreateGuild;
    public event PJoinGuild? OnJoinGuild;
    public event PLeaveGuild? OnLeaveGuild;
    public event PDissMissGuild? OnDissMissGuild;
    public event PAssignPresident? OnAssignPresident;
    public event PKickMember? OnKickMember;
    /// <summary>
    /// Spelled Postion here, in the delegate and in the handler, but Position in the messages and
    /// in changePosition. Subscribers bind to this name, so correcting it would break them.
    /// </summary>
    public event PChangePostion? OnChangePostion;
    public event PChangeNotice? OnChangeNotice;
    public event PChangeHeadPortrait? OnChangeHeadPortrait;
    public event PApprovalJoin? OnApprovalJoin;
    public event PSearchGuild? OnSearchGuild;
    public event PGuildSet? OnGuildSet;
    public event PGetCreateGuildDetail? OnGetCreateGuildDetail;
    public event PCancelGuildApply? OnCancelGuildApply;
    public event PNotifyUserHaveGuild? OnNotifyUserHaveGuild;
    public event PNotifyUserGuildKicked? OnNotifyUserGuildKicked;

    /// <summary>
    /// True or false comes from Send alone. What the server made of the call is told through the
    /// event, here OnGetGuildList.
    /// </summary>
    public bool getGuildList(int page, int pageCnt) => Send(new C2S_GetGuildList { Page = page, PageCnt = pageCnt });
    public bool getMyGuildInfo() => Send(new C2S_GetMyGuildInfo());
    public bool getGuildAllReqList() => Send(new C2S_GetGuildAllReqList());
    public bool getGuildRankInfo(int pageNo) => Send(new C2S_GetGuildRankInfo { PageNo = pageNo });
    public bool createGuild(int guildHeadID, int userHeadID, GuildSystem.GuildJoinType joinType, string guildName) =>
        Send(new C2S_CreateGuild
        {
            GuildHeadID = guildHeadID,
            UserHeadID = userHeadID,
            JoinType = joinType,
            GuildName = guildName,
        });
    public bool joinGuild(string guildUUID) => Send(new C2S_JoinGuild { GuildUUID = guildUUID });
    public bool leaveGuild() => Send(new C2S_LeaveGuild());
    public bool dismissGuild() => Send(new C2S_DisMissGuild());
    public bool assignPresident(string newPreUUID) => Send(new C2S_AssignPresident { NewPreUUID = newPreUUID });
    public bool kickMember(string kickUUID) => Send(new C2S_KickMember { KickUUID = kickUUID });
    public bool changePosition(GuildSystem.GuildPosition position, string changeUUID) =>
        Send(new C2S_ChangePosition { Position = position, ChangeUUID = changeUUID });
    public bool changeNotice(string newNotice) => Send(new C2S_ChangeNotice { NewNotice = newNotice });
    public bool changeHeadPortrait(int headPortrait) => Send(new C2S_ChangeHeadPortrait { NewPortrait = headPortrait });
    /// <summary>
    /// The parameter has the same name as the message field. In the initializer the left JoinResult
    /// is the field and the right one the parameter.
    /// </summary>
    public bool approvalJoin(GuildSystem.ReplyJoinType JoinResult, string userUUID) =>
        Send(new C2S_ApprovalJoin { JoinResult = JoinResult, UserUUID = userUUID });
    public bool searchGuild(string keyword) => Send(new C2S_SearchGuild { Keyword = keyword });
    /// <summary>
    /// Sends C2S_GuildSet, and the answer is raised as OnGuildSet, so the name guildSetup occurs
    /// just here.
    /// </summary>
    public bool guildSetup(GuildSystem.GuildJoinType joinType, int limitLevel) =>
        Send(new C2S_GuildSet { JoinType = joinType, LimitLevel = limitLevel });
    public bool getCreateGuildDetail() => Send(new C2S_GetCreateGuildDetail());
    public bool cancelGuildApply(string guildUUID) => Send(new C2S_CancelGuildApply { GuildUUID = guildUUID });

    private void onGetGuildList(S2C_GetGuildList m) => Tell(OnGetGuildList, on => on(m.TotalSize, m.Page, m.Guilds));
    private void onGetMyGuildInfo(S2C_GetMyGuildInfo m) => Tell(OnGetMyGuildInfo, on => on(m.Result, m.Guild));
    private void onGetGuildAllReqList(S2C_GetGuildAllReqList m) =>
        Tell(OnGetGuildAllReqList, on => on(m.Requests, m.CurMemberNum, m.MaxMemberNum));
    private void onGetGuildRankInfo(S2C_GetGuildRankInfo m) => Tell(OnGetGuildRankInfo, on => on(m.PageNo, m.GuildRank));
    /// <summary>
    /// Raised for success and failure alike, so subscribers must look at the result before using
    /// the guild.
    /// </summary>
    private void onCreateGuild(S2C_CreateGuild m) => Tell(OnCreateGuild, on => on(m.Result, m.Timediff, m.Guild));
    private void onJoinGuild(S2C_JoinGuild m) => Tell(OnJoinGuild, on => on(m.Result, m.Type, m.Timediff, m.GuildUUID));
    private void onLeaveGuild(S2C_LeaveGuild m) => Tell(OnLeaveGuild, on => on(m.Result));
    private void onDissMissGuild(S2C_DisMissGuild m) => Tell(OnDissMissGuild, on => on(m.Result));
    private void onAssignPresident(S2C_AssignPresident m) => Tell(OnAssignPresident, on => on(m.Result));
    private void onKickMember(S2C_KickMember m) => Tell(OnKickMember, on => on(m.Result));
    private void onChangePostion(S2C_ChangePosition m) => Tell(OnChangePostion, on => on(m.Result));
    private void onChangeNotice(S2C_ChangeNotice m) => Tell(OnChangeNotice, on => on(m.Result, m.NewNotice));
    private void onChangeHeadPortrait(S2C_ChangeHeadPortrait m) =>
        Tell(OnChangeHeadPortrait, on => on(m.Result, m.NewPortrait));
    private void onApprovalJoin(S2C_ApprovalJoin m) => Tell(OnApprovalJoin, on => on(m.Result));
    /// <summary>
    /// A failed search reaches subscribers too, with an empty list, so they can loop over it
    /// without a null test.
    /// </summary>
    private void onSearchGuild(S2C_SearchGuild m) => Tell(OnSearchGuild, on => on(m.Result, m.Guilds));
    private void onGuildSet(S2C_GuildSet m) => Tell(OnGuildSet, on => on(m.Result, m.JoinType, m.LimitLevel));
    private void onGetCreateGuildDetail(S2C_GetCreateGuildDetail m) =>
        Tell(OnGetCreateGuildDetail, on => on(m.Result, m.CostGem));
    private void onCancelGuildApply(S2C_CancelGuildApply m) => Tell(OnCancelGuildApply, on => on(m.Result, m.GuildUUID));
    /// <summary>
    /// Swaps the two strings from wire order into the order the delegate declares.
    /// </summary>
    private void onNotifyUserHaveGuild(S2C_NotifyUserHaveGuild m) =>
        Tell(OnNotifyUserHaveGuild, on => on(m.GuildName, m.GuildUUID));
    /// <summary>
    /// The message is not read because it has no fields. It is still taken as a parameter, like in
    /// the other handlers.
    /// </summary>
    private void onNotifyUserGuildKicked(S2C_NotifyUserKicked m) => Tell(OnNotifyUserGuildKicked, on => on());
}
