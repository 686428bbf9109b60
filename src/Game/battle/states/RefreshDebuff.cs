namespace Game;

/// <summary>An amount that a skill gives until a time, and renews.</summary>
/// <param name="DurationTime">The game time at which it ends.</param>
public readonly record struct RefreshDebuff(float DurationTime, int Num);
