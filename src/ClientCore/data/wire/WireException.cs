namespace ClientCore;

/// <summary>The bytes do not hold what their layout says, or a value does not fit its field.</summary>
public sealed class WireException(string message) : Exception(message);
