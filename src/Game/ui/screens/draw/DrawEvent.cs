using System.Text.Json;
using ClientCore;

namespace Game;

/// <summary>What the server tells of a draw that is open for some days only.</summary>
/// <param name="TargetCard">The hero whom it is about.</param>
/// <param name="LeftTime">Seconds until it opens; none once it is open.</param>
/// <param name="CloseLeftTime">Seconds until it closes.</param>
/// <param name="TimeStr">When it is open.</param>
/// <param name="MinRollCount">After so many draws the hero surely comes.</param>
/// <param name="CurMinRollCount">The draws made of them.</param>
/// <param name="Rank">The player's, from 0; below for who has none.</param>
/// <param name="Once">The diamonds that one draw takes.</param>
/// <param name="FreeNum">The draws that cost nothing now.</param>
/// <param name="Rewards">What can be drawn.</param>
internal sealed record DrawEvent(
    int TargetCard, int LeftTime, int CloseLeftTime, string TimeStr, int MinRollCount, int CurMinRollCount, int Score, int Rank, int Once, int Ten,
    int FreeNum, List<Reward> Rewards, List<DrawEvent.Ranked> Ranking, List<DrawEvent.Band> RankRewards, List<DrawEvent.Goal> ScoreRewards)
{
    /// <summary>The part of the way to the hero that is made.</summary>
    public float Progress => MinRollCount > 0 ? (float)CurMinRollCount / MinRollCount : 0;

    /// <exception cref="FormatException">Something is missing.</exception>
    public static DrawEvent Parse(string text)
    {
        var node = JsonForm.Parse(text);
        return new DrawEvent(
            Int("TargetCard"), Int("LeftTime"), Int("CloseLeftTime"), node.At("TimeStr").Text(), Int("MinRollCount"), Int("CurMinRollCount"), Int("score"),
            Int("Rank"), Int("Once"), Int("Ten"), Int("FreeNum"), RewardsIn(node.At("Rewards")),
            [.. node.At("RankInfo").Elements().Select(static row => new Ranked(row.At(0).Int(), row.At(1).Text(), row.At(4).Int()))],
            [.. node.At("RankRewards").Elements().Select(static band => new Band(band.At(0).At(1).Int(), RewardsIn(band.At(1))))],
            [.. node.At("ScoreRewards").Elements().Select(static goal =>
                new Goal(goal.At(0).Int(), goal.At(1).ValueKind == JsonValueKind.True, RewardsIn(goal.At(2))))]);

        int Int(string key) => node.At(key).Int();
    }

    /// <summary>What a place in the ranking brings.</summary>
    public List<Reward> RewardsOf(int place) => RankRewards.Find(band => band.Last >= place)?.Rewards ?? [];

    private static List<Reward> RewardsIn(JsonElement list) => UIManager.Instance.ParseRewards(list);

    /// <param name="Head">The hero whose head stands for the player.</param>
    public sealed record Ranked(int Points, string Name, int Head);

    /// <param name="Last">The last place that gets these, from 0.</param>
    public sealed record Band(int Last, List<Reward> Rewards);

    /// <summary>Rewards for so many points.</summary>
    public sealed record Goal(int Points, bool IsClaimed, List<Reward> Rewards);
}
