using ClientCore;

namespace World;

/// <summary>A battle between players that the lobby has brought together.</summary>
/// <param name="Game">The kind of game: its map, and how many players and heroes there are.</param>
/// <param name="Sides">One list of players a side.</param>
public sealed record BattleOrder(FightGame.GameInfo Game, IReadOnlyList<IReadOnlyList<BattlePlayer>> Sides)
{
    /// <summary>How much more than usual each point counts.</summary>
    public float Rate { get; init; } = 1;

    /// <inheritdoc cref="LobbyRules.Game.Quarry"/>
    public LobbyRules.Quarry? Quarry { get; init; }
}
