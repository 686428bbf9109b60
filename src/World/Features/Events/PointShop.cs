/*
 * Sells rows for points, one for each diamond bought in the round. No balance is stored: PointsIn
 * works it out from the purchases and from what was taken. A row's price, At, is also its number
 * for the page and for Taken, so prices within a script have to differ.
 */
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>Every diamond that is bought while the event runs is a point, and points buy things.</summary>
internal sealed class PointShop : EventKind
{
    public override object Describe(EventRound round) => new
    {
        exchangeDesc = round.Script.Text,
        Integral = PointsIn(round),
        Rewards = round.Script.Rows.Select(row => new { Integral = row.At, exchangeNum = LeftOf(round, row), Rewards = EventBoard.Form(row.Rewards) })
    };

    public override bool HasReward(EventRound round) => round.Script.Rows.Exists(row => LeftOf(round, row) > 0 && PointsIn(round) >= row.At);

    public override object Act(EventRound round, JsonElement action)
    {
        var key = action.At("Integral").Int();
        if (round.Script.Rows.Find(row => row.At == key) is not { } row)
            return EventBoard.Refuse("Unknown error");
        if (LeftOf(round, row) == 0)
            return EventBoard.Refuse("There is no more of this for you.");
        if (PointsIn(round) < row.At)
            return EventBoard.Refuse("You need more points.");
        // Recording the row is also the payment, since PointsIn subtracts its price from then on.
        round.Take(key);
        return EventBoard.Give(round.Player, row.Rewards);
    }

    /// <summary>
    /// With 500 diamonds bought and a row at 100 taken twice, 300 points are left.
    /// </summary>
    private static int PointsIn(EventRound round) => round.DiamondsBought - round.Script.Rows.Sum(row => row.At * round.Taken(row.At));

    private static int LeftOf(EventRound round, EventScript.Row row) => Math.Max(0, row.Limit - round.Taken(row.At));
}
