namespace Game;

/// <summary>Called when the player has read the last line of a talk.</summary>
public delegate void PGuideDialogOver();
