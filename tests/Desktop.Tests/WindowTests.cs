using System.Buffers.Binary;

namespace Desktop.Tests;

public sealed class WindowTests
{
    [Fact]
    public void Says_in_one_sentence_that_there_is_no_screen()
    {
        var (code, errors) = VirtualScreen.Run(display: null, "--gallery");
        Assert.Equal(1, code);
        Assert.Equal(GameWindow.NoScreen, errors.Trim());
    }

    [WindowFact]
    public void Says_in_one_sentence_that_there_is_no_OpenGL()
    {
        using var screen = new VirtualScreen("-extension", "GLX");
        var (code, errors) = screen.Run("--gallery");
        Assert.Equal(1, code);
        Assert.Equal(GameWindow.NoScreen, errors.Trim());
    }

    [WindowFact]
    public void Saves_a_picture_of_an_exhibit_without_the_bars()
    {
        using var screen = new VirtualScreen();
        var file = Path.GetTempFileName();
        var (code, errors) = screen.Run("--gallery", "axe", "--size", "800x700", "--after", "0.2", "--capture", file);
        Assert.Equal((0, ""), (code, errors));
        var bytes = File.ReadAllBytes(file);
        File.Delete(file);
        Assert.Equal((800, 450), (BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(16)), BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(20))));
    }

    [Theory]
    [InlineData(1280, 720, 0, 0, 1280, 720)]
    [InlineData(1600, 720, 160, 0, 1280, 720)]
    [InlineData(800, 700, 0, 125, 800, 450)]
    public void Keeps_the_drawing_area_in_shape(int width, int height, int x, int y, int wide, int tall) =>
        Assert.Equal((x, y, wide, tall), GameWindow.Fit(width, height));
}
