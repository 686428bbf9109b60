using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

/// <summary>A fund that is bought once and pays at certain levels.</summary>
/// <param name="IsAdvanced">The larger one.</param>
/// <param name="Price">In diamonds.</param>
/// <param name="VipLevel">Who may buy it; 0 for everybody.</param>
/// <param name="Goals">What can be claimed comes first, what was claimed last.</param>
internal sealed record GrowthFund(int Stage, bool IsAdvanced, bool IsBought, int Price, int VipLevel, IReadOnlyList<GrowthFund.Goal> Goals)
{
    private const int Claimed = 0;
    private const int Claimable = 1;
    private const int NotYet = 2;

    public string Name => IsAdvanced ? "Advanced Fund" : "Basic Fund";

    public string BuyAction => Json.Object(("Action", "buy"), ("Stage", Stage)).ToString();

    /// <summary>All that the fund pays.</summary>
    public int Earnings => Goals.Sum(static goal => goal.Gems ?? 0);

    public bool HasReward => Goals.Any(static goal => goal.IsClaimable);

    /// <summary>Reads what the server tells of the funds. The first one is the basic fund.</summary>
    public static List<GrowthFund> Read(Json detail) =>
    [
        .. detail.Keys.Select(key =>
        {
            var (stage, fund) = (int.Parse(key, CultureInfo.InvariantCulture), detail[key]);
            return new GrowthFund(stage, stage > 0, fund["Bought"].Bool, fund["Price"].Int, fund["VipLevel"].Int, GoalsOf(stage, fund));
        })
    ];

    private static List<Goal> GoalsOf(int stage, Json fund) =>
    [
        .. fund["Rewards"].Select(goal => new Goal(
                goal[0].Int,
                fund["Bought"].Bool ? goal[1]["Status"].Int : NotYet,
                (UIManager.Instance.ParseRewards(goal[1]["Rewards"]).FirstOrDefault() as NReward)?.Value,
                Json.Object(("Action", "reward"), ("Level", goal[0].Int), ("Stage", stage)).ToString()))
            .OrderBy(static goal => goal.Status switch { Claimed => 2, NotYet => 1, _ => 0 }).ThenBy(static goal => goal.Level)
    ];

    /// <summary>What a fund pays at one level.</summary>
    /// <param name="Gems">None where it pays something else.</param>
    internal sealed record Goal(int Level, int Status, int? Gems, string Action)
    {
        public bool IsClaimed => Status == Claimed;

        public bool IsClaimable => Status == Claimable;
    }
}
