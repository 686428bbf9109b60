using ClientCore;

namespace World;

/// <summary>An event whose goals are days on which the player buys enough diamonds.</summary>
internal sealed class TopUpDays() : Goals("Day", "Days", static round => Enumerable.Range(1, round.Day).Count(day => round.TopUpsOn(day).Sum(static order => order.Gems) >= round.Script.Gems))
{
    public override object Describe(EventRound round) => new Dictionary<string, object>((Dictionary<string, object>)base.Describe(round))
    {
        ["GemsPerDay"] = round.Script.Gems,
        ["Icon"] = CardTemplateSet.Instance.getCardTemplate(round.Script.Hero).HeadUrl,
        ["ImageUrl"] = ""
    };
}
