/*
 * Runs the gallery for some seconds on a virtual screen whose saver strikes after one, and polls
 * how long the screen stayed bright untouched.
 */
namespace Desktop.Tests;

public sealed class AwakeScreenTests
{
    [WindowFact]
    public async Task TheScreenStaysAwakeWhileNobodyTouchesAnything()
    {
        using var screen = new VirtualScreen();
        using var saver = new ScreenSaver(screen.Name, seconds: 1);
        var file = Path.GetTempFileName();
        var run = Task.Run(() => screen.Run("--gallery", "axe", "--after", "8", "--capture", file));
        var longest = TimeSpan.Zero;
        while (!run.IsCompleted)
        {
            longest = saver.BrightFor() is { } idle && idle > longest ? idle : longest;
            await Task.Delay(TimeSpan.FromSeconds(0.1));
        }

        Assert.Equal((0, ""), await run);
        File.Delete(file);
        // A saver left to itself darkens after one second, so two idle seconds in the light mean
        // it was held off.
        Assert.InRange(longest.TotalSeconds, 2, 60);
    }
}
