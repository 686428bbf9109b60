namespace Game;

/// <summary>How the player's view shakes.</summary>
public readonly record struct Tremor(float Magnitude, float Seconds, int Times);
