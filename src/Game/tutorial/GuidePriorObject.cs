using Engine;

namespace Game;

/// <summary>Marks the one that guides point at, where several objects of a window have the same name.</summary>
public sealed class GuidePriorObject : Component;
