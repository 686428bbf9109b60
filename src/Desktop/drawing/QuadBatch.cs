using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>
/// Collects four-cornered pieces of pictures and draws them in as few calls as their textures allow. The corners of
/// a quad go around it; a triangle repeats its last one.
/// </summary>
internal sealed unsafe class QuadBatch : IDisposable
{
    private const int QuadsPerBuffer = 8192;

    private readonly ShaderProgram program = new("quad");
    private readonly int camera;
    private readonly uint indices;
    private readonly List<(uint Array, uint Corners)> buffers = [];
    private readonly List<Run> runs = [];
    private QuadCorner[] corners = new QuadCorner[QuadsPerBuffer * 4];
    private int count;
    private bool isDrawn;

    public QuadBatch()
    {
        camera = program.Find("camera");
        var order = new ushort[QuadsPerBuffer * 6];
        ReadOnlySpan<int> around = [0, 1, 2, 0, 2, 3];
        for (var i = 0; i < order.Length; i++)
            order[i] = (ushort)(i / 6 * 4 + around[i % 6]);
        fixed (ushort* first = order)
            indices = Rlgl.LoadVertexBufferElement(first, order.Length * sizeof(ushort), false);
        Rlgl.DisableVertexBufferElement();
    }

    /// <summary>The number of quads that wait to be drawn.</summary>
    public int Count => isDrawn ? 0 : count;

    /// <summary>All that the pixels come from, but for those of the textures: two batches with the same trace look the same.</summary>
    public ulong Trace => Fingerprint.Of<Run>(CollectionsMarshal.AsSpan(runs), Fingerprint.Of<QuadCorner>(corners.AsSpan(0, count * 4)));

    /// <summary>Adds a quad whose corners the caller fills in.</summary>
    public Span<QuadCorner> Add(uint texture)
    {
        if (isDrawn)
            Clear();
        if (count * 4 == corners.Length)
            Array.Resize(ref corners, corners.Length * 2);
        if (runs.Count == 0 || runs[^1].Texture != texture || count % QuadsPerBuffer == 0)
            runs.Add(new Run(texture, count));
        return corners.AsSpan(count++ * 4, 4);
    }

    /// <summary>Draws all that was added, in order. The next quad begins anew.</summary>
    /// <param name="view">From the corners' places to the screen.</param>
    public void Draw(in Matrix4x4 view)
    {
        if (isDrawn)
            Clear();
        isDrawn = true;
        if (count == 0)
            return;
        program.Use();
        ShaderProgram.Set(camera, view);
        Rlgl.ActiveTextureSlot(0);
        for (var i = 0; i < runs.Count; i++)
        {
            var (texture, start) = runs[i];
            var end = EndOf(i);
            var first = start % QuadsPerBuffer;
            if (first == 0)
                Upload(start / QuadsPerBuffer);
            Rlgl.EnableTexture(texture);
            Rlgl.DrawVertexArrayElements(first * 6, (end - start) * 6, null);
            Fence.Note((end - start) * 2);
        }

        Rlgl.DisableVertexArray();
        Rlgl.DisableTexture();
    }

    /// <summary>Tells what was drawn last, texture by texture.</summary>
    public void Retell(Action<uint, ReadOnlySpan<QuadCorner>> tell)
    {
        for (var i = 0; i < runs.Count; i++)
            tell(runs[i].Texture, corners.AsSpan(runs[i].Start * 4, (EndOf(i) - runs[i].Start) * 4));
    }

    public void Dispose()
    {
        foreach (var (array, buffer) in buffers)
        {
            Rlgl.UnloadVertexArray(array);
            Rlgl.UnloadVertexBuffer(buffer);
        }

        Rlgl.UnloadVertexBuffer(indices);
        program.Dispose();
    }

    /// <summary>Forgets what was added.</summary>
    public void Clear()
    {
        runs.Clear();
        count = 0;
        isDrawn = false;
    }

    private int EndOf(int run) => run + 1 < runs.Count ? runs[run + 1].Start : count;

    private void Upload(int number)
    {
        if (number == buffers.Count)
            buffers.Add(MakeBuffer());
        var start = number * QuadsPerBuffer * 4;
        var size = Math.Min(QuadsPerBuffer * 4, count * 4 - start) * sizeof(QuadCorner);
        fixed (QuadCorner* first = &corners[start])
            Rlgl.UpdateVertexBuffer(buffers[number].Corners, first, size, 0);
        Rlgl.EnableVertexArray(buffers[number].Array);
    }

    private (uint Array, uint Corners) MakeBuffer()
    {
        var array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        var buffer = Rlgl.LoadVertexBuffer(null, QuadsPerBuffer * 4 * sizeof(QuadCorner), true);
        SetAttribute(0, 3, Rlgl.FLOAT, 0);
        SetAttribute(1, 2, Rlgl.FLOAT, 12);
        SetAttribute(2, 4, Rlgl.UNSIGNED_BYTE, 20);
        SetAttribute(3, 1, Rlgl.FLOAT, 24);
        Rlgl.EnableVertexBufferElement(indices);
        Rlgl.DisableVertexArray();
        return (array, buffer);
    }

    private static void SetAttribute(uint place, int parts, int type, int offset)
    {
        Rlgl.SetVertexAttribute(place, parts, type, type == Rlgl.UNSIGNED_BYTE, sizeof(QuadCorner), offset);
        Rlgl.EnableVertexAttribute(place);
    }

    private readonly record struct Run(uint Texture, int Start);
}
