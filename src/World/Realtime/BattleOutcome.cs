using ClientCore;

namespace World;

/// <summary>How a battle between players has ended.</summary>
/// <param name="Winner">The side that has won; −1 for none.</param>
/// <param name="Points">What was earned together, in games that count points.</param>
/// <param name="Players">What each of them has done, with the side as the camp.</param>
public sealed record BattleOutcome(int Winner, int Points, IReadOnlyList<FightGame.PlayerRecord> Players)
{
    /// <summary>As the players of a side are told: their own stand first.</summary>
    public BattleOutcome SeenFrom(int side) => this with { Players = [.. Players.OrderBy(player => player.CampID != side)] };
}
