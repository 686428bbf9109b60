namespace Engine;

/// <summary>The text that was copied last. A host provides one that shares it with other programs.</summary>
public class Clipboard
{
    /// <summary>The copied text, or an empty one.</summary>
    public virtual string Text { get; set; } = "";
}
