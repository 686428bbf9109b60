namespace Game;

/// <summary>Says which applications of a state replace each other: those that agree in all of it.</summary>
public readonly record struct ModifierKey(int Caster = 0, int SkillID = 0, float Amount = 0);
