namespace Game;

/// <summary>A shield that only absorbs.</summary>
public sealed class DamageNegativeDefene : DamageNegativeBase;
