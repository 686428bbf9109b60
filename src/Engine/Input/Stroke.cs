namespace Engine;

/// <summary>One thing done on the keyboard, in the order of the player's fingers: a key or a piece of typed text.</summary>
/// <param name="Key">The key, also when holding it repeats it; none for typed text.</param>
/// <param name="Text">What was typed, in any script; none for a key.</param>
/// <param name="Shift">The shift key was held.</param>
/// <param name="Command">The key that makes commands of letters was held (control, or command on a Mac).</param>
/// <param name="IsRepeated">The key is held and did not go down anew.</param>
public readonly record struct Stroke(Key? Key, string? Text, bool Shift = false, bool Command = false, bool IsRepeated = false);
