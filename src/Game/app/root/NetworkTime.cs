namespace Game;

/// <summary>The time by which connections notice that nobody answers. It goes on while no frames are made.</summary>
public class NetworkTime : TimeProvider;
