namespace Game;

/// <summary>Marks the component classes that a unit carries for one placement only: they go when it returns to its pool.</summary>
public interface IPassing;
