namespace Game;

/// <summary>Marks a unit that an illusion cursed.</summary>
public class OnIllusoryCurseState : StateBase;
