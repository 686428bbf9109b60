using System.Numerics;
using Engine;

namespace Desktop;

internal sealed partial class SceneDrawer
{
    private readonly QuadBatch quads = new();
    private readonly ShapeSheet shapes = new();

    /// <summary>Adds the soft shadow that makes a figure stand on the ground.</summary>
    private void AddShadow(Vector3 feet, float radius, float strength)
    {
        var color = (uint)(Math.Clamp(strength, 0, 1) * 0.5f * 255) << 24;
        var quad = quads.Add(shapes.Texture);
        quad[0] = Corner(-1, -1);
        quad[1] = Corner(-1, 1);
        quad[2] = Corner(1, 1);
        quad[3] = Corner(1, -1);

        QuadCorner Corner(int x, int z) => new(
            feet + new Vector3(x * radius, 0.02f, z * radius), shapes.At(EffectShape.Soft, 0.5f + x * 0.5f, 0.5f + z * 0.5f), color, 0);
    }

    private void AddEffects(ReadOnlySpan<EffectQuad> pieces)
    {
        foreach (ref readonly var piece in pieces)
        {
            var quad = quads.Add(shapes.Texture);
            quad[0] = new QuadCorner(piece.A, shapes.At(piece.Shape, 0, 0), piece.Left, greyness);
            quad[1] = new QuadCorner(piece.B, shapes.At(piece.Shape, 1, 0), piece.Right, greyness);
            quad[2] = new QuadCorner(piece.C, shapes.At(piece.Shape, 1, 1), piece.Right, greyness);
            quad[3] = new QuadCorner(piece.D, shapes.At(piece.Shape, 0, 1), piece.Left, greyness);
        }
    }

    private void DrawQuads(in Matrix4x4 view)
    {
        TriangleCount += quads.Count * 2;
        quads.Draw(view);
    }
}
