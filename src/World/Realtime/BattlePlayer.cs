using System.Security.Cryptography;
using ClientCore;

namespace World;

/// <summary>One who takes part in a battle on the battle server.</summary>
/// <param name="Team">The heroes with the values they have now, in the order of their places.</param>
/// <param name="IsResident">The world plays for this one.</param>
public sealed record BattlePlayer(string UUID, string Name, int Level, IReadOnlyList<Card> Team, bool IsResident)
{
    /// <summary>
    /// The number by which this player, and nobody else, comes in. Clients know it as the index of their game.
    /// </summary>
    public int Key { get; } = RandomNumberGenerator.GetInt32(1, int.MaxValue);

    /// <summary>How the heroes are led where the world plays.</summary>
    public Temper Temper { get; init; } = new();
}
