using System.Diagnostics;

namespace Desktop.Tests;

/// <summary>A screen without a monitor, and the program on it.</summary>
public sealed class VirtualScreen : IDisposable
{
    private const string Game = "vesmar.dll";

    private readonly Process server;

    /// <param name="options">More for the screen's command line.</param>
    public VirtualScreen(params string[] options)
    {
        var start = new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", "1280x720x24", .. options])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        server = Process.Start(start)!;
        server.BeginErrorReadLine();
        Name = ":" + server.StandardOutput.ReadLine();
    }

    public string Name { get; }

    /// <summary>A file with settings for the sound of Linux, in place of the machine's.</summary>
    public string? SoundSettings { get; init; }

    public static bool Exists => (Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator)
        .Any(static folder => File.Exists(Path.Combine(folder, "Xvfb")));

    /// <summary>What runs on it; the game, if nothing is said.</summary>
    public string Program { get; init; } = Game;

    /// <summary>Begins the program.</summary>
    public Process Start(params string[] args) => Start(Name, SoundSettings, Program, args);

    /// <summary>Runs the program to its end.</summary>
    public (int Code, string Errors) Run(params string[] args) => Run(Name, SoundSettings, Program, args);

    /// <param name="display">The screen to look for; none for a machine without one.</param>
    public static (int Code, string Errors) Run(string? display, params string[] args) => Run(display, null, Game, args);

    private static (int Code, string Errors) Run(string? display, string? sound, string program, string[] args)
    {
        using var process = Start(display, sound, program, args);
        process.OutputDataReceived += static (_, _) => { };
        process.BeginOutputReadLine();
        var errors = process.StandardError.ReadToEnd();
        process.WaitForExit();
        return (process.ExitCode, errors);
    }

    private static Process Start(string? display, string? sound, string program, string[] args)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, program), .. args])
        {
            RedirectStandardError = true,
            RedirectStandardOutput = true,
        };
        start.Environment.Remove("WAYLAND_DISPLAY");
        start.Environment.Remove("DISPLAY");
        if (display is not null)
            start.Environment["DISPLAY"] = display;
        if (sound is not null)
            start.Environment["ALSA_CONFIG_PATH"] = sound;
        return Process.Start(start)!;
    }

    public void Dispose()
    {
        server.Kill();
        server.WaitForExit();
        server.Dispose();
    }
}
