using System.Numerics;
using Engine;

namespace Desktop;

/// <summary>The program that draws models, in one of its kinds of shading.</summary>
internal sealed class ModelShader : IDisposable
{
    /// <summary>The size of what <see cref="Describe"/> writes.</summary>
    public const int LookRows = 5;

    private readonly ShaderProgram program;
    private readonly int camera;
    private readonly int eye;
    private readonly int forward;
    private readonly int haze;
    private readonly int light;
    private readonly int look;
    private readonly int bones;
    private readonly bool isShaded;
    private Color lightColor;

    public ModelShader(params string[] options)
    {
        program = new ShaderProgram("model", options);
        isShaded = !options.Contains("PLAIN");
        camera = program.Find(nameof(camera));
        eye = program.Find(nameof(eye));
        forward = program.Find(nameof(forward));
        haze = program.Find(nameof(haze));
        light = program.Find(nameof(light));
        look = program.Find(nameof(look));
        bones = program.Find(nameof(bones));
    }

    /// <summary>Makes this the program in use, for one view.</summary>
    /// <param name="pixel">The size of a pixel at a distance of 1.</param>
    /// <param name="sunColor">Colours everything that does not shine by itself.</param>
    public void Use(in View view, float pixel, Vector4 hazeColor, Color sunColor)
    {
        lightColor = isShaded ? sunColor : Color.White;
        program.Use();
        ShaderProgram.Set(camera, view.Matrix);
        ShaderProgram.Set(eye, new Vector4(view.Eye.Position, pixel));
        ShaderProgram.Set(forward, new Vector4(view.Forward, 0));
        ShaderProgram.Set(haze, hazeColor);
        var fromAbove = Vector3.Transform(Vector3.Normalize(new Vector3(-0.45f, 0.75f, -0.6f)), view.Eye.Rotation);
        ShaderProgram.Set(light, new Vector4(Vector3.Normalize(fromAbove with { Y = MathF.Max(fromAbove.Y, 0.55f) }), 0));
    }

    public void Set(ReadOnlySpan<Vector4> rows) => ShaderProgram.Set(bones, rows);

    /// <param name="greyness">The least that the view asks for.</param>
    public void Set(Look shown, float opacity, float cover, float greyness)
    {
        Span<Vector4> values = stackalloc Vector4[LookRows];
        Describe(shown, cover, greyness, lightColor, values);
        values[0].W *= opacity;
        ShaderProgram.Set(look, values);
    }

    /// <summary>Writes what the program is told of a look.</summary>
    public static void Describe(Look shown, float cover, float greyness, Color light, Span<Vector4> rows)
    {
        shown.Colors.TryGetValue("flash", out var flash);
        if (!shown.Colors.TryGetValue("ember", out var ember))
            ember = new Color(1, 0.62f, 0.2f);
        rows[0] = ToVector(shown.Color * light);
        rows[1] = ToVector(flash);
        rows[2] = ToVector(shown.OutlineColor) with { W = shown.OutlineWidth };
        rows[3] = new Vector4(
            MathF.Max(greyness, shown.Floats.GetValueOrDefault("grey")), shown.Floats.GetValueOrDefault("dissolve"),
            shown.Floats.GetValueOrDefault("glow"), cover);
        rows[4] = ToVector(ember);
    }

    /// <summary>Draws all in one colour.</summary>
    public void Set(Color color)
    {
        Span<Vector4> values = [Vector4.One, ToVector(color) with { W = 1 }, Vector4.Zero, new(0, 0, 0, 1), Vector4.Zero];
        ShaderProgram.Set(look, values);
    }

    /// <summary>Draws all as a shadow.</summary>
    /// <param name="ground">The height on which it lies.</param>
    /// <param name="reach">Where that of a metre ends.</param>
    public void SetShadow(float ground, Vector2 reach, Color color, bool endsInside)
    {
        Span<Vector4> values = [new(0, 0, 0, color.A), ToVector(color) with { W = 1 }, Vector4.Zero, new(0, 0, 0, 1), new(ground, reach.X, reach.Y, endsInside ? 1 : 0)];
        ShaderProgram.Set(look, values);
    }

    public void Dispose() => program.Dispose();

    private static Vector4 ToVector(Color color) => new(color.R, color.G, color.B, color.A);
}
