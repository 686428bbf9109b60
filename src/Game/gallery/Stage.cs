/*
 * Builds a flat round ground centred on the origin, and a main camera that looks at a target from
 * a given distance. Set makes both and returns the camera, so that a caller can still move it. The
 * ground's radius is six times the distance, so it grows with the view.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>A round piece of ground and a camera in front of it.</summary>
internal static class Stage
{
    public static Camera Set(Vector3 target, float distance)
    {
        var ground = new SceneObject("ground");
        ground.Add(new ModelRenderer { Model = Disc(distance * 6), SharedLook = new Look("ground") });
        var eye = new SceneObject("camera") { Tag = Camera.MainTag };
        eye.Position = target + Vector3.Normalize(new Vector3(-0.25f, 0.32f, 1)) * distance;
        eye.LookAt(target);
        return eye.Add(new Camera { FieldOfView = 40 });
    }

    private static Model Disc(float radius)
    {
        const int rings = 12;
        const int sides = 48;
        var positions = new List<Vector3> { Vector3.Zero };
        var triangles = new List<ushort>();
        for (var ring = 1; ring <= rings; ring++)
        {
            // Rings spread with the square of their number: at radius 12, ring 1 lies at 0.08,
            // ring 6 at 3 and ring 12 at 12.
            var away = radius * ring * ring / (rings * rings);
            for (var side = 0; side < sides; side++)
            {
                var (sine, cosine) = MathF.SinCos(side * MathF.Tau / sides);
                positions.Add(new Vector3(sine, 0, cosine) * away);
                // The centre is vertex 0. In ring 2, side 0 has outer 49, next 50, inner 1 and
                // innerNext 2; side 47 wraps round to 49. In ring 1 both inner corners are the
                // centre, so one triangle is enough.
                var (outer, next) = (positions.Count - 1, (ring - 1) * sides + 1 + (side + 1) % sides);
                var (inner, innerNext) = ring == 1 ? (0, 0) : (outer - sides, next - sides);
                triangles.AddRange([(ushort)inner, (ushort)next, (ushort)outer]);
                if (ring > 1)
                    triangles.AddRange([(ushort)inner, (ushort)innerNext, (ushort)next]);
            }
        }

        // Only the centre and the first three rings get the first colour, as 9/144 of the radius
        // is below 0.07 and 16/144 is not.
        return new Model
        {
            Name = "stage",
            Mesh = new Mesh
            {
                Positions = [.. positions],
                Normals = [.. positions.Select(static _ => Vector3.UnitY)],
                Colors = [.. positions.Select(p => p.Length() < radius * 0.07f ? 0xff7fc4a6u : 0xff6fb08eu)],
                Bones = new byte[positions.Count],
                Triangles = [.. triangles],
            },
        };
    }
}
