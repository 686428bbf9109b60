using System.Text;

namespace Engine;

/// <summary>One character of a text after its tags were read.</summary>
/// <param name="Color">None for the colour of the whole text.</param>
/// <param name="Index">Where it stands in the original text.</param>
internal readonly record struct Letter(Rune Rune, float Size, bool IsBold, Color? Color, int Index);
