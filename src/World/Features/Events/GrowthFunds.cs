/*
 * Sells funds for diamonds and pays out their levels. Nothing but claimed keys on the player
 * records a purchase or a payout; StatusOf derives the rest from them and the player's level.
 * Running, IsOver and Describe read that status, while Act sends a wish to Buy, which claims the
 * fund's key, or to Claim, which needs that key first.
 */
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>Funds that players buy once and that pay at certain levels. Whoever has claimed all of them is done.</summary>
public sealed class GrowthFunds(Resident player) : Feature(player), IRunsEvents
{
    public IEnumerable<Activity> Running => IsOver
        ? []
        : [EventBoard.Entry(World, EventID.GrowthFunds, "Growth Funds", Funds.Exists(fund => fund.Levels.Exists(level => StatusOf(fund, level) == 1)))];

    private List<GrowthFund> Funds => World.Content.Find<List<GrowthFund>>("growth-funds") ?? [];

    /// <summary>
    /// TrueForAll holds for an empty list, so without content this is true and the event is neither
    /// listed nor described. A fund not yet bought has levels at 2, which keeps the event alive.
    /// </summary>
    private bool IsOver => Funds.TrueForAll(fund => fund.Levels.TrueForAll(level => StatusOf(fund, level) == 0));

    public object? Describe(int id) => id != EventID.GrowthFunds || IsOver ? null : Funds.ToDictionary(fund => $"{fund.Stage}", fund => new
    {
        Bought = Player.HasClaimed(KeyOf(fund)),
        fund.Price,
        fund.VipLevel,
        Rewards = fund.Levels.Select(level => new object[] { level.At, new { Status = StatusOf(fund, level), Rewards = EventBoard.Form(level.Rewards) } })
    });

    public object? Act(int id, JsonElement action) => id != EventID.GrowthFunds ? null
        : Funds.Find(fund => fund.Stage == action.At("Stage").Int()) is not { } fund ? EventBoard.Refuse("Unknown error")
        : action.At("Action").Text() == "buy" ? Buy(fund) : Claim(fund, action.At("Level").Int());

    /// <summary>
    /// These texts are stored as claims, so changing their form or a fund's Stage would make
    /// players' purchases unknown. Stage 2 with a level at 30 gives "growth fund 2" and "growth
    /// fund 2 30".
    /// </summary>
    private static string KeyOf(GrowthFund fund) => $"growth fund {fund.Stage}";

    private static string KeyOf(GrowthFund fund, Prize level) => $"{KeyOf(fund)} {level.At}";

    private object Buy(GrowthFund fund)
    {
        if (Player.HasClaimed(KeyOf(fund)))
            return EventBoard.Refuse("You have this fund already.");
        if (State.Player.VipLevel < fund.VipLevel)
            return EventBoard.Refuse($"Reach VIP {fund.VipLevel} or above to buy");
        // Stands after the other checks, so that no refusal follows once the diamonds are spent.
        if (!Player.Spend(AttributeType.AT_Gems, fund.Price))
            return EventBoard.NoDiamonds;
        return EventBoard.Claim(Player, KeyOf(fund), []);
    }

    private object Claim(GrowthFund fund, int at)
    {
        if (fund.Levels.Find(level => level.At == at) is not { } level || StatusOf(fund, level) != 1)
            return EventBoard.Refuse("This can't be claimed.");
        return EventBoard.Claim(Player, KeyOf(fund, level), level.Rewards);
    }

    /// <summary>
    /// 0 is claimed, 1 is ready, 2 is not bought or not reached. With the fund bought at player
    /// level 35, a level at 30 gives 1 and one at 40 gives 2.
    /// </summary>
    private int StatusOf(GrowthFund fund, Prize level) =>
        Player.HasClaimed(KeyOf(fund, level)) ? 0 : Player.HasClaimed(KeyOf(fund)) && State.Player.Level >= level.At ? 1 : 2;
}
