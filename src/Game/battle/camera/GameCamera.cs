using Engine;

namespace Game;

/// <summary>The camera that shows a battle.</summary>
public class GameCamera : Component;
