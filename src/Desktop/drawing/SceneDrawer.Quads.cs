/*
 * Fills and draws one batch twice for each camera: first with the oval shadows, then with the
 * effects, which get a matrix of their own.
 */
using System.Numerics;
using Engine;

namespace Desktop;

internal sealed partial class SceneDrawer
{
    private readonly QuadBatch quads = new();
    private readonly ShapeSheet shapes = new();

    private void AddEffects(ReadOnlySpan<EffectQuad> pieces)
    {
        foreach (ref readonly var piece in pieces)
        {
            // Fill these corners before the next Add, which may move the array.
            var quad = quads.Add(shapes.Texture);
            quad[0] = new QuadCorner(piece.A, shapes.At(piece.Shape, 0, 0), piece.Left, greyness);
            quad[1] = new QuadCorner(piece.B, shapes.At(piece.Shape, 1, 0), piece.Right, greyness);
            quad[2] = new QuadCorner(piece.C, shapes.At(piece.Shape, 1, 1), piece.Right, greyness);
            quad[3] = new QuadCorner(piece.D, shapes.At(piece.Shape, 0, 1), piece.Left, greyness);
        }
    }

    private void DrawQuads(in Matrix4x4 view)
    {
        // Counted first, because Count is 0 once the batch is drawn.
        TriangleCount += quads.Count * 2;
        quads.Draw(view);
    }
}
