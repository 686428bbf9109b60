namespace World;

/// <summary>The world cannot start; the message tells the player why.</summary>
public sealed class WorldException(string message) : Exception(message);
