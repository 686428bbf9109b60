namespace Game;

/// <summary>Hurts until the unit casts a skill.</summary>
public class curseOfTheSilent : StateBase;
