/*
 * Feeds command-line words to StartOptions.Parse and checks the options or the StartException that
 * come of them. One test starts the built program itself with --help and compares what it prints
 * with StartOptions.Usage.
 */
using System.Diagnostics;

namespace Desktop.Tests;

public sealed class StartOptionsTests
{
    [Fact]
    public void TakesAnExhibitAndWhereToSaveIt()
    {
        var options = StartOptions.Parse(["--gallery", "axe", "--capture", "a.png", "--after", "2.5", "--size", "800x450"]);
        Assert.Equal(
            (true, "axe", "a.png", 2.5, (800, 450)),
            (options.OpensGallery, options.Exhibit, options.CaptureFile, options.CaptureAfter, options.Size));
    }

    [Theory]
    [InlineData("http://127.0.0.1:8080")]
    [InlineData("http://127.0.0.1:8080/")]
    public void TakesTheAddressThatAWorldSaysOfItself(string address) =>
        Assert.Equal("http://127.0.0.1:8080/", StartOptions.Parse(["--world", address]).World);

    /// <summary>
    /// The message must name the first word, the option, even where only its value is wrong: for
    /// "--size 0x720" it has to contain "--size".
    /// </summary>
    [Theory]
    [InlineData("--galery")]
    [InlineData("--world", "127.0.0.1:8080")]
    [InlineData("--world", "/tmp")]
    [InlineData("--capture")]
    [InlineData("--after", "soon")]
    [InlineData("--size", "0x720")]
    public void ExplainsWhatItCanNotUse(params string[] args) =>
        Assert.Contains(args[0], Assert.Throws<StartException>(() => StartOptions.Parse(args)).Message);

    [Fact]
    public void NeedsNoHomeBeforeAnythingIsKeptThere()
    {
        // A file stands where the home folder should be, so no folder can be made beneath it.
        var file = Path.GetTempFileName();
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "vesmar.dll"), "--help"])
        {
            RedirectStandardOutput = true,
            Environment = { ["HOME"] = file, ["XDG_DATA_HOME"] = "" },
        };
        using var program = Process.Start(start)!;
        // Read to the end before waiting, as a full pipe would keep the program from ending.
        Assert.Equal(StartOptions.Usage, program.StandardOutput.ReadToEnd().Trim());
        program.WaitForExit();
        File.Delete(file);
    }
}
