using ClientCore;

namespace World;

/// <summary>An event in which products of the store bring more.</summary>
internal sealed class ProductExtras : EventKind
{
    public override object Describe(EventRound round) => new
    {
        Rewards = round.Script.Rows.Select(static row => new { ProductID = row.Product, Status = "1", Rewards = EventBoard.Form(row.Rewards) })
    };
}
