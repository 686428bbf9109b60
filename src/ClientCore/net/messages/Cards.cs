/*
 * Carries the client's traffic about heroes: reading cards, upgrading and waking them, raising
 * skills, using experience bottles, combining, refining and recycling, and the handbook. A public
 * method of Client builds one C2S message and returns what Send returns; the outcome arrives as an
 * S2C message, which a private handler spreads over the arguments of an event. Some messages name
 * a card by CardIndex and others by CardID; both are plain ints, so the compiler will not notice
 * one passed for the other. The order of calls in Sync is the layout on the wire, and in places it
 * differs from the order of the fields.
 */
namespace ClientCore;

public sealed class C2S_GetCard : Inquiry
{
    public int CardIndex;

    public override void Sync(Wire w) => w.Int32(ref CardIndex);
}

/// <summary>
/// Asks with no fields at all, yet the answer can take several S2C_GetCards messages.
/// </summary>
public sealed class C2S_GetCards : Inquiry;

public sealed class C2S_GetCardUpgradeInfo : Inquiry
{
    public int CardIndex;

    public override void Sync(Wire w) => w.Int32(ref CardIndex);
}

public sealed class C2S_CardUpgrade : Request
{
    public int CardIndex;

    public override void Sync(Wire w) => w.Int32(ref CardIndex);
}

public sealed class C2S_GetCardWakenInfo : Inquiry
{
    public int CardIndex;

    public override void Sync(Wire w) => w.Int32(ref CardIndex);
}

public sealed class C2S_CardWaken : Request
{
    public int CardIndex;

    public override void Sync(Wire w) => w.Int32(ref CardIndex);
}

/// <summary>
/// Needs the card alone and brings back the skill points and the list of its skills;
/// C2S_GetSkillUpgradeInfo below asks about one skill and names no card.
/// </summary>
public sealed class C2S_GetCardSkillUpgradeInfo : Inquiry
{
    public int CardIndex;

    public override void Sync(Wire w) => w.Int32(ref CardIndex);
}

public sealed class C2S_GetSkillUpgradeInfo : Inquiry
{
    public int SkillID;

    public override void Sync(Wire w) => w.Int32(ref SkillID);
}

public sealed class C2S_SkillUpgrade : Request
{
    public int CardIndex;
    public int SkillID;

    /// <summary>
    /// The card goes before the skill. Both have the same width, so a swap here would still parse
    /// at the other end but with the wrong meaning.
    /// </summary>
    public override void Sync(Wire w)
    {
        w.Int32(ref CardIndex);
        w.Int32(ref SkillID);
    }
}

public sealed class C2S_UseExpBottle : Request
{
    public int CardIndex;
    public int BottleID;
    public int BottleNum;

    public override void Sync(Wire w)
    {
        w.Int32(ref CardIndex);
        w.Int32(ref BottleID);
        w.Int32(ref BottleNum);
    }
}

public sealed class C2S_GetCardPushes : Inquiry;

/// <summary>
/// Combining starts from an item and not from a card; the id of the card that results is in
/// S2C_CardCombine.
/// </summary>
public sealed class C2S_GetCardCombineInfo : Inquiry
{
    public int ItemID;

    public override void Sync(Wire w) => w.Int32(ref ItemID);
}

public sealed class C2S_CardCombine : Request
{
    public int ItemID;

    public override void Sync(Wire w) => w.Int32(ref ItemID);
}

public sealed class C2S_GetHandbook : Inquiry;

/// <summary>
/// Refining and recycling name the card by CardID, unlike upgrading and waking, which use
/// CardIndex.
/// </summary>
public sealed class C2S_GetCardRefiningInfo : Inquiry
{
    public int CardID;

    public override void Sync(Wire w) => w.Int32(ref CardID);
}

public sealed class C2S_CardRefining : Request
{
    public int CardID;

    public override void Sync(Wire w) => w.Int32(ref CardID);
}

public sealed class C2S_GetCardRecycleInfo : Inquiry
{
    public int CardID;

    public override void Sync(Wire w) => w.Int32(ref CardID);
}

public sealed class C2S_CardRecycle : Request
{
    public int CardID;

    public override void Sync(Wire w) => w.Int32(ref CardID);
}

public sealed class S2C_GetCard : Reply
{
    /// <summary>Null when the player has no such hero.</summary>
    public Card? Card;

    /// <summary>
    /// Has supplies the flag that tells whether a card follows, so a missing hero is a valid reply
    /// and leaves Card null.
    /// </summary>
    public override void Sync(Wire w) => w.Record(ref Card, w.Has(Card));
}

public sealed class S2C_GetCards : Reply
{
    /// <summary>Some of the heroes; null once all have come.</summary>
    public List<Card>? Cards;

    /// <summary>
    /// The null part is the end mark. If the heroes come in three parts, HasMore is true for those
    /// three messages and false for the fourth, whose Cards is null. An empty list would still
    /// count as more to come.
    /// </summary>
    public override bool HasMore => Cards is not null;

    /// <summary>
    /// Part has to be able to leave Cards null, since HasMore and the listeners both rely on that
    /// to see the end.
    /// </summary>
    public override void Sync(Wire w) => w.Part(ref Cards);
}

public sealed class S2C_GetCardUpgradeInfo : Reply
{
    public CardUpgrade.Info Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_CardUpgrade : Reply
{
    public SysError Result = SysError.E_Unknown;
    public List<int> Skills = [];
    /// <summary>
    /// Present in the message whatever Result says, so a non-null value is no sign of success; test
    /// Result.
    /// </summary>
    public Card.AttrChangeInfo Info = new();

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        // The count of skills stands before Info, but the skills themselves come after it. The
        // local carries the count across the record between them.
        var skills = w.Count8(Skills);
        w.Record(ref Info);
        w.List(Skills, skills);
    }
}

public sealed class S2C_GetCardWakenInfo : Reply
{
    public CardWaken.Info Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_CardWaken : Reply
{
    public SysError Result = SysError.E_Unknown;
    public int SrcSkillID;
    public int DstSkillID;
    /// <summary>
    /// Sent on failure too, as in S2C_CardUpgrade.
    /// </summary>
    public Card.AttrChangeInfo Info = new();

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Int32(ref SrcSkillID);
        w.Int32(ref DstSkillID);
        w.Record(ref Info);
    }
}

public sealed class S2C_GetCardSkillUpgradeInfo : Reply
{
    public int SkillPoint;
    public int SkillPointPerTime;
    public int MaxSkillPoint;
    public int NextSkillPointTime;
    public List<SkillUpgrade.CardSkillInfo> Skills = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref SkillPoint);
        w.Int32(ref SkillPointPerTime);
        w.Int32(ref MaxSkillPoint);
        w.Int32(ref NextSkillPointTime);
        // The count is taken while the arguments are evaluated, so it sits directly before the
        // skills, after the four point values.
        w.List(Skills, w.Count8(Skills));
    }
}

public sealed class S2C_GetSkillUpgradeInfo : Reply
{
    public SkillUpgrade.Info Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_SkillUpgrade : Reply
{
    public SysError Result = SysError.E_Unknown;

    /// <summary>
    /// Only the result comes back; the card and the skill are not repeated, so a listener has to
    /// remember which upgrade it asked for.
    /// </summary>
    public override void Sync(Wire w) => w.EnumS8(ref Result);
}

public sealed class S2C_UseExpBottle : Reply
{
    public SysError Result = SysError.E_Unknown;
    public int CardIndex;
    public int Experience;
    public int LevelUp;
    public float BeginExpPercent;
    public float EndExpPercent;

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Int32(ref CardIndex);
        w.Int32(ref Experience);
        // LevelUp is an int in memory but a single byte in the message, between values of four
        // bytes. Widening it here would shift both percentages.
        w.Byte(ref LevelUp);
        w.Float(ref BeginExpPercent);
        w.Float(ref EndExpPercent);
    }
}

public sealed class S2C_GetCardPushes : Reply
{
    /// <summary>
    /// Keeps the pairs in the order they were added, so listeners can go through them in the order
    /// of the message, which a plain Dictionary does not promise.
    /// </summary>
    public OrderedDictionary<string, Card> Cards = [];

    /// <summary>
    /// Each pair is a key with a 32-bit length followed by its card record. The lambdas are static
    /// and use the wire passed to them, not the one from the enclosing method.
    /// </summary>
    public override void Sync(Wire w) => w.Pairs(Cards, w.Count8(Cards),
        static (w, ref key) => w.Text32(ref key), static (w, ref card) => w.Record(ref card));
}

public sealed class S2C_GetCardCombineInfo : Reply
{
    public CardCombine.Info Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_CardCombine : Reply
{
    public SysError Result = SysError.E_Unknown;
    public int CardID;
    public int CardQuality;
    public int CardStar;

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Int32(ref CardID);
        w.Int32(ref CardQuality);
        w.Int32(ref CardStar);
    }
}

public sealed class S2C_GetHandbook : Reply
{
    public Handbook Handbook = new();

    public override void Sync(Wire w) => w.Record(ref Handbook);
}

/// <summary>
/// Derives from Reply like the answers, although no C2S message of the same name goes with it.
/// Listeners should be ready for it without having asked.
/// </summary>
public sealed class S2C_NotifyCardAttrChanged : Reply
{
    public List<string> EquipMasters = [];
    public List<string> HalidomMasters = [];
    public Dictionary<MagicAttribute, int> Attrs = [];

    public override void Sync(Wire w)
    {
        // Three counts come first: equip masters, halidom masters, attributes. The attributes then
        // follow at once, ahead of both lists of names, because their count is taken as an
        // argument of the call that handles them. With counts 1, 2 and 3 the message goes on with
        // three attributes, one equip master and two halidom masters.
        var equipMasters = w.Count8(EquipMasters);
        var halidomMasters = w.Count8(HalidomMasters);
        w.buildAttributes(Attrs, w.Count8(Attrs));
        w.List(EquipMasters, equipMasters, static (w, ref item) => w.Text32(ref item));
        w.List(HalidomMasters, halidomMasters, static (w, ref item) => w.Text32(ref item));
    }
}

public sealed class S2C_GetCardRefiningInfo : Reply
{
    public CardRefinery.Info Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_CardRefining : Reply
{
    public SysError Result = SysError.E_Unknown;
    public int CardID;
    public float PreQualifications;
    public float CurQualifications;
    /// <summary>
    /// Nullable, unlike the Info of upgrading and waking, because a failed refining carries none.
    /// </summary>
    public Card.AttrChangeInfo? Info;

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Int32(ref CardID);
        w.Float(ref PreQualifications);
        w.Float(ref CurQualifications);
        // Result was handled in the first step, so it can decide here whether the record is part
        // of the message. Any value but E_Ok ends the message after the two qualifications.
        w.Record(ref Info, Result == SysError.E_Ok);
    }
}

public sealed class S2C_GetCardRecycleInfo : Reply
{
    public int CardID;
    public int Price;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref CardID);
        w.Int32(ref Price);
        // The rewards have a 32-bit count and are produced by Reward.build, the same as in
        // S2C_CardRecycle.
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

public sealed class S2C_CardRecycle : Reply
{
    public int CardID;
    public SysError Result = SysError.E_Unknown;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        // CardID goes ahead of Result here, while the other replies in this group that have a
        // result start with it. Keep this order when copying a Sync from a neighbour.
        w.Int32(ref CardID);
        w.EnumS8(ref Result);
        w.List(Rewards, w.Count32(Rewards), Reward.build);
    }
}

public partial class Client
{
    public delegate void PGetCard(Card? card);
    /// <summary>
    /// Raised once for each part. A null list means that all heroes have come, so gather the parts
    /// and finish on null.
    /// </summary>
    public delegate void PGetCards(List<Card>? cards);
    public delegate void PGetCardUpgradeInfo(CardUpgrade.Info info);
    /// <summary>
    /// The info is passed on failure as well; look at the result before showing any change.
    /// </summary>
    public delegate void PCardUpgrade(SysError result, List<int> skills, Card.AttrChangeInfo info);
    public delegate void PGetCardWakenInfo(CardWaken.Info info);
    public delegate void PCardWaken(SysError result, int srcSkillID, int dstSkillID, Card.AttrChangeInfo info);
    public delegate void PGetCardSkillUpgradeInfo(int skillPoint, int skillPointPerTime, int maxSkillPoint,
        int nextSkillPointTime, List<SkillUpgrade.CardSkillInfo> skills);
    public delegate void PGetSkillUpgradeInfo(SkillUpgrade.Info info);
    public delegate void PSkillUpgrade(SysError result);
    /// <summary>
    /// Experience and levelUp are neighbouring ints, and so are the two floats; a listener with
    /// swapped parameters would still compile.
    /// </summary>
    public delegate void PUseExpBottle(SysError result, int cardIndex, int experience, int levelUp,
        float beginExpPercent, float endExpPercent);
    public delegate void PGetCardPushes(OrderedDictionary<string, Card> cards);
    public delegate void PGetCardCombineInfo(CardCombine.Info info);
    public delegate void PCardCombine(SysError result, int cardID, int cardQuality, int cardStar);
    public delegate void PGetHandbook(Handbook handbook);
    public delegate void PNotifyCardAttrChanged(List<string> equipMasters, List<string> halidomMasters,
        Dictionary<MagicAttribute, int> attrs);
    public delegate void PGetCardRefiningInfo(CardRefinery.Info info);
    /// <summary>
    /// The info is null unless the result is E_Ok.
    /// </summary>
    public delegate void PCardRefining(SysError result, int cardID, float preQualifications, float curQualifications,
        Card.AttrChangeInfo? info);
    public delegate void PGetCardRecycleInfo(int cardID, int price, List<Reward> rewards);
    /// <summary>
    /// The id comes before the result, matching the message but not the other delegates that have a
    /// result.
    /// </summary>
    public delegate void PCardRecycle(int cardID, SysError result, List<Reward> rewards);

    public event PGetCard? OnGetCard;
    public event PGetCards? OnGetCards;
    public event PGetCardUpgradeInfo? OnGetCardUpgradeInfo;
    public event PCardUpgrade? OnCardUpgrade;
    public event PGetCardWakenInfo? OnGetCardWakenInfo;
    public event PCardWaken? OnCardWaken;
    public event PGetCardSkillUpgradeInfo? OnGetCardSkillUpgradeInfo;
    public event PGetSkillUpgradeInfo? OnGetSkillUpgradeInfo;
    public event PSkillUpgrade? OnSkillUpgrade;
    public event PUseExpBottle? OnUseExpBottle;
    public event PGetCardPushes? OnGetCardPushes;
    public event PGetCardCombineInfo? OnGetCardCombineInfo;
    public event PCardCombine? OnCardCombine;
    public event PGetHandbook? OnGetHandbook;
    public event PNotifyCardAttrChanged? OnNotifyCardAttrChanged;
    public event PGetCardRefiningInfo? OnGetCardRefiningInfo;
    public event PCardRefining? OnCardRefining;
    public event PGetCardRecycleInfo? OnGetCardRecycleInfo;
    public event PCardRecycle? OnCardRecycle;

    /// <summary>
    /// Takes the card's index and not its id; a hero the player lacks is answered with a null card.
    /// </summary>
    public bool getCard(int cardIndex) => Send(new C2S_GetCard { CardIndex = cardIndex });
    /// <summary>
    /// One call can raise OnGetCards several times, ending with null.
    /// </summary>
    public bool getCards() => Send(new C2S_GetCards());
    public bool getCardUpgradeInfo(int cardIndex) => Send(new C2S_GetCardUpgradeInfo { CardIndex = cardIndex });
    public bool cardUpgrade(int cardIndex) => Send(new C2S_CardUpgrade { CardIndex = cardIndex });
    public bool getCardWakenInfo(int cardIndex) => Send(new C2S_GetCardWakenInfo { CardIndex = cardIndex });
    public bool cardWaken(int cardIndex) => Send(new C2S_CardWaken { CardIndex = cardIndex });
    public bool getCardSkillUpgradeInfo(int cardIndex) =>
        Send(new C2S_GetCardSkillUpgradeInfo { CardIndex = cardIndex });
    public bool getSkillUpgradeInfo(int skillID) => Send(new C2S_GetSkillUpgradeInfo { SkillID = skillID });
    public bool skillUpgrade(int cardIndex, int skillID) =>
        Send(new C2S_SkillUpgrade { CardIndex = cardIndex, SkillID = skillID });
    /// <summary>
    /// Nothing is checked here: the index, the bottle and the number go into the message as given.
    /// </summary>
    public bool useExpBottle(int cardIndex, int bottleID, int bottleNum) =>
        Send(new C2S_UseExpBottle { CardIndex = cardIndex, BottleID = bottleID, BottleNum = bottleNum });
    public bool getCardPushes() => Send(new C2S_GetCardPushes());
    public bool getCardCombineInfo(int itemID) => Send(new C2S_GetCardCombineInfo { ItemID = itemID });
    /// <summary>
    /// Takes the same item id as getCardCombineInfo, not the id of the card to be made.
    /// </summary>
    public bool cardCombine(int itemID) => Send(new C2S_CardCombine { ItemID = itemID });
    public bool getHandbook() => Send(new C2S_GetHandbook());
    /// <summary>
    /// From here on the argument is a card id; passing an index, as the upgrade methods expect,
    /// would compile and name the wrong card.
    /// </summary>
    public bool getCardRefiningInfo(int cardID) => Send(new C2S_GetCardRefiningInfo { CardID = cardID });
    public bool cardRefining(int cardID) => Send(new C2S_CardRefining { CardID = cardID });
    public bool getCardRecycleInfo(int cardID) => Send(new C2S_GetCardRecycleInfo { CardID = cardID });
    public bool cardRecycle(int cardID) => Send(new C2S_CardRecycle { CardID = cardID });

    private void onGetCard(S2C_GetCard m) => Tell(OnGetCard, on => on(m.Card));
    /// <summary>
    /// Passes every part on as it comes, including the closing null; nothing is gathered here, so
    /// joining the parts is up to the listener.
    /// </summary>
    private void onGetCards(S2C_GetCards m) => Tell(OnGetCards, on => on(m.Cards));
    private void onGetCardUpgradeInfo(S2C_GetCardUpgradeInfo m) => Tell(OnGetCardUpgradeInfo, on => on(m.Info));
    private void onCardUpgrade(S2C_CardUpgrade m) => Tell(OnCardUpgrade, on => on(m.Result, m.Skills, m.Info));
    private void onGetCardWakenInfo(S2C_GetCardWakenInfo m) => Tell(OnGetCardWakenInfo, on => on(m.Info));
    private void onCardWaken(S2C_CardWaken m) => Tell(OnCardWaken, on => on(m.Result, m.SrcSkillID, m.DstSkillID, m.Info));
    /// <summary>
    /// Four ints in a row are passed by position, so their order must match
    /// PGetCardSkillUpgradeInfo; the compiler cannot tell them apart.
    /// </summary>
    private void onGetCardSkillUpgradeInfo(S2C_GetCardSkillUpgradeInfo m) =>
        Tell(OnGetCardSkillUpgradeInfo, on => on(m.SkillPoint, m.SkillPointPerTime, m.MaxSkillPoint, m.NextSkillPointTime,
            m.Skills));
    private void onGetSkillUpgradeInfo(S2C_GetSkillUpgradeInfo m) => Tell(OnGetSkillUpgradeInfo, on => on(m.Info));
    private void onSkillUpgrade(S2C_SkillUpgrade m) => Tell(OnSkillUpgrade, on => on(m.Result));
    private void onUseExpBottle(S2C_UseExpBottle m) =>
        Tell(OnUseExpBottle, on => on(m.Result, m.CardIndex, m.Experience, m.LevelUp, m.BeginExpPercent, m.EndExpPercent));
    private void onGetCardPushes(S2C_GetCardPushes m) => Tell(OnGetCardPushes, on => on(m.Cards));
    private void onGetCardCombineInfo(S2C_GetCardCombineInfo m) => Tell(OnGetCardCombineInfo, on => on(m.Info));
    private void onCardCombine(S2C_CardCombine m) =>
        Tell(OnCardCombine, on => on(m.Result, m.CardID, m.CardQuality, m.CardStar));
    private void onGetHandbook(S2C_GetHandbook m) => Tell(OnGetHandbook, on => on(m.Handbook));
    /// <summary>
    /// Passes the message's own collections to the listeners, so subscribers that change them
    /// change what the others see.
    /// </summary>
    private void onNotifyCardAttrChanged(S2C_NotifyCardAttrChanged m) =>
        Tell(OnNotifyCardAttrChanged, on => on(m.EquipMasters, m.HalidomMasters, m.Attrs));
    private void onGetCardRefiningInfo(S2C_GetCardRefiningInfo m) => Tell(OnGetCardRefiningInfo, on => on(m.Info));
    /// <summary>
    /// Failures are reported through the same event, with a null info, so listeners need no second
    /// event for errors.
    /// </summary>
    private void onCardRefining(S2C_CardRefining m) =>
        Tell(OnCardRefining, on => on(m.Result, m.CardID, m.PreQualifications, m.CurQualifications, m.Info));
    private void onGetCardRecycleInfo(S2C_GetCardRecycleInfo m) =>
        Tell(OnGetCardRecycleInfo, on => on(m.CardID, m.Price, m.Rewards));
    /// <summary>
    /// The id goes first here, in line with PCardRecycle.
    /// </summary>
    private void onCardRecycle(S2C_CardRecycle m) => Tell(OnCardRecycle, on => on(m.CardID, m.Result, m.Rewards));
}
