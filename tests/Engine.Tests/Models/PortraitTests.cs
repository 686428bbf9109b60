/*
 * Paints a ball of 1 into a picture of 64 by 64 and probes single pixels for clear ground, colour,
 * light and outline.
 */
namespace Engine.Tests;

public class PortraitTests
{
    [Fact]
    public void ABallIsLitFromAboveRingedInInkAndStandsOnAClearGround()
    {
        var ball = new ModelReader(path => path == "models/ball.txt" ? "model ball\n  ball root size=1,1,1 sides=16 color=ff4020" : null).Read("ball");
        var pixels = PortraitPainter.Paint(ball, null, 0, new PortraitView(0, 0, 0, 2), 64, 64, 0.1f);

        Assert.Equal(0, At(2, 2).A);
        Assert.Equal((255, true), (At(32, 32).A, At(32, 32).R > 2 * At(32, 32).B));
        // Rows count from the top, so y = 20 is the upper side.
        Assert.True(At(26, 20).R > At(38, 44).R, "the light comes from above");
        Assert.True(At(32, 15).R < 60 && At(32, 15).A == 255, "the outline is dark");

        (byte R, byte G, byte B, byte A) At(int x, int y)
        {
            // Four bytes a pixel, row after row.
            var i = (y * 64 + x) * 4;
            return (pixels[i], pixels[i + 1], pixels[i + 2], pixels[i + 3]);
        }
    }
}
