/*
 * Runs a hunt that draws weighted cells, one or ten at a time, and a shop that sells articles up
 * to a limit. Act reads the kind of action and its number, which means times, an article or a
 * chest depending on the kind. Hunts raise Tries, which opens the chests of the base class.
 * Replies are built here rather than by EventBoard, because they also carry the positions of the
 * cells that were hit.
 */
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>The hunt for treasure. It finds gems, which its shop takes for money.</summary>
public sealed class TreasureHunt(Resident player) : FairGame<HuntRules, FairRound>(player)
{
    protected override string File => "fair/hunt";

    protected override FairRound Kept { get => State.Fair.Hunt; set => State.Fair.Hunt = value; }

    protected override object Describe(HuntRules rules, FairRound round) => new
    {
        Count = round.Tries,
        CountRewards = Form(rules, round),
        FreeNum = FreeTries(rules),
        Once = rules.Price,
        Ten = rules.TenPrice,
        Rewards = rules.Cells.Select((cell, i) => new object[] { i, EventBoard.Form(cell.Rewards) }),
        Shop = rules.Articles.Select(article => new object[]
        {
            article.ID, EventBoard.Form(article.Price), EventBoard.Form(article.Rewards), Player.Bought(KeyOf(article), article) < article.Limit
        })
    };

    /// <summary>
    /// Only 1 and 10 pass as a number of hunts; 5, say, matches no arm and ends as an unknown
    /// error.
    /// </summary>
    protected override object Act(HuntRules rules, FairRound round, JsonElement action) => (action.At("type").Text(), action.At("param").Int()) switch
    {
        ("Lottery", 1 or 10) and var (_, times) => Hunt(rules, round, times),
        ("Buy", var id) when rules.Articles.Find(article => article.ID == id) is { } article => Buy(article),
        ("CountReward", var tries) => Open(rules, round, tries) is { } rewards ? Give(rewards) : Refuse("Hunt more often to open this."),
        _ => Refuse("Unknown error")
    };

    private static object Refuse(string reason) => new { Error = 1, ErrorMsg = reason, Positions = Array.Empty<int>() };

    /// <summary>
    /// Describe and Buy must use the same key, since the purchases held against the limit are
    /// counted under it.
    /// </summary>
    private static string KeyOf(HuntRules.Article article) => $"hunt {article.ID}";

    /// <summary>
    /// Only reports rewards; Give is the one that also grants them.
    /// </summary>
    private static object Tell(IEnumerable<Reward> given, params int[] positions) =>
        new { Error = 0, ErrorMsg = "", Positions = positions, Rewards = EventBoard.Form(given) };

    private object Give(List<Reward> rewards, params int[] positions) => Tell(Player.Grant(rewards), positions);

    private object Hunt(HuntRules rules, FairRound round, int times)
    {
        // Pay uses a free try only for a single hunt; ten cost TenPrice even when free tries are
        // left.
        if (!Pay(rules, times))
            return Refuse("Not enough Diamonds");
        round.Tries += times;
        // ToList fixes the draws. The cells are read twice below, and a lazy sequence would draw
        // others for the positions than for the rewards.
        var found = Enumerable.Range(0, times).Select(_ => World.Random.Choose(rules.Cells, cell => cell.Weight)).ToList();
        return Give([.. found.SelectMany(cell => cell.Rewards), .. Reward.Times(rules.Always, times)], [.. found.Select(cell => rules.Cells.IndexOf(cell))]);
    }

    /// <summary>
    /// What Player.Buy hands back goes to Tell and not to Give, which would call Grant for it.
    /// </summary>
    private object Buy(HuntRules.Article article) => Player.Buy(KeyOf(article), article, out var given) switch
    {
        SysError.E_Ok => Tell(given),
        SysError.E_Soldout => Refuse("Sold out for today."),
        _ => Refuse("Not enough Crystal Gems")
    };
}
