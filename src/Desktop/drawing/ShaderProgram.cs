using System.Numerics;
using System.Reflection;
using System.Text;
using Raylib_cs;

namespace Desktop;

/// <summary>A pair of shaders from this program's own files.</summary>
internal sealed unsafe class ShaderProgram : IDisposable
{
    private readonly uint id;

    /// <param name="name">The file name of both shaders.</param>
    /// <param name="options">Words that are defined for the shaders to ask for.</param>
    public ShaderProgram(string name, params string[] options)
    {
        fixed (byte* vertex = Read(name + ".vert", options), fragment = Read(name + ".frag", options))
            id = Rlgl.LoadShaderCode((sbyte*)vertex, (sbyte*)fragment);
        if (id == 0 || id == Rlgl.GetShaderIdDefault())
            throw new StartException($"This machine's OpenGL can't draw Vesmar (it refused the shader \"{name}\").");
    }

    public int Find(string uniform)
    {
        fixed (byte* text = Encoding.ASCII.GetBytes(uniform + '\0'))
            return Rlgl.GetLocationUniform(id, (sbyte*)text);
    }

    public void Use() => Rlgl.EnableShader(id);

    /// <summary>Sets a uniform of the program in use.</summary>
    public static void Set(int place, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values)
            Rlgl.SetUniform(place, first, (int)ShaderUniformDataType.Vec4, values.Length);
    }

    /// <inheritdoc cref="Set(int, ReadOnlySpan{Vector4})"/>
    public static void Set(int place, Vector4 value) => Set(place, new ReadOnlySpan<Vector4>(in value));

    /// <summary>Sets four rows, to be summed up weighted by a point's parts.</summary>
    public static void Set(int place, Matrix4x4 rows) => Set(place, new ReadOnlySpan<Vector4>(&rows, 4));

    public void Dispose() => Rlgl.UnloadShaderProgram(id);

    private static byte[] Read(string file, string[] options)
    {
        using var stream = Assembly.GetExecutingAssembly().GetManifestResourceStream(file)!;
        using var reader = new StreamReader(stream);
        var code = reader.ReadToEnd();
        var defines = string.Concat(options.Select(static o => $"#define {o}\n"));
        return Encoding.ASCII.GetBytes($"#version 330\n{defines}{code}\0");
    }
}
