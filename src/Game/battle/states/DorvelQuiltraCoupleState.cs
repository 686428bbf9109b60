namespace Game;

/// <summary>Marks a unit for a later skill of the couple.</summary>
public class DorvelQuiltraCoupleState : StateBase;
