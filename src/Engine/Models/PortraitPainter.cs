/*
 * Rasterises a mesh on the processor into a grid finer than the picture and averages that grid
 * down to pixels. Paint drives it: Bend gives posed copies of the vertices, which are turned into
 * eye space, projected, filled as triangles and shrunk. The colour and depth grids are shared by
 * both filling passes and belong to one painter, made afresh for each picture. In eye space x runs
 * right, y up and z away from the viewer, and culling, depth test, light and rim all rely on that.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// Paints models into pictures without any drawing device: bands of light, a rim and a dark outline, as they look in
/// the game. Slow next to a real renderer, and meant for pictures that are made once.
/// </summary>
public sealed class PortraitPainter
{
    /// <summary>The usual width of an outline, in world units.</summary>
    public const float Outline = 0.018f;

    /// <summary>
    /// Samples along each side of a pixel, so 3 gives 9 per pixel; memory and filling time grow
    /// with its square.
    /// </summary>
    private const int Samples = 3;

    private static readonly Vector3 Ink = new(0.08f, 0.07f, 0.13f);
    /// <summary>
    /// Points towards the light, in eye space: from the upper left and the viewer's side. It
    /// therefore stays put in the picture however the view turns.
    /// </summary>
    private static readonly Vector3 Light = Vector3.Normalize(new Vector3(-0.45f, 0.75f, -0.6f));

    private readonly int width;
    private readonly int height;
    private readonly int fineWidth;
    private readonly int fineHeight;
    /// <summary>
    /// Holds a meaningful colour only where the depth at the same index is no longer
    /// float.MaxValue.
    /// </summary>
    private readonly Vector3[] colors;
    private readonly float[] depths;
    private readonly float rimLight;

    private PortraitPainter(int width, int height, float rimLight)
    {
        (this.width, this.height, this.rimLight) = (width, height, rimLight);
        (fineWidth, fineHeight) = (width * Samples, height * Samples);
        colors = new Vector3[fineWidth * fineHeight];
        depths = new float[fineWidth * fineHeight];
        // The largest value lets the first surface win its sample, and Shrink reads it as "nothing
        // was drawn here".
        Array.Fill(depths, float.MaxValue);
    }

    /// <summary>Paints a model, bent by a clip or at rest, on a clear ground.</summary>
    /// <param name="outline">The width of the outline in world units; 0 for land, which has neither that nor a rim.</param>
    /// <returns>Red, green, blue and opacity of each pixel, from the upper left.</returns>
    public static byte[] Paint(
        Model model, Clip? clip, float time, in PortraitView view, int width, int height, float outline = Outline)
    {
        var painter = new PortraitPainter(width, height, outline > 0 ? 0.16f : 0);
        var (positions, normals) = Bend(model, clip, time);
        var eye = Turn.FromDegrees(view.Pitch, view.Turn + 180, 0);
        var back = Quaternion.Conjugate(eye);
        // The sideways offset is turned with the eye, so it moves the view along the picture's own
        // horizontal at any angle.
        var middle = new Vector3(0, view.Center, 0) + Vector3.Transform(new Vector3(view.Aside, 0, 0), eye);
        var distance = view.Span * 3.2f;
        for (var i = 0; i < positions.Length; i++)
        {
            positions[i] = Vector3.Transform(positions[i] - middle, back);
            // Normals are directions, so they are turned but not moved.
            normals[i] = Vector3.Transform(normals[i], back);
        }

        // At eye depth 0 the span fills the picture's height exactly. The width uses the same
        // scale, so a wider picture shows more instead of stretching.
        var scale = painter.fineHeight / view.Span;
        var points = new Vector3[positions.Length];
        if (outline > 0)
        {
            Project(outline);
            painter.Fill(model.Mesh, points, normals, true);
        }

        // Both passes share the points array, so the ungrown points must be written after the
        // outline is filled and before the model is.
        Project(0);
        painter.Fill(model.Mesh, points, normals, false);
        return painter.Shrink();

        void Project(float grow)
        {
            for (var i = 0; i < points.Length; i++)
            {
                var p = positions[i] + normals[i] * grow;
                // Things shrink with depth: at z = 0 the factor is 1, and at z = 0.8 spans it is
                // 3.2 / (3.2 + 0.8) = 0.8.
                var shrink = distance / (distance + p.Z);
                points[i] = new Vector3(
                    painter.fineWidth / 2f + p.X * shrink * scale, painter.fineHeight / 2f - p.Y * shrink * scale, p.Z);
            }
        }
    }

    /// <summary>
    /// Works on copies, which Paint goes on to overwrite, so the model's mesh stays as it was. Each
    /// vertex follows a single bone; without a clip or bones the rest shape comes back.
    /// </summary>
    internal static (Vector3[] Positions, Vector3[] Normals) Bend(Model model, Clip? clip, float time)
    {
        var mesh = model.Mesh;
        var positions = mesh.Positions.ToArray();
        var normals = mesh.Normals.ToArray();
        if (clip is null || model.Bones.Count == 0)
            return (positions, normals);
        var rig = Rig.Of(model);
        var poses = new Pose[rig.BoneCount];
        var skin = new Matrix4x4[rig.BoneCount];
        rig.Sample(clip, time, poses);
        rig.Chain(poses);
        rig.ToSkin(poses, skin);
        for (var i = 0; i < positions.Length; i++)
        {
            positions[i] = Vector3.Transform(positions[i], skin[mesh.Bones[i]]);
            normals[i] = Vector3.TransformNormal(normals[i], skin[mesh.Bones[i]]);
        }

        return (positions, normals);
    }

    /// <param name="isOutline">Draws the sides that look away, in ink.</param>
    private void Fill(Mesh mesh, Vector3[] points, Vector3[] normals, bool isOutline)
    {
        for (var i = 0; i < mesh.Triangles.Length; i += 3)
        {
            var (a, b, c) = (mesh.Triangles[i], mesh.Triangles[i + 1], mesh.Triangles[i + 2]);
            var (pa, pb, pc) = (points[a], points[b], points[c]);
            // Twice the signed area. Dividing by it below makes the weights positive inside the
            // triangle for either winding, and skipping zero avoids a division by zero.
            var area = (pb.X - pa.X) * (pc.Y - pa.Y) - (pb.Y - pa.Y) * (pc.X - pa.X);

            // Rows run downwards, so what is counter-clockwise to the eye has a negative area here.
            if (area == 0 || area > 0 != isOutline)
                continue;
            // The box is cut to the grid, which keeps indices in range; a triangle wholly outside
            // leaves a loop with no steps.
            var left = Math.Max(0, (int)MathF.Floor(MathF.Min(pa.X, MathF.Min(pb.X, pc.X))));
            var right = Math.Min(fineWidth - 1, (int)MathF.Ceiling(MathF.Max(pa.X, MathF.Max(pb.X, pc.X))));
            var top = Math.Max(0, (int)MathF.Floor(MathF.Min(pa.Y, MathF.Min(pb.Y, pc.Y))));
            var bottom = Math.Min(fineHeight - 1, (int)MathF.Ceiling(MathF.Max(pa.Y, MathF.Max(pb.Y, pc.Y))));
            for (var y = top; y <= bottom; y++)
            {
                for (var x = left; x <= right; x++)
                {
                    var (px, py) = (x + 0.5f, y + 0.5f);
                    var wa = ((pb.X - px) * (pc.Y - py) - (pb.Y - py) * (pc.X - px)) / area;
                    var wb = ((pc.X - px) * (pa.Y - py) - (pc.Y - py) * (pa.X - px)) / area;
                    var wc = 1 - wa - wb;
                    if (wa < 0 || wb < 0 || wc < 0)
                        continue;
                    var depth = pa.Z * wa + pb.Z * wb + pc.Z * wc;
                    var at = y * fineWidth + x;
                    // Smaller is nearer. On a tie the sample drawn first stays, as on an edge that
                    // two triangles share.
                    if (depth >= depths[at])
                        continue;
                    depths[at] = depth;
                    colors[at] = isOutline
                        ? Ink
                        : Shade(
                            Unpack(mesh.Colors[a]) * wa + Unpack(mesh.Colors[b]) * wb + Unpack(mesh.Colors[c]) * wc,
                            Vector3.Normalize(normals[a] * wa + normals[b] * wb + normals[c] * wc));
                }
            }
        }
    }

    private Vector3 Shade(Vector3 color, Vector3 normal)
    {
        var lit = Vector3.Dot(normal, Light);
        // Gives three flat tones: 0 in shadow, 0.30 for the plain colour and 0.42 for the
        // highlight, which brightens the colour by 0.12.
        var band = Band(lit, -0.05f) * 0.30f + Band(lit, 0.62f) * 0.12f;
        var shadow = color * new Vector3(0.62f, 0.58f, 0.72f);
        var shaded = Vector3.Lerp(shadow, color, MathF.Min(1, band / 0.30f)) * (1 + MathF.Max(0, band - 0.30f));
        // A normal facing the viewer has z = -1, so this catches surfaces turned nearly edge-on (z
        // above about -0.28) that also face upwards.
        var rim = Band(1 + normal.Z, 0.72f) * Band(normal.Y, 0.1f);
        return Vector3.Clamp(shaded + new Vector3(rim * rimLight), Vector3.Zero, Vector3.One);
    }

    /// <summary>A step with a narrow soft edge.</summary>
    private static float Band(float value, float edge) => Math.Clamp((value - edge) / 0.06f + 0.5f, 0, 1);

    /// <summary>
    /// Red sits in the lowest byte; the top byte is ignored, as opacity comes from coverage alone.
    /// </summary>
    private static Vector3 Unpack(uint color) =>
        new Vector3(color & 0xff, color >> 8 & 0xff, color >> 16 & 0xff) / 255;

    private byte[] Shrink()
    {
        var pixels = new byte[width * height * 4];
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var sum = Vector3.Zero;
                var covered = 0;
                for (var i = 0; i < Samples * Samples; i++)
                {
                    // Walks the pixel's block row by row: i = 5 is row 1, column 2.
                    var at = (y * Samples + i / Samples) * fineWidth + x * Samples + i % Samples;
                    if (depths[at] == float.MaxValue)
                        continue;
                    sum += colors[at];
                    covered++;
                }

                if (covered == 0)
                    continue;
                // Averages over covered samples only, so edges don't darken towards the empty
                // ground. Coverage goes into opacity instead: 4 of 9 samples give 4 * 255 / 9 =
                // 113.
                var color = sum / covered * 255;
                var pixel = (y * width + x) * 4;
                pixels[pixel] = (byte)(color.X + 0.5f);
                pixels[pixel + 1] = (byte)(color.Y + 0.5f);
                pixels[pixel + 2] = (byte)(color.Z + 0.5f);
                pixels[pixel + 3] = (byte)(covered * 255 / (Samples * Samples));
            }
        }

        return pixels;
    }
}
