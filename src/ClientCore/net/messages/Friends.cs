/*
 * Defines the friend messages exchanged with the server and the part of Client that sends and
 * delivers them. A call such as delFriend builds a C2S message and hands it to Send, and the
 * answer comes back later as an S2C message to a private handler, which passes its fields to the
 * matching public event through Tell. Each message with a body lays it out in Sync, which takes
 * fields by ref so that one method can serve writing and reading. The order and width of the calls
 * in Sync are therefore the wire format, and both ends must agree on them.
 */
namespace ClientCore;

public sealed class C2S_GetFriendsInfo : Inquiry
{
    /// <summary>
    /// Held as an int but sent through Byte, so just 0 to 255 fits. The caller must keep to that
    /// range, as nothing here checks it.
    /// </summary>
    public int PageIndex;

    public override void Sync(Wire w) => w.Byte(ref PageIndex);
}

public sealed class C2S_GetRecommendFriends : Inquiry;

public sealed class C2S_GetApplyFriends : Inquiry
{
    public int PageIndex;

    public override void Sync(Wire w) => w.Byte(ref PageIndex);
}

/// <summary>
/// Lookups such as this derive from Inquiry, while calls that act on the friend list derive from
/// Request. Choose the base class of a new message the same way.
/// </summary>
public sealed class C2S_GetFriendsByKeyword : Inquiry
{
    public string Keyword = "";

    /// <summary>
    /// The length prefix of Text8 is one byte, so the encoded keyword must fit in 255 bytes.
    /// </summary>
    public override void Sync(Wire w) => w.Text8(ref Keyword);
}

public sealed class C2S_AddFriendByUUID : Request
{
    public string UUID = "";

    public override void Sync(Wire w) => w.Text8(ref UUID);
}

public sealed class C2S_AddFriendByIndex : Request
{
    /// <summary>
    /// Tells which list Index refers to, so the two belong together: the same index under another
    /// AddType may mean another player. The reply carries both back.
    /// </summary>
    public Friend.addFrom AddType;
    public int Index;

    public override void Sync(Wire w)
    {
        w.Enum8(ref AddType);
        w.Int32(ref Index);
    }
}

public sealed class C2S_BatchAddFriend : Request;

public sealed class C2S_DenyFriendApply : Request
{
    public int Index;

    public override void Sync(Wire w) => w.Int32(ref Index);
}

public sealed class C2S_BatchDenyApply : Request;

public sealed class C2S_DelFriend : Request
{
    public int Index;

    public override void Sync(Wire w) => w.Int32(ref Index);
}

public sealed class C2S_GiveSomeoneVitality : Request
{
    /// <summary>The friend, or -1 for all of them.</summary>
    public int Index;

    /// <summary>
    /// Sent as a full Int32 so that the -1 for all friends survives. In a single byte it would come
    /// out as 255.
    /// </summary>
    public override void Sync(Wire w) => w.Int32(ref Index);
}

public sealed class C2S_ReceiveVitality : Request
{
    public int Index;

    public override void Sync(Wire w) => w.Int32(ref Index);
}

public sealed class C2S_BatchReceiveVitality : Request;

public sealed class C2S_SetupSign : Request
{
    public string Sign = "";

    public override void Sync(Wire w) => w.Text8(ref Sign);
}

public sealed class C2S_FriendsStartAIPK : Request
{
    public string FriendUUID = "";
    public List<int> CardIndexList = [];

    public override void Sync(Wire w)
    {
        // Both sizes go out before either body, so they are taken here and kept until the bodies
        // follow. With a UUID of 36 bytes and 5 cards the order is 36, 5, the text, then the five
        // indices. Using Text8 for the UUID would put its text before the card count and break the
        // layout.
        var friendUUID = w.Length8(FriendUUID);
        var cardIndexList = w.Count8(CardIndexList);
        w.Text(ref FriendUUID, friendUUID);
        w.List(CardIndexList, cardIndexList);
    }
}

public sealed class C2S_FriendsFinishAIPK : Request
{
    public bool IsWin;
    public string BattleUUID = "";
    public string ChallengerUUID = "";
    public byte[] BattleData = [];

    public override void Sync(Wire w)
    {
        w.Bool(ref IsWin);
        // The two UUIDs use FixedText, which is given no length here, unlike the Text8 fields of
        // the other messages. Swapping one form for the other would shift all that follows.
        w.FixedText(ref BattleUUID);
        w.FixedText(ref ChallengerUUID);
        // The count is an argument, so it is evaluated before Bytes runs and stands in front of
        // the data. It is 32 bits wide because a battle record can be far longer than 255 bytes.
        // An empty array gives a count of 0 and no data.
        w.Bytes(ref BattleData, w.Count32(BattleData));
    }
}

public sealed class S2C_GetFriendsInfo : Reply
{
    public int MaxFriendsCnt;
    public int CurFriendsCnt;
    public bool IsCanInvitation;
    public bool HasApply;
    public int GiveVitalityNum;
    public int GiveVitalityMaxNum;
    public string Sign = "";
    public List<Friend.FriendDetail> Friends = [];

    public override void Sync(Wire w)
    {
        w.Int16(ref MaxFriendsCnt);
        w.Int16(ref CurFriendsCnt);
        // The sizes of Sign and Friends sit in the middle of the fixed fields, but their contents
        // come after the last of them. The locals carry the sizes across the four fields between,
        // so these two lines can't be moved down to the calls that use them.
        var sign = w.Length8(Sign);
        var friends = w.Count16(Friends);
        w.BoolNonZero(ref IsCanInvitation);
        w.BoolNonZero(ref HasApply);
        w.Byte(ref GiveVitalityNum);
        w.Byte(ref GiveVitalityMaxNum);
        // Contents follow in the same order as their sizes, the sign first and then the friends.
        w.Text(ref Sign, sign);
        w.List(Friends, friends);
    }
}

public sealed class S2C_GetRecommendFriends : Reply
{
    public int MaxFriendsCnt;
    public int CurFriendsCnt;
    public List<Friend.RecommendFriend> RecommendFriends = [];

    public override void Sync(Wire w)
    {
        w.Int16(ref MaxFriendsCnt);
        w.Int16(ref CurFriendsCnt);
        // Count16 runs first, being an argument, so the two-byte count precedes the entries. No
        // entries gives a count of 0 and an empty list.
        w.List(RecommendFriends, w.Count16(RecommendFriends));
    }
}

/// <summary>
/// Answers C2S_GetApplyFriends despite the different name, and reaches callers through
/// OnGetApplyFriends.
/// </summary>
public sealed class S2C_GetApplyListInfos : Reply
{
    public int PageIndex;
    public int ApplyCnt;
    public int MaxApplyNum;
    public List<Friend.FriendApply> ApplyFriends = [];

    public override void Sync(Wire w)
    {
        w.Byte(ref PageIndex);
        w.Int16(ref ApplyCnt);
        // Four bytes, although the count before it takes two. Making them alike would move the
        // list that follows.
        w.Int32(ref MaxApplyNum);
        w.List(ApplyFriends, w.Count16(ApplyFriends));
    }
}

public sealed class S2C_GetFriendsByKeyword : Reply
{
    public int MaxFriendsCnt;
    public int CurFriendsCnt;
    public List<Friend.RecommendFriend> FindFriends = [];

    public override void Sync(Wire w)
    {
        w.Int16(ref MaxFriendsCnt);
        w.Int16(ref CurFriendsCnt);
        w.List(FindFriends, w.Count16(FindFriends));
    }
}

public sealed class S2C_AddFriendByUUID : Reply
{
    public Friend.Result Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_AddFriendByIndex : Reply
{
    public Friend.Result Result;
    public int Index;
    public Friend.addFrom AddType;

    public override void Sync(Wire w)
    {
        // The order here is Result, Index, AddType, whereas the request sends AddType ahead of
        // Index. Don't copy one layout to the other.
        w.Enum8(ref Result);
        w.Int32(ref Index);
        w.Enum8(ref AddType);
    }
}

public sealed class S2C_BatchAddFriend : Reply
{
    public Friend.Result Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_DenyFriendApply : Reply
{
    public Friend.Result Result;
    public int Index;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Int32(ref Index);
    }
}

public sealed class S2C_BatchDenyApply : Reply
{
    public Friend.Result Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_DelFriend : Reply
{
    public Friend.Result Result;
    public int Index;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Int32(ref Index);
    }
}

public sealed class S2C_GiveSomeoneVitality : Reply
{
    public Friend.Result Result;
    public int Index;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Int32(ref Index);
    }
}

public sealed class S2C_ReceiveVitality : Reply
{
    public Friend.Result Result;
    public int Index;
    /// <summary>
    /// Stays null unless the result is R_Ok, so a subscriber must test it before use.
    /// </summary>
    public Reward? Reward;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Int32(ref Index);
        // Whether a reward follows depends on Result, which must therefore be synced first. For
        // another result the message ends after Index, and trying to take a reward would run past
        // the end.
        Reward.build(w, ref Reward, Result == Friend.Result.R_Ok);
    }
}

public sealed class S2C_BatchReceiveVitality : Reply
{
    public Friend.Result Result;
    /// <summary>
    /// Starts as an NReward rather than null because Sync passes no condition to build: the reward
    /// belongs to the message whatever the result, and subscribers get it as non-null.
    /// </summary>
    public Reward Reward = new NReward();

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        Reward.build(w, ref Reward);
    }
}

public sealed class S2C_SetupSign : Reply
{
    public Friend.Result Result;
    public string Sign = "";

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Text8(ref Sign);
    }
}

public sealed class S2C_FriendsStartAIPK : Reply
{
    public Friend.FriendAIPKResult Result;
    public string FriendUUID = "";
    /// <summary>
    /// Null for a result other than FAIPK_Ok, while FriendUUID is filled in either case and tells
    /// which friend the failure concerns.
    /// </summary>
    public PVPBattleData? BattleData;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Text8(ref FriendUUID);
        // The condition reads Result, so the enum has to be synced before this line. It decides
        // whether the battle record is part of the message at all.
        w.Record(ref BattleData, Result == Friend.FriendAIPKResult.FAIPK_Ok);
    }
}

public sealed class S2C_FriendsFinishAIPK : Reply
{
    /// <summary>
    /// A plain flag, where the other replies to friend actions carry a result enum, so a failure
    /// comes without a reason.
    /// </summary>
    public bool Ok;
    public bool IsWin;
    public List<Card.MetaData> Cards = [];

    public override void Sync(Wire w)
    {
        w.BoolNonZero(ref Ok);
        w.BoolNonZero(ref IsWin);
        // The card count is part of the message even when Ok is false. A failed finish still has
        // to carry a count, which may be 0.
        w.List(Cards, w.Count32(Cards));
    }
}

public partial class Client
{
    /// <summary>
    /// Parameter order differs from wire order: the sign and the friends come before the flags and
    /// the vitality numbers. Subscribers depend on this order, so a change to Sync need not and
    /// should not alter it.
    /// </summary>
    public delegate void PGetFriendsInfo(int maxFriendsCnt, int curFriendsCnt, string sign,
        List<Friend.FriendDetail> friends, bool isCanInvitation, bool hasApply, int giveVitalityNum,
        int giveVitalityMaxNum);
    public delegate void PGetRecommendFriends(int maxFriendsCnt, int curFriendsCnt,
        List<Friend.RecommendFriend> recommendFriends);
    /// <summary>
    /// The page index comes third here but first on the wire. All three numbers are ints, so a
    /// mix-up would compile without a warning.
    /// </summary>
    public delegate void PGetApplyFriends(int applyCnt, int maxApplyNum, int pageIndex,
        List<Friend.FriendApply> applyFriends);
    public delegate void PGetFriendsByKeyword(int maxFriendsCnt, int curFriendsCnt,
        List<Friend.RecommendFriend> findFriends);
    public delegate void PAddFriendByUUID(Friend.Result result);
    public delegate void PAddFriendByIndex(Friend.Result result, int index, Friend.addFrom addType);
    public delegate void PBatchAddFriend(Friend.Result result);
    public delegate void PDenyFriendApply(Friend.Result result, int index);
    public delegate void PBatchDenyApply(Friend.Result result);
    public delegate void PDelFriend(Friend.Result result, int index);
    public delegate void PGiveSomeoneVitality(Friend.Result result, int index);
    public delegate void PReceiveVitality(Friend.Result result, int index, Reward? reward);
    public delegate void PBatchReceiveVitality(Friend.Result result, Reward reward);
    public delegate void PSetupSign(Friend.Result result, string sign);
    public delegate void PFriendsStartAIPK(Friend.FriendAIPKResult result, string friendUUID,
        PVPBattleData? battleData);
    public delegate void PFriendsFinishAIPK(bool ok, bool isWin, List<Card.MetaData> cards);

    /// <summary>
    /// An event without subscribers is null, and Tell is handed that null as it stands.
    /// </summary>
    public event PGetFriendsInfo? OnGetFriendsInfo;
    public event PGetRecommendFriends? OnGetRecommendFriends;
    public event PGetApplyFriends? OnGetApplyFriends;
    public event PGetFriendsByKeyword? OnGetFriendsByKeyword;
    public event PAddFriendByUUID? OnAddFriendByUUID;
    public event PAddFriendByIndex? OnAddFriendByIndex;
    public event PBatchAddFriend? OnBatchAddFriend;
    public event PDenyFriendApply? OnDenyFriendApply;
    public event PBatchDenyApply? OnBatchDenyApply;
    public event PDelFriend? OnDelFriend;
    public event PGiveSomeoneVitality? OnGiveSomeoneVitality;
    public event PReceiveVitality? OnReceiveVitality;
    public event PBatchReceiveVitality? OnBatchReceiveVitality;
    public event PSetupSign? OnSetupSign;
    public event PFriendsStartAIPK? OnFriendsStartAIPK;
    public event PFriendsFinishAIPK? OnFriendsFinishAIPK;

    /// <summary>
    /// The bool is what Send returns and says nothing of the server's answer, which arrives through
    /// OnGetFriendsInfo. The other senders below work alike, each with its own event.
    /// </summary>
    public bool getFriendsInfo(int pageIndex) => Send(new C2S_GetFriendsInfo { PageIndex = pageIndex });
    public bool getRecommendFriends() => Send(new C2S_GetRecommendFriends());
    public bool getApplyFriends(int pageIndex) => Send(new C2S_GetApplyFriends { PageIndex = pageIndex });
    public bool getFriendsByKeyword(string keyword) => Send(new C2S_GetFriendsByKeyword { Keyword = keyword });
    public bool addFriendByUUID(string uuid) => Send(new C2S_AddFriendByUUID { UUID = uuid });
    public bool addFriendByIndex(Friend.addFrom type, int index) =>
        Send(new C2S_AddFriendByIndex { AddType = type, Index = index });
    public bool batchAddFriend() => Send(new C2S_BatchAddFriend());
    public bool denyFriendApply(int index) => Send(new C2S_DenyFriendApply { Index = index });
    public bool batchDenyApply() => Send(new C2S_BatchDenyApply());
    public bool delFriend(int index) => Send(new C2S_DelFriend { Index = index });
    public bool giveSomeoneVitality(int index) => Send(new C2S_GiveSomeoneVitality { Index = index });
    public bool receiveVitality(int index) => Send(new C2S_ReceiveVitality { Index = index });
    public bool batchReceiveVitality() => Send(new C2S_BatchReceiveVitality());
    public bool setupSign(string sign) => Send(new C2S_SetupSign { Sign = sign });
    /// <summary>
    /// The message holds the caller's own list, not a copy, so the caller should leave it unchanged
    /// while the message is being sent.
    /// </summary>
    public bool friendsStartAIPK(string friendUUID, List<int> cardIndexList) =>
        Send(new C2S_FriendsStartAIPK { FriendUUID = friendUUID, CardIndexList = cardIndexList });
    /// <summary>
    /// A null record is turned into an empty array, so a battle without a record is sent with a
    /// count of 0.
    /// </summary>
    public bool friendsFinishAIPK(bool win, string battleUUID, string challengerUUID, byte[]? battleData) =>
        Send(new C2S_FriendsFinishAIPK
        {
            IsWin = win,
            BattleUUID = battleUUID,
            ChallengerUUID = challengerUUID,
            BattleData = battleData ?? [],
        });

    /// <summary>
    /// Hands Tell the event and a lambda that unpacks the message. The lambda, not the message,
    /// fixes the order in which subscribers get the values.
    /// </summary>
    private void onGetFriendsInfo(S2C_GetFriendsInfo m) =>
        Tell(OnGetFriendsInfo, on => on(m.MaxFriendsCnt, m.CurFriendsCnt, m.Sign, m.Friends, m.IsCanInvitation, m.HasApply,
            m.GiveVitalityNum, m.GiveVitalityMaxNum));
    private void onGetRecommendFriends(S2C_GetRecommendFriends m) =>
        Tell(OnGetRecommendFriends, on => on(m.MaxFriendsCnt, m.CurFriendsCnt, m.RecommendFriends));
    private void onGetApplyFriends(S2C_GetApplyListInfos m) =>
        Tell(OnGetApplyFriends, on => on(m.ApplyCnt, m.MaxApplyNum, m.PageIndex, m.ApplyFriends));
    private void onGetFriendsByKeyword(S2C_GetFriendsByKeyword m) =>
        Tell(OnGetFriendsByKeyword, on => on(m.MaxFriendsCnt, m.CurFriendsCnt, m.FindFriends));
    private void onAddFriendByUUID(S2C_AddFriendByUUID m) => Tell(OnAddFriendByUUID, on => on(m.Result));
    private void onAddFriendByIndex(S2C_AddFriendByIndex m) => Tell(OnAddFriendByIndex, on => on(m.Result, m.Index, m.AddType));
    private void onBatchAddFriend(S2C_BatchAddFriend m) => Tell(OnBatchAddFriend, on => on(m.Result));
    private void onDenyFriendApply(S2C_DenyFriendApply m) => Tell(OnDenyFriendApply, on => on(m.Result, m.Index));
    private void onBatchDenyApply(S2C_BatchDenyApply m) => Tell(OnBatchDenyApply, on => on(m.Result));
    private void onDelFriend(S2C_DelFriend m) => Tell(OnDelFriend, on => on(m.Result, m.Index));
    private void onGiveSomeoneVitality(S2C_GiveSomeoneVitality m) => Tell(OnGiveSomeoneVitality, on => on(m.Result, m.Index));
    /// <summary>
    /// Runs for failures too, and then passes a null reward along with the result and the index.
    /// </summary>
    private void onReceiveVitality(S2C_ReceiveVitality m) => Tell(OnReceiveVitality, on => on(m.Result, m.Index, m.Reward));
    private void onBatchReceiveVitality(S2C_BatchReceiveVitality m) =>
        Tell(OnBatchReceiveVitality, on => on(m.Result, m.Reward));
    private void onSetupSign(S2C_SetupSign m) => Tell(OnSetupSign, on => on(m.Result, m.Sign));
    private void onFriendsStartAIPK(S2C_FriendsStartAIPK m) =>
        Tell(OnFriendsStartAIPK, on => on(m.Result, m.FriendUUID, m.BattleData));
    private void onFriendsFinishAIPK(S2C_FriendsFinishAIPK m) => Tell(OnFriendsFinishAIPK, on => on(m.Ok, m.IsWin, m.Cards));
}
