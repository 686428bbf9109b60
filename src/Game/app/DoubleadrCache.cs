namespace Game;

/// <summary>Keeps the multiplier of the rewards while an activity doubles them.</summary>
public sealed class DoubleadrCache;
