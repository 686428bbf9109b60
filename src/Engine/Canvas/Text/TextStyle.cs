namespace Engine;

/// <summary>How the letters of a text look where no tag says otherwise.</summary>
/// <param name="Size">The font size in canvas units.</param>
/// <param name="LineSpacing">The distance of two lines as a share of the usual one.</param>
/// <param name="HasTags">Reads colour and size tags; otherwise they are shown as they stand.</param>
public readonly record struct TextStyle(float Size, bool IsBold = false, float LineSpacing = 1, bool HasTags = true);
