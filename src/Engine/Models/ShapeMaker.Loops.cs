using System.Numerics;

namespace Engine;

internal sealed partial class ShapeMaker
{
    /// <summary>Spans a closed skin over rings of equally many corners; rings without width become points.</summary>
    private void Join(List<Loop> loops, int sides, bool isSquare, float soft = 0.3f, bool isOpen = false, bool isBlended = false)
    {
        int[]? below = null;
        var belowColor = default(Color);
        for (var i = 0; i < loops.Count; i++)
        {
            var loop = loops[i];

            // Each ring's colour reaches up to the next one, unless they blend.
            var corners = Corners(loop, sides, isSquare, soft, below is null || isBlended ? loop.Color : belowColor);
            if (below is not null)
            {
                for (var k = 0; k < sides; k++)
                {
                    var next = (k + 1) % sides;
                    mesh.Quad(below[k], below[next], corners[next], corners[k]);
                }
            }
            else
            {
                Cap(corners, true);
            }

            if (i == loops.Count - 1)
                Cap(corners, false);
            below = below is null || isBlended || loop.Color == belowColor ? corners : [.. corners.Select(c => mesh.Twin(c, loop.Color))];
            belowColor = loop.Color;
        }

        void Cap(int[] corners, bool isFirst)
        {
            if (isOpen)
                return;
            for (var k = 1; k < sides - 1; k++)
                mesh.Triangle(corners[0], corners[isFirst ? k + 1 : k], corners[isFirst ? k : k + 1]);
        }
    }

    private int[] Corners(Loop loop, int sides, bool isSquare, float soft, Color color)
    {
        var corners = new int[sides];
        if (loop.Right.LengthSquared() + loop.Ahead.LengthSquared() < 1e-9f)
        {
            Array.Fill(corners, mesh.Corner(At(loop, loop.Center), loop.Bone, color));
            return corners;
        }

        for (var k = 0; k < sides; k++)
        {
            var (x, z) = isSquare ? Square(k, sides, soft, loop) : Round(k, sides);
            var point = loop.Center + loop.Right * x + loop.Ahead * z + new Vector3(0, 0, loop.Bow * x * x);
            var bone = loop.Bone;
            if (loop.Bind is not null && MathF.Abs(x) > 0.2f)
                bone = Bone(loop.Bind, loop.Asker!, x > 0 == isMirrored);
            corners[k] = mesh.Corner(At(loop, point), bone, color);
        }

        return corners;
    }

    private Vector3 At(Loop loop, Vector3 point) => loop.IsPlaced ? point : Place(loop.Bone, point);

    private static (float X, float Z) Round(int k, int sides)
    {
        // Half a step on, so that a flat side and not an edge looks ahead.
        var (z, x) = MathF.SinCos((k + 0.5f) * MathF.Tau / sides);
        return (x, z);
    }

    /// <summary>Four corners, or eight with the edges cut.</summary>
    private static (float X, float Z) Square(int k, int sides, float soft, Loop loop)
    {
        var quarter = k * 4 / sides;
        var x = quarter is 0 or 3 ? 1f : -1f;
        var z = quarter is 0 or 1 ? 1f : -1f;
        if (sides == 4)
            return (x, z);
        var isFirst = k % 2 == 0;
        var cutsX = isFirst == (quarter is 1 or 3);
        return cutsX
            ? (x * (1 - MathF.Min(0.9f, soft / MathF.Max(loop.Right.Length(), 1e-4f))), z)
            : (x, z * (1 - MathF.Min(0.9f, soft / MathF.Max(loop.Ahead.Length(), 1e-4f))));
    }

    /// <param name="Right">Half its width.</param>
    /// <param name="Ahead">Half its depth.</param>
    /// <param name="Color">Of the skin from here to the next ring.</param>
    private sealed record Loop(int Bone, Vector3 Center, Vector3 Right, Vector3 Ahead, Color Color)
    {
        /// <summary>The centre and sizes are given in the model's surroundings, not in the bone's.</summary>
        public bool IsPlaced { get; init; }

        public string? Bind { get; init; }

        /// <summary>How far the ring's ends bend forward.</summary>
        public float Bow { get; init; }

        public Node? Asker { get; init; }
    }
}
