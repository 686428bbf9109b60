using System.Numerics;
using Raylib_cs;

namespace Desktop;

/// <summary>Fills what nothing else covered with a sky that brightens towards the horizon.</summary>
internal sealed unsafe class Sky : IDisposable
{
    private readonly ShaderProgram program = new("sky");
    private readonly uint array;
    private readonly uint corners;
    private readonly int horizon;
    private readonly int zenith;
    private readonly int slope;

    public Sky()
    {
        horizon = program.Find(nameof(horizon));
        zenith = program.Find(nameof(zenith));
        slope = program.Find(nameof(slope));
        ReadOnlySpan<Vector3> triangle = [new(-1, -1, 0), new(3, -1, 0), new(-1, 3, 0)];
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        fixed (Vector3* first = triangle)
            corners = Rlgl.LoadVertexBuffer(first, triangle.Length * sizeof(Vector3), false);
        Rlgl.SetVertexAttribute(0, 3, Rlgl.FLOAT, false, 0, 0);
        Rlgl.EnableVertexAttribute(0);
        Rlgl.DisableVertexArray();
    }

    /// <summary>The colour in which the ground and the sky meet: as bright by night as by day, but of the light's own colour.</summary>
    public static Vector3 Horizon(Color sky, Color light)
    {
        var glow = new Vector3(light.R, light.G, light.B) / Math.Max(0.01f, Math.Max(light.R, Math.Max(light.G, light.B)));
        return Vector3.Lerp(new Vector3(sky.R, sky.G, sky.B), glow * new Vector3(1, 0.97f, 0.9f), 0.55f);
    }

    /// <param name="from">The height of the view, from −1 to 1, below which nothing of it is seen.</param>
    public void Draw(in View view, Vector3 low, Color high, float from)
    {
        program.Use();
        ShaderProgram.Set(horizon, new Vector4(low, 1));
        ShaderProgram.Set(zenith, new Vector4(high.R, high.G, high.B, 1));
        ShaderProgram.Set(slope, new Vector4(view.Slope, from, 0));
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(corners);
        program.Dispose();
    }
}
