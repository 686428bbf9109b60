namespace Weaver;

/// <summary>Says in one line, as a compiler does, what keeps an assembly from being woven.</summary>
public sealed class WeaverException(string message) : Exception(message);
