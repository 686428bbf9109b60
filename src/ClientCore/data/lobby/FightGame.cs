namespace ClientCore;

/// <summary>The lobby where players gather for real-time battles.</summary>
public static partial class FightGame;
