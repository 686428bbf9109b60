namespace Game;

/// <summary>What the server is told of a battle.</summary>
/// <param name="StarFlags">One bit for each condition, in the order of the server.</param>
/// <param name="Broken">The numbers of the things that were broken.</param>
public sealed record BattleResult(int DungeonID, string UUID, bool IsWon, int Stars, uint StarFlags, List<int> Broken, byte[] Record);
