/*
 * Runs a world alone, prints the usage, or opens a window whose loop plays a game or the gallery.
 * The raw arguments decide about the world first, so the option parser sees them only otherwise. A
 * start or world exception becomes a complaint and exit code 1; others pass through.
 */
using Desktop;
using Engine;
using Game;
using World;

var isWorldAlone = WorldProgram.IsMeant(args);
Terminal.Join(isNeeded: isWorldAlone);
Heap.KeepSmall();
try
{
    if (isWorldAlone)
    {
        WorldProgram.Run(args);
        return 0;
    }

    var options = StartOptions.Parse(args);
    if (options.ShowsHelp)
    {
        Console.WriteLine(StartOptions.Usage);
        return 0;
    }

    using EndSignal end = new();

    // The log of a game that is running stays as it is, whatever is started beside it.
    using var ownership = options.OpensGallery ? null : Ownership.Take(options.PlayerFolder);
    LogFile.Open(options.DataFolder, options.OpensGallery ? "gallery.txt" : "log.txt");
    var choose = options.OpensGallery ? GalleryTour.Prepare(options.Exhibit) : LocalGame.Prepare(options);
    var place = options.KeepsPlace ? WindowPlace.Read(options.DataFolder) : null;
    // Disposal runs backwards from here: programme, loudspeaker, artist, and only then the window
    // they were made after.
    using var window = new GameWindow("Vesmar", options.Size.Width, options.Size.Height, place, adapts: options.KeepsPlace);
    using var artist = new Artist();
    using var loudspeaker = new Loudspeaker();
    using var programme = choose(window);
    new GameLoop(window, artist, loudspeaker, end).Run(programme, options.CaptureFile is { } file ? Capture : null);
    // An exception in the loop skips this, so the place is kept only after a normal end.
    if (options.KeepsPlace)
        window.Place.Keep(options.DataFolder);
    return 0;

    bool Capture(double seconds)
    {
        // With CaptureAfter at 2, a call at 1.9 seconds writes nothing and one at 2 does.
        if (seconds < options.CaptureAfter)
            return false;
        DataFolder.WriteWhole(Path.GetFullPath(file), window.Capture());
        return true;
    }
}
catch (Exception e) when (e is StartException or WorldException)
{
    Terminal.Complain(e.Message);
    return 1;
}
