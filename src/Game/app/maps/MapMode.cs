namespace Game;

/// <summary>What is peculiar to a kind of map.</summary>
/// <param name="Enter">Takes over once the map is there.</param>
/// <param name="Cards">The heroes and monsters whose models must be there by then.</param>
public sealed record MapMode(Action Enter, Func<IEnumerable<int>>? Cards = null);
