namespace World;

/// <summary>Something that lasts on a unit for a while, good or bad.</summary>
/// <param name="By">Whose skill it was.</param>
/// <param name="Slot">Which one.</param>
/// <param name="Change">The share that it adds or takes.</param>
internal sealed record Affliction(StateKind Kind, Unit By, int Slot, float Change, double Until);
