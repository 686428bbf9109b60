/*
 * Asks for the card draw offers and performs a draw. Client sends a request, and the reply's
 * handler spreads its fields over an event's arguments.
 */
namespace ClientCore;

/// <summary>
/// Has no fields, so there is no Sync to override.
/// </summary>
public sealed class C2S_GetCardDrawInfo : Inquiry;

public sealed class C2S_CardDraw : Request
{
    public CardDraw.Option Option;

    public override void Sync(Wire w) => w.Enum8(ref Option);
}

public sealed class S2C_GetCardDrawInfo : Reply
{
    public List<CardDraw.Info> Infos = [];
    public int MonthHotSpotCardID;
    public List<int> DayHotSpotCardsID = [];

    public override void Sync(Wire w)
    {
        // Both counts come before the month's card id, and the lists follow it. Each count is kept
        // in a local until its list is reached.
        var infos = w.Count8(Infos);
        var dayHotSpotCardsID = w.Count8(DayHotSpotCardsID);
        w.Int32(ref MonthHotSpotCardID);
        w.List(Infos, infos);
        w.List(DayHotSpotCardsID, dayHotSpotCardsID);
    }
}

public sealed class S2C_CardDraw : Reply
{
    public SysError Result = SysError.E_Unknown;
    public List<Reward> Rewards = [];
    public List<Reward.ConvertedInfo> ConvertedInfos = [];
    public List<Reward> ExtraRewards = [];

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        // The counts and the contents run in different orders: extra rewards are counted second
        // but come last. Counts of 10, 1 and 2 mean ten rewards, then two conversions, then one
        // extra reward. Swapping the locals would misread everything after the first list.
        var rewards = w.Count8(Rewards);
        var extraRewards = w.Count8(ExtraRewards);
        var convertedInfos = w.Count8(ConvertedInfos);
        w.List(Rewards, rewards, Reward.build);
        w.List(ConvertedInfos, convertedInfos);
        w.List(ExtraRewards, extraRewards, Reward.build);
    }
}

public partial class Client
{
    public delegate void PGetCardDrawInfo(List<CardDraw.Info> infos, int monthHotSpotCardID,
        List<int> dayHotSpotCardsID);
    public delegate void PCardDraw(SysError result, List<Reward> rewards, List<Reward.ConvertedInfo> convertedInfos,
        List<Reward> extraRewards);

    public event PGetCardDrawInfo? OnGetCardDrawInfo;
    public event PCardDraw? OnCardDraw;

    public bool getCardDrawInfo() => Send(new C2S_GetCardDrawInfo());
    public bool cardDraw(CardDraw.Option option) => Send(new C2S_CardDraw { Option = option });

    private void onGetCardDrawInfo(S2C_GetCardDrawInfo m) =>
        Tell(OnGetCardDrawInfo, on => on(m.Infos, m.MonthHotSpotCardID, m.DayHotSpotCardsID));
    private void onCardDraw(S2C_CardDraw m) =>
        Tell(OnCardDraw, on => on(m.Result, m.Rewards, m.ConvertedInfos, m.ExtraRewards));
}
