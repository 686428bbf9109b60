namespace Game;

/// <summary>Says which applications of a state replace each other: the same caster, skill and amount.</summary>
public readonly record struct ModifierKey(int Caster, int SkillID, float Amount);
