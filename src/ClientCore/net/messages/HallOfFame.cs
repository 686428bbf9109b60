/*
 * Carries card spirit levels, hall of fame levels, handbooks and achievements between client and
 * server. Client's public methods build a C2S message and pass it to Send, and its private
 * handlers unpack the S2C answers into events through Tell. Messages that fetch data derive from
 * Inquiry and those that change something from Request. Replies to changes hold a SysError and the
 * ID they concern, but the two do not stand in the same order in every message, so check the Sync
 * before copying one. A failed change is reported through the same event as a successful one.
 */
namespace ClientCore;

public sealed class C2S_GetCardSpiritInfo : Inquiry
{
    public int CardID;

    public override void Sync(Wire w) => w.Int32(ref CardID);
}

public sealed class C2S_CardSpiritUpgrade : Request
{
    public int CardID;

    public override void Sync(Wire w) => w.Int32(ref CardID);
}

public sealed class C2S_CardSpiritAttrLevelUpgrade : Request
{
    public int CardID;
    public Card.SpiritAttrType AttrType;

    public override void Sync(Wire w)
    {
        // The attribute type goes ahead of the card ID, the reverse of how the fields are declared
        // and of the arguments of cardSpiritAttrLevelUpgrade.
        w.Enum8(ref AttrType);
        w.Int32(ref CardID);
    }
}

public sealed class C2S_ResetCardSpiritAttrLevel : Request
{
    /// <summary>
    /// Only the card is named, with no attribute type beside it, so a reset cannot be asked for a
    /// single attribute through this message.
    /// </summary>
    public int CardID;

    public override void Sync(Wire w) => w.Int32(ref CardID);
}

public sealed class C2S_GetCardSpiritGraphInfo : Inquiry;

public sealed class C2S_GetCardHallOfFameLevelInfo : Inquiry
{
    public int CardID;

    public override void Sync(Wire w) => w.Int32(ref CardID);
}

public sealed class C2S_CardHallOfFameLevelUpgrade : Request
{
    public int CardID;

    public override void Sync(Wire w) => w.Int32(ref CardID);
}

public sealed class C2S_GetHallOfFameHandbookTypes : Inquiry;

public sealed class C2S_GetHallOfFameHandbooksByType : Inquiry
{
    public HallOfFame.HandbookType Type;

    /// <summary>
    /// Uses EnumS8, as the reply S2C_GetHallOfFameHandbooksByType does for the same enum, while
    /// AttrType above uses Enum8. Keep the call that belongs to each enum.
    /// </summary>
    public override void Sync(Wire w) => w.EnumS8(ref Type);
}

public sealed class C2S_ActiveHallOfFameHandbook : Request
{
    public int BookID;

    public override void Sync(Wire w) => w.Int32(ref BookID);
}

public sealed class C2S_GetHallOfFameAchievements : Inquiry;

public sealed class C2S_ActiveHallOfFameAchievement : Request
{
    public int AchiID;

    public override void Sync(Wire w) => w.Int32(ref AchiID);
}

public sealed class S2C_GetCardSpiritInfo : Reply
{
    /// <summary>
    /// Created up front so that listeners are not given null; the reply has no error code to tell a
    /// failed query.
    /// </summary>
    public Card.SpiritInfo Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_CardSpiritUpgrade : Reply
{
    /// <summary>
    /// Without this the field would start at whichever member has the value 0. Starting at
    /// E_Unknown means that a reply that was not filled does not pass for a known outcome.
    /// </summary>
    public SysError Result = SysError.E_Unknown;
    public int CardID;

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Int32(ref CardID);
    }
}

public sealed class S2C_CardSpiritAttrLevelUpgrade : Reply
{
    public SysError Result = SysError.E_Unknown;
    /// <summary>
    /// Says which card the answer is for but not which attribute, so a caller that needs the
    /// attribute has to remember what it asked.
    /// </summary>
    public int CardID;

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Int32(ref CardID);
    }
}

public sealed class S2C_ResetCardSpiritAttrLevel : Reply
{
    public SysError Result = SysError.E_Unknown;
    /// <summary>
    /// Lets a listener match the answer to its card when resets for several cards have been sent.
    /// </summary>
    public int CardID;

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Int32(ref CardID);
    }
}

public sealed class S2C_GetCardSpiritGraphInfo : Reply
{
    public int TotalLevel;
    public List<Card.SpiritGraphAttrInfo> Info = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref TotalLevel);
        // The total is synced on its own before the count, so it is present even when the list is
        // empty.
        w.List(Info, w.Count32(Info));
    }
}

public sealed class S2C_GetCardHallOfFameLevelInfo : Reply
{
    public HallOfFame.CardLevelInfo Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_CardHallOfFameLevelUpgrade : Reply
{
    public int CardID;
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w)
    {
        // Here the card ID comes first and the error code second, the opposite of
        // S2C_CardSpiritUpgrade. Using that message's order would mix the bytes of the two values.
        w.Int32(ref CardID);
        w.EnumS8(ref Result);
    }
}

public sealed class S2C_GetHallOfFameHandbookTypes : Reply
{
    public List<HallOfFame.HandbookTypeInfo> Types = [];
    /// <summary>
    /// Keyed by attribute, so it holds at most one value for each.
    /// </summary>
    public Dictionary<MagicAttribute, int> Attributes = [];
    public int ActivedBookScore;
    public bool SomeAchiCanActive;

    public override void Sync(Wire w)
    {
        w.Int32(ref ActivedBookScore);
        // The two counts are taken now and used only after the flag. With 4 types and 2 attributes
        // the order is score, 4, 2, flag, four type entries, two attribute entries.
        var types = w.Count8(Types);
        var attributes = w.Count8(Attributes);
        // Sits between the counts and the contents, so it cannot be moved to the end or merged
        // with the score above.
        w.Bool(ref SomeAchiCanActive);
        w.List(Types, types);
        // A dictionary does not go through List, so buildAttributes handles the pairs, using the
        // count taken earlier.
        w.buildAttributes(Attributes, attributes);
    }
}

public sealed class S2C_GetHallOfFameHandbooksByType : Reply
{
    /// <summary>
    /// Repeats the type the answer belongs to, so a listener can tell apart the answers to several
    /// getHallOfFameHandbooksByType calls.
    /// </summary>
    public HallOfFame.HandbookType Type;
    public List<HallOfFame.Handbook> Handbooks = [];

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Type);
        w.List(Handbooks, w.Count8(Handbooks));
    }
}

public sealed class S2C_ActiveHallOfFameHandbook : Reply
{
    public int BookID;
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w)
    {
        // ID first and error code second, as in the other replies here that activate something or
        // raise the hall of fame level.
        w.Int32(ref BookID);
        w.EnumS8(ref Result);
    }
}

public sealed class S2C_GetHallOfFameAchievements : Reply
{
    /// <summary>
    /// A float, unlike the int ActivedBookScore of the handbook reply, so converting one to the
    /// other may lose the fraction.
    /// </summary>
    public float CurScore;
    public List<HallOfFame.Achievement> Achievements = [];

    public override void Sync(Wire w)
    {
        // The count comes before the score although its entries come after it, so it waits in a
        // local. Calling Count16 inside the List call would take it after the score instead. It is
        // 16 bits wide, where the handbook list has 8.
        var achievements = w.Count16(Achievements);
        w.Float(ref CurScore);
        w.List(Achievements, achievements);
    }
}

public sealed class S2C_ActiveHallOfFameAchievement : Reply
{
    public int AchiID;
    public SysError Result = SysError.E_Unknown;

    public override void Sync(Wire w)
    {
        w.Int32(ref AchiID);
        w.EnumS8(ref Result);
    }
}

public partial class Client
{
    public delegate void PGetCardSpiritInfo(Card.SpiritInfo info);
    /// <summary>
    /// This delegate and the next two have the same arguments, so one method can subscribe to all
    /// three events, but it then cannot tell from its arguments which of them was raised.
    /// </summary>
    public delegate void PCardSpiritUpgrade(SysError result, int cardID);
    public delegate void PCardSpiritAttrLevelUpgrade(SysError result, int cardID);
    public delegate void PResetCardSpiritAttrLevel(SysError result, int cardID);
    public delegate void PGetCardSpiritGraphInfo(int totalLevel, List<Card.SpiritGraphAttrInfo> info);
    public delegate void PGetCardHallOfFameLevelInfo(HallOfFame.CardLevelInfo info);
    /// <summary>
    /// The ID comes before the result here, following the wire order of its reply. A handler
    /// written for PCardSpiritUpgrade does not fit, as the compiler will not swap an int and a
    /// SysError.
    /// </summary>
    public delegate void PCardHallOfFameLevelUpgrade(int cardID, SysError result);
    /// <summary>
    /// The order differs from the wire, where the score and the flag come before both collections.
    /// </summary>
    public delegate void PGetHallOfFameHandbookTypes(List<HallOfFame.HandbookTypeInfo> types,
        Dictionary<MagicAttribute, int> attributes, int activedBookScore, bool someAchiCanActive);
    public delegate void PGetHallOfFameHandbooksByType(HallOfFame.HandbookType type,
        List<HallOfFame.Handbook> handbooks);
    public delegate void PActiveHallOfFameHandbook(int bookID, SysError result);
    public delegate void PGetHallOfFameAchievements(float curScore, List<HallOfFame.Achievement> achievements);
    public delegate void PActiveHallOfFameAchievement(int achiID, SysError result);

    public event PGetCardSpiritInfo? OnGetCardSpiritInfo;
    public event PCardSpiritUpgrade? OnCardSpiritUpgrade;
    public event PCardSpiritAttrLevelUpgrade? OnCardSpiritAttrLevelUpgrade;
    public event PResetCardSpiritAttrLevel? OnResetCardSpiritAttrLevel;
    public event PGetCardSpiritGraphInfo? OnGetCardSpiritGraphInfo;
    public event PGetCardHallOfFameLevelInfo? OnGetCardHallOfFameLevelInfo;
    public event PCardHallOfFameLevelUpgrade? OnCardHallOfFameLevelUpgrade;
    public event PGetHallOfFameHandbookTypes? OnGetHallOfFameHandbookTypes;
    public event PGetHallOfFameHandbooksByType? OnGetHallOfFameHandbooksByType;
    public event PActiveHallOfFameHandbook? OnActiveHallOfFameHandbook;
    public event PGetHallOfFameAchievements? OnGetHallOfFameAchievements;
    public event PActiveHallOfFameAchievement? OnActiveHallOfFameAchievement;

    public bool getCardSpiritInfo(int cardID) => Send(new C2S_GetCardSpiritInfo { CardID = cardID });
    public bool cardSpiritUpgrade(int cardID) => Send(new C2S_CardSpiritUpgrade { CardID = cardID });
    /// <summary>
    /// Sets the fields by name, so the arguments need not follow the wire order, which Sync alone
    /// decides.
    /// </summary>
    public bool cardSpiritAttrLevelUpgrade(int cardID, Card.SpiritAttrType attrType) =>
        Send(new C2S_CardSpiritAttrLevelUpgrade { CardID = cardID, AttrType = attrType });
    public bool resetCardSpiritAttrLevel(int cardID) => Send(new C2S_ResetCardSpiritAttrLevel { CardID = cardID });
    public bool getCardSpiritGraphInfo() => Send(new C2S_GetCardSpiritGraphInfo());
    public bool getCardHallOfFameLevelInfo(int cardID) => Send(new C2S_GetCardHallOfFameLevelInfo { CardID = cardID });
    public bool cardHallOfFameLevelUpgrade(int cardID) => Send(new C2S_CardHallOfFameLevelUpgrade { CardID = cardID });
    public bool getHallOfFameHandbookTypes() => Send(new C2S_GetHallOfFameHandbookTypes());
    /// <summary>
    /// The answer comes through OnGetHallOfFameHandbooksByType with the type included; the bool
    /// only tells what Send returned.
    /// </summary>
    public bool getHallOfFameHandbooksByType(HallOfFame.HandbookType type) =>
        Send(new C2S_GetHallOfFameHandbooksByType { Type = type });
    public bool activeHallOfFameHandbook(int bookID) => Send(new C2S_ActiveHallOfFameHandbook { BookID = bookID });
    public bool getHallOfFameAchievements() => Send(new C2S_GetHallOfFameAchievements());
    public bool activeHallOfFameAchievement(int achiID) =>
        Send(new C2S_ActiveHallOfFameAchievement { AchiID = achiID });

    /// <summary>
    /// Hands over the message's own Info object, so subscribers that change it change it for each
    /// other.
    /// </summary>
    private void onGetCardSpiritInfo(S2C_GetCardSpiritInfo m) => Tell(OnGetCardSpiritInfo, on => on(m.Info));
    private void onCardSpiritUpgrade(S2C_CardSpiritUpgrade m) => Tell(OnCardSpiritUpgrade, on => on(m.Result, m.CardID));
    private void onCardSpiritAttrLevelUpgrade(S2C_CardSpiritAttrLevelUpgrade m) =>
        Tell(OnCardSpiritAttrLevelUpgrade, on => on(m.Result, m.CardID));
    private void onResetCardSpiritAttrLevel(S2C_ResetCardSpiritAttrLevel m) =>
        Tell(OnResetCardSpiritAttrLevel, on => on(m.Result, m.CardID));
    private void onGetCardSpiritGraphInfo(S2C_GetCardSpiritGraphInfo m) =>
        Tell(OnGetCardSpiritGraphInfo, on => on(m.TotalLevel, m.Info));
    private void onGetCardHallOfFameLevelInfo(S2C_GetCardHallOfFameLevelInfo m) =>
        Tell(OnGetCardHallOfFameLevelInfo, on => on(m.Info));
    /// <summary>
    /// Follows the delegate with the ID first, unlike the three card spirit handlers above that
    /// pass the result first.
    /// </summary>
    private void onCardHallOfFameLevelUpgrade(S2C_CardHallOfFameLevelUpgrade m) =>
        Tell(OnCardHallOfFameLevelUpgrade, on => on(m.CardID, m.Result));
    private void onGetHallOfFameHandbookTypes(S2C_GetHallOfFameHandbookTypes m) =>
        Tell(OnGetHallOfFameHandbookTypes, on => on(m.Types, m.Attributes, m.ActivedBookScore, m.SomeAchiCanActive));
    private void onGetHallOfFameHandbooksByType(S2C_GetHallOfFameHandbooksByType m) =>
        Tell(OnGetHallOfFameHandbooksByType, on => on(m.Type, m.Handbooks));
    private void onActiveHallOfFameHandbook(S2C_ActiveHallOfFameHandbook m) =>
        Tell(OnActiveHallOfFameHandbook, on => on(m.BookID, m.Result));
    private void onGetHallOfFameAchievements(S2C_GetHallOfFameAchievements m) =>
        Tell(OnGetHallOfFameAchievements, on => on(m.CurScore, m.Achievements));
    /// <summary>
    /// Runs for failures too; a listener must look at the SysError before it marks the achievement
    /// as active.
    /// </summary>
    private void onActiveHallOfFameAchievement(S2C_ActiveHallOfFameAchievement m) =>
        Tell(OnActiveHallOfFameAchievement, on => on(m.AchiID, m.Result));
}
