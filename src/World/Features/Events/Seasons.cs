namespace World;

/// <summary>An event with nothing to claim: while it runs, something else brings more.</summary>
internal sealed class Seasons : EventKind
{
    public override object Describe(EventRound round) => new { Rule = round.Script.Text, multiple = round.IsOpen ? 1 + round.Script.Percent / 100 : 1 };
}
