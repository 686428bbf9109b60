/*
 * Checks the outline around a box that stands on the ground: where its corners are pushed, and
 * that they are shared between faces.
 */
using System.Numerics;
using Engine;

namespace Desktop.Tests;

public sealed class ShellTests
{
    [Fact]
    public void ABoxHasALineOfFullWidthOnEverySideAndOverTheGround()
    {
        var box = new ModelReader(static path => path == "models/box.txt" ? "model box\n  box root size=1,1,1 at=0,0.5,0 soft=0 color=808080" : null).Read("box").Mesh;
        var shell = new Shell(box);

        Assert.Equal(8, shell.Corners.Count);
        for (var i = 0; i < box.Positions.Length; i++)
        {
            var way = shell.Corners[shell.Places[i]].Way;
            // A way that reaches 0.99 along each face's normal gives that side its full line.
            // Faces that look down are excepted, as their corners are pushed up instead, by at
            // most 0.5.
            Assert.InRange(Vector3.Dot(way, box.Normals[i]), box.Normals[i].Y < 0 ? -0.5f : 0.99f, Shell.Longest);
            if (box.Positions[i].Y < 0.01f)
                Assert.True(way.Y > 0, "the lower line is not hidden in the ground");
        }
    }
}
