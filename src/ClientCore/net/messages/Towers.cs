/*
 * Carries the endless tower and activity tower traffic between client and server. The public
 * methods of Client pack their arguments into a C2S message and hand it to Send. The outcome
 * arrives separately as an S2C message, whose private on-method passes its fields through Tell to
 * the matching event. A message with a body lays it out in Sync, where the order of the Wire calls
 * is the wire format and a count precedes the contents it measures. Subscribe to the event before
 * sending, since the bool from Send holds none of the reply's data.
 */
namespace ClientCore;

public sealed class C2S_GetEndlessTowerInfo : Inquiry;

public sealed class C2S_GetEndlessTowerCards : Inquiry;

public sealed class C2S_StartEndlessTowerDungeon : Request
{
    public List<int> CardsID = [];

    /// <summary>
    /// The inner Count8 runs first, because arguments are evaluated before the call, so the count
    /// precedes the ids on the wire. An 8-bit count cannot express more than 255 cards.
    /// </summary>
    public override void Sync(Wire w) => w.List(CardsID, w.Count8(CardsID));
}

public sealed class C2S_FinishEndlessTowerDungeon : Request
{
    public bool Win;
    public bool IsJump;
    public string UUID = "";
    public int UseTime;
    public List<EndlessTower.HeroLife> Teams = [];

    /// <summary>
    /// Nothing here marks a field by name; position alone tells the fields apart, so moving a line
    /// breaks the exchange with the server.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.Bool(ref Win);
        w.Bool(ref IsJump);
        w.FixedText(ref UUID);
        w.Int32(ref UseTime);
        w.List(Teams, w.Count8(Teams));
    }
}

public sealed class C2S_EndlessTowerChangeMember : Request
{
    public string UUID = "";
    public List<int> CardsID = [];

    public override void Sync(Wire w)
    {
        w.FixedText(ref UUID);
        w.List(CardsID, w.Count8(CardsID));
    }
}

public sealed class C2S_LeaveEndlessTower : Request;

public sealed class C2S_BuyEndlessTowerChallengeNum : Request;

public sealed class C2S_EndlessTowerReconnect : Request;

public sealed class C2S_SendEndlessTowerHeroLife : Request
{
    public string UUID = "";
    public List<EndlessTower.HeroLife> Teams = [];

    public override void Sync(Wire w)
    {
        w.FixedText(ref UUID);
        w.List(Teams, w.Count8(Teams));
    }
}

public sealed class C2S_RequestActivityTowerDungeon : Inquiry
{
    /// <summary>One of the two activity towers, 0 or 1.</summary>
    public int Type;

    /// <summary>
    /// Type is an int in memory but a single byte on the wire, which is enough for 0 and 1.
    /// </summary>
    public override void Sync(Wire w) => w.Byte(ref Type);
}

public sealed class S2C_GetEndlessTowerInfo : Reply
{
    public EndlessTower.Info Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_GetEndlessTowerCards : Reply
{
    public List<Card> Cards = [];

    /// <summary>
    /// The count is 32 bits wide here, while the card lists in the requests use Count8. The width
    /// is part of the format and cannot be changed on one side only.
    /// </summary>
    public override void Sync(Wire w) => w.List(Cards, w.Count32(Cards));
}

public sealed class S2C_StartEndlessTowerDungeon : Reply
{
    /// <summary>
    /// Starts as E_Unknown, so a reply that Sync has not filled yet cannot be taken for E_Ok.
    /// </summary>
    public SysError Result = SysError.E_Unknown;
    public int DungeonID;
    public int TimeLimitation;
    public int CanJumpFloor;
    public int JumpCostGem;
    public BattleData? BattleData;

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        // These four numbers are on the wire only after E_Ok. With another result a new message
        // keeps 0 in them, and reading them anyway would consume bytes that do not belong to them.
        if (Result == SysError.E_Ok)
        {
            w.Int32(ref DungeonID);
            w.Int32(ref TimeLimitation);
            w.Int32(ref CanJumpFloor);
            w.Int32(ref JumpCostGem);
        }
        // Stands outside the if because Record takes the presence test as its second argument.
        // Battle data goes with E_Ok only, so subscribers must be ready for null.
        w.Record(ref BattleData, Result == SysError.E_Ok);
    }
}

public sealed class S2C_EndlessTowerChangeMember : Reply
{
    public SysError Result = SysError.E_Unknown;
    public List<Card> Cards = [];
    public OrderedDictionary<int, Skill> Skills = [];

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        // Both counts precede both collections, so they are kept in locals until needed. With 3
        // cards and 2 skills the order is 3, 2, the three cards, then the two skills.
        var cards = w.Count32(Cards);
        var skills = w.Count32(Skills);
        w.List(Cards, cards);
        // The lambda takes the dictionary key from the skill itself, so key and skill.ID agree.
        w.Map(Skills, skills, skill => skill.ID);
    }
}

public sealed class S2C_FinishEndlessTowerDungeon : Reply
{
    public SysError Result = SysError.E_Unknown;
    public bool Win;
    public int AwardGold;
    public bool CanAwardBox;
    public int BoxGold;
    public int BoxCoin;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Bool(ref Win);
        w.Int32(ref AwardGold);
        w.Bool(ref CanAwardBox);
        // Without a box the message ends here: in a new reply BoxGold and BoxCoin stay 0 and
        // Rewards stays empty. Win and AwardGold come before this test, so they are filled either
        // way.
        if (!CanAwardBox)
            return;
        w.Int32(ref BoxGold);
        w.Int32(ref BoxCoin);
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

public sealed class S2C_LeaveEndlessTower : Reply
{
    public SysError Result = SysError.E_Unknown;
    public int Gold;
    public int Coin;
    public List<Reward> RewardList = [];

    /// <summary>
    /// No field depends on Result. The amounts and the reward count are on the wire after a failure
    /// too, so returning early would leave them unread.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Int32(ref Gold);
        w.Int32(ref Coin);
        w.List(RewardList, w.Count32(RewardList), Reward.build);
    }
}

public sealed class S2C_BuyEndlessTowerChallengeNum : Reply
{
    public SysError Result = SysError.E_Unknown;
    public int Price;
    public int Num;
    public int MaxNum;

    /// <summary>
    /// The price and both numbers follow whatever Result says, unlike the start reply, which drops
    /// its numbers on failure.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Int32(ref Price);
        w.Int32(ref Num);
        w.Int32(ref MaxNum);
    }
}

public sealed class S2C_EndlessTowerReconnect : Reply
{
    /// <summary>-1: leave, 0: repeat what is pending, 1: start the next floor, 2: fetch the current one.</summary>
    public int Flag;

    /// <summary>
    /// The byte has to be signed because the flag can be -1; read as unsigned, the same bits would
    /// give 255.
    /// </summary>
    public override void Sync(Wire w) => w.SByte(ref Flag);
}

/// <summary>
/// Has no body, so its arrival is the whole answer. That is why onSendEndlessTowerHeroLife reports
/// a constant true.
/// </summary>
public sealed class S2C_SendEndlessTowerHeroLife : Reply;

public sealed class S2C_RequestActivityTowerDungeon : Reply
{
    public int DungeonID;

    public override void Sync(Wire w) => w.Int32(ref DungeonID);
}

public partial class Client
{
    public delegate void PGetEndlessTowerInfo(EndlessTower.Info info);
    public delegate void PGetEndlessTowerCards(List<Card> cards);
    public delegate void PStartEndlessTowerDungeon(SysError result, int mDungeonID, int mTimeLimitation,
        int CanJumpFloor, int JumpCostGem, BattleData? battleData);
    public delegate void PEndlessTowerChangeMember(SysError result, List<Card> cards,
        OrderedDictionary<int, Skill> Skills);
    public delegate void PFinishEndlessTowerDungeon(SysError result, bool win, int awardGold, bool canAwardBox,
        int boxGold, int boxCoin, List<Reward> rewards);
    public delegate void PLeaveEndlessTower(SysError result, int gold, int coin, List<Reward> rewardList);
    public delegate void PBuyEndlessTowerChallengeNum(SysError result, int price, int num, int maxnum);
    public delegate void PEndlessTowerReconnect(int flag);
    public delegate void PSendEndlessTowerHeroLife(bool ok);
    public delegate void PRequestActivityTowerDungeon(int dungeonID);

    /// <summary>
    /// These events are null until somebody subscribes, so the on-methods hand them to Tell
    /// together with a lambda instead of invoking them directly.
    /// </summary>
    public event PGetEndlessTowerInfo? OnGetEndlessTowerInfo;
    public event PGetEndlessTowerCards? OnGetEndlessTowerCards;
    public event PStartEndlessTowerDungeon? OnStartEndlessTowerDungeon;
    public event PEndlessTowerChangeMember? OnEndlessTowerChangeMember;
    public event PFinishEndlessTowerDungeon? OnFinishEndlessTowerDungeon;
    public event PLeaveEndlessTower? OnLeaveEndlessTower;
    public event PBuyEndlessTowerChallengeNum? OnBuyEndlessTowerChallengeNum;
    public event PEndlessTowerReconnect? OnEndlessTowerReconnect;
    public event PSendEndlessTowerHeroLife? OnSendEndlessTowerHeroLife;
    public event PRequestActivityTowerDungeon? OnRequestActivityTowerDungeon;

    public bool getEndlessTowerInfo() => Send(new C2S_GetEndlessTowerInfo());
    public bool getEndlessTowerCards() => Send(new C2S_GetEndlessTowerCards());
    /// <summary>
    /// The message refers to the caller's own list, not to a copy of it.
    /// </summary>
    public bool startEndlessTowerDungeon(List<int> cardsid) =>
        Send(new C2S_StartEndlessTowerDungeon { CardsID = cardsid });
    /// <summary>
    /// Life is capped at card.Life before it is reported: CurLife 1200 with Life 1000 is sent as
    /// 1000, while CurLife 300 is sent as 300.
    /// </summary>
    public bool finishEndlessTowerDungeon(bool isWin, bool isJump, string uuid, int UseTime, List<Card> teams) =>
        Send(new C2S_FinishEndlessTowerDungeon
        {
            Win = isWin,
            IsJump = isJump,
            UUID = uuid,
            UseTime = UseTime,
            Teams = HeroLives(teams, card => Math.Min(card.CurLife, card.Life))
        });
    public bool endlessTowerChangeMember(string uuid, List<int> cardsid) =>
        Send(new C2S_EndlessTowerChangeMember { UUID = uuid, CardsID = cardsid });
    public bool leaveEndlessTower() => Send(new C2S_LeaveEndlessTower());
    public bool buyEndlessTowerChallengeNum() => Send(new C2S_BuyEndlessTowerChallengeNum());
    /// <summary>
    /// Drops the bool from Send, so the caller hears back only through OnEndlessTowerReconnect.
    /// </summary>
    public void EndlessTowerReconnect() => Send(new C2S_EndlessTowerReconnect());
    /// <summary>
    /// Reports CurLife as it stands, without the cap that finishEndlessTowerDungeon applies.
    /// </summary>
    public bool sendEndlessTowerHeroLife(string uuid, List<Card> teams) =>
        Send(new C2S_SendEndlessTowerHeroLife { UUID = uuid, Teams = HeroLives(teams, card => card.CurLife) });
    public bool requestActivityTowerDungeon(int type) => Send(new C2S_RequestActivityTowerDungeon { Type = type });

    /// <summary>
    /// Makes a new list with one entry per card, in the order of teams. The life function is where
    /// its two callers differ. An empty team gives an empty list, and null throws.
    /// </summary>
    private static List<EndlessTower.HeroLife> HeroLives(List<Card> teams, Func<Card, int> life) =>
        [.. teams.Select(card => new EndlessTower.HeroLife { CardID = card.ID, Life = life(card) })];

    private void onGetEndlessTowerInfo(S2C_GetEndlessTowerInfo m) => Tell(OnGetEndlessTowerInfo, on => on(m.Info));
    private void onGetEndlessTowerCards(S2C_GetEndlessTowerCards m) => Tell(OnGetEndlessTowerCards, on => on(m.Cards));
    /// <summary>
    /// Subscribers should test the result first: after a failure the four numbers are just the
    /// defaults of a new message.
    /// </summary>
    private void onStartEndlessTowerDungeon(S2C_StartEndlessTowerDungeon m) =>
        Tell(OnStartEndlessTowerDungeon, on => on(m.Result, m.DungeonID, m.TimeLimitation, m.CanJumpFloor, m.JumpCostGem,
            m.BattleData));
    private void onEndlessTowerChangeMember(S2C_EndlessTowerChangeMember m) =>
        Tell(OnEndlessTowerChangeMember, on => on(m.Result, m.Cards, m.Skills));
    private void onFinishEndlessTowerDungeon(S2C_FinishEndlessTowerDungeon m) =>
        Tell(OnFinishEndlessTowerDungeon, on => on(m.Result, m.Win, m.AwardGold, m.CanAwardBox, m.BoxGold, m.BoxCoin,
            m.Rewards));
    private void onLeaveEndlessTower(S2C_LeaveEndlessTower m) =>
        Tell(OnLeaveEndlessTower, on => on(m.Result, m.Gold, m.Coin, m.RewardList));
    private void onBuyEndlessTowerChallengeNum(S2C_BuyEndlessTowerChallengeNum m) =>
        Tell(OnBuyEndlessTowerChallengeNum, on => on(m.Result, m.Price, m.Num, m.MaxNum));
    private void onEndlessTowerReconnect(S2C_EndlessTowerReconnect m) => Tell(OnEndlessTowerReconnect, on => on(m.Flag));
    private void onSendEndlessTowerHeroLife(S2C_SendEndlessTowerHeroLife m) => Tell(OnSendEndlessTowerHeroLife, on => on(true));
    private void onRequestActivityTowerDungeon(S2C_RequestActivityTowerDungeon m) =>
        Tell(OnRequestActivityTowerDungeon, on => on(m.DungeonID));
}
