using System.Numerics;

namespace Engine;

/// <summary>
/// A four-cornered piece of an effect in the world, seen from both sides. The corners lie at (0, 0), (1, 0), (1, 1) and
/// (0, 1) of the shape.
/// </summary>
/// <param name="Left">
/// The colour of the first and the last corner: red, green, blue and opacity from the lowest byte up, the colours
/// already multiplied by the opacity. What glows has an opacity of 0, so that one way of blending (one, one minus
/// opacity) draws light and smoke together.
/// </param>
/// <param name="Right">The colour of the two corners between.</param>
public readonly record struct EffectQuad(
    Vector3 A, Vector3 B, Vector3 C, Vector3 D, uint Left, uint Right, EffectShape Shape);
