using System.Numerics;
using Game;
using Raylib_cs;

namespace Bench;

/// <summary>The drawing library's own way to draw models.</summary>
internal static class BareModels
{
    public static FrameTimes Measure(IReadOnlyList<Engine.Model> models)
    {
        var meshes = models.Select(static m => Upload(m.Mesh)).ToList();
        var material = Raylib.LoadMaterialDefault();
        var eye = new Vector3(-3, 4.5f, 13.5f);
        var camera = new Camera3D(eye, new Vector3(0, 0.5f, 0), Vector3.UnitY, 40, CameraProjection.Perspective);
        var times = FrameTimes.Of(() =>
        {
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Color.SkyBlue);
            Raylib.BeginMode3D(camera);
            Rlgl.EnableBackfaceCulling();
            Raylib.DrawPlane(Vector3.Zero, new Vector2(150), Color.Green);
            for (var i = 0; i < 50; i++)
                Raylib.DrawMesh(meshes[i % meshes.Count], material, Matrix4x4.Transpose(Matrix4x4.CreateTranslation(CrowdExhibits.Place(i))));
            Raylib.EndMode3D();
            Raylib.EndDrawing();
        });
        foreach (var mesh in meshes)
            Raylib.UnloadMesh(mesh);
        return times;
    }

    /// <summary>The figure and the shell that makes its outline, as the game draws them.</summary>
    private static Mesh Upload(Engine.Mesh from)
    {
        var corners = from.Positions.Length;
        var triangles = from.Triangles.Length / 3;
        var mesh = new Mesh(corners * 2, triangles * 2);
        mesh.AllocVertices();
        mesh.AllocNormals();
        mesh.AllocColors();
        mesh.AllocIndices();
        var positions = mesh.VerticesAs<Vector3>();
        var normals = mesh.NormalsAs<Vector3>();
        var colors = mesh.ColorsAs<uint>();
        var indices = mesh.IndicesAs<ushort>();
        for (var i = 0; i < corners; i++)
        {
            (positions[i], normals[i], colors[i]) = (from.Positions[i], from.Normals[i], from.Colors[i]);
            positions[corners + i] = from.Positions[i] + from.Normals[i] * 0.018f;
            (normals[corners + i], colors[corners + i]) = (from.Normals[i], 0xff21130fu);
        }

        for (var i = 0; i < triangles * 3; i += 3)
        {
            for (var j = 0; j < 3; j++)
            {
                indices[i + j] = from.Triangles[i + j];
                indices[triangles * 3 + i + j] = (ushort)(from.Triangles[i + 2 - j] + corners);
            }
        }

        // The library's world is mirrored, so the front sides are turned too.
        indices.Reverse();
        Raylib.UploadMesh(ref mesh, false);
        return mesh;
    }
}
