namespace Engine;

/// <summary>A call that a clip makes on its way.</summary>
/// <param name="Time">Seconds after the clip's start.</param>
/// <param name="Operation">The name of the operation in a component beside the animator.</param>
/// <param name="Argument">None, an int or a float.</param>
public sealed record ClipEvent(float Time, string Operation, object? Argument);
