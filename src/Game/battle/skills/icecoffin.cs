namespace Game;

/// <summary>Holds a unit in ice.</summary>
public class icecoffin : SkillBase;
