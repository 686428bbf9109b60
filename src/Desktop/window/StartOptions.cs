/*
 * Turns the arguments of the program into one immutable record. Parse walks through them from left
 * to right and replaces the record with a changed copy at each option, so a later option overrides
 * an earlier one of the same name. Anything unknown or with an unusable value ends in a
 * StartException that carries the usage text.
 */
using System.Globalization;

namespace Desktop;

/// <summary>What the command line asks for.</summary>
internal sealed record StartOptions
{
    /// <summary>
    /// The defaults in brackets repeat those of CaptureAfter and Size and have to change with them.
    /// </summary>
    public const string Usage = """
        without any option            starts the game
             --data DIR               keeping everything there
             --world ADDRESS          in a world that runs already, such as http://127.0.0.1:8080
             --debug                  in a world that obeys commands; the log names its address
        --gallery [NAME]              opens a window, model, effect or scene by name; lists all without one
             --capture FILE.png       saves a picture of it and quits
             --after SECONDS          once it has run that long (1)
             --size WIDTHxHEIGHT      in a window of that size (1280x720)
        --world-only                  runs the world alone, for clients elsewhere
             --web-port N             with its web interface on that port
             --data DIR               keeping everything there
             --debug                  obeying commands: curl -d c=help http://127.0.0.1:N/debug
        """;

    public bool ShowsHelp { get; private init; }

    public bool OpensGallery { get; private init; }

    /// <summary>
    /// None when --gallery came without a name.
    /// </summary>
    public string? Exhibit { get; private init; }

    /// <summary>Where the game keeps everything.</summary>
    public string DataFolder { get; private init; } = LogFile.Folder;

    /// <summary>Where it keeps what is the player's own, and not the world's.</summary>
    public string PlayerFolder => Path.Combine(DataFolder, "player");

    /// <summary>The web interface of the world to play in, with a slash at its end; none for a world of the game's own.</summary>
    public string? World { get; private init; }

    /// <summary>Whether the game's own world obeys commands.</summary>
    public bool IsDebugged { get; private init; }

    public string? CaptureFile { get; private init; }

    /// <summary>
    /// Seconds, 0 or more: Parse refuses negative numbers.
    /// </summary>
    public double CaptureAfter { get; private init; } = 1;

    /// <summary>
    /// Asking for a size, or for the gallery, also clears KeepsPlace, so that a remembered place
    /// doesn't override it.
    /// </summary>
    public (int Width, int Height) Size { get; private init; } = (1280, 720);

    /// <summary>Whether the window comes back as the player left it.</summary>
    public bool KeepsPlace { get; private init; } = true;

    public static StartOptions Parse(ReadOnlySpan<string> args)
    {
        var options = new StartOptions();
        for (var i = 0; i < args.Length; i++)
        {
            // A following argument counts as a value unless it begins with two dashes. In
            // "--gallery --size 800x600" the gallery gets none, and --size gets "800x600".
            var next = i + 1 < args.Length && !args[i + 1].StartsWith("--", StringComparison.Ordinal) ? args[i + 1] : null;
            // An option whose guard fails, such as --data without a folder, falls through to the
            // last arm and throws like an unknown one. Numbers are read with a point in every
            // locale, and a world's address ends in exactly one slash, however many were typed.
            options = args[i] switch
            {
                "--help" or "-h" => options with { ShowsHelp = true },
                "--gallery" => options with { OpensGallery = true, Exhibit = next, KeepsPlace = false },
                "--data" when next is not null => options with { DataFolder = Path.GetFullPath(next) },
                "--world" when Uri.TryCreate(next, UriKind.Absolute, out var world) && world.Scheme is "http" or "https" => options with { World = $"{next!.TrimEnd('/')}/" },
                "--debug" => options with { IsDebugged = true },
                "--capture" when next is not null => options with { CaptureFile = next },
                "--after" when double.TryParse(next, CultureInfo.InvariantCulture, out var seconds) && seconds >= 0 =>
                    options with { CaptureAfter = seconds },
                "--size" when ReadSize(next) is { } size => options with { Size = size, KeepsPlace = false },
                _ => throw new StartException($"\"{args[i]}\" can't be used like this.\n{Usage}"),
            };
            // The value was used up together with its option and must not be read as an option
            // itself.
            if (next is not null)
                i++;
        }

        return options;
    }

    /// <summary>
    /// Takes exactly two whole numbers around a small x, each from 1 to GameWindow.Largest.
    /// "800x600" gives (800, 600); "800", "0x600" and "800x600x2" give null, as does a missing
    /// text.
    /// </summary>
    private static (int Width, int Height)? ReadSize(string? text) =>
        text?.Split('x') is [var width, var height] && int.TryParse(width, out var w) && int.TryParse(height, out var h)
            && w is > 0 and <= GameWindow.Largest && h is > 0 and <= GameWindow.Largest
            ? (w, h)
            : null;
}
