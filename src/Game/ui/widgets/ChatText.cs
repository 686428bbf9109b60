using Engine;

namespace Game;

/// <summary>A text in a chat.</summary>
public sealed class ChatText : Label;
