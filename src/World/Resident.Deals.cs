using ClientCore;

namespace World;

public partial class Resident
{
    /// <summary>Whether something was claimed, for good or in this period.</summary>
    public bool HasClaimed(string key) => State.Claimed.Contains(key);

    /// <summary>Gives a reward that is there once; false when it was taken before.</summary>
    public bool Claim(string key, IEnumerable<Reward> rewards)
    {
        if (!State.Claimed.Add(key))
            return false;
        Grant(rewards);
        return true;
    }

    /// <summary>How often something was done today.</summary>
    public int Today(string key)
    {
        DateOnly today = DateOnly.FromDateTime(World.Clock.Now.DateTime);
        if (State.Today != today)
        {
            State.Today = today;
            State.CountsToday.Clear();
        }
        return State.CountsToday.GetValueOrDefault(key);
    }

    public void CountToday(string key, int by = 1) => State.CountsToday[key] = Today(key) + by;

    /// <summary>Buys something that is sold a limited number of times a day, or ever.</summary>
    public SysError Buy(string key, Deal deal, int times = 1)
    {
        string count = $"bought {key}";
        int before = deal.IsDaily ? Today(count) : State.Counts.GetValueOrDefault(count);
        if (times < 1 || deal.Limit > 0 && before + times > deal.Limit)
            return SysError.E_Soldout;
        foreach (Reward part in Times(deal.Price, times))
        {
            if (Has(part) < AmountOf(part))
                return ShortageOf(part.Type);
        }
        Spend([.. Times(deal.Price, times)]);
        if (deal.IsDaily)
            CountToday(count, times);
        else
            State.Counts[count] = before + times;
        Grant(Times(deal.Rewards, times));
        return SysError.E_Ok;
    }

    private static IEnumerable<Reward> Times(IEnumerable<Reward> rewards, int times) => rewards.Select(reward => reward switch
    {
        IReward item => new IReward(item.Type, item.ItemType, item.ItemID, checked(item.ItemNum * times)),
        _ => (Reward)new NReward(reward.Type, checked(((NReward)reward).Value * times))
    });

    private static SysError ShortageOf(AttributeType kind) => kind switch
    {
        AttributeType.AT_Gold => SysError.E_NoEnoughGold,
        AttributeType.AT_Gems or AttributeType.AT_GemsPurchased => SysError.E_NoEnoughGems,
        AttributeType.AT_Vitality => SysError.E_NoEnoughVitality,
        AttributeType.AT_SkillPoint => SysError.E_NoEnoughSkillPoint,
        AttributeType.AT_Item => SysError.E_NoEnoughMaterial,
        AttributeType.AT_GuildContribution => SysError.E_NoEnoughGuildContribution,
        AttributeType.AT_PvPSeasonPoint => SysError.E_NoEnoughPvPSeasonPoint,
        _ => SysError.E_NoEnoughResource
    };
}
