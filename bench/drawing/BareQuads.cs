/*
 * Replays the quads of an artist's windows through Raylib's immediate mode and times that. The
 * pieces are copied into a list first, so the timed loop holds nothing but drawing, and the artist
 * must still have its windows to retell when Measure is called.
 */
using Desktop;
using Raylib_cs;

namespace Bench;

/// <summary>The drawing library's own way to draw parts of pictures.</summary>
internal static class BareQuads
{
    public static FrameTimes Measure(Artist artist)
    {
        var pieces = new List<(uint Texture, QuadCorner[] Corners)>();
        artist.RetellWindows((texture, corners) => pieces.Add((texture, corners.ToArray())));
        return FrameTimes.Of(() =>
        {
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Color.Black);
            Rlgl.DisableBackfaceCulling();
            Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
            foreach (var (texture, corners) in pieces)
            {
                Rlgl.SetTexture(texture);
                Rlgl.Begin(DrawMode.Quads);
                foreach (ref readonly var corner in corners.AsSpan())
                {
                    var color = corner.Color;
                    // The lowest byte is red and the highest alpha: 0x80FF0000 gives blue 255 and
                    // alpha 128.
                    Rlgl.Color4ub((byte)color, (byte)(color >> 8), (byte)(color >> 16), (byte)(color >> 24));
                    Rlgl.TexCoord2f(corner.Point.X, corner.Point.Y);
                    // Moves the origin from the centre, with Y upwards, to the top left corner of
                    // 1280 by 720.
                    Rlgl.Vertex2f(640 + corner.Position.X, 360 - corner.Position.Y);
                }

                Rlgl.End();
                Rlgl.SetTexture(0);
            }

            Raylib.EndBlendMode();
            Raylib.EndDrawing();
        });
    }
}
