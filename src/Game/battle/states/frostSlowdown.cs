namespace Game;

/// <summary>A slow by frost, which has entries of its own beside other slows.</summary>
public class frostSlowdown : slowdownState;
