namespace Game;

/// <summary>Makes every hit critical.</summary>
public class criticalState : StateBase;
