using ClientCore;

namespace World;

public partial class Resident
{
    /// <summary>Whether something was claimed, for good or in this period.</summary>
    public bool HasClaimed(string key) => State.Claimed.Contains(key);

    /// <summary>Gives a reward that is there once, and says what that was; null when it was taken before.</summary>
    public List<Reward>? Claim(string key, IEnumerable<Reward> rewards) => State.Claimed.Add(key) ? Grant(rewards) : null;

    /// <summary>How often something was done today.</summary>
    public int Today(string key)
    {
        var today = World.Clock.Today;
        if (State.Today != today)
        {
            Feature<Tasks>().EndDay(State.Today);
            State.Today = today;
            State.CountsToday.Clear();
        }
        return State.CountsToday.GetValueOrDefault(key);
    }

    public void CountToday(string key, int by = 1) => State.CountsToday[key] = Today(key) + by;

    /// <summary>The seconds until something is over that is kept among the player's end times.</summary>
    public int SecondsLeft(string key) => Math.Max(0, (int)Math.Ceiling((State.EndTimes.GetValueOrDefault(key) - World.Clock.Now).TotalSeconds));

    /// <summary>How much of an amount the player may still earn there today.</summary>
    public int Earnable(int amount, string key, int mostADay) => Math.Clamp(mostADay - Today(key), 0, amount);

    /// <summary>Gives that much, and says how much it was.</summary>
    public int Earn(AttributeType kind, int amount, string key, int mostADay)
    {
        var earned = Earnable(amount, key, mostADay);
        CountToday(key, earned);
        Change(kind, earned);
        return earned;
    }

    /// <summary>Takes a price so many times, or nothing at all; then it says what the player lacks.</summary>
    public SysError Pay(IReadOnlyCollection<Reward> price, int times = 1) =>
        price.FirstOrDefault(part => Has(part) < (long)AmountOf(part) * times) is { } missing ? ShortageOf(missing.Type)
        : Spend([.. Reward.Times(price, times)]) ? SysError.E_Ok
        : SysError.E_NoEnoughResource;

    public SysError Pay(AttributeType kind, int amount) => Pay([new NReward(kind, amount)]);

    /// <summary>How often a day the player may buy another try at something. Every third VIP level adds one.</summary>
    public int TriesToBuy => 1 + Seen.Player.VipLevel / 3;

    /// <summary>How often the player has bought something, today or ever, as its limit counts.</summary>
    public int Bought(string key, Deal deal) => deal.IsDaily ? Today($"bought {key}") : State.Counts.GetValueOrDefault($"bought {key}");

    /// <summary>Buys something that may be sold a limited number of times, a day or ever.</summary>
    public SysError Buy(string key, Deal deal, out List<Reward> given, int times = 1)
    {
        given = [];
        var before = Bought(key, deal);
        if (times < 1 || deal.Limit > 0 && times > deal.Limit - before)
            return SysError.E_Soldout;
        if (Pay(deal.Price, times) is var result and not SysError.E_Ok)
            return result;
        if (deal.IsDaily)
            CountToday($"bought {key}", times);
        else
            State.Counts[$"bought {key}"] = before + times;
        given = Grant(Reward.Times(deal.Rewards, times));
        return SysError.E_Ok;
    }

    private static SysError ShortageOf(AttributeType kind) => kind switch
    {
        AttributeType.AT_Gold => SysError.E_NoEnoughGold,
        AttributeType.AT_Gems or AttributeType.AT_GemsPurchased => SysError.E_NoEnoughGems,
        AttributeType.AT_Vitality => SysError.E_NoEnoughVitality,
        AttributeType.AT_SkillPoint => SysError.E_NoEnoughSkillPoint,
        AttributeType.AT_Item => SysError.E_NoEnoughMaterial,
        AttributeType.AT_GuildContribution => SysError.E_NoEnoughGuildContribution,
        AttributeType.AT_JewelFragment => SysError.E_NoEnoughJewelFragment,
        AttributeType.AT_PvPSeasonPoint => SysError.E_NoEnoughPvPSeasonPoint,
        _ => SysError.E_NoEnoughResource
    };
}
