using Engine;

namespace Game;

/// <summary>Says that something else moves its object: <see cref="AStarAIMove"/> only turns it.</summary>
public sealed class NavmeshController : Component;
