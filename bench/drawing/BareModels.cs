/*
 * Times a plain Raylib loop over a set of meshes, as a yardstick for the engine's own drawing.
 * Both public Measure methods turn their source, a list of models or the scenery of a running
 * game, into pairs of mesh and world matrix and pass them on with a camera. The private Measure
 * uploads the meshes, has FrameTimes.Of repeat the picture, then unloads them. Raylib's window
 * must be open by then, since uploads and drawing need its graphics context.
 */
using System.Numerics;
using Game;
using Raylib_cs;

namespace Bench;

/// <summary>The drawing library's own way to draw models.</summary>
internal static class BareModels
{
    private static readonly Camera3D crowdCamera = new(
        new Vector3(-3, 4.5f, 13.5f), new Vector3(0, 0.5f, 0), Vector3.UnitY, 40, CameraProjection.Perspective);

    /// <summary>Fifty figures of these.</summary>
    public static FrameTimes Measure(IReadOnlyList<Engine.Model> models) => Measure(
        [.. Enumerable.Range(0, 50).Select(i => (models[i % models.Count].Mesh, Matrix4x4.CreateTranslation(CrowdExhibits.Place(i))))], crowdCamera);

    /// <summary>What the main camera of a running game has before it.</summary>
    /// <param name="parts">In how many parts that game is measured.</param>
    public static FrameTimes Measure(Engine.Runtime runtime, int parts)
    {
        // The main camera and the places of the things are read once here, so later pictures
        // repeat this moment while the game stands still.
        var camera = Engine.Camera.Main!;
        var eye = camera.Object.Position;
        var ahead = Vector3.Transform(Vector3.UnitZ, camera.Object.Rotation);
        // A thing is kept if the bit of its layer is set in the camera's mask: layer 3 passes with
        // mask 8, but not with mask 7.
        return Measure(
            [
                .. runtime.Single<Engine.Scenery>().Renderers.OfType<Engine.ModelRenderer>()
                    .Where(thing => thing.Model is not null && (camera.LayerMask >> thing.Object.Layer & 1) != 0)
                    .Select(static thing => (thing.Model!.Mesh, thing.Object.WorldPose.ToMatrix())),
            ],
            new Camera3D(eye, eye + ahead, Vector3.UnitY, camera.FieldOfView, CameraProjection.Perspective),
            parts);
    }

    private static FrameTimes Measure(IReadOnlyList<(Engine.Mesh Mesh, Matrix4x4 Place)> things, Camera3D camera, int parts = 1)
    {
        // Things with the same mesh share one upload, made before the timing starts so that it
        // does not count.
        var meshes = things.Select(static thing => thing.Mesh).Distinct().ToDictionary(static mesh => mesh, Upload);
        var material = Raylib.LoadMaterialDefault();
        var times = FrameTimes.Of(() =>
        {
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Color.SkyBlue);
            Raylib.BeginMode3D(camera);
            Rlgl.EnableBackfaceCulling();
            Raylib.DrawPlane(Vector3.Zero, new Vector2(150), Color.Green);
            // System.Numerics keeps the translation in the last row, Raylib in the last column,
            // hence the transposing.
            foreach (var (mesh, place) in things)
                Raylib.DrawMesh(meshes[mesh], material, Matrix4x4.Transpose(place));
            Raylib.EndMode3D();
            Raylib.EndDrawing();
        }, parts);
        foreach (var mesh in meshes.Values)
            Raylib.UnloadMesh(mesh);
        return times;
    }

    /// <summary>The figure and, unless there are too many corners, the shell that makes its outline, as the game draws them.</summary>
    private static Mesh Upload(Engine.Mesh from)
    {
        var corners = from.Positions.Length;
        // Indices are 16 bits wide, so the doubled corners must fit: 32,767 corners get a shell,
        // 32,768 do not.
        var hasShell = corners * 2 <= ushort.MaxValue;
        var mesh = new Mesh(hasShell ? corners * 2 : corners, from.Triangles.Length / 3 * (hasShell ? 2 : 1));
        mesh.AllocVertices();
        mesh.AllocNormals();
        mesh.AllocColors();
        mesh.AllocIndices();
        var positions = mesh.VerticesAs<Vector3>();
        var normals = mesh.NormalsAs<Vector3>();
        var colors = mesh.ColorsAs<uint>();
        var indices = mesh.IndicesAs<ushort>();
        from.Positions.CopyTo(positions);
        from.Normals.CopyTo(normals);
        from.Colors.CopyTo(colors);
        from.Triangles.CopyTo(indices);
        for (var i = 0; hasShell && i < corners; i++)
        {
            positions[corners + i] = from.Positions[i] + from.Normals[i] * 0.018f;
            (normals[corners + i], colors[corners + i]) = (from.Normals[i], 0xff21130fu);
        }

        // The shell's triangles run the other way round, so culling leaves only its far side,
        // which shows as a rim around the figure. With 100 corners, triangle 0, 1, 2 gets the
        // shell triangle 102, 101, 100.
        for (var i = 0; hasShell && i < from.Triangles.Length; i += 3)
        {
            for (var j = 0; j < 3; j++)
                indices[from.Triangles.Length + i + j] = (ushort)(from.Triangles[i + 2 - j] + corners);
        }

        // The library's world is mirrored, so the front sides are turned too.
        indices.Reverse();
        // Passing by reference lets Raylib write its buffer handles into the mesh, which
        // UnloadMesh needs later.
        Raylib.UploadMesh(ref mesh, false);
        return mesh;
    }
}
