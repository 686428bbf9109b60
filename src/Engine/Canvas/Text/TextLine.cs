namespace Engine;

/// <summary>One line of a text that was laid out.</summary>
/// <param name="Start">Its first glyph.</param>
/// <param name="Count">Its number of glyphs.</param>
/// <param name="Width">Without the blanks at its end.</param>
/// <param name="BaseLine">How far its base line lies below the top of the text.</param>
/// <param name="Bottom">How far its lowest letters reach below the top of the text.</param>
internal readonly record struct TextLine(int Start, int Count, float Width, float BaseLine, float Bottom);
